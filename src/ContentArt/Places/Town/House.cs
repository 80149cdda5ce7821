/*
 * Builds town buildings by adding simple solids to one sketch, each part moved to its height over
 * the ground at y = 0. Cottage, Shop, Inn and Hall share Base and Walls and count heights from
 * their own Floor and High, so a changed storey carries the parts above it along. Windows makes
 * glowing panes apart from the walls, so a caller that lays them over Walls has to pass the same
 * sizes to both. Lanterns, baskets and drying crops come from Household, and no state is kept
 * between calls.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>Houses and halls. They stand on the ground with a foot below it, and their door faces +z.</summary>
static class House
{
    /// <summary>
    /// Depth to which Base and Steps go below y = 0, so that ground which falls away by less leaves
    /// no gap. A base of height 0.35 is thus a box 1.95 high, from -1.6 to 0.35.
    /// </summary>
    const float Foot = 1.6f;

    static readonly Color white = new(0.96f, 0.93f, 0.86f);

    /// <summary>A base of hewn stone, from under the ground up to a height.</summary>
    public static MeshSketch Base(float width, float depth, float height) =>
        MeshSketch.Box(width, height + Foot, depth).Move(0, (height - Foot) / 2, 0).Of(Stuff.Masonry)
            .Add(MeshSketch.Box(width + 0.16f, 0.14f, depth + 0.16f).Move(0, height - 0.04f, 0)
                .Of(Stuff.Plaster, new(0.74f, 0.74f, 0.72f)));

    /// <summary>Four walls without a floor.</summary>
    public static MeshSketch Walls(
        float width, float depth, float from, float height, Stuff stuff = Stuff.Wall, Color? tint = null)
    {
        var (x, z) = (width / 2, depth / 2);
        // The ring runs counter-clockwise as seen from above, starting at the front left. Both
        // rings need the same order, since Loft joins them corner by corner.
        Vector3[] Corners(float y) => [new(-x, y, z), new(x, y, z), new(x, y, -z), new(-x, y, -z)];
        // Without caps the walls are open above and below, so a base and a roof have to close
        // them. The height counts from the lower edge: 0.35 and 2.9 end at 3.25.
        return MeshSketch.Loft([Corners(from), Corners(from + height)], startCap: false, endCap: false).Of(stuff, tint);
    }

    /// <summary>The light behind the lattices of such walls, for the dark.</summary>
    public static MeshSketch Windows(float width, float depth, float from, float height)
    {
        const float Bay = 2, Bays = 4, Left = 0.42f, Right = 1.58f, Low = 0.383f, High = 0.75f, Before = 0.015f;
        // Low and High are shares of this height. It is never under 3, so panes on lower walls sit
        // as on walls of 3 metres, about 1.15 to 2.25 above the lower edge.
        var (windows, metres) = (new MeshSketch(), Math.Max(height, 3));
        foreach (var (half, away, turn) in new[]
            { (width / 2, depth / 2, 0), (depth / 2, width / 2, 90), (width / 2, depth / 2, 180), (depth / 2, width / 2, 270) })
        {
            var side = new MeshSketch();
            // Of eight bays of 2 metres, only -4, -1, 0 and 3 can hold a pane, and only if it fits
            // between the corners. Bay 0 spans x from 0.42 to 1.58 and bay 3 from 6.42 to 7.58, so
            // a side of 10 metres gets two panes, and four need more than 15.16.
            for (var bay = -4; bay < 4; bay++)
                if ((bay + Bays) % Bays is 0 or 3 && bay * Bay + Left > -half && bay * Bay + Right < half)
                    side.Quad(Spot(bay * Bay + Left, Low), Spot(bay * Bay + Right, Low), Spot(bay * Bay + Right, High),
                        Spot(bay * Bay + Left, High));
            // Each side is laid out facing +z and then turned into place, which is why half and
            // away swap width and depth at 90 and 270 degrees.
            windows.Add(side.Flat().Turn(Vector3.UnitY, turn));

            Corner Spot(float x, float up) => new(new(x, from + up * metres, away + Before))
            {
                TexCoord = StuffStrips.Spot(Stuff.Wall, x, up),
            };
        }
        return windows.Cover(Grotto.Shining).Paint(new Color(1, 0.86f, 0.62f));
    }

    /// <summary>A row of round posts, each on a stone.</summary>
    public static MeshSketch Posts(float from, float to, float z, int count, float bottom, float height, float radius,
        Stuff stuff = Stuff.Lacquer)
    {
        var posts = new MeshSketch();
        for (var i = 0; i < count; i++)
        {
            // A single post goes to the middle, since its share would be zero divided by zero.
            // Otherwise both ends get a post: eight over 14 metres stand 2 metres apart.
            var x = count == 1 ? (from + to) / 2 : Ease.Mix(from, to, (float)i / (count - 1));
            Vector3[] axis = [new(x, bottom, z), new(x, bottom + height, z)];
            posts.Add(MeshSketch.Tube(axis, _ => new(radius), 6, hasEnds: false).Smooth(90).Of(stuff));
            posts.Add(MeshSketch.Box(radius * 3, 0.2f, radius * 3).Move(x, bottom + 0.1f, z)
                .Of(Stuff.Plaster, new(0.7f, 0.7f, 0.68f)));
        }
        return posts;
    }

    /// <summary>A dwelling with a gable at each end.</summary>
    public static MeshSketch Cottage(float width, float depth)
    {
        const float Floor = 0.35f, High = 2.9f;
        var rise = depth * 0.32f;
        var gable = new MeshSketch();
        foreach (var side in new[] { 1, -1 })
        {
            // z changes its sign together with x, which reverses the order of the corners, so both
            // gables face outwards. With a depth of 5, rise is 1.6 and the tip lies at 3.25 + 1.52
            // = 4.77.
            var (x, y, z) = (side * width / 2, Floor + High, side * depth / 2);
            gable.Triangle(new(new(x, y, z)), new(new(x, y, -z)), new(new(x, y + rise * 0.95f, 0)));
        }
        return Base(width + 0.5f, depth + 0.5f, Floor)
            .Add(Walls(width, depth, Floor, High)).Add(gable.Flat().Of(Stuff.Plaster, white))
            .Add(Household.DryingHarvest().Move(-width * 0.3f, Floor + 2.35f, depth / 2 + 0.14f))
            .Add(Furniture.Jar(0.34f).Move(width * 0.4f, 0, depth / 2 + 0.65f))
            .Add(new Roof(width + 1.4f, depth + 1.7f, rise + 0.45f, width + 1.4f, 0.25f).Make()
                .Move(0, Floor + High - 0.25f, 0));
    }

    /// <summary>Metres from a shop's front to the posts of its awning, under which the counter stands.</summary>
    public const float AwningReach = 1.8f;

    /// <summary>A shop that is open to the street, under an awning.</summary>
    public static MeshSketch Shop(float width, float depth, Color cloth)
    {
        const float Floor = 0.4f, High = 3;
        // The counter's front face is at depth / 2 + 1.45; carving placed at 1.46 stays a
        // centimetre before it and doesn't flicker.
        var (counter, front) = (width * 0.7f, depth / 2 + 1.46f);
        var silk = width > 7 ? Ware.Silk.Heap(width * 0.25f).Scale(1, 1, 0.8f) : new();                // only in the wide shops of towns
        return Base(width + 0.5f, depth + 0.5f, Floor)
            .Add(Walls(width, depth, Floor, High))
            .Add(Awning.Make(width, (int)width, new(Floor + 2.1f, depth / 2 + 1.9f), new(Floor + 2.75f, depth / 2 + 0.1f), cloth))
            .Add(Posts(-width / 2 + 0.1f, width / 2 - 0.1f, depth / 2 + AwningReach, 2, -0.3f, 2.75f, 0.06f, Stuff.Wood))
            .Add(MeshSketch.Box(counter, 0.85f, 0.7f).Of(Craft.Planks).Move(0, 0.5f, depth / 2 + 1.1f))
            .Add(Crafts.Carved(counter, 0.2f).Move(0, 0.80f, front)).Add(Crafts.Hangings(counter, 0.56f, cloth).Move(0, 0.41f, front - 0.01f))
            .Add(Household.Basket(new(0.84f, 0.44f, 0.18f)).Move(-width * 0.24f, 0.92f, depth / 2 + 1.1f))
            .Add(Household.Basket(new(0.56f, 0.64f, 0.28f)).Move(-width * 0.14f, 0.92f, depth / 2 + 1.18f))
            .Add(silk.Move(width * 0.18f, 0.92f, depth / 2 + 1.1f))
            .Add(Household.HangingLantern().Move(-width / 2 + 0.1f, Floor + 2, depth / 2 + 2))
            .Add(Household.HangingLantern().Move(width / 2 - 0.1f, Floor + 2, depth / 2 + 2))
            .Add(new Roof(width + 1.6f, depth + 1.6f, depth * 0.36f, width * 0.55f).Make().Move(0, Floor + High, 0));
    }

    /// <summary>An inn of two storeys, the upper one set back behind a roof of its own.</summary>
    public static MeshSketch Inn(float width, float depth)
    {
        // The lower walls end at 3.5, where both the first roof and the upper walls begin. The
        // upper walls are 0.8 further in on each side and end at 7.1, the height of the second
        // roof.
        const float Floor = 0.5f, High = 3;
        return Base(width + 0.8f, depth + 0.8f, Floor)
            .Add(Walls(width, depth, Floor, High))
            .Add(new Roof(width + 2, depth + 2, 1.5f, width * 0.8f, 0.4f).Make().Move(0, Floor + High, 0))
            .Add(Household.HangingLantern().Scale(1.4f).Move(-1.3f, Floor + 2.85f, depth / 2 + 0.6f))
            .Add(Household.HangingLantern().Scale(1.4f).Move(1.3f, Floor + 2.85f, depth / 2 + 0.6f))
            .Add(MeshSketch.Box(1.7f, 0.55f, 0.1f).Move(0, Floor + 2.7f, depth / 2 + 0.2f).Of(Stuff.Lacquer))
            .Add(Walls(width - 1.6f, depth - 1.6f, Floor + High, 3.6f, tint: white))
            .Add(MeshSketch.Box(width - 1.4f, 0.4f, depth - 1.4f).Move(0, Floor + High + 3.5f, 0).Of(Stuff.Frieze))
            .Add(new Roof(width + 0.8f, depth + 0.8f, depth * 0.34f, width * 0.5f, 0.6f).Make()
                .Move(0, Floor + High + 3.6f, 0));
    }

    /// <summary>
    /// A hall on a high base, with steps in front, a row of eight posts before and behind it, and a
    /// smaller storey with its own roof on top.
    /// </summary>
    public static MeshSketch Hall(float width, float depth)
    {
        const float Floor = 1.2f, High = 5;
        // The steps start at depth / 2 + 2.5, the edge of a base that is 5 deeper than the hall;
        // change both together. The upper walls run from 7.7 to 11.1, where the second roof is
        // set.
        return Base(width + 5, depth + 5, Floor)
            .Add(Steps(width * 0.4f, Floor, 4, 0.34f).Move(0, 0, depth / 2 + 2.5f))
            .Add(Walls(width - 1, depth - 1, Floor, High, tint: white))
            .Add(Posts(-width / 2, width / 2, depth / 2 + 0.9f, 8, Floor, High, 0.26f))
            .Add(Posts(-width / 2, width / 2, -depth / 2 - 0.9f, 8, Floor, High, 0.26f))
            .Add(MeshSketch.Box(width + 0.6f, 0.75f, depth + 2.3f).Move(0, Floor + High - 0.2f, 0).Of(Stuff.Frieze))
            .Add(new Roof(width + 5.5f, depth + 6, 3, width * 0.82f, 0.9f).Make().Move(0, Floor + High + 0.15f, 0))
            .Add(Walls(width * 0.7f, depth * 0.55f, Floor + High + 1.5f, 3.4f, Stuff.Lacquer))
            .Add(MeshSketch.Box(width * 0.7f + 0.4f, 0.6f, depth * 0.55f + 0.4f).Move(0, Floor + High + 4.7f, 0)
                .Of(Stuff.Frieze))
            .Add(new Roof(width * 0.7f + 4, depth * 0.55f + 4.4f, 4.2f, width * 0.42f, 1.1f).Make()
                .Move(0, Floor + High + 4.9f, 0));
    }

    /// <summary>Stairs that lead up from +z to a height.</summary>
    public static MeshSketch Steps(float width, float height, int count, float tread)
    {
        var steps = new MeshSketch();
        for (var step = 0; step < count; step++)
        {
            // Step 0 is the highest and lies next to the building. Dividing by count + 1 leaves
            // one more rise up to the floor: a height of 1.2 with four steps gives tops at 0.96,
            // 0.72, 0.48 and 0.24.
            var top = height * (count - step) / (count + 1);
            steps.Add(MeshSketch.Box(width, top + Foot, tread).Move(0, (top - Foot) / 2, (step + 0.5f) * tread)
                .Of(Stuff.Plaster, new(0.72f, 0.72f, 0.70f)));
        }
        // The side walls touch the ends of the steps with their inner faces and rise to 0.6 of the
        // height.
        foreach (var side in new[] { -1, 1 })
            steps.Add(MeshSketch.Box(0.4f, Foot + height * 0.6f, count * tread + 0.2f)
                .Move(side * (width / 2 + 0.2f), (height * 0.6f - Foot) / 2, count * tread / 2).Of(Stuff.Masonry));
        return steps;
    }
}
