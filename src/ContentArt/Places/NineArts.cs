/*
 * Builds a raid ground as one line along z: a yard, then three round halls joined by passages and
 * doors. The tables of hall and door positions steer the land, the models, the raid's objects and
 * the ground's colours, so these move together when a number changes. ToOpen measures the distance
 * to the walkable floor, and Rocks, Tolerance and Ground derive from it where cliffs rise, how
 * exact the land is and where paving fades. Build shapes the land before it makes the border from
 * it, then adds doors, halls and light.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>
/// The place of the raid against the guardians of the nine arts: three round halls in a row under the open sky. A door opens before each fight and
/// after it, and the game lights eight marks on the floor of each hall.
/// </summary>
sealed class NineArts() : Zone(16, min, max)
{
    /// <summary>
    /// Hall and Sign are radii and Yard is half a width. Each door lies Hall + 2 from the middle of
    /// its hall, as -74 - 32 = -106, so a change of Hall means changing the tables below too.
    /// </summary>
    const float Floor = 3, Hall = 30, Yard = 15, Sign = 8, PortalHeight = 9.5f, High = 24;

    /// <summary>The z of each hall's middle and of each door, from the yard on.</summary>
    static readonly float[] halls = [-74, 16, 106], doors = [-106, -42, -16, 48, 74];

    static readonly Vector2 min = new(-64, -160), max = new(64, 160);

    static readonly Color slabs = new(0.54f, 0.53f, 0.52f), worn = new(0.42f, 0.41f, 0.42f), gold = new(0.62f, 0.54f, 0.36f),
        moss = new(0.34f, 0.42f, 0.38f),
        flame = new(0.45f, 0.75f, 1);

    readonly Noise noise = new(101);

    /// <summary>
    /// Covers the longer side of the land, which is 320 metres in z but 128 in x.
    /// </summary>
    protected override float MapWidth => 320;

    protected override Vector3 SunTurn => new(56, 160, 0);

    protected override string SkyMaterial => """<Material Shader="Sky" Color="7080B8" Tint="A0B0E0"/>""";

    /// <summary>Metres to the places where one can go, below 0 there.</summary>
    static float ToOpen(Vector2 point)
    {
        var open = new Area(-Yard, Yard, -142, doors[0] - 2).Distance(point);
        // Becomes negative inside a hall, down to -30 at its middle; the least value wins, so
        // overlapping shapes merge into one floor.
        foreach (var hall in halls) open = Math.Min(open, Vector2.Distance(point, new(0, hall)) - Hall);
        foreach (var (from, to) in new[] { (doors[1], doors[2]), (doors[3], doors[4]) })
            open = Math.Min(open, new Area(-8, 8, from + 2, to - 2).Distance(point));
        // These strips close the gaps between halls and passages: the first hall ends at z -44 and
        // the passage starts at -40, while the strip of the door at -42 reaches from -47 to -37.
        foreach (var door in doors) open = Math.Min(open, new Area(-5, 5, door - 5, door + 5).Distance(point));
        return open;
    }

    /// <summary>
    /// Height of the cliffs above the floor. It stays 0 up to 1.6 metres outside the open floor,
    /// where the bays stand too, and is full at 9. The noise that frays the edge fades in between 1
    /// and 4 metres, so it leaves the rim of the floor alone.
    /// </summary>
    float Rocks(Vector2 point) => Ease.Step(1.6f, 9,
        ToOpen(point) + 1.2f * Ease.Step(1, 4, ToOpen(point)) * noise.Cloud(point.X / 13, point.Y / 13, 3)) * (22
            + 9 * noise.Cloud(point.X / 24, point.Y / 24, 3));

    protected override void Build()
    {
        // The ripples of the floor vanish within Sign metres of a hall's middle, so that the flat
        // mosaics there are not pierced, and have full strength 5 metres farther out.
        land.Shape((point, _) => Floor + 0.08f * noise.At(point.X / 6, point.Y / 6) * Ease.Step(Sign, Sign + 5,
            halls.Min(hall => Vector2.Distance(point, new(0, hall)))) + Rocks(point));
        place.Model("Border").WithBorder(land, Rocks);
        place.Put("Border");
        AddDoors();
        AddHalls();
        AddLight(sun: "D0C8C8", sky: "7C84A0", ground: "585860", mist: (40, 280), mistColor: "56648C");
    }

    void AddDoors()
    {
        place.Model("Gate", Sanctum.Portal(PortalHeight).Occlude(2, 0.5f)).AsGate(isShut: false);
        AddDoorModel();
        foreach (var door in doors) Stand("Gate", new(0, door), North);
        place.Model("Far gate", Landmark.Gate(isShut: true).Occlude(2, 0.5f)).AsGate(isShut: true);
        Stand("Far gate", new(0, -143), North);

        // The names carry the index in the table of doors, so its order decides which door gets
        // which number; the halls' objects below are numbered the same way.
        var wings = doors.Select(static (door, i) => Door($"HLRaidDoorAnims{i}", new(0, Floor, door)));
        var marks = halls.Select(static (hall, i) => FormattableString.Invariant($"""<Object Name="HighRaidMapGimmickObjs{i}" At="0 {Floor} {hall}">{string.Concat(Marks())}</Object>"""));
        place.Layout("Raid", $"<HighLevelRaidObjectManager>{string.Concat(wings)}{string.Concat(marks)}</HighLevelRaidObjectManager>");
        place.Put("Raid");
    }

    /// <summary>The effect of a mark: light that rises from the floor like mist.</summary>
    static readonly string Glimmer = $"""
        <ParticleSystem Name="Light" Active="False" Turn="-90 0 0" Rate="14" Radius="1.1" Angle="2" Life="1 1.8" Speed="0.8 1.6" Size="0.9 1.6" Unrest="0.2" StartColor="6CB8FFFF">
          {ComesAndGoes(0.2f, "A0")}
        </ParticleSystem>
        """;

    /// <summary>The marks of a hall, in a ring, each with its effects below it.</summary>
    static IEnumerable<string> Marks()
    {
        const int around = 8;
        const float radius = 19;
        for (var i = 0; i < around; i++)
        {
            // Mark 0 lies towards +z and mark 2 towards +x. Positions count from the hall's
            // object, which already holds the floor's height, hence the 0 for y.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / around);
            yield return FormattableString.Invariant($"""<Object Name="Mark {i}" At="{radius * sin} 0 {radius * cos}">{Glimmer}</Object>""");
        }
    }

    void AddHalls()
    {
        AddWalls();
        place.Model("Pillar", Ruin.Pillar(20)).WithBox(Solid.Building, new(0, 5, 0), new(3.4f, 12, 3.4f));
        place.Model("Dragon", Ruin.Dragon());
        place.Model("Brazier", Camp.Brazier().Scale(1.7f)).WithBox(Solid.Obstacle, new(0, 1, 0), new(1.6f, 3, 1.6f));
        Light("Brazier", new(flame, 1.5f, 20, 2.4f), new Vector3(0, 2.2f, 0));
        const int around = 8;
        Color night = new(0.22f, 0.24f, 0.34f), brass = new(0.72f, 0.58f, 0.34f);
        place.Model("Sign 1", Mosaic.Lotus(Sign, brass, new(0.20f, 0.38f, 0.56f))).WithoutShadow();
        place.Model("Sign 2", Mosaic.Moon(Sign, brass, night)).WithoutShadow();
        place.Model("Sign 3", Mosaic.Fire(Sign, new(0.72f, 0.28f, 0.18f), night)).WithoutShadow();
        // The signs count from 1 and the halls from 0, so a further hall would need a further sign
        // model.
        foreach (var (i, hall) in halls.Index()) Stand($"Sign {i + 1}", new(0, hall));
        foreach (var hall in halls)
            for (var i = 0; i < around; i++)
            {
                // The half step puts the angles at 22.5, 67.5, 112.5 degrees and so on, which
                // leaves the axis through the doors free.
                var angle = (i + 0.5f) * MathF.Tau / around;
                var outwards = new Vector2(MathF.Sin(angle), MathF.Cos(angle));
                // Cosines are about 0.92 or 0.38 here, so i = 1, 2, 5 and 6 get pillars and the
                // four places nearest the doors get none. Dragons share the spots of pillars 1 and
                // 5.
                if (MathF.Abs(outwards.Y) < 0.9f) Stand("Pillar", new Vector2(0, hall) + outwards * (Hall - 3));
                if (i % 2 == 0) Shine("Brazier", new Vector2(0, hall) + outwards * (Hall - 8));
                else if (MathF.Abs(outwards.Y) < 0.9f) Stand("Dragon", new Vector2(0, hall) + outwards * (Hall - 3), angle * 180 / MathF.PI + 180);
            }
        foreach (var x in new[] { -11, 11 }) Shine("Brazier", new(x, -132));
    }

    /// <summary>Adds galleries around each hall, windows over its doors, and two giants of stone behind its guardian.</summary>
    void AddWalls()
    {
        const float size = 6.2f;
        var (width, places) = Sanctum.Round(Hall + 1.6f, bays: 6);
        place.Model("Bay", Sanctum.Bay(width, High, flame, flame).Occlude(3, 0.5f))
            .WithBox(Solid.Building, new(0, 8, -1.2f), new(width, 20, 2.4f));
        place.Model("Window wall", Sanctum.WindowWall(Landmark.GateWidth + 2, PortalHeight, High + 5, flame).Occlude(3, 0.5f));
        // This wall closes the last hall, which has no door at its far end. It has a box, unlike
        // the walls over the doors, where such a box would block the way.
        place.Model("Last window", Sanctum.WindowWall(Landmark.GateWidth + 2, -1, High, flame).Occlude(3, 0.5f)).WithBox(Solid.Building, new(0, 8, 0),
            new(Landmark.GateWidth + 2, 20, 2.6f));
        place.Model("Colossus", Colossus.Make(flame).Scale(size).Occlude(2.5f, 0.6f)).WithBox(Solid.Building, new(0, 6, 0), new(5, 13, 5));
        // The eyes are given for the unscaled model, so they need the same factor as its mesh.
        Light("Colossus", new(flame, 0.6f, 4, 1.3f), Colossus.Eyes * size);
        foreach (var (at, yaw) in places)
            foreach (var hall in halls) Stand("Bay", at + new Vector2(0, hall), yaw);
        foreach (var door in doors) Stand("Window wall", new(0, door));
        Stand("Last window", new(0, halls[^1] + Hall + 1.6f), South);
        // The side also signs the 12 degrees, so the two giants mirror each other across the axis.
        foreach (var hall in halls)
            foreach (var side in new[] { -1, 1 }) Shine("Colossus", new(side * 12.6f, hall + 23.6f), South + side * 12);
    }

    protected override float Tolerance(Vector2 point) => 0.1f + 1.4f * Ease.Step(2, 12, ToOpen(point));

    protected override Color Ground(Vector2 point)
    {
        var small = noise.Cloud(point.X / 7, point.Y / 7 + 20, 3);
        var fromHall = halls.Min(hall => Vector2.Distance(point, new(0, hall)));
        // Falls to 0 at every 9.5 metres from the middle, which draws worn rings there; the
        // second, at 19, lies under the gold ring on which the marks stand.
        var rings = MathF.Abs(MathF.Sin(fromHall * MathF.PI / 9.5f));
        var color = Color.Lerp(slabs, worn, Math.Clamp(0.3f + small + 0.4f * Ease.Step(0.2f, 0.05f, rings), 0, 1));
        color = Color.Lerp(color, gold, Ease.Step(0.9f, 0.3f, MathF.Abs(fromHall - 19)));
        color = Color.Lerp(color, moss, 0.7f * Ease.Step(-6, 1, ToOpen(point) + 4 * small));
        // Opaque from 2 metres inside the edge of the open floor, and gone at the edge itself.
        return color.WithAlpha(Ease.Step(0, -2, ToOpen(point)));
    }
}
