/*
 * Builds the street of teahouses, the market stalls, the floating lights and the fireworks. Models
 * with lanterns mostly follow one path: a maker returns a mesh and the positions of its lights,
 * LitByLanterns paints their glow into the mesh, and Light gets the same positions under the
 * model's name. Tables then say where the named models stand. AddStreet runs this and ends with
 * AddFireworks, which writes particle systems as layout text through Shell and Fire;
 * AddNightStalls is called earlier, with the house models.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>The street of teahouses from the shrine to the willow, and the fireworks over the lake.</summary>
sealed partial class Moor
{
    /// <summary>Metres from the middle of the street to the fronts of its houses.</summary>
    const float HalfStreet = 7.3f;

    /// <summary>
    /// The names are keys: the street table and the houses on the far bank place these models by
    /// them.
    /// </summary>
    static readonly (string Name, Townhouse House)[] teahouses =
    [
        ("Moon tower", new(8.2f, 7.6f, 3, new(0.86f, 0.50f, 0.46f), new(0.74f, 0.24f, 0.28f), 3, Ware.Lanterns, Crown.Tower)),
        ("Teahouse", new(6.6f, 7, 1, new(0.60f, 0.60f, 0.86f), new(0.36f, 0.30f, 0.66f), 5, Ware.Masks, Crown.Gable)),
        ("Wine house", new(10, 7.6f, 2, new(0.98f, 0.80f, 0.58f), new(0.92f, 0.60f, 0.22f), 8, Ware.Spices)),
        ("Silk house", new(8.6f, 7.6f, 2, new(0.56f, 0.74f, 0.78f), new(0.22f, 0.52f, 0.54f), 13, Ware.Silk, Crown.Gable)),
    ];

    /// <summary>
    /// Beside the street, the X of a house is HalfStreet plus half its depth, so that its front
    /// meets the street: the Moon tower is 7.6 deep, hence 3.8, and the Teahouse 7, hence 3.5. A
    /// changed depth needs a changed offset.
    /// </summary>
    static readonly (string House, float X, float Z, float Yaw)[] street =
    [
        ("Moon tower", -HalfStreet - 3.8f, 97.4f, East), ("Teahouse", -HalfStreet - 3.5f, 89.4f, East),
            ("Wine house", HalfStreet + 3.8f, 92.2f, West),
        ("Silk house", -27.6f, 71.6f, East), ("Teahouse", 27.6f, 71.6f, West), ("Silk house", 27.5f, 89.5f, West),
        ("Moon tower", -21, 55.1f, North), ("Wine house", 21, 55.1f, North),
    ];

    /// <summary>The cookshops: one before the teahouses, the others near the dancers.</summary>
    static readonly (float X, float Z, float Yaw)[] cookshops = [(-4.5f, 89.6f, East), (6.8f, 73.8f, 262), (6.6f, 65.8f, 278)];

    /// <summary>Adds the stalls of the lantern market, each with lanterns under its awning.</summary>
    void AddNightStalls(params ReadOnlySpan<Color> cloths)
    {
        // Every ware gets a model named after it, which the table of stalls relies on. Cloths are
        // reused in turn: with four of them, a ware of value 5 would take the second. At least one
        // is required, as the remainder would otherwise divide by zero.
        foreach (var ware in Enum.GetValues<Ware>())
        {
            var (lanterns, lights) = PaperLanterns.Rope(3.3f, 0.05f, 4);
            var high = new Vector3(0, 2.5f, 1.62f);
            // The same scale and shift as the lantern mesh gets below, so that the lights stay
            // inside their lanterns.
            for (var i = 0; i < lights.Length; i++) lights[i] = lights[i] * 0.7f + high;
            // Two further points under the awning brighten only the paint; Light does not get
            // them. The lanterns are added after the painting and so keep their own colours.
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
            AddHouse(name, LitByLanterns(mesh, lights), new(house.Width, house.Height + 1, house.Depth), Townhouse.CounterReach);
            Light(name, new(flame, 1.3f, 10, 1), lights);
        }
        foreach (var (house, x, z, yaw) in street) Hang(house, new(x, Boards, z), yaw);

        // Twice HalfStreet, 14.6 metres, spans the street from front to front.
        var (gallery, hanging) = Townhouse.Gallery(2 * HalfStreet);
        place.Model("High way", LitByLanterns(gallery, hanging).Occlude(1.5f, 0.5f));
        Light("High way", new(flame, 1.7f, 14, 1.2f), hanging);
        Hang("High way", new(0, Boards + 6, 94.5f));
        foreach (var (z, height) in new[] { (101f, 8.2f), (88.4f, 8) }) HangRope(new(-HalfStreet, z), new(HalfStreet, z), height);
        AddCookshop(new(0.50f, 0.34f, 0.74f));
        foreach (var (x, z, yaw) in cookshops)
        {
            Build("Cookshop", new(x, z), yaw);
            // Takes no position, so it has to follow the Build it belongs to.
            SteamLast();
        }
        AddFloor("Carpet", Carpet.Lay(20.7f).Move(CarpetBegins.X, Boards, CarpetBegins.Y));
        AddFloor("Phases", Inlay.Phases(13, 3.4f).Move(0, Boards, 64.2f));
        var (lotus, fires) = PaperLanterns.Lotus();
        AddPost("Great lotus", lotus, 1.8f, 1.4f);
        Light("Great lotus", new(new(1, 0.56f, 0.42f), 1.1f, 10, 1.8f), fires);
        foreach (var (x, z) in new[] { (11.6f, 62), (-7.6f, 75.2f), (17.5f, 75.8f) })
        {
            // Multiplying x by 9 merely turns each lotus differently: 11.6 gives 104.4 degrees.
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

    /// <summary>Paints a house front with the light of its lanterns, and with the dusk above them.</summary>
    static MeshSketch LitByLanterns(MeshSketch mesh, Vector3[] lights)
    {
        const float Reach = 5.5f;
        var dim = new Color(0.92f, 0.80f, 0.92f);                                // wet boards throw some of the light back
        var corners = mesh.Corners;
        for (var i = 0; i < corners.Length; i++)
        {
            // Three corners make one surface, hence the division. Unlit surfaces keep their
            // colour.
            if (mesh.Surfaces[i / 3].Shader == "Unlit") continue;
            ref var corner = ref corners[i];
            var warmth = 0f;
            foreach (var light in lights)
            {
                var way = light - corner.Position;
                var left = Math.Max(0, 1 - way.Length() / Reach);
                // A light 2.75 metres away, half the reach, leaves 0.5 and so gives 0.25 to a
                // corner that faces it. Side-on, 0.45 of that remains, and facing away nothing.
                warmth += left * left * Math.Clamp(0.45f + 0.55f * Vector3.Dot(Vector3.Normalize(way), corner.Normal), 0, 1);
            }
            // Many lanterns close together would otherwise burn out the colour. At the cap red is
            // multiplied by 2.02, green by 1.46 and blue by 1.16, which makes the light warm. The
            // factor goes onto the colour already there, so painting a mesh twice would tint it
            // twice.
            warmth = Math.Min(warmth, 1.1f);
            corner.Color *= new Color(dim.R + warmth, dim.G + 0.60f * warmth, dim.B + 0.22f * warmth);
        }
        return mesh;
    }

    /// <summary>Adds fireworks over the lake on both sides of the moon: two or three at once, a pause, then all that is left.</summary>
    void AddFireworks()
    {
        (float Begins, float X, float Y, float Z, float Size, string Color, bool Falls)[] shells =
        [
            (0, -32, 26, -40, 1.35f, "FF8A1C", true), (0.3f, 30, 24, -44, 0.8f, "FF3058", false),
            (2.5f, 46, 27, -36, 1.25f, "FF9C28", true), (2.7f, -54, 24, -42, 0.9f, "3C90FF", false), (2.9f, -22, 21, -38, 0.6f, "D848FF", false),
            (4.2f, -30, 30, -46, 1.3f, "FF3C68", false), (4.35f, 26, 31, -48, 1.2f, "FFA838", true), (4.6f, 44, 20, -38, 0.7f, "30E0A8", false),
        ];
        // Invariant formatting keeps the decimal point in numbers such as 1.35 whatever the
        // culture of the machine; a comma would change the text.
        place.Layout("Fireworks", $"<Object>{string.Concat(shells.Select(static shell => FormattableString.Invariant($"""
            <Object At="{shell.X} {shell.Y} {shell.Z}" Scale="{shell.Size}">{Shell(shell.Color, shell.Falls, shell.Begins)}</Object>
            """)))}</Object>");
        // The heights of the shells therefore count from the boards.
        place.Put("Fireworks", new(0, Boards, 0));
    }

    /// <param name="begins">Seconds until the rocket climbs.</param>
    static string Shell(string color, bool falls, float begins)
    {
        // The rocket starts Speed * Climb = 18.9 below the burst and covers just that in its 0.9
        // seconds, so it arrives as the shell opens. Change either value and the start follows.
        const float Climb = 0.9f, Speed = 21;
        const string Ball = """Shape="Ball" Radius="0.5" Facing="Flight" """;
        var opens = begins + Climb;
        // One rocket, then layers that open together, and a late glitter 0.9 seconds after them.
        // Falling shells have slower, longer-lived needles with twice the gravity, so they droop;
        // the others burst fast and fade sooner. Each layer appends its own two digits of alpha,
        // so the colour must come with six digits only.
        return Fire("Spark", begins, 1, new(Climb), new(Speed), new(1.4f), "FFD8A0FF",
                FormattableString.Invariant($"""At="0 {-Speed * Climb} 0" Turn="-90 0 0" Radius="0" Angle="0" Facing="Flight" Stretch="0.3" """))
            + (falls ? Fire("Needle", opens, 230, new(2.6f, 3.6f), new(6, 13), new(0.6f, 0.9f), color + "FF",
                    Ball + """Drag="0.6" Gravity="0.24" Stretch="0.62" """)
                : Fire("Needle", opens, 190, new(1.7f, 2.4f), new(13, 16), new(0.7f, 1), color + "FF",
                    Ball + """Drag="0.55" Gravity="0.12" Stretch="0.34" """))
            + Fire("Needle", opens, 130, new(1.1f, 1.9f), new(3, 11), new(0.6f, 0.9f), "FFC890A0",
                Ball + """Drag="0.55" Gravity="0.12" Stretch="0.3" """)
            + Fire("Spark", opens + 0.9f, 110, new(0.5f, 1.7f), new(0, 1), new(0.5f, 1.1f), "FFF4DCFF",
                """Shape="Ball" Radius="12" Gravity="0.12" """)
            + Fire("Spark", opens, 1, new(0.5f), default, new(20), color + "B0", """Radius="0" """)
            + Fire("Spark", opens, 1, new(1.9f), default, new(120), color + "38", """Radius="0" """);                // on the clouds
    }

    /// <summary>
    /// Writes one particle system that releases its whole burst at once after the delay, as its
    /// rate is 0. The vectors hold the least and greatest value, not directions. The picture
    /// completes a material's name, as Spark does in SparkGlow, and flight is pasted into the tag,
    /// so it must consist of complete attributes.
    /// </summary>
    static string Fire(string picture, float begins, int burst, Vector2 life, Vector2 speed, Vector2 size, string color, string flight) =>
        FormattableString.Invariant($"""
            <ParticleSystem Material="Effects/{picture}Glow.mat" Duration="7.2" Delay="{begins}" Rate="0" Burst="{burst}"
                Life="{life.X} {life.Y}" Speed="{speed.X} {speed.Y}" Size="{size.X} {size.Y}" StartColor="{color}" {flight}>
              <ParticleSystem.ColorOverLife>
                <ColorKey At="0" Color="FFFFFFFF"/>
                <ColorKey At="0.5" Color="FFFFFFD0"/>
                <ColorKey At="1" Color="FFFFFF00"/>
              </ParticleSystem.ColorOverLife>
            </ParticleSystem>
            """);
}
