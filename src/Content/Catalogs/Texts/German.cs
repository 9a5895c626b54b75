namespace GameData;

/// <summary>Germans write what a thing is made of and the thing as one word, and end the adjective before it as the thing wants it.</summary>
static class German
{
    const int LongestWord = 18;   // beyond it a hyphen helps the eye

    static readonly string[]
        Neuter = ["schwert", "wams", "tuch"],
        FeminineOrMany = ["glefe", "brust", "harfe", "kette", "kappe", "kapuze", "hose", "robe", "äxte", "dolche", "platten", "polster", "schienen",
            "schuhe", "stiefel"];

    /// <param name="form">"~" is the thing, "*" the end of an adjective: "Fein* Eisen~".</param>
    public static string Join(string form, string thing)
    {
        int at = form.IndexOf('~');
        bool isJoined = at > 0 && char.IsLower(form[at - 1]) && char.IsUpper(thing[0]);
        if (isJoined && at - 1 - form.LastIndexOf(' ', at) + thing.Length > LongestWord) thing = "-" + thing;
        else if (isJoined) thing = char.ToLowerInvariant(thing[0]) + thing[1..];
        return form.Replace("*", EndFor(thing)).Replace("~", thing);
    }

    static string EndFor(string thing)
    {
        bool Ends(string word) => thing.EndsWith(word, StringComparison.OrdinalIgnoreCase);
        return Neuter.Any(Ends) ? "es" : FeminineOrMany.Any(Ends) ? "e" : "er";
    }
}
