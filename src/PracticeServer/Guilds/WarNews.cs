namespace Vantor.PracticeServer;

/// <summary>What everybody hears of a war between two guilds.</summary>
static class WarNews
{
    public const int Declared = 4, TakenUp = 6, Surrendered = 7;
}
