namespace Client;

// Friends whom no player leads are people of few words: a greeting, a call for healing, thanks, and an answer to whoever writes to the party.
public sealed partial class QelRemotePlayerManager
{
    const double Silence = 15;   // before a line of every day
    const double BeforeHello = 1.5, BeforeThanks = 0.8, QuickestAnswer = 1.2, SlowestAnswer = 2.6;
    const float BadlyHurt = 0.35f, WellAgain = 0.5f;

    /// <summary>Moments of every day, and the seconds until one is worth a word again.</summary>
    static readonly Dictionary<string, double> WorthAgain = new() { [FriendWords.Hurt] = 75, [FriendWords.Saved] = 120 };

    readonly FriendWords _words = new();
    readonly Dictionary<string, double> _saidAt = [];   // by moment
    readonly HashSet<string> _greeted = [], _badlyHurt = [];
    (QelPartyMemberInfo Friend, string Moment, double At)? _toSay;
    double _spokeAt = double.NegativeInfinity;

    void Talk()
    {
        _greeted.RemoveWhere(name => !_party.Any(friend => friend.name == name));
        if (_toSay is { } kept && !_party.Contains(kept.Friend)) _toSay = null;
        foreach (var friend in _party)
        {
            if (!_friends.Contains(friend.name)) continue;
            if (_greeted.Add(friend.name)) MeanToSay(FriendWords.Hello, friend, BeforeHello);
            if (friend.hpPct > WellAgain) _badlyHurt.Remove(friend.name);   // also without a spell
            else if (friend.hpPct is >= Faint and < BadlyHurt && _badlyHurt.Add(friend.name) && IsHeroHealer) MeanToSay(FriendWords.Hurt, friend);
        }
        if (_toSay is not { } line || Clock.Now < line.At) return;
        _toSay = null;
        if (line.Friend.hpPct < Faint) return;
        (_spokeAt, _saidAt[line.Moment]) = (Clock.Now, Clock.Now);
        string text = _words.Choose(line.Moment, line.Friend);
        Hud!.Chat.HearParty(line.Friend.name, text);
        if (_avatars.TryGetValue(line.Friend.name, out var avatar)) avatar.Plate?.ShowRemoteChatBubble(text);
    }

    /// <summary>Unless somebody else is about to: of several who come together one greets.</summary>
    void MeanToSay(string moment, QelPartyMemberInfo friend, double after = 0)
    {
        double now = Clock.Now;
        if (_toSay != null || IsUnheard(friend)) return;
        bool isWorthIt = !WorthAgain.TryGetValue(moment, out double pause)
            || now > _spokeAt + Silence && now > _saidAt.GetValueOrDefault(moment, double.NegativeInfinity) + pause;
        if (isWorthIt) _toSay = (friend, moment, now + after);
    }

    /// <summary>Who is sent away goes with a word.</summary>
    public void SayFarewell(QelPartyMemberInfo friend)
    {
        if (_friends.Contains(friend.name) && !IsUnheard(friend)) Hud!.Chat.HearParty(friend.name, _words.Choose(FriendWords.Parted, friend));
    }

    bool IsUnheard(QelPartyMemberInfo friend) => Hero!.blockedPlayers.Contains(friend.name, StringComparer.OrdinalIgnoreCase);

    /// <summary>The hero has spoken: one of the party answers who can, first of all somebody beside him.</summary>
    /// <param name="text">What he said.</param>
    /// <param name="isAloud">To all around: only who is near hears it, and only what is meant for a friend is answered.</param>
    public void AnswerParty(string text, bool isAloud = false)
    {
        string moment = FriendWords.AnswerTo(text);
        if (isAloud && moment == FriendWords.Yes) return;
        var friend = _party.Where(friend => friend.name != Hero?.characterName && friend.hpPct >= Faint && !IsUnheard(friend)
                && (friend.isNear || !isAloud))
            .MinBy(friend => (!_friends.Contains(friend.name), Rng.Range(0, 1f)));
        if (friend == null) return;
        if (moment == FriendWords.Well && friend.hpPct < BadlyHurt && IsHeroHealer) moment = FriendWords.Hurt;
        _toSay = (friend, moment, Clock.Now + Rng.Range((float)QuickestAnswer, (float)SlowestAnswer));
    }
}
