/*
 * Builds the figure's mesh from two sorts of pieces: a body that Ruin.Carve makes from a list of
 * tapering parts, and the eyes and sword, which are added afterwards as solids with their own
 * stuffs. Make does this in one call and keeps no state between calls. Body and sword fit together
 * by their numbers alone: the hands end near z 0.40 and the sword stands at z 0.42, so moving one
 * means moving the other.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>A warrior of stone who leans on his sword. He is two metres high; statues are many times larger. His front is +z.</summary>
static class Colossus
{
    static readonly Color iron = new(0.46f, 0.46f, 0.48f), brass = new(0.74f, 0.58f, 0.32f);

    /// <summary>The place of his eyes, for their light.</summary>
    public static readonly Vector3 Eyes = new(0, 1.745f, 0.14f);

    public static MeshSketch Make(Color eyes)
    {
        var warrior = Ruin.Carve(2600, static add =>
        {
            // Each call gives one end with its radius, then the other end with its radius. Places
            // off the middle are given at positive x only, unlike the eyes further down, which are
            // added for both sides.
            add(new(0, 0.10f, 0), 0.34f, new(0, 0.86f, 0), 0.215f, new(1.15f, 1, 0.85f));                      // the skirt of his armour
            add(new(0.22f, 0.08f, 0.12f), 0.10f, new(0.20f, 0.86f, 0.06f), 0.07f, flow: 0.03f);                // and its plates
            add(new(0.14f, 0.05f, 0.18f), 0.10f, new(0.15f, 0.04f, 0.36f), 0.075f, flow: 0.03f);
            add(new(0, 0.94f, 0), 0.20f, new(0, 0.96f, 0), 0.20f, new(1.2f, 0.35f, 0.95f), 0.02f);             // the belt
            add(new(0, 1.05f, 0), 0.185f, new(0, 1.36f, -0.01f), 0.225f, new(1.25f, 1, 0.8f));
            add(new(0.10f, 1.36f, 0.10f), 0.12f, new(0.10f, 1.28f, 0.11f), 0.11f, flow: 0.02f);
            add(new(0.28f, 1.50f, -0.01f), 0.105f, new(0.40f, 1.43f, 0), 0.100f, new(1.1f, 0.6f, 1.1f), 0.012f);    // shoulders in three layers
            add(new(0.38f, 1.42f, -0.01f), 0.105f, new(0.45f, 1.36f, 0), 0.095f, new(1, 0.6f, 1.1f), 0.008f);
            add(new(0.43f, 1.32f, 0), 0.098f, new(0.47f, 1.27f, 0), 0.086f, new(1, 0.6f, 1.1f), 0.008f);
            // The arm is a chain: each part starts about where the last one ended, down to the
            // hands at the grip.
            add(new(0.42f, 1.26f, 0.01f), 0.080f, new(0.40f, 1.08f, 0.10f), 0.072f);
            add(new(0.40f, 1.07f, 0.11f), 0.082f, new(0.09f, 1.05f, 0.36f), 0.062f);
            add(new(0.05f, 1.07f, 0.39f), 0.062f, new(0.02f, 1.02f, 0.40f), 0.058f, flow: 0.02f);
            add(new(0, 1.56f, 0), 0.09f, new(0, 1.74f, 0.01f), 0.118f, new(0.95f, 1.1f, 1), 0.03f);
            add(new(0, 1.84f, 0), 0.142f, new(0, 1.87f, -0.01f), 0.130f, new(1, 0.72f, 1.08f), 0.012f);         // the helmet
            add(new(0.11f, 1.80f, -0.06f), 0.075f, new(0.17f, 1.62f, -0.09f), 0.05f, new(0.6f, 1, 1), 0.015f);
            add(new(0.07f, 1.93f, 0.06f), 0.035f, new(0.20f, 2.04f, 0.05f), 0.028f, flow: 0.015f);
            add(new(0.20f, 2.04f, 0.05f), 0.028f, new(0.23f, 2.24f, 0.07f), 0.008f, flow: 0.01f);
            add(new(0.02f, 1.78f, 0.115f), 0.022f, new(0.085f, 1.795f, 0.095f), 0.018f, flow: 0.01f);           // brows, nose and beard
            add(new(0, 1.75f, 0.125f), 0.016f, new(0, 1.69f, 0.145f), 0.024f, flow: 0.012f);
            add(new(0.015f, 1.655f, 0.110f), 0.050f, new(0.01f, 1.38f, 0.215f), 0.018f, new(1.3f, 1, 0.8f), 0.02f);
        });
        // The eyes reach forward to about 0.118 + 0.7 * 0.021 = 0.133, just behind the point in
        // Eyes at 0.14.
        foreach (var side in new[] { -1, 1 })
            warrior.Add(MeshSketch.Sphere(0.021f, 7, 4).Scale(1.4f, 0.6f, 0.7f).Turn(Vector3.UnitZ, side * 14)
                .Move(side * 0.047f, 1.747f, 0.118f).Of(Stuff.Plain, eyes).Cover(Grotto.Shining));
        // The sword is stacked by height: the blade ends at 0.92 by the guard, and the grip's 0.94
        // + 0.26 gives the pommel's 1.20.
        return warrior.Add(MeshSketch.Loft([Blade(0, 0.02f), Blade(0.16f, 0.085f), Blade(0.92f, 0.07f)]).Flat().Of(Stuff.Plain, iron))
            .Add(MeshSketch.Box(0.36f, 0.05f, 0.09f, 0.02f).Move(0, 0.93f, 0.42f).Of(Stuff.Plain, brass))
            .Add(MeshSketch.Cylinder(0.028f, 0.26f, 7).Move(0, 0.94f, 0.42f).Of(Stuff.Plain, iron))
            .Add(MeshSketch.Sphere(0.055f, 8, 5).Move(0, 1.20f, 0.42f).Of(Stuff.Plain, brass));

        static Vector3[] Blade(float y, float wide) => [new(-wide, y, 0.42f), new(0, y, 0.445f), new(wide, y, 0.42f), new(0, y, 0.395f)];
    }
}
