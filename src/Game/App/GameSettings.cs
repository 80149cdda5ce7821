namespace Vantor.Game;

/// <summary>What differs from one installation to the next. The program fills it in before the first scene.</summary>
public sealed record GameSettings
{
    /// <summary>Address of the locate server, which knows the game servers.</summary>
    public string Locate { get; init; } = "";

    public int LocatePort { get; init; } = S00_APP_DEF.mLOCATE_PORT;

    /// <summary>The game's page in the store, where a newer version is to be had.</summary>
    public string StorePage { get; init; } = "";
}
