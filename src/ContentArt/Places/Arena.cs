using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>
/// The places of raids: a round hall for giants under a broken dome. The fighters wait in its yard until the door sinks, and behind a second one lies
/// what they fight for. Each people has built its own.
/// </summary>
sealed partial class Arena(Arena.Look look) : Zone(look.Number, min, max)
{
    /// <summary>The look of one hall.</summary>
    /// <param name="Emblem">The sign on the floor, for a radius.</param>
    /// <param name="Flame">The light of its bowls and its statues' eyes.</param>
    /// <param name="Day">The light of its windows: of another colour than its lord, so that he stands out before it.</param>
    /// <param name="Channel">The surface that runs in the floor around the place of the fight.</param>
    /// <param name="Air">The colours of specks in the air, and of the mist near the floor.</param>
    public sealed record Look(int Number, Func<float, MeshSketch> Emblem, Color Flame, Color Day, Color Slabs, Color Worn, Color Inlay,
        Color Banner, Surface Channel, (string Specks, string Mist) Air,
        (string Sun, string Sky, string Ground, string Mist) Light, (string Color, string Tint) Heaven)
    {
        /// <summary>The giants beside the doors, two metres high, and the places of their eyes.</summary>
        public (Func<MeshSketch> Carve, Vector3[] Eyes) Guard { get; init; } = (() => Colossus.Make(Flame), [Colossus.Eyes]);

        /// <summary>The emblem on the banners.</summary>
        public Heraldry.Emblem Crest { get; init; } = Heraldry.Flame;

        /// <summary>Whether crystals grow where other halls have weapons of the fallen.</summary>
        public bool HasCrystals { get; init; }

        public Paints Paints { get; init; } = Paints.Azure;
    }

    const float Floor = 3, Court = 42, Yard = 13, DoorLine = Court, YardEnd = 88, Sign = 9, PortalHeight = 9.5f, High = 34, Ring = 30, Stream = 25.6f;

    static readonly Vector2 min = new(-64, -100), max = new(64, 100);

    static readonly Color moss = new(0.36f, 0.40f, 0.34f);

    readonly Noise noise = new(97);

    protected override Paints Paints => look.Paints;

    protected override float MapWidth => 300;

    /// <summary>The sun's direction: from high above and from the side, so that the hall's lord has a light half and a dark one.</summary>
    protected override Vector3 SunTurn => new(52, 292, 0);

    protected override string SkyMaterial => $"""<Material Shader="Sky" Color="{look.Heaven.Color}" Tint="{look.Heaven.Tint}"/>""";

    /// <summary>Metres to the places where one can go, below 0 there: the court, and a yard beyond each door.</summary>
    static float ToOpen(Vector2 point)
    {
        var yards = Math.Min(new Area(-Yard, Yard, -YardEnd, -DoorLine - 3).Distance(point),
            new Area(-Yard, Yard, DoorLine + 3, YardEnd).Distance(point));
        return Math.Min(Math.Min(ToCourt(point), yards), new Area(-5, 5, -DoorLine - 4, DoorLine + 4).Distance(point));
    }

    static float ToCourt(Vector2 point) => point.Length() - Court;

    float Rocks(Vector2 point) => Ease.Step(0.8f, 9,
        ToOpen(point) + 1.2f * Ease.Step(0, 3, ToCourt(point)) * noise.Cloud(point.X / 13, point.Y / 13, 3)) * (26
            + 9 * noise.Cloud(point.X / 24, point.Y / 24, 3));

    protected override void Build()
    {
        land.Shape((point, _) => Floor + 0.06f * noise.At(point.X / 6, point.Y / 6) * Ease.Step(1, 4, ToCourt(point)) + Rocks(point));
        place.Model("Border").WithBorder(land, Rocks);
        place.Put("Border");
        AddDoors();
        AddWalls();
        AddDome();
        AddFloor();
        AddBlaze();
        AddFalls();
        AddGuards();
        AddChains();
        AddFires();
        AddYards();
        AddScars();
        AddLight(look.Light.Sun, look.Light.Sky, look.Light.Ground, mist: (12, 150), look.Light.Mist);
        place.LightSpot = thing => LightBeside(thing, point => MathF.Abs(ToOpen(point) + 9));
    }

    /// <summary>The light of the sky, which is dusky under the dome.</summary>
    protected override Color SkyLight(Vector3 point) =>
        Color.Lerp(new(0.74f, 0.72f, 0.80f), new(0.92f, 0.92f, 0.94f), Ease.Step(0, 8, ToCourt(new(point.X, point.Z))));

    protected override float Tolerance(Vector2 point) => 0.1f + 1.4f * Ease.Step(2, 12, ToOpen(point));

    /// <summary>Metres from the middle to the petals' edge around the sign on the floor, by the direction.</summary>
    static float Petal(float turn) => Sign + 1.4f + (Stream - Sign - 3.4f) * MathF.Pow(MathF.Abs(MathF.Cos(6 * turn)), 0.7f);

    static float InnerPetal(float turn) => Sign + 1.4f + 0.52f * (Stream - Sign - 3.4f) * MathF.Pow(MathF.Abs(MathF.Sin(6 * turn)), 0.7f);

    protected override Color Ground(Vector2 point)
    {
        var small = noise.Cloud(point.X / 7, point.Y / 7 + 20, 3);
        var color = Color.Lerp(look.Slabs, look.Worn, Math.Clamp(0.3f + small, 0, 1));
        color = Color.Lerp(color, moss, 0.7f * Ease.Step(-4, 1, ToOpen(point) + 4 * small));

        // Petals of paler stone lie around the sign, in a wheel that ends at the stream.
        var (away, turn) = (point.Length(), MathF.Atan2(point.X, point.Y));
        var isInside = Ease.Step(Stream, Stream - 0.4f, away) * Ease.Step(Sign + 0.6f, Sign + 1, away);
        var isBetween = isInside * Ease.Step(-0.1f, 0.2f, away - Petal(turn));
        color = Color.Lerp(color, look.Worn * new Color(0.78f, 0.76f, 0.80f), 0.7f * isBetween);
        color = Color.Lerp(color, look.Slabs * new Color(1.25f, 1.22f, 1.18f), 0.7f * isInside * Ease.Step(0.2f, -0.1f, away - InnerPetal(turn)));
        color = Color.Lerp(color, look.Worn * new Color(0.6f, 0.6f, 0.62f),
            0.7f * Math.Max(Ease.Band(away, Ring - 2.6f, Ring - 2.2f), Ease.Band(away, Ring + 3, Ring + 3.5f)));
        if (look.Channel == waterSurface)
        {
            // Stones are dark where the water wets them, and green below its surface.
            var under = away - Shore(turn);
            color = Color.Lerp(color, color * new Color(0.42f, 0.46f, 0.46f), Ease.Step(-1.1f, -0.1f, under + small));
            color = Color.Lerp(color, new(0.10f, 0.22f, 0.22f), 0.75f * Ease.Step(1, 12, under));
        }
        return color.WithAlpha(Ease.Step(0, -2, ToOpen(point)) * (1 - 0.45f * isBetween));
    }
}
