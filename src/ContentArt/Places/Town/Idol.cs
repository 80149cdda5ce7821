/*
 * Builds an owl of stone as one coloured mesh. Owl carves the body from a list of lumps and chips
 * it, then Feathers casts rays at that chipped body to lay overlapping feathers on its skin. Paint
 * runs after the feathers are joined and before claws and eyes are, so feathers take on the
 * weathering of the stone while claws and eyes keep their own colours. OwlEyes is used twice, for
 * the rings painted on the face and for placing the glossy eyes that Eye makes.
 */
using Vantor.Engine;
using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.Places;

/// <summary>Animals of stone that watch over roads. Their front is +z.</summary>
static class Idol
{
    static readonly Color stone = new(0.90f, 0.90f, 0.88f), worn = new(0.52f, 0.53f, 0.56f), crack = new(0.28f, 0.29f, 0.33f),
        moss = new(0.46f, 0.66f, 0.34f), horn = new(0.86f, 0.66f, 0.38f), down = new(0.96f, 0.90f, 0.78f);

    /// <summary>An owl two metres high, with eyes that shine at <see cref="OwlEyes"/>. Its brows run out into horns.</summary>
    public static MeshSketch Owl(int triangles = 700)
    {
        var owl = Ruin.Carve(triangles, add =>
        {
            add(new(0, 0, 0), 0.50f, new(0, 0.13f, 0), 0.44f, new(1.42f, 0.62f, 1.2f));             // the boulder it sits on
            add(new(0, 0.58f, -0.03f), 0.36f, new(0, 1.10f, 0), 0.42f, new(1.12f, 1, 0.92f));
            add(new(0, 1.49f, 0), 0.39f, new(0, 1.55f, -0.01f), 0.37f, new(1.24f, 0.84f, 0.94f), 0.03f);
            add(new(0.175f, 1.52f, 0.30f), 0.23f, new(0.19f, 1.53f, 0.31f), 0.22f, new(1, 1, 0.34f), 0.006f);    // the discs around its eyes
            // Brow and horn meet at (0.32, 1.755, 0.33), the end of this part and the start of the
            // next. Move that point in both, or the horn comes off the brow; the two parts of the
            // beak share a point likewise.
            add(new(0.02f, 1.615f, 0.425f), 0.050f, new(0.32f, 1.755f, 0.33f), 0.062f, flow: 0.012f);
            add(new(0.32f, 1.755f, 0.33f), 0.075f, new(0.58f, 2.07f, 0.02f), 0.012f, new(1, 1, 1.3f), 0.02f);
            add(new(0, 1.56f, 0.37f), 0.070f, new(0, 1.44f, 0.48f), 0.050f, flow: 0.012f);              // a hooked beak
            add(new(0, 1.44f, 0.48f), 0.050f, new(0, 1.30f, 0.45f), 0.012f, flow: 0.012f);
            add(new(0.20f, 0.58f, 0.14f), 0.17f, new(0.19f, 0.40f, 0.30f), 0.11f, flow: 0.03f);          // legs in down
            add(new(0.45f, 1.24f, -0.03f), 0.18f, new(0.39f, 0.42f, -0.16f), 0.08f, new(0.55f, 1, 1.4f), 0.02f);
        });
        // Min(0, …) lets noise only cut into the stone, not swell it. At a noise of -0.5 a point
        // of the boulder shrinks to 0.85 of its distance from the origin, one higher up only to
        // 0.975.
        var noise = new Noise(61);
        // chipped, and the boulder broken
        owl.Bend(point => point * (1 + (point.Y < 0.34f ? 0.30f : 0.05f) * Math.Min(0,
            noise.At(point.X * 5 + 3, point.Y * 4 + point.Z * 5)))).Smooth(38);
        // The rays in Feathers must meet the chipped surface, so this has to follow Bend, or
        // feathers would float or sink.
        owl.Add(Feathers(owl, rows: 4));
        owl.Texture(corner => new Vector2(corner.Position.X + 0.4f * corner.Position.Z, -corner.Position.Y) / 9).Cover(Rock.Surface).Paint(corner =>
        {
            var at = corner.Position;
            // Without noise, a face looking up gets 0.8 of the pale stone and one looking down
            // 0.1, as if rain had washed it from above.
            var color = Color.Lerp(worn, stone, Math.Clamp(0.45f + 0.35f * corner.Normal.Y + 0.9f * noise.At(at.X * 2.3f, at.Y * 2.3f + at.Z), 0, 1));
            // Noise passes through zero along thin winding lines, and those become the cracks.
            color = Color.Lerp(crack, color, Ease.Step(0.01f, 0.05f, MathF.Abs(noise.At(at.X * 1.7f + at.Z + 9, at.Y * 1.3f))));
            // Moss favours low places and faces that look up: each metre of height costs 0.12, a
            // level face gains 0.5.
            var damp = noise.Cloud(at.X * 2 + at.Z * 2 + 40, at.Y * 2.4f, 2) + 0.5f * corner.Normal.Y - 0.12f * at.Y;
            // The beak is picked out by a box in space and returns early, so neither moss nor the
            // rings around the eyes reach it.
            if (at.Z > 0.37f && MathF.Abs(at.X) < 0.09f && at.Y is > 1.26f and < 1.60f) return Color.Lerp(horn, stone, Ease.Step(1.32f, 1.6f, at.Y));
            color = Color.Lerp(color, moss, 0.9f * Ease.Step(0.06f, 0.26f, damp)) * corner.Color;
            // The distance ignores depth, so the back of the head would get rings too; a distance
            // of 1 lies beyond their 0.27 and rules it out. Inside 0.215 the face is pale, then a
            // dark ring follows that has faded at 0.27.
            var toEye = at.Z < 0.2f ? 1 : OwlEyes.Min(eye => Vector2.Distance(new(at.X, at.Y), new(eye.X, eye.Y)));
            return Color.Lerp(color, toEye < 0.215f ? down : crack, 0.85f * Ease.Step(0.27f, 0.24f, toEye));
        });
        // Three toes a side start at the end of the leg, (±0.19, 0.40, 0.30). Their radius shrinks
        // with the square of the share, from 0.062 over 0.048 halfway to 0.007, which leaves the
        // claw thin only near its tip.
        foreach (var side in new[] { -1, 1 })
            foreach (var toe in new[] { 0.07f, 0.19f, 0.32f })
                owl.Add(MeshSketch.Tube([new(side * 0.19f, 0.40f, 0.30f), new(side * toe, 0.43f, 0.46f), new(side * toe, 0.36f, 0.60f),
                    new(side * toe, 0.20f, 0.64f), new(side * toe, 0.08f, 0.58f)],
                    static share => new(0.062f - 0.055f * share * share), 4).Smooth(70).Cover(Rock.Surface)
                        .Paint(static corner => Color.Lerp(crack, horn, Ease.Step(0.28f, 0.40f, corner.Position.Y))));
        foreach (var eye in OwlEyes) owl.Add(Eye(10).Move(eye));
        return owl;
    }

    /// <summary>
    /// An eye is made around the y axis from rings, each a distance from the axis and a height, and
    /// turned to face +z at the end.
    /// </summary>
    public static MeshSketch Eye(int around)
    {
        (float Away, float Ahead, Color Color)[] rings =
        [
            (0.142f, -0.02f, crack), (0.128f, 0.045f, new(0.16f, 0.10f, 0.10f)), (0.114f, 0.050f, new(0.62f, 0.22f, 0.04f)),
                (0.095f, 0.062f, new(1, 0.56f, 0.12f)), (0.055f, 0.076f, new(1, 0.90f, 0.50f)),
            (0.050f, 0.077f, new(0.10f, 0.04f, 0.03f)), (0, 0.082f, new(0.05f, 0.02f, 0.03f)),
        ];
        // Each corner takes the colour of the ring nearest in distance from the axis, so this must
        // come before the turn. The least radius of 1e-4 keeps the last ring from collapsing into
        // a single point.
        var eye = MeshSketch.Loft([.. rings.Select(ring =>
            MeshSketch.Ring(new(0, ring.Ahead, 0), Math.Max(ring.Away, 1e-4f), Math.Max(ring.Away, 1e-4f), around))], startCap: false,
            endCap: false).Of(Stuff.Plain)
            .Paint(corner => rings.MinBy(ring => MathF.Abs(ring.Away - new Vector2(corner.Position.X, corner.Position.Z).Length())).Color);
        // The glint joins after painting, or it would take a ring's colour. The turn carries y to
        // z and -z to y, which puts it in the upper part of the eye.
        return eye.Add(MeshSketch.Sphere(0.017f, 7, 4).Move(0.028f, 0.082f, -0.034f).Of(Stuff.Plain)).Turn(Vector3.UnitX, 90).Cover(Grotto.Shining);
    }

    static MeshSketch Feathers(MeshSketch owl, int rows)
    {
        const float Low = 0.52f, High = 1.32f;
        // The tree of rays hides the colour named stone within this method.
        var (feathers, stone) = (new MeshSketch(), new RayTree(owl));
        var high = (High - Low) / rows;
        for (var row = 0; row < rows; row++)
        {
            // Four rows make 7 feathers each, about 42° apart, over 250° around the front. Odd
            // rows are shifted by half a step to cover the gaps of their neighbours.
            var (y, around) = (Low + high * (row + 1), 2 * (int)(rows * 0.95f));
            for (var i = -around / 2; i <= around / 2; i++)
            {
                var turn = (i + row % 2 * 0.5f) * 250f / around;
                var (sin, cos) = MathF.SinCos(turn * MathF.PI / 180);
                var (outwards, aside) = (new Vector3(sin, 0, cos), new Vector3(cos, 0, -sin));
                // Feathers are at least 1.5 rows long, so they overlap the row below; past 55°
                // from the front they grow to 2.3 rows.
                var (wide, long_) = (1.25f * high * (0.62f + 0.1f * MathF.Abs(sin)), high * (1.5f + 0.8f * Ease.Step(55, 85, MathF.Abs(turn))));
                Vector3 On(float side, float down, float lift)
                {
                    // Finds the surface by halving: near is the farthest reach known to be free,
                    // far the nearest known to be blocked. Nine steps narrow 0.62 m to about 1.2
                    // mm. The start must lie outside the body.
                    var from = new Vector3(0, y - down, -0.03f) + aside * side + outwards * 0.62f;
                    var (near, far) = (0f, 0.62f);
                    for (var step = 0; step < 9; step++)
                        if (stone.IsBlocked(from, -outwards, (near + far) / 2)) far = (near + far) / 2;
                        else near = (near + far) / 2;
                    return from - outwards * (near - lift);
                }
                // The lift grows from 2 mm at the top to 46 mm at the tip, so each tip stands
                // clear of the row beneath it.
                Add(On(0, 0, 0.002f), On(-wide, long_ * 0.45f, 0.006f), On(-wide * 0.74f, long_ * 0.84f, 0.030f), On(0, long_, 0.046f),
                    On(wide * 0.74f, long_ * 0.84f, 0.030f), On(wide, long_ * 0.45f, 0.006f),
                    ridge: On(0, long_ * 0.55f, 0.055f));
            }
        }
        return feathers.Flat();

        // A feather is dark below its neighbour and along its shaft, and pale at its edge.
        void Add(Vector3 top, Vector3 left, Vector3 lowLeft, Vector3 tip, Vector3 lowRight, Vector3 right, Vector3 ridge)
        {
            Color root = new(0.22f, 0.21f, 0.26f), rim = new(0.94f, 0.92f, 0.88f), edge = new(1, 0.98f, 0.92f);
            Corner[] around = [new(top) { Color = root }, new(left) { Color = rim }, new(lowLeft) { Color = edge },
                new(tip) { Color = edge }, new(lowRight) { Color = edge }, new(right) { Color = rim }];
            for (var i = 0; i < around.Length; i++)
                feathers.Triangle(around[i], around[(i + 1) % around.Length], new Corner(ridge) { Color = new(0.72f, 0.68f, 0.66f) });
        }
    }

    /// <summary>
    /// The carved discs and brows in Owl have numbers of their own and don't follow a change here.
    /// </summary>
    public static readonly Vector3[] OwlEyes = [new(-0.175f, 1.545f, 0.375f), new(0.175f, 1.545f, 0.375f)];
}
