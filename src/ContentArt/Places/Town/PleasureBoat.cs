/*
 * Builds a boat with its house and lanterns as one mesh. Make starts from Hull and adds two
 * storeys, eaves and a roof, with heights counted from Deck, then a rope of lanterns along each
 * side. The lights come back in the same coordinates as the mesh, so whoever moves the boat must
 * move them alike.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>A boat with a lit house on it. It floats at 0, and its bow is +z.</summary>
static class PleasureBoat
{
    const float Deck = 0.9f;

    static readonly Color hull = new(0.95f, 0.62f, 0.50f), gold = new(1.1f, 0.82f, 0.42f), wall = new(0.95f, 0.56f, 0.46f);

    /// <returns>The boat, and the places of its lights.</returns>
    public static (MeshSketch Mesh, Vector3[] Lights) Make()
    {
        var lights = new List<Vector3>();
        // Roof lays its ridge along x, so the quarter turn brings it along the boat: 4.8 metres
        // run lengthwise and 4 across.
        var boat = Hull().Add(House.Walls(3.2f, 7, Deck, 2.3f, tint: wall)).Add(House.Windows(3.2f, 7, Deck, 2.3f))
            .Add(Townhouse.Eaves(3, 6.8f, 1, 0.45f).Move(0, Deck + 2.5f, 0))
            .Add(House.Walls(2.3f, 4.4f, Deck + 2.4f, 2, tint: wall)).Add(House.Windows(2.3f, 4.4f, Deck + 2.4f, 2))
            .Add(new Roof(4.8f, 4, 1.3f, 2.6f, 0.7f).Make().Turn(Vector3.UnitY, 90).Move(0, Deck + 4.3f, 0));
        foreach (var side in new[] { -1, 1 })
        {
            var (row, shining) = PaperLanterns.Rope(8, 0.05f, 5);
            var place = Matrix4x4.CreateRotationY(MathF.PI / 2) * Matrix4x4.CreateTranslation(side * 2.45f, Deck + 2.35f, 0);
            boat.Add(row.Scale(0.8f).Transform(place));
            // The points repeat by hand what the rope's mesh goes through, first 0.8, then place;
            // a change to one alone would part light and lantern.
            lights.AddRange(shining.Select(light => Vector3.Transform(light * 0.8f, place)));
        }
        return (boat, [.. lights]);
    }

    static MeshSketch Hull()
    {
        (float Z, float Half, float Lift)[] frames =
            [(-7.6f, 0.7f, 1.5f), (-6, 1.7f, 0.55f), (-3, 2.3f, 0.05f), (3, 2.3f, 0), (6, 1.5f, 0.45f), (7.8f, 0.45f, 1.5f), (8.5f, 0.15f, 2.6f)];
        // Each frame is rim, bottom, bottom, rim. At z = 3 the rim is at 0.9 and the bottom at
        // -0.5, under water; at the bow's tip Lift raises them to 3.5 and 2.1.
        var boat = MeshSketch.Loft([.. frames.Select(static frame => new Vector3[]
            { new(-frame.Half, Deck + frame.Lift, frame.Z), new(-frame.Half * 0.7f, frame.Lift - 0.5f, frame.Z),
                new(frame.Half * 0.7f, frame.Lift - 0.5f, frame.Z), new(frame.Half, Deck + frame.Lift, frame.Z) })]).Flat().Of(Stuff.Wood, hull);
        // frames[1..5] ends the upper rail at z = -6 and 6, so bow and stern stay free of it.
        foreach (var side in new[] { -1, 1 })
            boat.Add(MeshSketch.Tube([.. frames.Select(frame => new Vector3(side * frame.Half, Deck + frame.Lift + 0.08f, frame.Z))],
                0.11f, 4).Of(Stuff.Plain, gold))
                .Add(MeshSketch.Tube([.. frames[1..5].Select(frame => new Vector3(side * frame.Half, Deck + frame.Lift + 0.62f, frame.Z))],
                    0.05f, 4).Of(Stuff.Lacquer));
        return boat;
    }
}
