using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>
/// The materials of houses: the strips of one picture. Each goes on without end to the sides; their heights fit the parts of a house.
/// </summary>
enum Stuff
{
    Tiles, Wall, Masonry, Wood, Lacquer, Frieze, Plaster, Cloth, Plain,
}

static class StuffStrips
{
    public const int PictureSize = 1024;

    /// <summary>Metres that the picture shows from side to side.</summary>
    public const float Width = 8;

    public static readonly Surface Surface = new("Town") { Texture = "Town.tile.png" };

    /// <summary>A place in the plain strip, for parts that are painted already.</summary>
    public static readonly Vector2 Plain = MeshSketch.Box(1, 1, 1).Of(Stuff.Plain).Corners[0].TexCoord;

    /// <summary>The pixel rows of a strip, and the metres that they show.</summary>
    public static (int Top, int Rows, float Metres) Place(this Stuff stuff) => stuff switch
    {
        Stuff.Tiles => (0, 256, 3.2f),
        Stuff.Wall => (256, 256, 3),
        Stuff.Masonry => (512, 192, 2.4f),
        Stuff.Wood => (704, 64, 0.8f),
        Stuff.Lacquer => (768, 64, 0.8f),
        Stuff.Frieze => (832, 64, 0.5f),
        Stuff.Plaster => (896, 32, 3),
        Stuff.Cloth => (928, 64, 1),
        Stuff.Plain => (992, 32, 1),
        _ => throw new ArgumentOutOfRangeException(nameof(stuff)),
    };

    /// <summary>
    /// Covers a part with a strip: sideways in its true size, upwards from the part's lowest to its highest point if it
    /// is higher than the strip.
    /// </summary>
    public static MeshSketch Of(this MeshSketch sketch, Stuff stuff, Color? tint = null)
    {
        var (_, _, metres) = stuff.Place();
        var corners = sketch.Corners;
        var places = new Vector2[corners.Length];
        var (low, high) = (float.PositiveInfinity, float.NegativeInfinity);
        for (var i = 0; i < corners.Length; i++)
        {
            var first = i / 3 * 3;
            var normal = Vector3.Normalize(Vector3.Cross(corners[first + 1].Position - corners[first].Position,
                corners[first + 2].Position - corners[first].Position));
            if (float.IsNaN(normal.X)) normal = Vector3.UnitY;                   // a triangle without any width
            var isUpright = MathF.Abs(normal.Y) < 0.95f;
            var side = isUpright ? Vector3.Normalize(Vector3.Cross(Vector3.UnitY, normal)) : Vector3.UnitX;
            var here = corners[i].Position;
            places[i] = new(Vector3.Dot(here, side), Vector3.Dot(here, Vector3.Cross(normal, side)));
            if (isUpright) (low, high) = (Math.Min(low, places[i].Y), Math.Max(high, places[i].Y));
        }
        if (low > high) (low, high) = (places.Min(static place => place.Y), places.Max(static place => place.Y));

        var height = Math.Max(high - low, metres);
        for (var i = 0; i < corners.Length; i++)
            corners[i].TexCoord = Spot(stuff, places[i].X, (places[i].Y - low) / height);
        return sketch.Cover(Surface).Paint(tint ?? Color.White);
    }

    /// <summary>The place in the picture for metres along a strip and a share of its height.</summary>
    public static Vector2 Spot(Stuff stuff, float along, float up)
    {
        var margin = stuff is Stuff.Plaster or Stuff.Plain ? 12 : 3;     // from afar the next strip would shine through
        var (top, rows, _) = stuff.Place();
        return new(along / Width, (top + margin + (1 - Math.Clamp(up, 0, 1)) * (rows - 2 * margin)) / PictureSize);
    }
}
