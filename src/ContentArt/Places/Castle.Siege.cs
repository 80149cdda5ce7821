using System.Globalization;
using System.Xml.Linq;
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>The parts of the field that change with the war: the fence before the camp, and marks that only leaders see.</summary>
sealed partial class Castle
{
    const float Stake = 6, FenceHeight = 3.8f;

    /// <summary>The place where the road leaves the attackers' camp, in the middle of its fence.</summary>
    static readonly Vector2 mouth = new(-46, -319);

    /// <summary>The clip in which the fence sinks into the ground within three seconds.</summary>
    public const string FenceClip = """
        <MotionClip Wrap="Hold">
          <MotionClip.Curves>
            <ClipCurve Path="Stakes" Value="At" Keys="0: 0 0 0, 0.3: 0 0.1 0, 3: 0 -4.4 0"/>
          </MotionClip.Curves>
        </MotionClip>
        """;

    /// <summary>The sky of the storm, violet above the smoke and glowing below.</summary>
    public const string StormSky = """<Material Shader="Sky" Color="E0B2C890" Tint="F09C88"/>""";

    /// <summary>The way of riders who charge at the hosts east of the way to the gate, ride along them, and come back.</summary>
    static readonly Vector2[] charge =
        [new(88, -156), new(80, -142), new(64, -132), new(47, -131), new(41, -141), new(52, -152), new(72, -160)];

    /// <summary>The clip of one rider. They ride as a wedge, two behind one and two behind them.</summary>
    public string Charge(int rider)
    {
        const float Speed = 11, Apart = 0.030f, Begun = 0.72f;               // metres per second, shares of the round
        var (places, turns) = Folk.Round.Walk(charge, isClosed: true, Speed, start: Begun - (rider + 1) / 2 * Apart, point =>
            land.On(point).Y);
        return Folk.Round.Clip(("", "At", places), ("", "Turn", turns));
    }

    void AddSiege()
    {
        place.Model("Clods", Siegecraft.Clods().Occlude(0.4f, 0.4f)).WithoutShadow();
        for (var kind = 1; kind <= 2; kind++) place.Model($"Hole {kind}", Siegecraft.Hole(kind)).WithoutShadow();
        place.Model("Wreck", Siegecraft.Wreck().Occlude(0.8f, 0.4f));
        place.Model("Palisade", Camp.Palisade(Stake, FenceHeight).Occlude(1, 0.4f))
            .WithBox(Solid.Fence, new(0, 1.5f, 0), new(Stake, 5, 0.6f));
        AddPost("Fence post", Camp.Post(FenceHeight + 1), 0.9f, 4);
        foreach (var side in new[] { -1, 1 })
        {
            Stand("Fence post", mouth + new Vector2(side * (Stake + 0.4f), 0));
            for (var i = 0; i < 6; i++) Stand("Palisade", mouth + new Vector2(side * ((i + 1.5f) * Stake + 0.8f), 0));
        }

        // These are only there while the castle is stormed.
        place.Model("Ladder", Siegecraft.Ladder());
        place.Model("Trebuchet", Siegecraft.Trebuchet().Occlude(1, 0.4f));
        place.Model("Trebuchet arm", Siegecraft.TrebuchetArm());

        place.Model("Mark", Camp.Mark()).WithoutShadow();
        var gate = land.On(mouth);
        place.Layout("Siege", new XElement("SiegeObjectManager",
            new XElement("Object", new XAttribute("Name", "startFenceAni"), new XAttribute("At", Text(gate)),
                new XAttribute("With", "ClipPlayer"), new XAttribute("ClipPlayer.Clips", "Fence.anim"),
                new XElement("Object", new XAttribute("Name", "Stakes"),
                    Copy("Palisade", new(-Stake / 2, 0, 0)), Copy("Palisade", new(Stake / 2, 0, 0)))),
            Marks("flagAreaObj", site.CatapultArea),
            Marks("summonAreaObj", [site.CatapultArea, .. site.RamAreas])).ToString());
        place.Put("Siege");
    }

    /// <summary>Pennants around some rectangles, each by x from, z from, x to, z to. None stands on the way to the gate.</summary>
    XElement Marks(string name, params ReadOnlySpan<float[]> areas)
    {
        const float Apart = 9, freeSides = 6;
        var marks = new XElement("Object", new XAttribute("Name", name), new XAttribute("Active", "False"));
        foreach (var area in areas)
        {
            Vector2[] corners =
                [new(area[0], area[1]), new(area[2], area[1]), new(area[2], area[3]), new(area[0], area[3])];
            for (var side = 0; side < corners.Length; side++)
            {
                var (from, to) = (corners[side], corners[(side + 1) % corners.Length]);
                var count = (int)MathF.Ceiling(Vector2.Distance(from, to) / Apart);
                for (var i = 0; i < count; i++)
                    if (Vector2.Lerp(from, to, (float)i / count) is var point && toWay.At(point) > freeSides) marks.Add(Copy("Mark", land.On(point)));
            }
        }
        return marks;
    }

    static XElement Copy(string model, Vector3 at) =>
        new("Object", new XAttribute("Copy", model), new XAttribute("Name", model), new XAttribute("At", Text(at)));

    static string Text(Vector3 at) =>
        string.Create(CultureInfo.InvariantCulture, $"{at.X:0.##} {at.Y:0.##} {at.Z:0.##}");
}
