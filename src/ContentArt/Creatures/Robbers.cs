namespace Vantor.ContentArt.Creatures;

/// <summary>The gangs of the hills and the guards of gates, who fight as people do. They are the game's model number 3.</summary>
public sealed class Robbers : Recipe
{
    public override IEnumerable<string> Sources =>
        ["src/ContentArt/Modelling", "src/ContentArt/Creatures", "src/ContentArt/People", "src/ContentArt/Sprites/Painting",
            "src/ContentArt/Places/GlowPainter.cs"];

    public override void Make(ContentOutput output) => Bandit.Make(output, "m003");
}
