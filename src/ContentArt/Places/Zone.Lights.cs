using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>Lights: they glow in the air and lie on the ground around them.</summary>
abstract partial class Zone
{
    /// <param name="Strength">The light's brightness against the sky over a meadow.</param>
    /// <param name="Reach">Metres from which on the light does not arrive any more.</param>
    /// <param name="Halo">Metres from the middle to the edge of the glow in the air; 0 for wide lights, which the glow would cut.</param>
    protected readonly record struct Glow(Color Color, float Strength, float Reach, float Halo);

    protected static readonly Surface beam =
        new("Beam") { Shader = "Additive", Texture = "Glow.png", IsSeeThrough = true, IsTwoSided = true };

    static readonly Surface haloSurface = beam with { Name = "Halo", Shader = "Halo" };

    readonly Dictionary<string, (Vector3[] At, Glow Glow)> lights = [];

    /// <summary>The glows in the air, gathered by squares of the map: light adds up in any order.</summary>
    readonly SortedDictionary<(int Column, int Row), MeshSketch> halos = [];

    /// <summary>Light that lies on floors, gathered in the same way.</summary>
    readonly SortedDictionary<(int Column, int Row), MeshSketch> pools = [];

    /// <summary>Gives a model its light, from one place or several.</summary>
    protected void Light(string model, Glow glow, params Vector3[] places) => lights[model] = (places, glow);

    protected bool Shines(string model) => lights.ContainsKey(model);

    /// <summary>Puts a model on the ground, and lights its lights.</summary>
    protected void Shine(string model, Vector2 point, float yaw = 0, float scale = 1)
    {
        Stand(model, point, yaw, scale);
        LightLast();
    }

    /// <summary>Puts a model into the air, and lights its lights.</summary>
    protected void Hang(string model, Vector3 at, float yaw = 0, float scale = 1)
    {
        place.Put(model, at, yaw, scale);
        LightLast();
    }

    protected void LightLast()
    {
        var thing = place.Things[^1];
        var (places, (color, strength, reach, halo)) = lights[thing.Model];
        foreach (var spot in places)
        {
            var at = Vector3.Transform(spot, Place.PlaceOf(thing));
            lamps.Add(at, new(color.R * strength, color.G * strength, color.B * strength),
                reach * MathF.Sqrt(thing.Scale));
            if (halo > 0) AddHalo(at, halo * thing.Scale, color.WithAlpha(Math.Min(0.6f, 0.8f / halo) * Math.Min(strength, 1)));
        }
    }

    /// <summary>Lays a round pool of light onto a level floor, clearer than the light map could show it.</summary>
    /// <param name="at">The pool's middle, on the floor.</param>
    protected void AddPool(Vector3 at, float radius, Color color)
    {
        const float Above = 0.06f;                                               // rugs and signs lie below it
        var (x, z) = (new Vector3(radius, 0, 0), new Vector3(0, 0, radius));
        var middle = at + new Vector3(0, Above, 0);
        SquareOf(pools, at, size: 110).Add(new MeshSketch().Quad(middle - x - z, middle - x + z, middle + x + z, middle + x - z).Paint(color));
    }

    /// <summary>Lays a round pool of light onto uneven ground.</summary>
    protected void SpillLight(Vector2 middle, float radius, Color color)
    {
        const float Above = 0.13f;                                               // the ground's triangles are a little off
        var (pool, fine) = (SquareOf(pools, land.On(middle), size: 110), 2 + (int)(radius / 1.2f));
        for (var i = 0; i < fine * fine; i++)
        {
            var (x, z) = (i % fine, i / fine);
            pool.Quad(Spot(x, z), Spot(x, z + 1), Spot(x + 1, z + 1), Spot(x + 1, z));
        }

        Corner Spot(int x, int z)
        {
            var share = new Vector2(x, z) / fine;
            var at = middle + (share * 2 - Vector2.One) * radius;
            var level = Ease.Step(0.55f, 0.8f, land.Normal(at).Y);                // up a cliff it would be drawn out to a streak
            return new(land.On(at) + new Vector3(0, Above, 0)) { TexCoord = share, Color = color.WithAlpha(color.A * level) };
        }
    }

    static MeshSketch SquareOf(SortedDictionary<(int Column, int Row), MeshSketch> squares, Vector3 at, float size)
    {
        var square = ((int)MathF.Floor(at.X / size), (int)MathF.Floor(at.Z / size));
        return squares.TryGetValue(square, out var sketch) ? sketch : squares[square] = new();
    }

    /// <summary>Lets the air glow around a place.</summary>
    protected void AddHalo(Vector3 at, float reach, Color color)
    {
        var (cards, up) = (new MeshSketch(), new Vector3(0, reach, 0));
        foreach (var side in new[] { new Vector3(reach, 0, 0), new(0, 0, reach) })
            cards.Quad(at - side - up, at + side - up, at + side + up, at - side + up);
        SquareOf(halos, at, size: 44).Add(cards.Paint(color));
    }

    void AddHalos()
    {
        foreach (var (what, surface, squares) in new[] { ("Glow", haloSurface, halos), ("Pools", beam, pools) })
            foreach (var ((column, row), light) in squares)
            {
                var name = $"{what} {column} {row}";
                place.Model(name, light.Cover(surface).Mirror()).WithoutShadow();
                place.Put(name);
            }
    }

    /// <summary>The spot on the light map for a thing, beside it: the ground below it is dark.</summary>
    /// <param name="darkness">Gives the least value for the spot that is to be taken.</param>
    protected Vector2 LightBeside(in Place.Thing thing, Func<Vector2, float> darkness)
    {
        var size = place.Models[thing.Model].Mesh!.Bounds.Size * thing.Scale;
        var away = Math.Min(Math.Max(size.X, size.Z) / 2, 10) + 1.2f;
        var middle = new Vector2(thing.At.X, thing.At.Z);
        return OnLightMap(Enumerable.Range(0, 12).Select(static direction => MathF.SinCos(direction * MathF.Tau / 12))
            .Select(way => middle + new Vector2(way.Sin, way.Cos) * away).MinBy(darkness));
    }

    /// <summary>The place of a point on the light map, as shares of it.</summary>
    protected Vector2 OnLightMap(Vector2 point)
    {
        var share = (point - land.Min) / (land.Max - land.Min);
        return new(share.X, 1 - share.Y);
    }
}
