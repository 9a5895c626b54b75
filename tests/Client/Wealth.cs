namespace Client.Tests;

/// <summary>In the game only a purse changes its gold; tests say how much is in it.</summary>
static class Wealth
{
    extension(QelSavedCharacter hero)
    {
        public long Gold
        {
            get => hero.gold;
            set => hero.Purse.Give(value - hero.gold);
        }
    }
}
