/*
 * Builds one large furnace tower and publishes the places that others may need around it: posts,
 * mouths and the fire on top. Make stacks the brick body from an outline, adds bands, four mouths,
 * two roofs, posts and the bowl, then darkens the hollows and paints in the light of the fires.
 * The glowing parts from Heat, Vents and Coals come last, so that neither step changes their
 * colours. The outline is shared: Courses builds the wall from it, and RadiusAt reads it to lay
 * the vents on that wall. Angles start at +z and turn towards +x.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>
/// The furnace in the middle of Cinderhold, seen from everywhere in the town: a tower with four mouths under a roof, a dragon of bronze around its
/// chimney, and a fire on top.
/// </summary>
static class GreatForge
{
    /// <summary>The width of a mouth with the cloths beside it, and the metres from the middle to the edge of its sill.</summary>
    public const float MouthWidth = 5.9f, SillAway = BodyRadius + 1.05f;

    /// <summary>The width of the posts' feet.</summary>
    public const float PostWidth = 0.9f;

    /// <summary>The places of the posts that carry the lower roof.</summary>
    public static readonly Vector3[] Posts = [.. Enumerable.Range(0, 8).Select(static post => Around(post * 45 + 22.5f, PostsAway, 0))];

    /// <summary>The place of the fire on top of the chimney.</summary>
    public static readonly Vector3 Hearth = new(0, Top + 1.7f, 0);

    /// <summary>The places before the furnace's four mouths, on the ground.</summary>
    public static IEnumerable<Vector3> Mouths => Enumerable.Range(0, 4).Select(static side => Around(side * 90, BodyRadius + 0.9f, 1.6f));

    /// <summary>
    /// These are constants, so Posts and Hearth above can use them while the static fields are
    /// being set up, whatever the order of declaration.
    /// </summary>
    const float Top = 21, BodyRadius = 4, PostsAway = 6.6f;
    const int Sides = 16, Wedges = 9;

    static readonly Color
        brick = new(1.34f, 0.96f, 0.80f), stone = new(0.82f, 0.76f, 0.76f), bronze = new(0.42f, 0.44f, 0.38f),
            gilt = new(1.22f, 0.74f, 0.30f),
            soot = new(0.24f, 0.18f, 0.18f),
        white = new(1, 0.90f, 0.62f), glow = new(1, 0.46f, 0.12f);

    /// <summary>
    /// The points go from the foot upwards, and RadiusAt relies on their rising heights. The last
    /// one turns inwards at the same height and forms the chimney's lip.
    /// </summary>
    static readonly Vector2[] body =
    [
        new(4.5f, -1), new(4.4f, 0.7f), new(BodyRadius, 0.8f), new(4.15f, 3), new(3.9f, 5.6f), new(3.2f, 8.4f), new(2.4f, 10.6f),
            new(1.95f, 13), new(1.75f, 16), new(1.7f, 19.4f), new(2.3f, 20.2f), new(2.4f, Top), new(1.6f, Top),
    ];

    public static MeshSketch Make(Color cloth)
    {
        // Soot is blended over the brick colour that Courses has set: up to 0.75 towards the top,
        // and up to 0.75 * 0.4 = 0.3 around a height of 3.4, fading out 2.6 above and below it.
        // The bands and roofs are added later and stay free of it.
        var forge = MeshSketch.Of(body.Zip(body.Skip(1)).SelectMany(static part => Courses(part.First, part.Second)))
            .Paint(static corner => Color.Lerp(corner.Color, soot,
                0.75f * Math.Max(Ease.Step(13, Top, corner.Position.Y), Ease.Step(2.6f, 0.6f, MathF.Abs(corner.Position.Y - 3.4f)) * 0.4f)));
        foreach (var (radius, y, high) in new[] { (4.22f, 4.4f, 0.34f), (3.28f, 8.2f, 0.3f), (2.04f, 12.6f, 0.3f), (1.86f, 19, 0.4f) })
            forge.Add(MeshSketch.Lathe([new(radius - 0.1f, y), new(radius + 0.1f, y + 0.06f), new(radius + 0.1f, y + high),
                new(radius - 0.14f, y + high + 0.06f)], Sides).Of(Stuff.Plain, bronze));
        // Moving before turning swings the mouth round the tower; the other order would put all
        // four at the same place.
        for (var side = 0; side < 4; side++) forge.Add(Mouth(cloth).Move(0, 0, BodyRadius - 0.1f).Turn(Vector3.UnitY, side * 90));
        forge.Add(Hood(inner: 3.2f, outer: 8.6f, low: 4.9f, high: 7.8f)).Add(Hood(inner: 1.8f, outer: 4.4f, low: 10.4f, high: 12.4f));
        // The beams run between posts. The middle between two posts is 6.6 * 0.924 from the axis,
        // as 0.924 is the cosine of 22.5 degrees, and the gap is 5.05, which a beam of 5.1 just
        // covers.
        foreach (var (post, at) in Posts.Index())
            forge.Add(MeshSketch.Tube([at, at with { Y = 5.3f }], _ => new(0.24f), 8, hasEnds: false).Smooth(80).Of(Stuff.Lacquer))
                .Add(MeshSketch.Box(PostWidth, 0.5f, PostWidth, 0.08f).Move(at with { Y = 0.2f }).Of(Stuff.Plaster, stone))
                .Add(MeshSketch.Box(5.1f, 0.5f, 0.3f).Move(0, 5, PostsAway * 0.924f).Turn(Vector3.UnitY, post * 45).Of(Stuff.Frieze));
        // The order matters: Occlude and LitByFire recolour what the sketch holds by then, and the
        // shining parts must not be among it.
        return LitByFire(forge.Add(Bowl()).Occlude(2.5f, 0.55f)).Add(Heat()).Add(Vents()).Add(Coals());
    }

    /// <summary>Rows of stones as high as those elsewhere in the town.</summary>
    static IEnumerable<MeshSketch> Courses(Vector2 from, Vector2 to)
    {
        // A part 3.4 high gets 2 rows. The least of 1 keeps low parts, such as the step of 0.1 at
        // the foot and the flat lip of height 0, which would otherwise round to no rows and leave
        // holes.
        var count = Math.Max(1, (int)MathF.Round((to.Y - from.Y) / 1.8f));
        return Enumerable.Range(0, count).Select(i =>
            MeshSketch.Lathe([Vector2.Lerp(from, to, i / (float)count), Vector2.Lerp(from, to, (i + 1f) / count)], Sides).Flat()
            .Of(Stuff.Masonry, brick));
    }

    static Vector3 Around(float degrees, float away, float height)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return new(sin * away, height, cos * away);
    }

    /// <summary>A roof of eight sides around the chimney.</summary>
    static MeshSketch Hood(float inner, float outer, float low, float high)
    {
        const int Steps = 4;
        var (tiles, beams, below) = (new MeshSketch(), new MeshSketch(), new MeshSketch());
        for (var side = 0; side < 8; side++)
        {
            for (var step = 0; step < Steps; step++)
                for (var half = 0; half < 2; half++)
                    tiles.Quad(Tile(side, half, step), Tile(side, half + 1, step), Tile(side, half + 1, step + 1),
                        Tile(side, half, step + 1));
            // The underside is straight while the tiles sag, so it drops 1.5 at the inner end;
            // with 0.2 there as well, it would cut through the tiles halfway up. The second quad
            // closes the eave's edge.
            for (var half = 0; half < 2; half++)
                below.Quad(At(side, half, 0, -0.2f), At(side, half, 1, -1.5f), At(side, half + 1, 1, -1.5f), At(side, half + 1, 0, -0.2f))
                    .Quad(At(side, half, 0, -0.2f), At(side, half + 1, 0, -0.2f), At(side, half + 1, 0, 0), At(side, half, 0, 0));
            // Only a side's first corner gets a beam, since its last corner is the first of the
            // next side.
            beams.Add(MeshSketch.Tube([.. Enumerable.Range(0, Steps + 1).Select(step => At(side, 0, step / (float)Steps, 0.1f))], 0.14f,
                4));
        }
        return tiles.Smooth(30).Cover(StuffStrips.Surface).Add(below.Flat().Line().Of(Stuff.Wood)).Add(beams.Of(Stuff.Plain, bronze));

        // A point at a side's first corner, its middle or its last corner.
        Vector3 At(int side, int half, float up, float above)
        {
            // The factor 0.924, the cosine of 22.5 degrees, pulls the middle of a side in, so that
            // the eave runs straight between its corners in plan.
            var away = Ease.Mix(outer, inner, up) * (half == 1 ? 0.924f : 1);
            // The corners sweep upwards, most at the eave and not at all at the top: for the lower
            // roof 0.12 * 5.4 = 0.65.
            var lift = half == 1 ? 0 : 0.12f * (outer - inner) * (1 - up) * (1 - up);
            // The mix of up and its square makes the roof flatter at the eave and steeper above.
            // Halfway in, it has gained only 0.39 of its height.
            return Around(side * 45 + half * 22.5f, away, Ease.Mix(low, high, 0.55f * up + 0.45f * up * up) + lift + above);
        }

        // Since 0.38 is close to the sine of 22.5 degrees, the coordinate across is the real
        // distance from the middle of the side, and tiles keep their width as the roof narrows.
        Corner Tile(int side, int half, int step) =>
            new(At(side, half, step / (float)Steps, 0)) { TexCoord = StuffStrips.Spot(Stuff.Tiles,
            (half - 1) * 0.38f * Ease.Mix(outer, inner, step / (float)Steps), step / (float)Steps) };
    }

    static MeshSketch Mouth(Color cloth)
    {
        var frame = new MeshSketch();
        // An odd number of wedges puts one at the very top, and as the even ones stand out to 0.9
        // instead of 0.76, both feet and the keystone are among the prominent ones.
        for (var i = 0; i < Wedges; i++)
        {
            var (a, b, c, d) = (OnArch(i, 1), OnArch(i + 1, 1), OnArch(i + 1, 1.38f), OnArch(i, 1.38f));
            var ahead = new Vector3(0, 0, i % 2 == 0 ? 0.9f : 0.76f);
            frame.Quad(d + ahead, c + ahead, b + ahead, a + ahead).Quad(a + ahead, b + ahead, b, a).Quad(c + ahead, d + ahead, d, c);
        }
        // The sill's top at 0.5 is where the arch begins. Its front is at 0.5 + 0.65 = 1.15, which
        // with the 3.9 added in Make gives SillAway.
        frame.Flat().Of(Stuff.Masonry, stone).Add(MeshSketch.Box(4.4f, 0.5f, 1.3f, 0.08f).Move(0, 0.25f, 0.5f).Of(Stuff.Masonry, stone))
            .Add(MeshSketch.Lathe([new(0.62f, 0), new(0.62f, 0.12f), new(0.42f, 0.2f), new(0, 0.24f)], 12).Turn(Vector3.UnitX, 90)
                .Move(0, 3.95f, 0.66f).Of(Stuff.Plain, gilt));
        // The cloths end at 2.65 + 0.3 = 2.95 on either side, which is half of MouthWidth; change
        // them together.
        foreach (var x in new[] { -2.65f, 2.65f })
            frame.Add(new MeshSketch()
                .Quad(new Vector3(x - 0.3f, 0.9f, 0.2f), new(x + 0.3f, 0.9f, 0.2f), new(x + 0.3f, 3.9f, 0.2f), new(x - 0.3f, 3.9f, 0.2f))
                .Flat().Of(Stuff.Cloth, cloth));
        return frame;
    }

    /// <summary>A point on a mouth's arch, from its right foot over its top to the left one.</summary>
    static Vector3 OnArch(int i, float size)
    {
        // Half an ellipse, 1.55 to either side and 2.6 high on a foot at 0.5. The size scales it
        // about the middle of that foot, so arches of different sizes stand on the same line.
        var (sin, cos) = MathF.SinCos(i * MathF.PI / Wedges);
        return new(cos * 1.55f * size, 0.5f + sin * 2.6f * size, 0);
    }

    /// <summary>The white glow behind each mouth.</summary>
    static MeshSketch Heat()
    {
        // At 0.3 ahead the glow lies at 4.2 from the axis, just outside the wall's 4.15 at a
        // height of 3 and behind the stones of the arch.
        var (heat, ahead) = (new MeshSketch(), new Vector3(0, 0, 0.3f));
        for (var i = 0; i < Wedges; i++) heat.Triangle(new(new(0, 1, 0.3f)), new(OnArch(i, 1) + ahead), new(OnArch(i + 1, 1) + ahead));
        // A height of exactly 1 marks the fan's centre, because no point of the arch has it: they
        // start at 0.5 and go on at 1.39. Changing the centre means changing this test.
        heat.Flat().Of(Stuff.Plain).Cover(Grotto.Shining)
            .Paint(static corner => corner.Position.Y == 1 ? white * new Color(1.6f, 1.6f, 1.6f) : glow * new Color(1.2f, 1.2f, 1.2f));
        // Move and Turn change the sketch they are called on, so each side needs its own copy.
        return MeshSketch.Of(Enumerable.Range(0, 4).Select(side => heat.Copy().Move(0, 0, BodyRadius - 0.1f)
            .Turn(Vector3.UnitY, side * 90)));
    }

    /// <summary>Paints the furnace with the light of its own fires: for players who arrive, the sun is behind it.</summary>
    static MeshSketch LitByFire(MeshSketch forge)
    {
        const float Reach = 8.5f;
        Vector3[] fires = [.. Mouths.Select(static mouth => mouth with { Y = 2 }), Hearth];
        return forge.Paint(corner =>
        {
            // Warmth falls from 1 at a fire to 0 at 8.5 metres; at half that distance it is 0.35.
            // The lower bound of 0 is needed, because a negative number raised to 1.5 is not a
            // number.
            var warmth = fires.Sum(fire => MathF.Pow(Math.Max(0, 1 - Vector3.Distance(corner.Position, fire) / Reach), 1.5f));
            // Red gains most and blue hardly at all: a warmth of 0.35 multiplies them by about
            // 1.75 and 1.06.
            var lit = corner.Color * new Color(1.15f + 1.7f * warmth, 1.05f + 0.7f * warmth, 1.02f + 0.12f * warmth);
            var strongest = Math.Max(1, Math.Max(lit.R, lit.G));                 // what is too bright would turn yellow
            return new(lit.R / strongest, lit.G / strongest, lit.B / strongest);
        });
    }

    /// <summary>Glowing slits between the roofs and above them.</summary>
    static MeshSketch Vents()
    {
        var vents = new MeshSketch();
        foreach (var (y, high, count) in new[] { (8.9f, 0.9f, 12), (13.8f, 1.2f, 8), (16.8f, 1.2f, 8) })
            for (var vent = 0; vent < count; vent++)
            {
                const float Half = 0.17f, Out = 0.04f;
                // The wall has 16 flat sides, whose middles lie at 0.981 of the corners' radius.
                // The factor 0.985 comes close to that, and Out lifts the slit off the bricks.
                var (low, top) = (RadiusAt(y) * 0.985f + Out, RadiusAt(y + high) * 0.985f + Out);
                vents.Add(new MeshSketch()
                    .Quad(new Vector3(-Half, y, low), new(Half, y, low), new(Half * 0.7f, y + high, top), new(-Half * 0.7f, y + high, top))
                    .Turn(Vector3.UnitY, (vent + 0.5f) * 360 / count));
            }
        // The remainder restarts the blend from white to glow about every 1.1 metres of height.
        // The lowest slits go from nearly white at 8.9 to 0.82 of the way at 9.8, while the upper
        // ones change little.
        return vents.Flat().Of(Stuff.Plain).Cover(Grotto.Shining)
            .Paint(corner => Color.Lerp(white * new Color(1.3f, 1.3f, 1.3f), glow, corner.Position.Y * 0.9f % 1));
    }

    /// <summary>
    /// Finds the first point of the outline above y and blends from the one before it: 8.9 lies
    /// between 8.4 and 10.6 and gives 3.2 - 0.8 * 0.23 = 3.02. The height must be at least -1 and
    /// below Top, or there is no such pair and the index fails.
    /// </summary>
    static float RadiusAt(float y)
    {
        var i = Array.FindIndex(body, point => point.Y > y);
        return Ease.Mix(body[i - 1].X, body[i].X, (y - body[i - 1].Y) / (body[i].Y - body[i - 1].Y));
    }

    /// <summary>
    /// The bowl starts at the radius of 1.6 where the body's outline ends, which closes the seam.
    /// </summary>
    static MeshSketch Bowl() =>
        MeshSketch.Lathe([new(1.6f, Top), new(2.4f, Top + 0.3f), new(2.9f, Top + 1.1f), new(2.95f, Top + 1.5f), new(2.6f, Top + 1.4f)],
            Sides)
            .Smooth(40).Of(Stuff.Plain, bronze)
            .Add(MeshSketch.Lathe([new(2.92f, Top + 1.2f), new(3.06f, Top + 1.28f), new(3.06f, Top + 1.5f), new(2.9f, Top + 1.56f)], Sides)
                .Of(Stuff.Plain, gilt));

    /// <summary>
    /// The golden angle and the square root spread the lumps evenly. The last centre is at 0.52 *
    /// 4.58 = 2.38, inside the bowl's lip of 2.6, so a higher count needs a smaller factor.
    /// </summary>
    static MeshSketch Coals() => MeshSketch.Of(Enumerable.Range(0, 22).Select(static coal =>
        MeshSketch.Sphere(0.6f, 5, 3).Move(Around(coal * 137.5f, 0.52f * MathF.Sqrt(coal), Top + 1.4f)).Of(Stuff.Plain)
            .Cover(Grotto.Shining)
            .Paint(coal % 3 == 0 ? new Color(0.70f, 0.20f, 0.06f) : new(1, 0.62f, 0.22f))));
}
