using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>
/// One zone with all its files: ground, things and light in a bundle of its own, and its map among the screens. Places
/// are metres, x to the east and z to the north.
/// </summary>
/// <param name="number">The resource number by which the game asks for the zone.</param>
/// <param name="min">The south-western corner of the ground.</param>
/// <param name="max">The north-eastern corner.</param>
abstract partial class Zone(int number, Vector2 min, Vector2 max)
{
    protected readonly Land land = new(min, max);
    protected readonly Place place = new($"z{number:D3}") { Free = Hunts.In(number) };

    protected readonly Lamps lamps = new();

    /// <summary>The direction that the sun shines in, as pitch and yaw.</summary>
    protected virtual Vector3 SunTurn => new(38, 60, 0);

    /// <summary>Pixels along each side of the picture that the ground is painted with.</summary>
    protected virtual int PictureSize => 1024;

    /// <summary>
    /// Metres that the map shows from edge to edge, the origin in its middle. The table of zones names the same size.
    /// </summary>
    protected abstract float MapWidth { get; }

    /// <summary>The signs on the map besides the things of the zone.</summary>
    protected virtual IEnumerable<(MapSign Sign, Vector2 At)> MapSigns => [];

    protected virtual string SkyMaterial => """<Material Shader="Sky"/>""";

    /// <summary>The pictures of the people whose land it is.</summary>
    protected virtual Paints Paints => Paints.Azure;

    /// <summary>Shapes the land and puts all things onto it.</summary>
    protected abstract void Build();

    /// <summary>The opacity of ground with dense grass; lower opacities have less.</summary>
    protected const float Lush = 0.16f;

    /// <summary>Whether the ground's opacity tells how much grass grows there.</summary>
    protected virtual bool HasGrass => false;

    /// <summary>The colour of the ground at a point. The opacity tells how much of it is paved, or how much grass grows there.</summary>
    protected abstract Color Ground(Vector2 point);

    /// <summary>Metres that the ground's triangles may be off at a point.</summary>
    protected abstract float Tolerance(Vector2 point);

    /// <summary>Metres to the nearest place where a model replaces the ground, below 0 within.</summary>
    protected virtual float ToOpening(Vector2 point) => float.PositiveInfinity;

    /// <summary>The light of the sky at a point with nothing near it.</summary>
    protected virtual Color SkyLight(Vector3 point) => Color.White;

    /// <summary>Height of the water's surface; far below the ground where there is none.</summary>
    protected virtual float WaterHeight(Vector2 point) => float.NegativeInfinity;

    /// <summary>The colour by which the water is tinted at a point.</summary>
    protected virtual Color WaterTint(Vector2 point) => Color.White;

    /// <summary>Whether a way over the water hides it on the map.</summary>
    protected virtual bool IsBridged(Vector2 point) => false;

    /// <summary>The surface on which light falls: the ground, or the floors above it if there are any.</summary>
    protected virtual Land Floors => land;

    public void Make(ContentOutput output)
    {
        Build();
        AddHalos();
        AddGround();
        var bundle = $"z{number:D3}";
        Parallel.Invoke(
            () => place.Write(output),
            () => Paints.Add(output, bundle, [.. place.NamedPaints, .. Place.PaintsNamedIn(SkyMaterial)]),
            () => output.Add(bundle, "Lightmap-0_comp_light.png",
                new LightMap(Floors, place.Obstacles(), -Geometry.Rotation(SunTurn).Rotate(Vector3.UnitZ),
                    SkyLight, lamps, Tolerance).Paint()),
            () =>
            {
                var ground = new GroundPicture(land, PictureSize, Ground);
                output.Add(bundle, "Ground.png", ground.Png());
                output.Add("uiprefab", $"Z{number:D3}.png",
                    new MapPicture(land, place, MapWidth, ground,
                        point => IsBridged(point) ? float.NegativeInfinity : WaterHeight(point), MapSigns).Paint());
            });
        output.Add(bundle, "Ground.mat.xml",
            $"""<Material Shader="{(HasGrass ? "Meadow" : "Ground")}" MainTexture="Ground.png" Grain="Grain.tile.png"/>""");
        output.Add(bundle, $"Z{number:D3}-Sky.mat.xml", SkyMaterial);
    }

    /// <summary>Adds the zone's sun, mist and sky, which the game takes over when somebody enters the zone.</summary>
    /// <param name="sun">Colour of the sun, as in a layout.</param>
    /// <param name="sky">Colour of the light from above, where the sun does not reach.</param>
    /// <param name="ground">Colour of the light that the ground throws back.</param>
    /// <param name="mist">Metres at which mist begins, and at which it hides everything.</param>
    /// <param name="back">The colour of people's edges before the sun or the moon.</param>
    protected void AddLight(string sun, string sky, string ground, (int Start, int End) mist,
        string mistColor = "F0E5CF", string back = "000000")
    {
        place.Layout("Directional light", $"""<DirectionalLight Color="{sun}"/>""");
        place.Put("Directional light", Vector3.Zero, SunTurn);
        place.Layout("Surroundings", $"""
            <Surroundings Sky="Z{number:D3}-Sky.mat" LightMaps="Lightmap-0_comp_light.png"
                SkyLight="{sky}" GroundLight="{ground}"
                Mist="{mistColor}" MistStart="{mist.Start}" MistEnd="{mist.End}" BackLight="{back}"/>
            """);
        place.Put("Surroundings");
    }

    void AddGround()
    {
        var ground = place.Model("Ground");
        foreach (var (piece, mesh) in new GroundMesh(land, Tolerance, ToOpening).Pieces().Index())
            ground.Add(
            [
                new ModelNode($"Ground {piece + 1}")
                {
                    Mesh = mesh.Mirror(),
                    Attributes = { ["MeshRenderer.Material"] = "Ground.mat", ["MeshRenderer.LightMap"] = "0" },
                }.AsSolid(Solid.Ground),
            ]);
        place.Put("Ground");
    }

    /// <summary>Puts a model on the ground.</summary>
    protected void Stand(
        string model, Vector2 point, float yaw = 0, float scale = 1, float sunk = 0, string? name = null) =>
        place.Put(model, land.On(point) - new Vector3(0, sunk, 0), yaw, scale, name);

    /// <summary>The spot some metres ahead of a thing that looks in a direction, and to its right.</summary>
    protected static Vector2 Before(Vector2 at, float yaw, float ahead, float aside = 0)
    {
        var (sin, cos) = MathF.SinCos(yaw * MathF.PI / 180);
        return at + new Vector2(cos * aside + sin * ahead, cos * ahead - sin * aside);
    }

    protected static readonly Surface waterSurface = new("Water") { Shader = "Water", IsSeeThrough = true };

    protected static readonly Surface fallSurface = new("Fall") { Shader = "Falls", Texture = "Fall.tile.png", IsSeeThrough = true };

    /// <summary>
    /// Covers the ground with water wherever it lies below <see cref="WaterHeight"/>. The opacity tells the depth, 1 at
    /// two metres.
    /// </summary>
    protected void AddWater()
    {
        const int Fine = 2, Coarse = 8;
        var sketch = new MeshSketch();
        for (var row = 0; row < Field.Size; row += Coarse)
            for (var column = 0; column < Field.Size; column += Coarse)
                if (IsEven(column, row)) AddSquare(column, row, Coarse);
                else
                    for (var part = 0; part < Coarse * Coarse; part += Fine * Fine)
                        AddSquare(column + part / Fine % Coarse, row + part / Fine / Coarse * Fine, Fine);
        var water = place.Model("Water", sketch.Cover(waterSurface).Mirror()).AsSolid(Solid.Water).WithoutShadow();
        water.Attributes["MeshRenderer.SortingOrder"] = "-1";                    // mist and lights lie over it
        place.Put("Water");

        // Far from the shore the water looks the same everywhere.
        bool IsEven(int column, int row)
        {
            var first = Spot(column, row);
            if (first.Color.A < 1) return false;
            for (var part = 0; part < 25; part++)
            {
                var here = Spot(column + part % 5 * Fine, row + part / 5 * Fine);
                if (here.Position.Y != first.Position.Y || here.Color != first.Color) return false;
            }
            return true;
        }

        void AddSquare(int column, int row, int size)
        {
            var (a, b) = (Spot(column, row), Spot(column, row + size));
            var (c, d) = (Spot(column + size, row + size), Spot(column + size, row));
            if (a.Color.A + b.Color.A + c.Color.A + d.Color.A > 0) sketch.Quad(a, b, c, d);
        }

        Corner Spot(int column, int row)
        {
            var point = land.Knot(column, row);
            var surface = WaterHeight(point);
            var depth = Math.Clamp((surface - land[column, row]) / 2, 0, 1);
            return new(new(point.X, surface, point.Y))
            {
                Normal = Vector3.UnitY, Color = WaterTint(point).WithAlpha(depth),
            };
        }
    }

    /// <summary>Puts a bridge wherever a road crosses a river.</summary>
    protected void AddBridge(string name, Way road, Way river, float length, float width, float rise)
    {
        place.Model(name, Landmark.Bridge(length, width, rise).Occlude(2, 0.5f)).WithArch(length, width, rise);
        var crossing = Enumerable.Range(0, (int)road.Length)
            .MinBy(along => river.Nearest(road.At(along), 1000).Distance);
        var (from, to) = (road.At(crossing - length / 2), road.At(crossing + length / 2));
        var middle = (from + to) / 2;
        place.Put(name, new(middle.X, (land.At(from) + land.At(to)) / 2 - 0.05f, middle.Y),
            MathF.Atan2(to.X - from.X, to.Y - from.Y) * 180 / MathF.PI);
    }

    /// <param name="counter">Metres that a counter or a gallery takes before the front. Nobody walks in there, but the camera and arrows pass.</param>
    protected void AddHouse(string name, MeshSketch mesh, Vector3 size, float counter = 0)
    {
        var (middle, solid) = (new Vector3(0, size.Y / 2 - 0.5f, 0), size with { Y = size.Y + 1 });
        var house = place.Model(name, mesh.WithoutHidden().Occlude(2.5f, 0.55f)).WithBox(Solid.Building, middle, solid).BeforeCamera();
        if (counter > 0) house.WithBox(Solid.Fence, middle with { Z = (size.Z + counter) / 2 }, solid with { Z = counter });
    }

    protected void AddPost(string name, MeshSketch mesh, float width, float height) =>
        place.Model(name, mesh.WithoutHidden().Occlude(1, 0.5f))
            .WithBox(Solid.Obstacle, new(0, height / 2 - 0.25f, 0), new(width, height + 0.5f, width)).WithCanopy();

    protected void AddTree(string name, MeshSketch mesh, float trunk)
    {
        const float root = 0.5f;
        var crown = 0.6f * mesh.Bounds.Max.Y;
        place.Model(name, mesh).WithBox(Solid.Obstacle, new(0, (crown - root) / 2, 0), new(trunk, crown + root, trunk));
    }
}
