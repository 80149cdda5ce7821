using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>The great thing by which each land is known. Players arrive on a height and see it beside the road ahead.</summary>
abstract partial class Outland
{
    /// <summary>Metres that the land rises before its gates, and metres from a portal between which the rise ends.</summary>
    const float Crest = 9, CrestEdge = 7, CrestFoot = 88;

    /// <summary>Metres around a portal in which no tree stands.</summary>
    const float Glade = 25;

    /// <summary>Something large in sight of a portal.</summary>
    /// <param name="Ahead">Metres from the portal along the road.</param>
    /// <param name="Aside">Metres from the road's middle, to the left of a player who arrives.</param>
    /// <param name="IsFramed">Whether a tree stands across the road from it, so that both frame the view.</param>
    protected readonly record struct Sight(string Model, float Ahead, float Aside, float Scale = 1, float Turn = 0, bool IsFramed = true);

    /// <param name="Solids">The boxes that stop people, each by its middle and size.</param>
    /// <param name="Lamps">The places of its lights.</param>
    readonly record struct Making(Func<MeshSketch> Make, (Vector3 Middle, Vector3 Size)[] Solids, Glow Glow = default, params Vector3[] Lamps)
    {
        /// <summary>Metres of the width of the water that falls over it, and of the fall's height.</summary>
        public (float Wide, float High) Fall { get; init; }
    }

    static readonly Dictionary<string, Making> wonders = new()
    {
        ["Blossoming elder"] = new(static () => Wonder.Elder(3, Leaf.Blossom, new(1, 0.80f, 0.88f)), [(new(0, 8, 0), new(5, 22, 5))]),
        ["Green elder"] = new(static () => Wonder.Elder(5, Leaf.Foliage, new(1.08f, 1.02f, 0.78f)), [(new(0, 8, 0), new(5, 22, 5))]),
        ["Perch"] = new(Wonder.Perch, [(new(0, 8, 0), new(22, 22, 19))]),
        ["Great owl"] = new(GreatOwl.Make, [(new(0, 8, 0), new(14, 22, 14))], new(new(1, 0.66f, 0.26f), 1, 30, 2.6f),
            [.. GreatOwl.Eyes.Select(static eye => eye * GreatOwl.Size), .. DeadGiant.Lights.Take(2)]),
        ["Guardian"] = new(Guardian.Make, [(new(0, 8, 1), new(10, 22, 11))], new(new(1, 0.60f, 0.26f), 0.8f, 20, 1.5f), Guardian.Lights),
        ["Crows' oak"] = new(Wonder.CrowsOak, [(new(0, 8, 0), new(5, 22, 5))]),
        ["Waterfall"] = new(Wonder.Waterfall, [(new(0, 8, -6), new(48, 22, 22))]) { Fall = (10, 20) },
        ["Great kiln"] = new(static () => Furnace.Kiln().Scale(3.6f), [(new(0, 8, 0), new(19, 22, 19))], new(new(1, 0.5f, 0.2f), 1.4f, 34, 6),
            new Vector3(0, 3.4f, 11)),
        ["Frozen fall"] = new(Wonder.FrozenFall, [(new(0, 8, -9), new(52, 22, 24))]),
        ["Span"] = new(Wonder.Span, [(new(-15, 6, 0), new(11, 18, 14)), (new(15, 6, 0), new(11, 18, 14))]),
        ["Sky temple"] = new(static () => SkyTemple.Make(fallSurface, triangles: 9000),
            [(new(0, 10, -4), new(124, 30, 32)), (new(0, 10, 18), new(92, 30, 24))],
            new(new(1, 0.56f, 0.24f), 1.2f, 26, 5), [.. SkyTemple.Lamps]),
        ["Great sage"] = new(GreatSage.Make, [(new(0, 8, -4), new(130, 34, 30)), (new(0, 2, 19), new(84, 14, 24))],
            new(new(1, 0.60f, 0.26f), 1.4f, 26, 5), [.. GreatSage.Fires]),
        ["Slain dragon"] = new(DragonBones.Make, [.. DragonBones.Solids], new(new(1, 0.46f, 0.16f), 1.3f, 30, 5), DragonBones.Embers),
        ["Blade"] = new(GreatBlade.Make, [(new(0, 8, 0), new(4, 22, 3))], new(new(1, 0.46f, 0.16f), 1, 16, 0), new Vector3(-1, 6, 1.4f),
            new Vector3(-2, 12, 0.6f)),
    };

    /// <summary>The sights of the land, one for each road: the western, the eastern, the northern.</summary>
    protected virtual Sight[] Sights => [];

    /// <summary>Whether a point must stay free, because something stands there or because a tree would hide a sight from the portal.</summary>
    protected bool IsKeptFree(Vector2 point)
    {
        if (Array.Exists(portals, portal => Vector2.Distance(point, portal) < Glade)) return true;
        foreach (var (from, to, size) in views.Concat(OverWater))
        {
            var way = to - from;
            var share = Math.Clamp(Vector2.Dot(point - from, way) / way.LengthSquared(), 0, 1);
            if (Vector2.Distance(from + way * share, point) < 6 + size * share) return true;
        }
        return false;
    }

    /// <summary>The places of the land's sights.</summary>
    protected IEnumerable<Vector2> SightSpots => views.Select(static view => view.To);

    /// <summary>The views from each portal to its sight, with the sight's size in metres.</summary>
    protected readonly List<(Vector2 From, Vector2 To, float Size)> views = [];

    void RaiseGates() => land.Shape((point, height) => height + RiseAt(point));

    /// <summary>Metres by which the land before the nearest gate lies above the rest. It is steepest there, so that it hides nothing.</summary>
    float RiseAt(Vector2 point)
    {
        var left = 1 - Math.Clamp((portals.Min(portal => Vector2.Distance(point, portal)) - CrestEdge) / (CrestFoot - CrestEdge), 0, 1);
        return Rise * left * left;
    }

    protected virtual float Rise => Crest;

    void FindSights()
    {
        foreach (var (road, sight) in roads.Zip(Sights))
        {
            var (at, _) = Spot(road, sight.Ahead, sight.Aside);
            views.Add((road.At(road.Length - ToPortal), at, 13));
        }
    }

    /// <summary>The name of the trees in most of the land.</summary>
    string? tree;

    /// <summary>The name of a special tree that frames the sights; null for one of the usual ones.</summary>
    protected virtual string? Frame => null;

    void FrameSights()
    {
        if (tree is null) return;
        foreach (var (road, sight) in roads.Zip(Sights))
            if (sight.IsFramed && Frame is { } frame) Stand(frame, Spot(road, 34, 13).At, 60, name: $"Tree {tree}");
            else if (sight.IsFramed) Stand($"{tree} 1", Spot(road, 13, sight.Aside > 0 ? -10.5f : 10.5f).At, 60, 1.35f, name: $"Tree {tree}");
    }

    void AddSights()
    {
        FrameSights();
        foreach (var (road, sight) in roads.Zip(Sights))
        {
            if (!place.Models.ContainsKey(sight.Model)) AddWonder(sight.Model, wonders[sight.Model]);
            var (at, yaw) = Spot(road, sight.Ahead, sight.Aside);
            Stand(sight.Model, at, yaw + sight.Turn, sight.Scale);
            if (Shines(sight.Model)) LightLast();
            if (place.Layouts.Contains($"{sight.Model}'s water")) place.Put($"{sight.Model}'s water", land.On(at), yaw + sight.Turn);
        }
    }

    /// <summary>The animals before a portal, in metres ahead and to the left, and degrees. Seen from there none stands behind another.</summary>
    static readonly (string Animal, float Ahead, float Aside, float Turn)[] herd =
        [("Watching 1", 27, 12, 40), ("Grazing 2", 31, 15.5f, 115), ("Watching 2", 32, -12.5f, 330), ("Grazing 1", 39, -19, 215),
            ("Grazing 2", 46, -12, 60), ("Grazing 2", 60, -18, 140)];

    /// <summary>Whether the land has the usual animals, which another recipe makes.</summary>
    protected virtual bool HasHerds => true;

    protected virtual IEnumerable<(string Animal, float Ahead, float Aside, float Turn)> Herd => herd;

    /// <summary>Whether an animal stands so near that a tree would grow through it.</summary>
    bool IsGrazed(Vector2 point) => HasHerds
        && roads.Any(road => Herd.Any(one => Vector2.Distance(Spot(road, one.Ahead, one.Aside).At, point) < 4));

    void AddHerds()
    {
        if (!HasHerds) return;
        foreach (var (act, clip) in new[] { ("Grazing", "Grazer"), ("Watching", "Watcher") })
            for (var kind = 1; kind <= 2; kind++)
                place.Layout($"{act} {kind}", $"""
                    <Object><Object Copy="Grazer {kind}" Name="Grazer" ClipPlayer.Clips="{clip} {kind}.anim" ClipPlayer.PlaysWhenShown="True" ClipPlayer.PosesOnlyWhenSeen="True"/></Object>
                    """);
        foreach (var road in roads)
            foreach (var (animal, ahead, aside, turn) in Herd)
            {
                var (at, yaw) = Spot(road, ahead, aside);
                if (land.At(at) < WaterHeight(at) + 0.1f) continue;
                Stand(animal, at, yaw + turn);
                if (Shines(animal)) LightLast();
            }
    }

    /// <summary>Adds the moving parts of a waterfall: veils and drops that come down, and mist below.</summary>
    void AddFallingWater(string name, float wide, float high) => place.Layout(name, FormattableString.Invariant($"""
        <Object>
          <ParticleSystem Name="Veils" At="0 {high} 3.2" Turn="80 0 0" Rate="26" StartsFull="True" Shape="Box" BoxSize="{wide} 0.3 0.6" Life="1.7 1.9" Speed="0.5 1.5" Gravity="1"
              Size="0.5 1" Facing="Flight" Stretch="0.22" StartColor="F4FCFF90"/>
          <ParticleSystem Name="Drops" At="0 {high} 3.6" Turn="64 0 0" Rate="70" StartsFull="True" Shape="Box" BoxSize="{wide} 0.3 0.8" Life="1.7 1.9" Speed="0.8 2" Gravity="1"
              Size="0.06 0.14" Facing="Flight" Stretch="0.1" StartColor="FFFFFFC0"/>
          <ParticleSystem Name="Mist" At="0 0.6 8" Turn="-90 0 0" Rate="8" StartsFull="True" Shape="Box" BoxSize="{wide * 1.5f} 4 1" Life="3 5" Speed="0.4 1.2" Size="4 8" ParticleSystem.Turn="0 360" Spin="-9 9"
              StartColor="F2FAFFFF">
            {ComesAndGoes(0.3f, "58")}
          </ParticleSystem>
        </Object>
        """));

    void AddWonder(string name, Making making)
    {
        var model = place.Model(name, Casts.Of(making.Make));
        foreach (var (middle, size) in making.Solids) model.WithBox(Solid.Building, middle, size);
        if (making.Fall.Wide > 0) AddFallingWater($"{name}'s water", making.Fall.Wide, making.Fall.High);
        if (making.Lamps.Length > 0) Light(name, making.Glow, making.Lamps);
    }

    /// <summary>Bakes a day's light into the slain dragon: pale shade below its bones, and the light of embers from below.</summary>
    protected void LightDragon(Weather weather)
    {
        if (!Color.TryParse(weather.Sun, out var sun) || !Color.TryParse(weather.Above, out var above)
            || !Color.TryParse(weather.Below, out var below)) return;
        var thing = place.Things.First(static thing => thing.Model == "Slain dragon");
        var (dragon, toWorld, toSun) = (place.Models[thing.Model], Place.PlaceOf(thing), -Geometry.Rotation(SunTurn).Rotate(Vector3.UnitZ));
        var bones = dragon.Mesh!.Where(IsBaked).Cover(DragonBones.Surface);
        Outcrop.Project(bones, 6.5f);
        foreach (ref var corner in bones.Corners)
        {
            var normal = Vector3.TransformNormal(corner.Normal, toWorld);
            var light = Color.Lerp(Color.Lerp(below, above, 0.5f + 0.5f * normal.Y) * new Color(1.7f, 1.7f, 1.7f), sun,
                Ease.Step(0.05f, 0.8f, Vector3.Dot(normal, toSun)));
            var embers = Ease.Step(24, 5, Vector3.Distance(corner.Position, DragonBones.Embers)) * Ease.Step(0.7f, -0.8f, normal.Y);
            corner.Color *= Color.Lerp(light, new(1.5f, 0.72f, 0.30f), 0.75f * embers);
        }
        dragon.Mesh = bones.Add(dragon.Mesh.Where(static surface => !IsBaked(surface)));

        static bool IsBaked(Surface surface) => surface == StuffStrips.Surface;
    }

    /// <summary>A spot beside a road, and the yaw with which a player who arrives sees it.</summary>
    protected static (Vector2 At, float Yaw) Spot(Way road, float ahead, float aside)
    {
        var along = road.Length - ToPortal - ahead;
        var way = Vector2.Normalize(road.At(along + 1) - road.At(along - 1));
        return (road.At(along) + new Vector2(way.Y, -way.X) * aside, MathF.Atan2(way.X, way.Y) * 180 / MathF.PI);
    }
}
