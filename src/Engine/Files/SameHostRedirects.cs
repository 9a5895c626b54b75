namespace Engine;

/// <summary>
/// Passwords and tokens are meant for one server. A redirect is followed only to the same host, and never out of a safe connection; any other
/// is the answer. The request is repeated there as it was: a server that only wants https gets the login after all.
/// </summary>
sealed class SameHostRedirects(HttpMessageHandler connections) : DelegatingHandler(connections)
{
    const int Most = 5;

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel)
    {
        for (int followed = 0; ; followed++)
        {
            var answer = await base.SendAsync(request, cancel).ConfigureAwait(false);
            bool isElsewhere = (int)answer.StatusCode is 301 or 302 or 307 or 308;
            if (!isElsewhere || answer.Headers.Location is not { } place || followed == Most) return answer;
            var (from, to) = (request.RequestUri!, new Uri(request.RequestUri!, place));
            if (to.IdnHost != from.IdnHost || (IsSafe(from) && !IsSafe(to))) return answer;
            answer.Dispose();
            request.RequestUri = to;
        }
    }

    static bool IsSafe(Uri address) => address.Scheme is "https" or "wss";
}
