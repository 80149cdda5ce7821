/*
 * Paints sixteen materials into one picture of four by four fields and lays the right field on a
 * mesh. The number of a Craft is the number of its field, counted row by row, and this ties both
 * halves together: Paint turns a pixel into a craft and a place in its field and asks ColorAt for
 * the colour, while Of turns a mesh corner into a place in the field and asks Spot for the picture
 * coordinate. Paint and Spot are inverses through the shared grid and margin, so the picture must
 * be painted anew when these or the order of the crafts change.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>Crafted things with a field each in one picture, which shows how they are put together and where they are worn.</summary>
enum Craft
{
    /// <summary>Round things seen from above: the skin of a drum, an oiled paper on ribs, a lid of planks, a lacquered table.</summary>
    Skin, Parasol, Lid, Lacquerware,

    /// <summary>Things that are turned about an axis, unrolled: a barrel, a lantern of silk, wicker, a sack, a glazed jar.</summary>
    Staves, Silk, Wicker, Sack, Glaze,

    /// <summary>Silk with woven flowers, on a roll or hung up.</summary>
    Brocade,

    /// <summary>Flat things: cloth that hangs in folds, planks that are nailed together.</summary>
    Folds, Planks,

    /// <summary>Furnishings of shops: a chest of small drawers, a painted screen, carved and gilded wood, a mat of rushes.</summary>
    Drawers, Screen, Carving, Mat,
}

/// <summary>
/// The order of Craft carries meaning beyond the field number, because Of compares crafts by rank:
/// up to Lacquerware they are laid on from above, from Staves to Brocade they may be wrapped
/// around, and from Folds on they are laid on flat. A new craft has to go into the right group, and
/// as the sixteen fields are full it also needs another row.
/// </summary>
static class Crafts
{
    public const string Picture = "Crafts.png";

    /// <summary>
    /// The picture measures 4 * 320 = 1280 pixels each way.
    /// </summary>
    const int Columns = 4, Rows = 4, Field = 320;

    /// <summary>The share of a field around its used part: from afar the next field would shine through without it.</summary>
    const float Margin = 0.02f;

    /// <summary>
    /// Static fields are set in the order of the text, so this one has to stay above Lamplit, which
    /// copies it.
    /// </summary>
    static readonly Surface surface = new("Crafts") { Texture = Picture };

    /// <summary>The surface of crafts in the light of a lamp beside them, whatever the hour.</summary>
    public static readonly Surface Lamplit = surface with { Name = "Lit crafts", Shader = "Unlit" };

    /// <summary>
    /// All sixteen painters sample this one noise, some of them through Timber, so replacing it
    /// alters the whole picture.
    /// </summary>
    static readonly Noise noise = new(77);

    /// <summary>Covers a thing that stands upright around its axis or, when it is flat, faces +z.</summary>
    /// <param name="tint">The colour that dyes it; white leaves the colours of the picture.</param>
    public static MeshSketch Of(this MeshSketch sketch, Craft craft, Color? tint = null)
    {
        // Shares are measured within the bounds of the whole sketch, so a thing must be covered
        // before it is joined to others or tilted; otherwise the field would be stretched over all
        // of it.
        var bounds = sketch.Bounds;
        // A flat sketch has no size along one axis. The lower limit turns 0 / 0, which is not a
        // number, into 0 / 0.0001 = 0.
        var (low, size) = (bounds.Min, Vector3.Max(bounds.Size, new(1e-4f)));
        return sketch.Texture(corner =>
        {
            var share = (corner.Position - low) / size;
            // A normal counts as pointing along an axis from 0.7 on, which is about 45 degrees.
            var (isLevel, isAside) = (MathF.Abs(corner.Normal.Y) > 0.7f, MathF.Abs(corner.Normal.X) > 0.7f);
            // Round crafts, and level faces of flat ones such as the top of a chest, are seen from
            // above and take x and z. Otherwise the height is turned over, since the picture runs
            // downwards: a corner at the top has share 1 and gets 0. Across, wrapped crafts use a
            // positive coordinate that the corner already has; the rest take z on faces that look
            // sideways and x on those that look forwards.
            return Spot(craft, craft <= Craft.Lacquerware || craft >= Craft.Folds && isLevel ? new(share.X, share.Z)
                : new(corner.TexCoord.X is var around && craft < Craft.Folds && around > 0 ? around : isAside ? share.Z : share.X, 1 - share.Y));
        }).Cover(surface).Paint(tint ?? Color.White);
    }

    /// <summary>A cloth before a table, in widths of a loom. It faces +z.</summary>
    public static MeshSketch Hangings(float wide, float high, Color dye)
    {
        // A cloth 2 m wide gives 2.2, so 2 widths of 1 m, each drawn from -0.492 to 0.492, which
        // leaves a slit of 16 mm between them. Without the lower limit of 1, a cloth under 0.45 m
        // would get no width at all.
        var count = Math.Max(1, (int)MathF.Round(wide / 0.9f));
        var (x, y) = (wide / count / 2 - 0.008f, high / 2);
        // Each width is covered on its own before it is moved, so each shows the whole field with
        // its border.
        return MeshSketch.Of(Enumerable.Range(0, count).Select(i => new MeshSketch()
            .Quad(new Vector3(-x, -y, 0.015f), new(x, -y, 0.015f), new(x, y, 0.015f), new(-x, y, 0.015f)).Flat()
            .Of(Craft.Folds, dye * new Color(1.25f, 1.25f, 1.25f)).Move(((i + 0.5f) / count - 0.5f) * wide, 0, 0)));
    }

    /// <summary>Carved wood along x that faces +z, in pieces as long as a carver's bench.</summary>
    public static MeshSketch Carved(float wide, float high)
    {
        // The 2.4 is the same stretch that Height uses, so the flower stays nearly round. For 5 m
        // by 0.5 m the result is 4.2, so 4 pieces of 1.25 m, which are 2.5 times as long as high.
        var count = Math.Max(1, (int)MathF.Round(wide / (2.4f * high)));
        return MeshSketch.Of(Enumerable.Range(0, count).Select(i => new MeshSketch()
            .Quad(new Vector3(-0.5f, -0.5f, 0), new(0.5f, -0.5f, 0), new(0.5f, 0.5f, 0), new(-0.5f, 0.5f, 0)).Scale(wide / count, high, 1).Flat()
            .Of(Craft.Carving, new(1.25f, 1.2f, 1.15f)).Move(((i + 0.5f) / count - 0.5f) * wide, 0, 0)));
    }

    /// <summary>
    /// Maps a share of a thing to a picture coordinate. Wicker is 6, so column 2 and row 1; its
    /// middle goes to (2.5 / 4, 1.5 / 4) = (0.625, 0.375), and its left edge to 2.02 / 4 = 0.505
    /// and not 0.5, because of the margin. Shares outside 0 to 1 are held at the edge and never
    /// reach a neighbour.
    /// </summary>
    static Vector2 Spot(Craft craft, Vector2 share)
    {
        // The row relies on division of whole numbers: 6 / 4 is 1.
        var field = new Vector2((int)craft % Columns, (int)craft / Columns);
        return (field + new Vector2(Margin) + Vector2.Clamp(share, Vector2.Zero, Vector2.One) * (1 - 2 * Margin)) / new Vector2(Columns, Rows);
    }

    /// <summary>
    /// Runs Spot backwards for each pixel. The point (0.625, 0.375) becomes (2.5, 1.5), hence craft
    /// 1 * 4 + 2 = 6 and the middle of its field. It counts on x and y below 1, as an x of 1 would
    /// already name the first field of the next row.
    /// </summary>
    public static byte[] Paint() => GlowPainter.Paint(Columns * Field, Rows * Field, static (x, y) =>
    {
        var (across, down) = (x * Columns, y * Rows);
        var craft = (Craft)((int)down * Columns + (int)across);
        // In the margin the place runs on to about -0.021 and 1.021, so the painters continue
        // their pattern there and must cope with values slightly outside 0 to 1.
        var at = (new Vector2(across % 1, down % 1) - new Vector2(Margin)) / (1 - 2 * Margin);
        // Painters may return colours above 1 or below 0; they are only limited here.
        return new(Vector3.Clamp(ColorAt(craft, at.X, at.Y), Vector3.Zero, Vector3.One), 1);
    });

    /// <param name="x">The place across or around, from 0 to 1.</param>
    /// <param name="y">The place from 0 above to 1 below.</param>
    static Vector3 ColorAt(Craft craft, float x, float y)
    {
        // The distance is 1 at the middle of each side and about 1.41 in the corners. The turn
        // grows from 0 to 1, beginning at the left side: up is 0.25, right 0.5 and down 0.75. Only
        // the four round crafts use them.
        var (away, turn) = (2 * new Vector2(x - 0.5f, y - 0.5f).Length(), MathF.Atan2(y - 0.5f, x - 0.5f) / MathF.Tau + 0.5f);
        // Each craft needs a case here, as one without it would be painted black.
        return craft switch
        {
            Craft.Skin => Skin(x, y, away, turn),
            Craft.Parasol => Parasol(away, turn),
            Craft.Lid => Lid(x, y, away),
            Craft.Lacquerware => Lacquerware(x, y, away, turn),
            Craft.Staves => Staves(x, y),
            Craft.Silk => Silk(x, y),
            Craft.Wicker => Wicker(x, y),
            Craft.Sack => Sackcloth(x, y),
            Craft.Glaze => Glaze(x, y),
            Craft.Brocade => Brocade(x, y),
            Craft.Folds => Folds(x, y),
            Craft.Planks => Planks(x, y),
            Craft.Drawers => Drawers(x, y),
            Craft.Screen => Screen(x, y),
            Craft.Carving => Carving(x, y),
            Craft.Mat => Mat(x, y),
            _ => default,
        };
    }

    /// <summary>The colour of a drum's skin, with three drops that chase each other.</summary>
    static Vector3 Skin(float x, float y, float away, float turn)
    {
        Vector3 hide = new(0.90f, 0.78f, 0.56f), red = new(0.66f, 0.12f, 0.09f), blue = new(0.12f, 0.24f, 0.42f), gold = new(0.86f, 0.58f, 0.20f);
        // Where the first limit of a step is the larger one, the step runs backwards: here it is 0
        // from 0.9 outwards and 1 within 0.1, so the hide is lighter in its middle. The other
        // painters use this too.
        var color = hide * (0.90f + 0.16f * Ease.Step(0.9f, 0.1f, away) + 0.10f * noise.Cloud(x * 7, y * 7, 4));
        color *= 1 - 0.10f * Ease.Step(0.15f, 0.45f, noise.Cloud(x * 3 + 9, y * 3, 3));
        if (away < 0.50f)
        {
            // A drop begins at the rim of the sign and winds into its middle.
            var winding = ((turn + 0.42f * away / 0.5f) * 3 + 3) % 3;
            var (drop, across) = ((int)winding, winding % 1);
            // Sectors grow narrower towards the middle, so the share across is multiplied by the
            // distance from it. That keeps the seam of bare hide between two drops equally wide
            // along its length.
            var edge = MathF.Min(across, 1 - across) * away * 2;
            color = drop switch { 0 => red, 1 => blue, _ => gold } * (0.86f + 0.22f * noise.Cloud(x * 16, y * 16, 2) + 0.16f);
            color = Vector3.Lerp(hide * 1.05f, color, Ease.Step(0.012f, 0.022f, edge));
        }
        if (away is > 0.50f and < 0.55f || away is > 0.70f and < 0.725f) color = red * (0.94f + 0.2f * noise.Cloud(x * 12, y * 12, 2));
        // Sixteen petals, widest at 0.625 with half a width of 0.30, and down to 0.30 - 2.6 *
        // 0.055 = 0.16 at their ends.
        if (away is > 0.57f and < 0.68f && MathF.Abs(turn * 16 % 1 - 0.5f) < 0.30f - 2.6f * MathF.Abs(away - 0.625f)) color = gold;  // petals
        if (away > 0.86f) color = Vector3.Lerp(red * 0.75f, red * 0.45f, Ease.Step(0.88f, 1, away));
        // Both parts are lengths in shares of the field, which makes the 32 nails round: the
        // circle at this distance is away * pi long, and the distance itself is halved because it
        // counts radii.
        var nail = new Vector2((turn * 32 % 1 - 0.5f) * away * MathF.PI / 32, (away - 0.925f) / 2).Length();
        if (nail < 0.024f) color = Vector3.Lerp(new(1, 0.86f, 0.48f), new(0.42f, 0.24f, 0.08f), Ease.Step(0.004f, 0.024f, nail));
        return color * (1 - 0.4f * Ease.Step(0.06f, 0, MathF.Abs(away - 0.85f)));
    }

    /// <summary>The colour of oiled paper with ribs, rings and blossoms. It is pale, to be dyed.</summary>
    static Vector3 Parasol(float away, float turn)
    {
        const int Ribs = 24;
        // The rib value is 1 on a rib and 0 halfway between two.
        var (rib, paper) = (MathF.Abs(turn * Ribs % 1 - 0.5f) * 2, new Vector3(0.96f, 0.93f, 0.88f));
        var color = paper * (0.80f + 0.20f * Ease.Step(0, 0.8f, 1 - rib)) * (0.94f + 0.12f * noise.Cloud(turn * 60, away * 5, 3));
        if (away is > 0.80f and < 0.90f) color *= new Vector3(0.46f, 0.42f, 0.50f);
        if (away is > 0.785f and < 0.80f || away is > 0.90f and < 0.915f || away > 0.97f) color = new(0.98f, 0.80f, 0.44f);
        // Eight blossoms stand around the middle. Lengths count in radii here, so one eighth of
        // the circle is 2 * pi / 8 = pi / 4 times the distance.
        var (flower, spread) = ((int)(turn * 8), (turn * 8 % 1 - 0.5f) * away * MathF.PI / 4);
        // Blossoms lie in turn at 0.60 and 0.66 from the middle.
        var toFlower = new Vector2(spread, away - 0.60f - 0.06f * (flower % 2));
        // The cosine of five times the angle gives five petals, reaching from 0.044 to 0.096.
        var petals = 0.070f + 0.026f * MathF.Cos(5 * MathF.Atan2(toFlower.Y, toFlower.X));
        if (toFlower.Length() < petals)
            color = Vector3.Lerp(new(0.99f, 0.78f, 0.36f), new(1, 0.97f, 0.94f), Ease.Step(0.014f, 0.026f, toFlower.Length()));
        else if (toFlower.Length() < petals + 0.014f) color *= 0.62f;
        if (away < 0.13f) color *= new Vector3(0.42f, 0.36f, 0.40f);
        // The ribs are darkened last, so they also run across blossoms and rings.
        return color * (1 - 0.30f * Ease.Step(0.90f, 1, rib));
    }

    static Vector3 Lid(float x, float y, float away)
    {
        var (plank, joint) = ((int)(x * 5), MathF.Abs(x * 5 % 1 - 0.5f) * 2);
        // The offset for each plank moves it to another stretch of grain. The remainders for
        // planks 0 to 4 are 1, 4, 2, 0 and 3, so no two have the same shade.
        var color = Timber(y * 1.4f + plank * 5.3f, x * 12) * (0.88f + 0.20f * ((plank * 3 + 1) % 5) / 4f)
            * (1 - 0.6f * Ease.Step(0.92f, 0.99f, joint));
        // The outer rim gets 0.55 * 1.5 = 0.83 of the wood's brightness, which sets it off from
        // the dark ring inside it.
        return color * (1 - 0.45f * Ease.Step(0.80f, 0.90f, away)) * (away > 0.92f ? 1.5f : 1);
    }

    static Vector3 Lacquerware(float x, float y, float away, float turn)
    {
        Vector3 lacquer = new(0.42f, 0.09f, 0.08f), gold = new(0.90f, 0.62f, 0.26f);
        // The lacquer is worn most towards the middle, where up to 0.25 is added to the noise.
        var rubbed = Ease.Step(0.05f, 0.5f, noise.Cloud(x * 5, y * 5, 4) + 0.25f * (1 - away));
        var color = Vector3.Lerp(lacquer, new(0.40f, 0.20f, 0.13f), 0.65f * rubbed);
        // The wave must have a whole number of bends, here 14, to meet itself where the turn jumps
        // from 1 to 0.
        var vine = MathF.Abs(away - 0.80f - 0.035f * MathF.Sin(turn * MathF.Tau * 14));
        if (vine < 0.014f || away is > 0.90f and < 0.925f || away is > 0.68f and < 0.69f) color = gold;
        foreach (var (cupX, cupY) in new[] { (0.40f, 0.42f), (0.62f, 0.55f), (0.46f, 0.66f) })
            if (MathF.Abs(new Vector2(x - cupX, y - cupY).Length() - 0.05f) < 0.005f) color *= 1.35f;
        return away > 0.96f ? color * 0.5f : color;
    }

    /// <summary>
    /// The fine noise changes 26 times across for 4 times along, which draws it out into grain.
    /// Callers choose the direction by the order of the arguments and add an offset for each board.
    /// </summary>
    static Vector3 Timber(float along, float across) => new Vector3(0.60f, 0.42f, 0.27f)
        * (1 + 0.42f * noise.Cloud(along * 3, across * 4, 4) + 0.24f * noise.At(along * 4, across * 26));

    /// <summary>The colour of a barrel's staves between iron hoops.</summary>
    static Vector3 Staves(float x, float y)
    {
        const int Count = 18;
        // The joint value is 1 at the edges of a stave and 0 in its middle.
        var (stave, joint) = ((int)(x * Count), MathF.Abs(x * Count % 1 - 0.5f) * 2);
        var color = Timber(y * 1.6f + stave * 7.1f, x * 22) * (0.80f + 0.36f * ((stave * 7 + 2) % 11) / 10f)
            * (1 - 0.7f * Ease.Step(0.86f, 0.98f, joint));
        // The hoops are laid over the finished staves one after another; each also shades the wood
        // near it, with a longer and deeper shadow below than above.
        foreach (var hoop in new[] { 0.10f, 0.30f, 0.74f, 0.92f })
        {
            var off = MathF.Abs(y - hoop);
            if (off < 0.034f)
            {
                // The gleam sits on the upper half: 0.02 above the middle the sum is 0.02 - 0.012
                // = 0.008, but 0.02 below it is 0.032 and nearly dark.
                var iron = new Vector3(0.30f, 0.29f, 0.31f)
                    * (0.85f + 0.5f * Ease.Step(0.034f, 0, off + (y - hoop) * 0.6f) + 0.4f * noise.Cloud(x * 30, y * 14, 3));
                var rust = Ease.Step(0.05f, 0.4f, noise.Cloud(x * 9, y * 9 + 4, 3));
                color = Vector3.Lerp(iron, new(0.44f, 0.24f, 0.14f), 0.7f * rust);
                if (MathF.Abs(x * 6 % 1 - 0.5f) < 0.05f && off < 0.016f) color *= 1.8f;      // rivets
            }
            else if (y > hoop) color *= 1 - 0.42f * Ease.Step(0.11f, 0.034f, off) * (0.6f + 0.4f * noise.At(x * 40, 3));
            else color *= 1 - 0.3f * Ease.Step(0.05f, 0.034f, off);
        }
        return color * (1 - 0.35f * Ease.Step(0.85f, 1.05f, y + 0.1f * noise.At(x * 12, 8)));
    }

    /// <summary>The colour of silk over ribs with a light behind it, brightest in the middle.</summary>
    static Vector3 Silk(float x, float y)
    {
        const int Ribs = 16;
        var (rib, middle) = (MathF.Abs(x * Ribs % 1 - 0.5f) * 2, MathF.Abs(y - 0.52f) * 2);
        var color = Vector3.Lerp(new(1, 0.46f, 0.20f), new(0.62f, 0.06f, 0.05f), Ease.Step(0.05f, 0.92f, middle));
        // The root makes the silk bulge like a half circle between two ribs. In the left margin x
        // is negative and the remainder keeps its sign, so rib can exceed 1: at x = -0.02 it is
        // 1.64. Without the lower limit the root would not be a number there.
        color *= (0.62f + 0.46f * MathF.Sqrt(Math.Max(0, 1 - rib * rib))) * (0.96f + 0.10f * noise.Cloud(x * 40, y * 5, 2));
        if (middle < 0.42f)
        {
            // Each quarter has a golden plum blossom.
            var flower = new Vector2((x * 4 % 1 - 0.5f) * 1.5f, (y - 0.52f) * 2.1f);
            // The absolute cosine of 2.5 times the angle has five humps in a full turn, one for
            // each petal; only the outline and the heart are gilded.
            var (away, petal) = (flower.Length(), 0.27f + 0.09f * MathF.Abs(MathF.Cos(2.5f * MathF.Atan2(flower.Y, flower.X))));
            if (MathF.Abs(away - petal) < 0.030f || away < 0.07f) color = new Vector3(1, 0.80f, 0.36f) * (0.86f + 0.14f * (1 - rib));
        }
        if (middle > 0.90f) color = new Vector3(0.94f, 0.68f, 0.28f) * (0.7f + 0.5f * Ease.Step(1, 0.92f, middle));
        return color;
    }

    static Vector3 Wicker(float x, float y)
    {
        const int Stakes = 22, Rods = 12;
        // Odd rods are shifted by half a stake, so that their bulges lie over the gaps of the rods
        // above and below.
        var (rod, stake) = ((int)(y * Rods), x * Stakes + (int)(y * Rods) % 2 * 0.5f);
        var (bulge, round) = (MathF.Abs(MathF.Sin(stake * MathF.PI)), MathF.Sin(y * Rods % 1 * MathF.PI));
        var color = new Vector3(0.84f, 0.62f, 0.34f) * (0.26f + 0.50f * bulge + 0.38f * round) * (0.86f + 0.28f * ((rod * 5 + 1) % 7) / 6f);
        // The braided rim replaces the weave; the share of y in the sine makes its strands slant.
        if (y < 0.12f) color = new Vector3(0.78f, 0.54f, 0.28f) * (0.45f + 0.75f * MathF.Abs(MathF.Sin((x * 30 + y * 9) * MathF.PI)));
        return color * (1 + 0.3f * noise.Cloud(x * 14, y * 6, 2));
    }

    /// <summary>The colour of a tied sack with a merchant's seal.</summary>
    static Vector3 Sackcloth(float x, float y)
    {
        // The long folds spring from the tie and fade out from 0.15 to 0.75 of the height, leaving
        // the smaller creases on the belly.
        var folds = noise.Cloud(x * 13, y * 1.6f, 2) * Ease.Step(0.75f, 0.15f, y) + 0.5f * noise.Cloud(x * 6, y * 5 + 2, 3);
        var weave = 0.5f + 0.5f * MathF.Sin(x * 430) * MathF.Sin(y * 300);
        var color = new Vector3(0.82f, 0.69f, 0.48f) * (0.86f + 0.55f * folds + 0.10f * weave);
        if (y is > 0.13f and < 0.21f) color = new Vector3(0.54f, 0.38f, 0.20f) * (0.6f + 0.8f * MathF.Abs(MathF.Sin((x * 46 + y * 20) * MathF.PI)));
        // The seal appears twice around the sack, at a quarter and at three quarters of the way.
        var seal = Vector2.Max(Vector2.Abs(new((x * 2 % 1 - 0.5f) * 2.1f, (y - 0.62f) * 1.7f)), Vector2.Zero);
        var (out_, strokes) = (Math.Max(seal.X, seal.Y), MathF.Min(MathF.Abs(seal.X - 0.10f), MathF.Abs(seal.Y - 0.08f)));
        // A point is inked in the square frame, or inside it when it is near one of the strokes;
        // the weave still shows through the ink.
        if (out_ is > 0.24f and < 0.29f || out_ < 0.19f && strokes < 0.026f)
            color = Vector3.Lerp(color, new(0.56f, 0.10f, 0.08f), 0.74f + 0.5f * noise.Cloud(x * 30, y * 30, 2));
        return color * (1 - 0.3f * Ease.Step(0.86f, 1, y));
    }

    /// <summary>The colour of a glazed jar with a rope and a label.</summary>
    static Vector3 Glaze(float x, float y)
    {
        // This is how far down the glaze has run. It depends on x only, so each place around the
        // jar has a single edge between glaze and clay.
        var run = 0.70f + 0.11f * noise.Cloud(x * 11, 3, 3) + 0.05f * MathF.Sin(x * 50);
        Vector3 glaze = new(0.27f, 0.17f, 0.11f), clay = new(0.66f, 0.43f, 0.29f);
        var color = y < run ? Vector3.Lerp(glaze * 1.5f, glaze, Ease.Step(0.1f, 0.6f, y)) * (1 + 0.5f * noise.Cloud(x * 8, y * 6, 3))
            : clay * (0.9f + 0.3f * noise.Cloud(x * 9, y * 20, 3));
        color *= 1 + 0.6f * Ease.Step(0.03f, 0, MathF.Abs(y - run + 0.02f));                 // it stopped in a thick, bright rim
        if (y is > 0.15f and < 0.21f) color = new Vector3(0.74f, 0.58f, 0.34f) * (0.5f + 0.7f * MathF.Abs(MathF.Sin((x * 50 + y * 22) * MathF.PI)));
        var label = new Vector2((x * 2 % 1 - 0.5f) * 2, (y - 0.45f) * 1.5f);
        // The sum of both distances gives a label in the shape of a diamond: gold from 0.29 to
        // 0.33, red within, and dark strokes inside 0.2.
        if (MathF.Abs(label.X) + MathF.Abs(label.Y) is var off && off < 0.33f)
        {
            var stroke = MathF.Min(MathF.Abs(label.X), MathF.Abs(MathF.Abs(label.Y) - 0.08f));
            color = off > 0.29f ? new(0.95f, 0.70f, 0.28f) : stroke < 0.022f && off < 0.2f ? new(0.12f, 0.08f, 0.08f) : new(0.76f, 0.14f, 0.10f);
        }
        return color;
    }

    /// <summary>The colour of silk with woven flowers. It is pale, to be dyed.</summary>
    static Vector3 Brocade(float x, float y)
    {
        var (column, row) = (x * 4, y * 7);
        // Odd columns are shifted by half a row, so the flowers are staggered.
        var at = new Vector2(column % 1 - 0.5f, (row + (int)column % 2 * 0.5f) % 1 - 0.5f);
        var (away, turn) = (at.Length(), MathF.Atan2(at.Y, at.X));
        var color = new Vector3(0.80f, 0.78f, 0.78f) * (0.90f + 0.10f * MathF.Sin(y * 260) + 0.16f * noise.Cloud(x * 4, y * 6, 3));
        // Six petals reach from 0.17 to 0.33 of a cell. The heart is darkened afterwards, so it
        // keeps the flower's hue.
        if (away < 0.25f + 0.08f * MathF.Cos(6 * turn)) color = new(1.1f, 0.96f, 0.74f);
        if (away < 0.09f) color *= 0.6f;
        if (MathF.Abs(MathF.Abs(at.X) + MathF.Abs(at.Y) - 0.5f) < 0.035f) color *= new Vector3(1.15f, 1.02f, 0.8f);
        return y is < 0.05f or > 0.95f ? new(0.98f, 0.84f, 0.52f) : color;
    }

    /// <summary>The colour of hanging cloth with a woven border. It is pale, to be dyed.</summary>
    static Vector3 Folds(float x, float y)
    {
        // Nine folds, whose lines waver with the noise instead of hanging dead straight.
        var fold = MathF.Sin((x * 9 + 0.35f * noise.At(x * 5, y * 1.2f)) * MathF.Tau);
        // Folds are shallow at the top, where the cloth is fastened, and reach full depth at half
        // its height.
        var color = new Vector3(0.94f, 0.92f, 0.90f) * (0.76f + 0.22f * fold * Ease.Step(-0.1f, 0.5f, y) + 0.10f * noise.Cloud(x * 30, y * 4, 2));
        // The factor on y draws each of the twelve flowers out in the field: 0.020 to each side,
        // but 0.020 / 0.28 = 0.07 up and down.
        var flower = new Vector2((x * 12 % 1 - 0.5f) / 12, (y - 0.83f) * 0.28f).Length();
        if (y is > 0.70f and < 0.96f)
            color = flower < 0.020f ? color * new Vector3(1.1f, 0.98f, 0.72f) * 1.2f : color * new Vector3(0.48f, 0.44f, 0.46f);
        // The pattern joins two ranges, one at each edge of the border, since "and" binds before
        // "or".
        if (y is > 0.69f and < 0.715f or > 0.945f and < 0.97f) color *= new Vector3(1.2f, 0.94f, 0.52f);
        return color * (1 - 0.3f * Ease.Step(0.12f, 0, y));
    }

    static Vector3 Planks(float x, float y)
    {
        const int Count = 4;
        var (board, joint) = ((int)(y * Count), MathF.Abs(y * Count % 1 - 0.5f) * 2);
        // The boards lie along x, and the remainders 1, 3, 1, 3 give them two shades in turn.
        var color = Timber(x * 1.8f + board * 3.7f, y * 11) * (0.84f + 0.28f * ((board * 2 + 1) % 4) / 3f);
        // Worn, bright edges come from 0.74 outwards and the dark joint from 0.93, so light wood
        // lies beside each gap. The noise breaks the wear into patches.
        color *= 1 + 0.45f * Ease.Step(0.74f, 0.90f, joint) * Ease.Step(-0.2f, 0.3f, noise.Cloud(x * 8, board * 3, 2));
        color *= 1 - 0.75f * Ease.Step(0.93f, 0.98f, joint);
        // Taking the nearer end puts a nail at both ends of each board, 0.07 from the end and
        // halfway across it.
        var nail = new Vector2(Math.Min(x, 1 - x) - 0.07f, (y * Count % 1 - 0.5f) / Count * 0.7f).Length();
        color = Vector3.Lerp(color, new(0.14f, 0.12f, 0.12f), Ease.Step(0.016f, 0.010f, nail));
        return color * (1 - 0.35f * Ease.Step(0.03f, 0, Math.Min(x, 1 - x)));
    }

    /// <summary>The colour of a chest with three by four drawers.</summary>
    static Vector3 Drawers(float x, float y)
    {
        const int Across = 3, Down = 4;
        var (column, row) = ((int)(x * Across), (int)(y * Down));
        var at = new Vector2(x * Across % 1 - 0.5f, y * Down % 1 - 0.5f);
        var toEdge = 0.5f - MathF.Max(MathF.Abs(at.X), MathF.Abs(at.Y));
        var color = Timber(x * 2 + 3.1f * row + column, y * 14) * new Vector3(1.35f, 0.90f, 0.66f)
            * (0.86f + 0.3f * ((column * 5 + row * 3) % 7) / 6f);
        // The nearest edge decides which of four slanting faces a point is on; the upper and the
        // left one are lit.
        var isLit = MathF.Abs(at.X) < MathF.Abs(at.Y) ? at.Y < 0 : at.X < 0;
        if (toEdge < 0.085f) color *= isLit ? 1.55f : 0.66f;                       // its edge is cut aslant
        // The gap between drawers returns at once, so the label and the knob never touch it.
        if (toEdge < 0.035f) return new(0.09f, 0.05f, 0.04f);
        if (MathF.Abs(at.X) < 0.20f && at.Y is > -0.30f and < -0.02f)
        {
            var isInk = MathF.Abs(at.X * 11 % 1) < 0.3f && MathF.Abs((at.Y + 0.16f + 0.03f * column) * 14 % 1) < 0.55f && MathF.Abs(at.X) < 0.14f;
            return isInk ? new(0.20f, 0.12f, 0.10f) : new Vector3(0.94f, 0.84f, 0.62f) * (0.92f + 0.15f * noise.Cloud(x * 20, y * 20, 2));
        }
        // The gleam is measured from a point up and to the left of the knob's middle, and the
        // shadow below falls down and to the right, in keeping with the lit edges.
        var (knob, gleam) = ((at - new Vector2(0, 0.20f)).Length(), (at - new Vector2(-0.02f, 0.17f)).Length());
        if (knob < 0.085f) color = Vector3.Lerp(new(1.25f, 0.98f, 0.48f), new(0.52f, 0.30f, 0.10f), Ease.Step(0.01f, 0.085f, gleam));
        else color *= 1 - 0.5f * Ease.Step(0.15f, 0.08f, (at - new Vector2(0.02f, 0.24f)).Length());
        return color;
    }

    /// <summary>The colour of a folding screen with mountains in ink on gold leaf.</summary>
    static Vector3 Screen(float x, float y)
    {
        // Seams of the gold leaf lie at the middles of the fifths: 0.1, 0.3, 0.5, 0.7 and 0.9.
        var leaf = MathF.Min(MathF.Abs(x * 5 % 1 - 0.5f), MathF.Abs(y * 5 % 1 - 0.5f));
        var color = new Vector3(0.95f, 0.72f, 0.34f) * (0.86f + 0.16f * noise.Cloud(x * 9, y * 9, 3) + 0.05f * Ease.Step(0.02f, 0, leaf));
        var sun = new Vector2(x - 0.64f, y - 0.30f).Length();
        color = Vector3.Lerp(color, new(0.86f, 0.20f, 0.10f), Ease.Step(0.135f, 0.125f, sun));
        // The ridges go from the farthest to the nearest, so each covers the one behind it. They
        // have to stay in this order.
        foreach (var (ridge, tint) in new[] { (0.46f, new Vector3(0.42f, 0.56f, 0.50f)), (0.60f, new(0.20f, 0.42f, 0.42f)),
            (0.78f, new(0.08f, 0.24f, 0.28f)) })
        {
            // Noise only lifts the peaks above the ridge's height, as its absolute value is used.
            // The ridge also shifts the place in the noise, giving each chain its own outline.
            var below = y - ridge + 0.17f * MathF.Abs(noise.At(x * 4.4f + ridge * 31, 5)) + 0.04f * noise.Cloud(x * 18, ridge * 40, 3);
            if (below > 0) color = Vector3.Lerp(tint, new(0.92f, 0.76f, 0.46f), Ease.Step(0, 0.22f, below));       // mist lies at its foot
        }
        // The branch follows a parabola and tapers: its half width is 0.014 at x = 0.1 and 0.007
        // at 0.6.
        var branch = MathF.Abs(y - 0.12f - 0.5f * (x - 0.1f) * (x - 0.1f) - 0.02f * MathF.Sin(x * 24));
        if (x < 0.66f && branch < 0.014f * (1.1f - x)) color = new(0.16f, 0.09f, 0.08f);
        for (var flower = 0; flower < 9; flower++)
        {
            var at = new Vector2(0.06f + 0.068f * flower, 0.12f + 0.04f * noise.At(flower * 3.3f, 8));
            // This is the same parabola as the branch's, so a change to one has to be made to both
            // or the blossoms leave the wood.
            at.Y += 0.5f * (at.X - 0.1f) * (at.X - 0.1f);
            var away = new Vector2(x, y) - at;
            if (away.Length() < 0.026f + 0.008f * MathF.Cos(5 * MathF.Atan2(away.Y, away.X)))
                color = away.Length() < 0.008f ? new(0.98f, 0.82f, 0.30f) : new(0.98f, 0.74f, 0.78f);
        }
        // The frame comes last and covers whatever reaches the edge.
        var edge = MathF.Min(MathF.Min(x, 1 - x), MathF.Min(y, 1 - y));
        return edge < 0.022f ? new(0.12f, 0.06f, 0.05f) : edge < 0.05f ? new Vector3(0.60f, 0.13f, 0.09f) * (edge < 0.03f ? 1.5f : 1) : color;
    }

    /// <summary>The colour of carved wood, gilded where hands do not reach.</summary>
    static Vector3 Carving(float x, float y)
    {
        // Light falls from above, so faces that look down lie in the shade.
        const float Step = 0.008f;
        var (here, below) = (Height(x, y), Height(x, y + Step));
        var slope = Math.Clamp((here - below) / Step * 0.075f, -0.55f, 0.75f);
        // Height chooses the colour: dark red lacquer up to 0.05, full gold from 0.38.
        var wood = Vector3.Lerp(new(0.17f, 0.035f, 0.04f), new(0.98f, 0.66f, 0.24f), Ease.Step(0.05f, 0.38f, here));
        var color = wood * (0.92f + slope + 0.12f * noise.Cloud(x * 14, y * 14, 2));
        var edge = MathF.Min(y, 1 - y);
        return edge < 0.05f ? new Vector3(0.96f, 0.70f, 0.30f) * (y < 0.5f ? 1.05f : 0.7f) : edge < 0.10f ? new(0.42f, 0.08f, 0.07f) : color;

        static float Height(float x, float y)
        {
            // The 2.4 undoes the stretch of a piece that is 2.4 times as long as high.
            var flower = new Vector2((x - 0.5f) * 2.4f, y - 0.5f);
            var (away, turn) = (flower.Length(), MathF.Atan2(flower.Y, flower.X));
            var height = 0f;
            // Three rings of petals from wide to narrow; a later one replaces the earlier where it
            // covers it. Each begins higher, at 0.39, 0.49 and 0.60, and rises by 0.30 to its rim.
            foreach (var (petals, reach) in new[] { (8, 0.40f), (6, 0.27f), (5, 0.14f) })
            {
                var rim = reach * (0.86f + 0.14f * MathF.Abs(MathF.Cos(petals * turn / 2 + reach * 9)));
                if (away < rim) height = 0.35f + 0.8f * (0.45f - reach) + 0.30f * away / rim;
            }
            // The flower lies in front of the clouds, so these only fill the ground where no petal
            // is.
            if (height > 0) return height;
            foreach (var (middleX, middleY, size) in new[] { (0.09f, 0.34f, 0.22f), (0.20f, 0.68f, 0.20f), (0.91f, 0.64f, 0.22f),
                (0.80f, 0.30f, 0.20f), (0, 0.80f, 0.16f), (1, 0.24f, 0.16f) })
            {
                var cloud = new Vector2((x - middleX) * 2.4f, y - middleY);
                var curl = cloud.Length() / size;
                // Subtracting the angle from the distance winds the ridges into a spiral. The jump
                // of the angle by a full turn does not show, since the cosine repeats there.
                var winding = 0.40f + 0.30f * MathF.Cos(curl * 11 - MathF.Atan2(cloud.Y, cloud.X));
                if (curl < 1) height = MathF.Max(height, winding * Ease.Step(1, 0.86f, curl));
            }
            return height;
        }
    }

    static Vector3 Mat(float x, float y)
    {
        // Each row adds pi to the sine, which flips its sign, so raised and sunken rushes
        // alternate from row to row.
        var weave = 0.5f + 0.5f * MathF.Sin(y * 260) * MathF.Sin(x * 90 + (int)(y * 41) * MathF.PI);
        var color = new Vector3(0.80f, 0.68f, 0.40f) * (0.76f + 0.22f * weave + 0.16f * noise.Cloud(x * 6, y * 24, 3));
        var edge = MathF.Min(x, 1 - x);
        if (edge > 0.09f) return color;
        // Golden diamonds, twelve along each border: 0.026 wide to each side in their middle and
        // narrowing to 0.001 where two of them meet.
        return MathF.Abs(edge - 0.045f) + MathF.Abs(y * 12 % 1 - 0.5f) * 0.05f < 0.026f ? new(0.92f, 0.66f, 0.28f) : new(0.16f, 0.22f, 0.36f);
    }
}
