namespace Client;

enum WhoGoesOn { Ours, Theirs, Both, WhomThePlayerChooses }

/// <summary>
/// Who is played after a login, when this machine has a hero and the service may have one of his name. The first row that fits holds. Nobody loses
/// progress by it without being asked.
/// </summary>
static class LoginTable
{
    /// <summary>
    /// A known copy holds nothing that the hero here never had, or the player has decided against it. One with no less experience has the same body:
    /// else it may be somebody who was made under that name elsewhere.
    /// </summary>
    enum AtService { KnownCopy, Nobody, NoLess, Other }

    /// <summary>A copy that was sent without an answer may have arrived.</summary>
    enum Here { NeverSent, AsConfirmed, Other }

    static WhoGoesOn Of(AtService theirs, Here ours) => (theirs, ours) switch
    {
        (AtService.KnownCopy, _) => WhoGoesOn.Ours,
        (AtService.Nobody, _) => WhoGoesOn.Ours,   // no screen deletes heroes at a service: whoever is missing there was lost
        (_, Here.NeverSent) => WhoGoesOn.Both,
        (AtService.NoLess, Here.AsConfirmed) => WhoGoesOn.Theirs,
        _ => WhoGoesOn.WhomThePlayerChooses,
    };

    public static WhoGoesOn Of(QelSavedCharacter theirs, QelHeroHere here)
    {
        var (ours, copies) = (here.character, here.copies);
        var state = !copies.AreSent ? Here.NeverSent : copies.AreUpToDate(ours) ? Here.AsConfirmed : Here.Other;
        return Of(copies.Know(theirs) || HeroFingerprint.Of(theirs) == HeroFingerprint.Of(ours) ? AtService.KnownCopy
            : state == Here.NeverSent && theirs.IsOver ? AtService.Nobody
            : theirs.charRefId == ours.charRefId && (theirs.level, theirs.exp).CompareTo((ours.level, ours.exp)) >= 0 ? AtService.NoLess
            : AtService.Other, state);
    }
}
