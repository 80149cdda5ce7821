/*
 * Builds wooden meshes that stand in water: a house on its platform, a plank walk along a Way and
 * a rectangular deck. House works around its own origin, while Walk and Deck put their corners
 * straight on the map. These two share Lay, Beam and Post and end with Cover, because Lay writes
 * colours and texture places itself and sets no surface. Both hand one seeded Random down to Lay,
 * so another draw changes the boards that follow.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>Buildings on posts over water.</summary>
static class Stilts
{
    /// <summary>Metres from one board to the next.</summary>
    const float Board = 0.55f;

    static readonly Color pale = new(1, 0.98f, 0.96f), worn = new(0.84f, 0.80f, 0.82f);

    /// <summary>A house whose floor lies at 0, with a porch in front and lit windows.</summary>
    public static MeshSketch House(float width, float depth, float below)
    {
        const float High = 2.9f, Porch = 2;
        // The platform is 2 m deeper and moves forward by half of that, so its border stays 0.7 m
        // at the back and sides and becomes 2.7 m in front.
        var house = Platform(width + 1.4f, depth + 1.4f + Porch, below).Move(0, 0, Porch / 2)
            .Add(Places.House.Walls(width, depth, 0, High)).Add(Places.House.Windows(width, depth, 0, High))
            .Add(new Roof(width + 2, depth + 2.2f, depth * 0.42f, width * 0.62f, 0.7f).Make().Move(0, High - 0.05f, 0))
            .Add(Places.House.Posts(-width / 2, width / 2, depth / 2 + Porch - 0.2f, 3, 0, High - 0.6f, 0.09f, Stuff.Wood));
        // X is a height and Y a distance forward: the porch roof falls from 2.8 m at the wall to
        // 2.15 m, 2.4 m out.
        var (hem, top) = (new Vector2(High - 0.75f, depth / 2 + Porch + 0.4f), new Vector2(High - 0.1f, depth / 2));
        return house.Add(new MeshSketch().Quad(At(-1, hem), At(1, hem), At(1, top), At(-1, top)).Flat()
            .Of(Stuff.Wood).Line());

        Vector3 At(int side, Vector2 spot) => new(side * (width / 2 + 0.5f), spot.X, spot.Y);
    }

    /// <summary>A floor of boards on posts that go down into the water.</summary>
    static MeshSketch Platform(float width, float depth, float below)
    {
        var platform = MeshSketch.Box(width, 0.22f, depth).Move(0, -0.11f, 0).Of(Stuff.Wood, pale);
        // The middle is left out, so eight posts stand with their centres 0.25 m inside the edge.
        foreach (var x in new[] { -0.5f, 0, 0.5f })
            foreach (var z in new[] { -0.5f, 0, 0.5f })
                if (x != 0 || z != 0)
                    platform.Add(MeshSketch.Box(0.24f, below, 0.24f)
                        .Move(x * (width - 0.5f), -below / 2, z * (depth - 0.5f)).Of(Stuff.Wood));
        return platform;
    }

    /// <summary>Boards across a way, with a beam along each edge and posts below.</summary>
    /// <param name="height">Metres of the boards' height; everything stands where it belongs on the map.</param>
    /// <param name="isEdge">Whether a point of an edge is free: no post stands where another way joins.</param>
    public static MeshSketch Walk(
        Way way, float from, float to, float height, float below, Func<Vector2, bool> isEdge)
    {
        var (boards, chance) = (new MeshSketch(), new Random((int)(from + way.Length)));
        // Rounds up, so 10 m give 19 boards of 0.53 m. Without a positive length nothing is laid,
        // and Across doesn't divide by the count.
        var count = (int)MathF.Ceiling((to - from) / Board);
        for (var i = 0; i < count; i++)
        {
            var (here, next) = (Across(i), Across(i + 1));
            // A negative share makes Lerp go past its first point, so the ends jut out by up to
            // 0.12 m.
            var (left, right) = (0.12f * chance.NextSingle(), 0.12f * chance.NextSingle());
            Lay(boards, Vector2.Lerp(here.Left, here.Right, -left / way.Width),
                Vector2.Lerp(here.Right, here.Left, -right / way.Width),
                Vector2.Lerp(next.Right, next.Left, -right / way.Width),
                Vector2.Lerp(next.Left, next.Right, -left / way.Width), height, chance);
            // With 19 boards the beams span boards 0 to 7, 7 to 14 and 14 to 19, where Min cuts
            // the last. Posts stand at the near end of a span, tall at 0 and 14, low at 7.
            if (i % 7 != 0) continue;
            next = Across(Math.Min(i + 7, count));
            boards.Add(Beam(here.Left, next.Left, height)).Add(Beam(next.Right, here.Right, height));
            foreach (var post in new[] { here.Left, here.Right })
                if (isEdge(post)) boards.Add(Post(post, height, below, i % 14 == 0 ? 0.55f : 0.1f));
        }
        return boards.Cover(StuffStrips.Surface);

        (Vector2 Left, Vector2 Right) Across(int board)
        {
            var along = Ease.Mix(from, to, (float)board / count);
            // Looks up to 1.5 m behind and ahead, which smooths bends; at the way's ends one side
            // is cut short. For (0, 1) the aside is (Width / 2, 0), so Left lies towards -x.
            var ahead = Vector2.Normalize(way.At(Math.Min(along + 1.5f, way.Length)) - way.At(Math.Max(along - 1.5f, 0)));
            var aside = new Vector2(ahead.Y, -ahead.X) * way.Width / 2;
            return (way.At(along) - aside, way.At(along) + aside);
        }
    }

    /// <summary>A rectangle of boards that lie from west to east, with beams and posts around it.</summary>
    public static MeshSketch Deck(Area area, float height, float below, Func<Vector2, bool> isEdge)
    {
        var (deck, chance) = (new MeshSketch(), new Random((int)area.West));
        var rows = (int)MathF.Round((area.North - area.South) / Board);
        for (var row = 0; row < rows; row++)
        {
            var (south, north) = (Ease.Mix(area.South, area.North, (float)row / rows),
                Ease.Mix(area.South, area.North, (row + 1f) / rows));
            for (var west = area.West; west < area.East - 0.01f;)
            {
                var east = west + 5 + 4 * chance.NextSingle();
                // A rest under 4 m joins this board: on 12 m a first board of 8.5 m grows to 12.
                // Taking East exactly also ends the loop.
                if (area.East - east < 4) east = area.East;
                Lay(deck, new(west, north), new(west, south), new(east, south), new(east, north), height, chance);
                west = east;
            }
        }
        Vector2[] corners =
            [new(area.West, area.South), new(area.West, area.North), new(area.East, area.North), new(area.East, area.South)];
        for (var side = 0; side < 4; side++)
        {
            var (from, to) = (corners[side], corners[(side + 1) % 4]);
            deck.Add(Beam(from, to, height));
            // The last corner is left to the next side, so that it doesn't get two posts: 9 m give
            // posts at 0 and 4.5 m.
            var posts = (int)MathF.Round(Vector2.Distance(from, to) / 4);
            for (var i = 0; i < posts; i++)
                if (Vector2.Lerp(from, to, (float)i / posts) is var post && isEdge(post))
                    deck.Add(Post(post, height, below, i % 2 == 0 ? 0.55f : 0.1f));
        }
        Vector3 Below(int corner) => new(corners[corner].X, height - 0.07f, corners[corner].Y);
        return deck.Add(new MeshSketch().Quad(Below(0), Below(1), Below(2), Below(3)).Flat().Of(Stuff.Plain, new(0.10f, 0.08f, 0.10f)))
            .Cover(StuffStrips.Surface);
    }

    /// <summary>Adds one board with a gap around it; the first two corners are one of its ends. One of its edges is worn pale.</summary>
    static void Lay(MeshSketch boards, Vector2 a, Vector2 b, Vector2 c, Vector2 d, float height, Random chance)
    {
        const float Gap = 0.022f, Edge = 0.045f;
        var (length, start) = (Vector2.Distance((a + b) / 2, (c + d) / 2), 8 * chance.NextSingle());
        // Shifting the corners by one keeps their order around the board, and so the side it
        // faces. Walk passes its boards with the way's width from a to b.
        if (length < Vector2.Distance(a, b))                                     // then it runs from a to b
        {
            (a, b, c, d) = (b, c, d, a);
            length = Vector2.Distance((a + b) / 2, (c + d) / 2);
        }
        var wide = Vector2.Distance(a, b);
        var (old, dark) = (chance.NextSingle(), 0.66f + 0.34f * chance.NextSingle());
        var tint = Color.Lerp(worn, pale, old) * new Color(dark, dark * (0.95f + 0.05f * old), dark * (0.88f + 0.14f * (1 - old)));
        var edge = Color.Lerp(tint, pale, 0.45f);
        // A board 0.55 m wide is plain from 0.022 to 0.483 m and grows paler up to 0.528 m.
        Strip(Gap, wide - Gap - Edge, tint, tint);
        Strip(wide - Gap - Edge, wide - Gap, tint, edge);

        void Strip(float from, float to, Color near, Color far) =>
            boards.Quad(Spot(from / wide, Gap, near), Spot(from / wide, length - Gap, near),
                Spot(to / wide, length - Gap, far), Spot(to / wide, Gap, far));

        // Blending the four corners also fits boards that narrow in a bend. The pattern always
        // matches, so default is not reached.
        Corner Spot(float across, float along, Color color) =>
            Vector2.Lerp(Vector2.Lerp(a, b, across), Vector2.Lerp(d, c, across), along / length) is var point ? new(new(point.X, height, point.Y))
        {
            Normal = Vector3.UnitY, Color = color, TexCoord = StuffStrips.Spot(Stuff.Wood, start + along, 0.15f + 0.7f * across),
        } : default;
    }

    /// <summary>The side of the floor as it is seen from outside, to the left of its direction.</summary>
    static MeshSketch Beam(Vector2 from, Vector2 to, float height)
    {
        const float High = 0.45f;
        return new MeshSketch().Quad(At(to, -High), At(from, -High), At(from, 0), At(to, 0)).Flat().Of(Stuff.Wood).Line();

        Vector3 At(Vector2 point, float up) => new(point.X, height + up, point.Y);
    }

    /// <summary>
    /// Reaches from height - below to height + above: at 2, with 3 and 0.55, the centre is 0.775
    /// and the box spans -1 to 2.55.
    /// </summary>
    static MeshSketch Post(Vector2 point, float height, float below, float above) =>
        MeshSketch.Box(0.3f, below + above, 0.3f).Move(point.X, height + (above - below) / 2, point.Y).Of(Stuff.Wood);
}
