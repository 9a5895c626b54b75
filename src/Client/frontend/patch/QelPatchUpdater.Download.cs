namespace Client;

// One file on its way: into a part file beside its place, from where the last attempt stopped, and into its place once it is known to be whole.
public sealed partial class QelPatchUpdater
{
    const string PartEnding = ".part";
    const double SpeedSampleSeconds = 0.25;

    /// <summary>A file to fetch, its place in the queue ("2/5", 0.4) and the bytes of the queue before it and in all.</summary>
    sealed record Transfer(QelPatchFileEntry Entry, string Path, string Place, float Share, long Before, long Total);

    /// <summary>Why the last attempt failed; null when it did not.</summary>
    string? _lastErr;
    double _speed;   // bytes a second, smoothed

    IEnumerator<Wait> DownloadAndVerifyFileCoroutine(Transfer file)
    {
        var entry = file.Entry;
        string part = file.Path + PartEnding;
        long existing = 0;
        _lastErr = null;
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file.Path)!);
            existing = File.Exists(part) ? new FileInfo(part).Length : 0;
        }
        catch (Exception e) when (e.IsFileTrouble())
        {
            _lastErr = "Lỗi ghi tệp cục bộ: " + e.Message;
            yield break;
        }

        if (entry.size < 1 || existing < entry.size)
        {
            long longest = entry.size < 1 ? long.MaxValue : entry.size;
            using var request = Http.Download($"{PlatformUrl}/{entry.path}", part, resume: true, longest: longest);
            yield return Wait.For(FollowTransfer(file, request, existing));
            if (request.Status == 416 || (request.Status == 200 && existing > 0))
            {
                DataFiles.TryDelete(part);
                _lastErr = $"Đặt lại phiên tải cho {entry.path} (HTTP {request.Status})";
            }
            else if (!request.IsOk) _lastErr = $"{request.Problem} (HTTP {request.Status})";
            if (request.Error is InvalidDataException) DataFiles.TryDelete(part);   // the next attempt begins anew
            if (_lastErr != null) yield break;
        }

        SetStatus($"Đang kiểm tra toàn vẹn ({file.Place}): {entry.path}", "Xác thực chữ ký SHA-256...");
        var check = Background.Run(() => VerifyPartFile(part, entry.size, entry.sha256));
        yield return Wait.For(check);
        _lastErr = check.Error?.Message ?? check.Result;
        if (_lastErr != null) DataFiles.TryDelete(part);
        else _lastErr = MoveIntoPlace(part, file.Path);
    }

    IEnumerator<Wait> FollowTransfer(Transfer file, HttpRequest request, long existing)
    {
        double sampledAt = Clock.UnscaledNow;
        long sampled = 0;
        while (true)
        {
            double passed = Clock.UnscaledNow - sampledAt;
            if (passed >= SpeedSampleSeconds)
            {
                double speed = (request.Received - sampled) / passed;
                _speed = _speed <= 0.01 ? speed : _speed + (speed - _speed) * 0.25;
                (sampledAt, sampled) = (Clock.UnscaledNow, request.Received);
            }
            long done = file.Before + request.Received + (request.Status == 206 ? existing : 0);
            SetProgress(file.Total < 1 ? file.Share : (float)((double)done / file.Total));
            SetStatus($"Đang tải gói tài nguyên ({file.Place}): {file.Entry.path}",
                $"{FormatSize(done)} / {FormatSize(file.Total)}  •  {FormatSpeed(_speed)}{FormatEta(file.Total - done, _speed)}");
            if (request.IsDone) yield break;
            yield return Wait.Frame;
        }
    }

    /// <summary>Null for a file that is what the list says, else what is wrong with it. Reads it whole: for a worker.</summary>
    internal static string? VerifyPartFile(string path, long expectedSize, string expectedSha256)
    {
        var file = new FileInfo(path);
        if (!file.Exists) return "Tệp tạm không tồn tại sau khi tải.";
        if (expectedSize >= 1 && file.Length != expectedSize) return $"Sai kích thước tệp (nhận {file.Length}, cần {expectedSize}).";
        return expectedSha256.Length == 0 || FileHash.ComputeSha256Hex(path).Is(expectedSha256)
            ? null
            : "Sai mã kiểm tra SHA-256 (tệp bị lỗi trong quá trình truyền tải).";
    }

    static string? MoveIntoPlace(string part, string path)
    {
        try
        {
            File.Delete(path + MarkerEnding);
            File.Move(part, path, overwrite: true);
            return null;
        }
        catch (Exception e) when (e.IsFileTrouble())
        {
            return "Lỗi ghi tệp cục bộ: " + e.Message;
        }
    }
}
