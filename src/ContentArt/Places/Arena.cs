using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>
/// Where raids are fought: a round court between old walls. The fighters wait in its yard until the door sinks, and behind a second
/// one lies what they fight for.
/// </summary>
sealed class Arena() : Zone(13, min, max)
{
    const float Floor = 3, Court = 62, Yard = 17, DoorLine = 66, Sign = 9;

    static readonly Vector2 min = new(-132), max = new(132);

    static readonly Color slabs = new(0.50f, 0.47f, 0.46f), worn = new(0.38f, 0.35f, 0.35f), pale = new(0.66f, 0.58f, 0.52f), blood = new(0.42f, 0.26f, 0.24f), moss = new(0.36f, 0.40f, 0.32f),
        ember = new(1, 0.56f, 0.26f);

    readonly Noise noise = new(97);

    protected override float MapWidth => 300;

    protected override Vector3 SunTurn => new(26, 140, 0);

    protected override string SkyMaterial => """<Material Shader="Sky" Color="B06A60" Tint="FFA070"/>""";

    /// <summary>Metres to where one can go, below 0 there: the court, and a yard beyond each door.</summary>
    static float ToOpen(Vector2 point)
    {
        var court = point.Length() - Court;
        var yards = Math.Min(new Area(-Yard, Yard, -112, -DoorLine - 2).Distance(point), new Area(-Yard, Yard, DoorLine + 2, 112).Distance(point));
        return Math.Min(Math.Min(court, yards), new Area(-5, 5, -DoorLine - 4, DoorLine + 4).Distance(point));
    }

    float Rocks(Vector2 point) => Ease.Step(0.5f, 9, ToOpen(point) + 1.2f * noise.Cloud(point.X / 13, point.Y / 13, 3)) * (24 + 9 * noise.Cloud(point.X / 24, point.Y / 24, 3));

    protected override void Build()
    {
        land.Shape((point, _) => Floor + 0.1f * noise.At(point.X / 6, point.Y / 6) * Ease.Step(Sign, Sign + 5, point.Length()) + Rocks(point));
        place.Model("Border").WithBorder(land, Rocks);
        place.Put("Border");
        AddDoors();
        AddCourt();
        AddLight(sun: "D89070", sky: "807488", ground: "5C4C48", mist: (40, 260), mistColor: "6A4444");
    }

    void AddDoors()
    {
        place.Model("Gate", Landmark.Gate(isShut: false).Occlude(2, 0.5f)).AsGate(isShut: false);
        AddDoorModel();
        foreach (var side in new[] { -1, 1 }) Stand("Gate", new(0, side * DoorLine), side < 0 ? North : South);
        place.Layout("Raid", $"<RaidObjectManager>{Door("AnimDoor", new(0, Floor, -DoorLine))}{Door("AnimDoor_2", new(0, Floor, DoorLine))}</RaidObjectManager>");
        place.Put("Raid");
        place.Model("Far gate", Landmark.Gate(isShut: true).Occlude(2, 0.5f)).AsGate(isShut: true);
        Stand("Far gate", new(0, -113), North);
    }

    void AddCourt()
    {
        place.Model("Pillar", Ruin.Pillar(14)).WithBox(Solid.Building, new(0, 5, 0), new(3.4f, 12, 3.4f));
        place.Model("Dragon", Ruin.Dragon());
        place.Model("Brazier", Camp.Brazier().Scale(1.7f)).WithBox(Solid.Obstacle, new(0, 1, 0), new(1.6f, 3, 1.6f));
        Light("Brazier", new(ember, 1.5f, 20, 2.4f), new Vector3(0, 2.2f, 0));
        place.Model("Sign", Mosaic.Fire(Sign, new(0.66f, 0.22f, 0.16f), new(0.24f, 0.20f, 0.22f))).WithoutShadow();
        Stand("Sign", Vector2.Zero);
        AddBanner("Banner", new(0.58f, 0.18f, 0.15f));
        const int Around = 12;
        for (var i = 0; i < Around; i++)
        {
            var angle = (i + 0.5f) * MathF.Tau / Around;
            var outwards = new Vector2(MathF.Sin(angle), MathF.Cos(angle));
            Stand("Pillar", outwards * (Court - 5));
            if (i % 3 != 2) Stand("Banner", new Vector2(MathF.Sin(angle + 0.26f), MathF.Cos(angle + 0.26f)) * (Court - 4), angle * 180 / MathF.PI + 195);
            if (i % 2 == 0) Stand("Dragon", outwards * (Court - 5), angle * 180 / MathF.PI + 180);
            else Shine("Brazier", outwards * (Court - 10));
        }
        var (body, head) = (Ruin.SageBody(), Ruin.SageHead());
        place.Model("Sage", body.Add(head).Scale(8).Move(0, 1.9f, 0).Add(Ruin.Lotus(4.4f)).Occlude(2, 0.7f)).WithBox(Solid.Building, new(0, 4, 0), new(9, 10, 9));
        Stand("Sage", new(0, 104), South);
        foreach (var x in new[] { -12, 12 })
            foreach (var z in new[] { -104, -78, 78 }) Shine("Brazier", new(x, z));
    }

    protected override float Tolerance(Vector2 point) => 0.1f + 1.4f * Ease.Step(2, 12, ToOpen(point));

    protected override Color Ground(Vector2 point)
    {
        var small = noise.Cloud(point.X / 7, point.Y / 7 + 20, 3);
        var color = Color.Lerp(slabs, worn, Math.Clamp(0.3f + small, 0, 1));
        color = Color.Lerp(color, blood, 0.6f * Ease.Step(0.35f, 0.7f, noise.Cloud(point.X / 16, point.Y / 16 + 60, 3)));
        color = Color.Lerp(color, moss, 0.7f * Ease.Step(-6, 1, ToOpen(point) + 4 * small));

        // Dark cobbles lie in three rings and, like the spokes of a wheel, between them.
        var away = point.Length();
        var toSpoke = away * MathF.Abs(MathF.Sin(6 * MathF.Atan2(point.X, point.Y))) / 6;
        var cobbled = Math.Max(Math.Max(Ease.Band(away, Sign, Sign + 1.6f), Ease.Band(away, 29, 31.4f)),
            Math.Max(Ease.Band(away, 48, 49.6f), Ease.Step(0.9f, 0.6f, toSpoke) * Ease.Band(away, Sign, 48)));
        color = Color.Lerp(color, Color.Lerp(worn, new(0.30f, 0.27f, 0.29f), 0.7f), cobbled);
        color = Color.Lerp(color, pale, 0.45f * Ease.Band(away, 31.4f, 48) * (1 - cobbled));
        return color.WithAlpha(Ease.Step(0, -2, ToOpen(point)) * Ease.Mix(1, 0.55f, cobbled));
    }
}
