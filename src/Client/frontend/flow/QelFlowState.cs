namespace Client;

/// <summary>Which screen has the player. Only recorded, and told to the light: nothing else follows it.</summary>
public enum QelFlowState
{
    /// <summary>From the start of the program to the first picture of the intro.</summary>
    PreLogo = 0,
    IntroRoc = 1,
    TitleLogin = 2,
    ServerSelect = 3,
    CharSelect = 4,
    RaceSelect = 5,
    CreateChina = 6,
    CreateEurope = 7,
    LoadingToWorld = 8,
    InWorld = 9,
}
