using System.ComponentModel;

namespace Vantor.Game;

/// <summary>What differs from one installation to the next. The program fills it in before the first scene.</summary>
public record GameSettings
{
    [Description("address of the locate server, which knows the game servers; without one the game plays against its own practice server")]
    public string Locate { get; init; } = "";

    [Description("port of the locate server")]
    public int LocatePort { get; init; } = S00_APP_DEF.mLOCATE_PORT;

    [Description("the game's page in the store, where a newer version is to be had")]
    public string StorePage { get; init; } = "https://vantor.example/download";
}
