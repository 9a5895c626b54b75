/*
 * Travels through all towns by the teleport board, talks to each person there and clicks each link
 * in their talk window. Meet decides by what follows a click: if a transition begins, Arrive
 * checks the new place and brings the hero back; otherwise the text on the screen must change.
 * Faults are gathered with Ask and reported by End, so one broken link doesn't hide the others.
 * People and links are looked up anew each time, because windows and towns are rebuilt in between.
 */
using Gallery;

namespace Client.Tests;

/// <summary>All six towns: a walk to everybody who stands there, a click on each thing that they offer, and each journey that leads away.</summary>
public sealed class TownStory(Adventure adventure) : Story, IClassFixture<Adventure>
{
    protected override Adventure Adventure => adventure;
    QelWorldHudUI Hud => World.Hud!;

    [Fact]
    public void EverybodyIsMetAndEachJourneyMade()
    {
        (Hero.level, Hero.gold) = (80, 100_000_000);
        foreach (var city in QelWorldDatabase.Instance.Cities)
        {
            if (World.CurrentCity != city) TakeTheBoardTo(city);
            adventure.Seconds(2);   // those who stand far away come later
            // The world holds one person more than the catalog lists for the town.
            int expected = QelWorldDatabase.Instance.GetCityNpcs(city.id).Count + 1;
            Ask(World.ActiveNpcs.Count == expected, $"{city.code}: {World.ActiveNpcs.Count} people instead of {expected}");
            // Codes are copied first, because journeys made in Meet change ActiveNpcs.
            foreach (string who in World.ActiveNpcs.Select(npc => npc.NpcDef.code).ToArray()) Meet(who);
        }
        End();
    }

    QelNpcInteractable Person(string code) => World.ActiveNpcs.Find(npc => npc.NpcDef.code == code)!;

    /// <summary>As a click on them does.</summary>
    bool GoAndTalk(string who)
    {
        Hud.CloseAllModals();
        World.PlayerCtrl!.InteractWithNpcOrGate(Person(who));
        return Within(90, () => Robot.TryFind("Win_NpcTalk"));
    }

    void Meet(string who)
    {
        bool isMet = GoAndTalk(who);
        Ask(isMet, who + " is never reached");
        if (!isMet) return;
        int count = Links().Count;
        Ask(Robot.TextOf("Win_NpcTalk/…/Prose").Length > 0, who + " says nothing");
        var here = World.CurrentCity!;
        for (int i = 0; i < count; i++)
        {
            // The previous click may have replaced or closed the window, so the talk is opened
            // afresh before link i is fetched.
            GoAndTalk(who);
            var link = Links()[i];
            string label = link.GetInChildren<TextBlock>()!.Text, before = Seen();
            Click(link);
            // A transition under way means that the link is a journey. Any other link must change
            // what is seen, apart from the last one, which must close the window.
            if (!CanAct) Arrive(who, label, here);
            else Ask(i < count - 1 ? Seen() != before && Seen().Length > 0 : !Robot.TryFind("Win_NpcTalk"), $"{who}: \"{label}\" does nothing");
        }
    }

    static bool CanAct => !QelGameFlowManager.Instance!.IsTransitioning;

    void Wait()
    {
        // Waits for the end of the transition and for the hero's arrival. After 8000 frames it
        // gives up, and the caller's Ask then finds the fault.
        for (int i = 0; i < 8000 && !(CanAct && SampleHero.HasArrived); i++)
        {
            adventure.Host.Frame(0.03);
            Thread.Sleep(1);   // files are read in the background
        }
        adventure.Seconds(0.5);
    }

    void Arrive(string who, string label, QelCityDef from)
    {
        Wait();
        Ask(World.CurrentCity != from, $"{who}: \"{label}\" leads nowhere");
        // Back to where the link was found, so that the person's remaining links can be tried.
        World.TeleportToCity(from.id);
        Wait();
        adventure.Seconds(2);
    }

    void TakeTheBoardTo(QelCityDef city)
    {
        Hud.Windows.OpenTeleportBoard(World.CurrentCity);
        // Rows are numbered from 1, and the first missing number ends the list.
        for (int slot = 1; Robot.TryFind("GDR_TB_TASLOT" + slot) is { } row; slot++)
        {
            if (!Robot.TextOf($"GDR_TB_TASLOT{slot}/GDR_TAS_STATIC_PLACE").StartsWith(city.name)) continue;
            Click(Robot.Find($"GDR_TB_TASLOT{slot}/GDR_TAS_BTN_MOVE"));
            Wait();
            break;
        }
        Ask(World.CurrentCity == city, $"The board doesn't lead to {city.code}");
    }

    List<UiNode> Links()
    {
        List<UiNode> links = [];
        // Find yields a single link, so the others are collected from among its siblings.
        foreach (var node in Robot.Find("Win_NpcTalk/…/TalkLink").Parent!.Children) if (node.Name == "TalkLink") links.Add((UiNode)node);
        return links;
    }

    /// <summary>Turns the wheel until it can be seen.</summary>
    void Click(UiNode node)
    {
        var view = node.GetInParents<ScrollView>()!;
        // Gives up after 20 turns and clicks all the same; a link that stayed out of view then
        // shows up as one that does nothing.
        for (int i = 0; i < 20 && !view.Rect.Covers(UiRobot.CentreOf(node)); i++) Robot.Wheel(UiRobot.CentreOf(view.Rect), -1);
        Robot.Click(UiRobot.CentreOf(node));
    }

    /// <summary>What open windows and messages say.</summary>
    string Seen()
    {
        List<TextBlock> texts = [];
        // Other parts of the HUD may change by themselves and would make a dead link look alive.
        foreach (var part in Hud.HudRoot.Children)
            if (part.IsActive && (part.Name.StartsWith("Win_") || part.Name is "SystemNotifyStack" or "NoticeBanner")) part.Collect(texts);
        return string.Concat(texts.Select(text => text.Text));
    }
}
