using System.Xml.Linq;
using Vantor.Engine;

namespace Vantor.ContentArt.Folk;

/// <summary>
/// Birds that circle over open country where players arrive: cranes, gulls, ravens or kites. The game adds them to each land as the asset "Life".
/// </summary>
public sealed class Flocks : Recipe
{
    /// <summary>The middle of each flock's circle, in metres: near the ends of the roads, and where they meet.</summary>
    static readonly (float X, float Z)[] middles = [(-150, 20), (150, -20), (20, 150), (-30, -60)];

    public override IEnumerable<string> Sources => ["src/ContentArt/Folk", "src/ContentArt/Modelling"];

    public override void Make(ContentOutput output)
    {
        foreach (var bundle in new[] { "z008", "z011", "z014", "z015", "z017", "z020", "z025", "z028", "z029" }) Add(output, bundle, null);
        foreach (var bundle in new[] { "z009", "z018", "z021", "z026", "z030", "z031" }) Add(output, bundle, new(0.15f, 0.15f, 0.19f));
        foreach (var bundle in new[] { "z010", "z019", "z022", "z027", "z032", "z033", "z034" }) Add(output, bundle, new(0.36f, 0.25f, 0.18f));
    }

    /// <param name="feathers">The colour of all birds there; without one they are cranes.</param>
    static void Add(ContentOutput output, string bundle, Color? feathers)
    {
        output.Add(bundle, "Bird.prefab.glb", Crane.Flying(feathers));
        output.Add(bundle, "Bird.anim.xml", Crane.Flight);
        output.Add(bundle, "Circle.anim.xml", Round.Clip(("", "Turn", "0: 0 0 0, 52: 0 360 0")));
        output.Add(bundle, "Life.xml",
            new XElement("Object", new XAttribute("Name", "Life"),
                middles.Select(static middle => new XElement("Object", new XAttribute("Name", "Flock"), At(middle.X, 24, middle.Z),
                new XAttribute("With", "ClipPlayer"), new XAttribute("ClipPlayer.Clips", "Circle.anim"),
                new XAttribute("ClipPlayer.PlaysWhenShown", true),
                new[] { (0f, 0f, 34f), (-3.5f, 1.2f, 37), (-6, 0.4f, 31), (4, -1.6f, -38) }.Select(static bird =>
                    new XElement("Object", new XAttribute("Copy", "Bird"), new XAttribute("Name", "Bird"),
                        new XAttribute("ClipPlayer.Clips", "Bird.anim"),
                        At(bird.Item1, bird.Item2, bird.Item3), new XAttribute("Scale", "1.5"),
                        new XAttribute("Turn", bird.Item3 > 0 ? "0 90 0" : "0 270 0")))))).ToString());
    }

    static XAttribute At(float x, float y, float z) => new("At", FormattableString.Invariant($"{x} {y} {z}"));
}
