using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>The street of teahouses that leads from the shrine to the willow, and the fires in the sky that everybody came to see.</summary>
sealed partial class Moor
{
    /// <summary>From the middle of the street to the fronts of its houses.</summary>
    const float HalfStreet = 7.3f;

    static readonly (string Name, Townhouse House)[] teahouses =
    [
        ("Moon tower", new(8.2f, 7.6f, 3, new(0.86f, 0.50f, 0.46f), new(0.74f, 0.24f, 0.28f), 3, Ware.Lanterns, Crown.Tower)),
        ("Teahouse", new(6.6f, 7, 1, new(0.60f, 0.60f, 0.86f), new(0.36f, 0.30f, 0.66f), 5, Ware.Masks, Crown.Gable)),
        ("Wine house", new(10, 7.6f, 2, new(0.98f, 0.80f, 0.58f), new(0.92f, 0.60f, 0.22f), 8, Ware.Spices)),
        ("Silk house", new(8.6f, 7.6f, 2, new(0.56f, 0.74f, 0.78f), new(0.22f, 0.52f, 0.54f), 13, Ware.Silk, Crown.Gable)),
    ];

    static readonly (string House, float X, float Z, float Yaw)[] street =
    [
        ("Moon tower", -HalfStreet - 3.8f, 97.4f, East), ("Teahouse", -HalfStreet - 3.5f, 89.4f, East), ("Wine house", HalfStreet + 3.8f, 92.2f, West),
        ("Silk house", -27.6f, 71.6f, East), ("Teahouse", 27.6f, 71.6f, West), ("Silk house", 27.5f, 89.5f, West),
        ("Moon tower", -21, 55.1f, North), ("Wine house", 21, 55.1f, North),
    ];

    /// <summary>One before the teahouses, the others where people eat who came to see the dancers.</summary>
    static readonly (float X, float Z, float Yaw)[] cookshops = [(-4.5f, 89.6f, East), (6.8f, 73.8f, 262), (6.6f, 65.8f, 278)];

    /// <summary>Stalls of the lantern market, each with lanterns of its own under its awning.</summary>
    void AddNightStalls(params ReadOnlySpan<Color> cloths)
    {
        foreach (var ware in Enum.GetValues<Ware>())
        {
            var (lanterns, lights) = PaperLanterns.Rope(3.3f, 0.05f, 4);
            var high = new Vector3(0, 2.5f, 1.62f);
            for (var i = 0; i < lights.Length; i++) lights[i] = lights[i] * 0.7f + high;
            AddPost($"{ware} stall", LitByLanterns(ware.Stall(cloths[(int)ware % cloths.Length]),
                [.. lights, new(-0.8f, 1.9f, 0.5f), new(0.8f, 1.9f, 0.5f)]).Add(lanterns.Scale(0.7f).Move(high)), 2.6f, 2.5f);
            Light($"{ware} stall", new(flame, 0.9f, 7, 0.7f), lights);
        }
    }

    void AddStreet()
    {
        foreach (var (name, house) in teahouses)
        {
            var (mesh, lights) = house.Make();
            AddHouse(name, LitByLanterns(mesh, lights), new(house.Width, house.Height + 1, house.Depth));
            Light(name, new(flame, 1.3f, 10, 1), lights);
        }
        foreach (var (house, x, z, yaw) in street) Hang(house, new(x, Boards, z), yaw);

        var (gallery, hanging) = Townhouse.Gallery(2 * HalfStreet);
        place.Model("High way", LitByLanterns(gallery, hanging).Occlude(1.5f, 0.5f));
        Light("High way", new(flame, 1.7f, 14, 1.2f), hanging);
        Hang("High way", new(0, Boards + 6, 94.5f));
        foreach (var (z, height) in new[] { (101f, 8.2f), (88.4f, 8) }) HangRope(new(-HalfStreet, z), new(HalfStreet, z), height);
        AddCookshop(new(0.50f, 0.34f, 0.74f));
        foreach (var (x, z, yaw) in cookshops)
        {
            Build("Cookshop", new(x, z), yaw);
            SteamLast();
        }
        AddFloor("Carpet", Carpet.Lay(20.7f).Move(0.5f, Boards, 88.2f));
        AddFloor("Phases", Inlay.Phases(13, 3.4f).Move(0, Boards, 64.2f));
        foreach (var z in new[] { 66f, 69, 72, 75 })
            foreach (var side in new[] { -1, 1 })
            {
                Hang("Float", new(side * 2.7f, Boards + 0.02f, z), 45);
                AddPool(new(side * 2.7f, Boards, z), 2.4f, flame.WithAlpha(0.26f));
            }

        var (lotus, fires) = PaperLanterns.Lotus();
        AddPost("Great lotus", lotus, 1.8f, 1.4f);
        Light("Great lotus", new(new(1, 0.56f, 0.42f), 1.1f, 10, 1.8f), fires);
        foreach (var (x, z) in new[] { (11.6f, 62), (-7.6f, 75.2f), (17.5f, 75.8f) })
        {
            Hang("Great lotus", new(x, Boards, z), x * 9);
            AddPool(new(x, Boards, z), 5.5f, new(1, 0.48f, 0.34f, 0.42f));
        }

        var (boat, burning) = PleasureBoat.Make();
        place.Model("Pleasure boat", LitByLanterns(boat, burning).Occlude(1.5f, 0.5f));
        Light("Pleasure boat", new(flame, 0.8f, 10, 1.2f), burning);
        foreach (var (x, z, yaw) in new[] { (-25f, 31f, 62f), (27, 28, 292) })
        {
            Hang("Pleasure boat", new(x, Water, z), yaw);
            AddPool(new(x, Water, z), 11, flame.WithAlpha(0.5f));
        }
        AddFireworks();
    }

    /// <summary>What hangs before a front lights it, and leaves the dusk to all that lies higher.</summary>
    static MeshSketch LitByLanterns(MeshSketch mesh, Vector3[] lights)
    {
        const float Reach = 5.5f;
        var dim = new Color(0.92f, 0.80f, 0.92f);                                // wet boards throw some of the light back
        var corners = mesh.Corners;
        for (var i = 0; i < corners.Length; i++)
        {
            if (mesh.Surfaces[i / 3].Shader == "Unlit") continue;
            ref var corner = ref corners[i];
            var warmth = 0f;
            foreach (var light in lights)
            {
                var way = light - corner.Position;
                var left = Math.Max(0, 1 - way.Length() / Reach);
                warmth += left * left * Math.Clamp(0.45f + 0.55f * Vector3.Dot(Vector3.Normalize(way), corner.Normal), 0, 1);
            }
            warmth = Math.Min(warmth, 1.1f);
            corner.Color *= new Color(dim.R + warmth, dim.G + 0.60f * warmth, dim.B + 0.22f * warmth);
        }
        return mesh;
    }

    /// <summary>Flowers of fire that open over the lake on both sides of the moon, one after the other.</summary>
    void AddFireworks()
    {
        const float Round = 7.2f;
        (float X, float Y, float Z, float Size, string Color, float Delay)[] shells =
        [
            (-32, 23, -40, 0.95f, "FFA030FF", 0.2f), (28, 26, -44, 1.05f, "FF4C70FF", 1.1f), (-13, 31, -52, 0.8f, "FFC860FF", 2), (48, 22, -36, 0.9f, "50E8B8FF", 2.8f),
            (-54, 27, -42, 1.1f, "FF6038FF", 3.7f), (14, 33, -54, 0.85f, "FFD880FF", 4.5f), (-26, 21, -38, 0.8f, "F060E8FF", 5.4f), (35, 22, -38, 0.95f, "FFB040FF", 6.2f),
        ];
        place.Layout("Fireworks", $"<Object>{string.Concat(shells.Select(shell => FormattableString.Invariant($"""
            <Object At="{shell.X} {shell.Y} {shell.Z}" Scale="{shell.Size}">
              <ParticleSystem Name="Flower" Material="Effects/DropGlow.mat" Pictures="4" Duration="{Round}" Delay="{shell.Delay}" Rate="0" Burst="210" Shape="Ball" Radius="0.8" Life="1.7 2.6" Speed="7 16"
                  Drag="0.5" Gravity="0.12" Size="2 3.2" Facing="Flight" Stretch="0.22" StartColor="{shell.Color}">
                {Fades}
              </ParticleSystem>
              <ParticleSystem Name="Heart" Material="Effects/SparkGlow.mat" Duration="{Round}" Delay="{shell.Delay}" Rate="0" Burst="50" Shape="Ball" Radius="0.5" Life="1.2 1.9" Speed="5 7"
                  Drag="0.5" Gravity="0.1" Size="1 1.6" Facing="Flight" Stretch="0.16" StartColor="FFF2D8FF">
                {Fades}
              </ParticleSystem>
              <ParticleSystem Name="Flash" Material="Effects/SparkGlow.mat" Duration="{Round}" Delay="{shell.Delay}" Rate="0" Burst="1" Shape="Ball" Radius="0.1" Life="0.6 0.6" Speed="0 0" Size="34 34" StartColor="{shell.Color[..6]}70">
                {Fades}
              </ParticleSystem>
            </Object>
            """)))}</Object>");
        place.Put("Fireworks", new(0, Boards, 0));
    }

    const string Fades = """<ParticleSystem.ColorOverLife><ColorKey At="0" Color="FFFFFFFF"/><ColorKey At="0.55" Color="FFFFFFE0"/><ColorKey At="1" Color="FFFFFF00"/></ParticleSystem.ColorOverLife>""";
}
