using System.Globalization;
using System.Text.RegularExpressions;
using System.Xml.Linq;
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>
/// A zone while it is built: its models, each a file of its own, and the layout with their places. A model that stands in many places is drawn in one
/// go.
/// </summary>
sealed partial class Place(string bundle)
{
    /// <summary>One model at one spot.</summary>
    /// <param name="Turn">Pitch, yaw and roll in degrees.</param>
    public readonly record struct Thing(string Model, string Name, Vector3 At, Vector3 Turn, float Scale);

    readonly SortedDictionary<string, ModelNode> models = new(StringComparer.Ordinal);
    readonly SortedDictionary<string, string> layouts = new(StringComparer.Ordinal);
    readonly SortedDictionary<string, string> clips = new(StringComparer.Ordinal);
    readonly List<Thing> things = [];

    /// <summary>
    /// The spot on the light map from which a thing takes its light. Things without one are lit as if they stood outdoors, and drawn more quickly
    /// from afar.
    /// </summary>
    public Func<Thing, Vector2?>? LightSpot { get; set; }

    /// <summary>Spots that no tree and no stone may block.</summary>
    public Vector2[] Free { get; init; } = [];

    public IReadOnlyDictionary<string, ModelNode> Models => models;
    public IReadOnlyCollection<string> Layouts => layouts.Keys;
    public IReadOnlyList<Thing> Things => things;

    public ModelNode Model(string name, MeshSketch? mesh = null) => models[name] = new(name) { Mesh = mesh };

    /// <summary>Adds a layout for something that moves by itself.</summary>
    public void Layout(string name, string layout) => layouts[name] = layout;

    /// <summary>Adds a clip that moves parts of a layout.</summary>
    public void Clip(string name, string clip) => clips[name] = clip;

    public void Put(string model, Vector3 at = default, float yaw = 0, float scale = 1, string? name = null) =>
        Put(model, at, new Vector3(0, yaw, 0), scale, name);

    public void Put(string model, Vector3 at, Vector3 turn, float scale = 1, string? name = null)
    {
        if (!models.ContainsKey(model) && !layouts.ContainsKey(model))
            throw new ArgumentException($"There is no model \"{model}\" to put into {bundle}");
        if (!IsInTheWay(model, new(at.X, at.Z))) things.Add(new(model, name ?? model, at, turn, scale));
    }

    bool IsInTheWay(string model, Vector2 at) =>
        Array.Exists(Free, spot => Vector2.Distance(spot, at) < Hunts.Room) && models.TryGetValue(model, out var node)
            && node.HasBoxes(Solid.Obstacle);

    /// <summary>The frame of a thing in the recipes' space: models are made as seen in a mirror.</summary>
    public static Matrix4x4 PlaceOf(in Thing thing) =>
        Matrix4x4.CreateScale(-thing.Scale, thing.Scale, thing.Scale)
        * Matrix4x4.CreateFromQuaternion(Geometry.Rotation(thing.Turn)) * Matrix4x4.CreateTranslation(thing.At);

    /// <summary>Everything that throws shade, except for far and tiny things.</summary>
    public RayTree Obstacles()
    {
        var parts = new List<(MeshSketch, Matrix4x4)>();
        foreach (var thing in things)
            if (models.TryGetValue(thing.Model, out var model))
                foreach (var node in model.Children.Prepend(model))
                    if (node.Mesh is { } mesh && !node.Attributes.ContainsKey("MeshRenderer.CastsShadow"))
                        parts.Add((mesh, node.LocalMatrix * PlaceOf(thing)));
        return new(parts);
    }

    /// <summary>The pictures and materials that its models and layouts name.</summary>
    public IEnumerable<string> NamedPaints =>
    [
        .. models.Values.SelectMany(static model => model.Children.Prepend(model)).SelectMany(static node => node.Mesh?.Surfaces ?? [])
            .Distinct().Select(static surface => surface.Texture).OfType<string>(),
        .. layouts.Values.SelectMany(PaintsNamedIn),
    ];

    /// <summary>The pictures that a single layout or material names.</summary>
    public static IEnumerable<string> PaintsNamedIn(string text) => Paint.Matches(text).Select(static match => match.Groups[1].Value);

    [GeneratedRegex("""(?:Material|MainTexture)="([^"]+)""")]
    static partial Regex Paint { get; }

    public void Write(ContentOutput output)
    {
        Parallel.ForEach(models, model => output.Add(bundle, model.Key + ".prefab.glb", GltfFile.Write(model.Value)));
        foreach (var (name, layout) in layouts) output.Add(bundle, name + ".prefab.xml", layout);
        foreach (var (name, clip) in clips) output.Add(bundle, name + ".anim.xml", clip);
        output.Add(bundle, bundle + ".xml",
            new XElement("Object", new XAttribute("Name", bundle), things.Select(Element)).ToString());
    }

    XElement Element(Thing thing) => new("Object",
        new XAttribute("Copy", thing.Model),
        new XAttribute("Name", thing.Name),
        Light(thing),
        models.GetValueOrDefault(thing.Model)?.Attributes.GetValueOrDefault("Layer") is { } layer
            ? new XAttribute("Layer", layer) : null,
        thing.At == default ? null : new XAttribute("At", Text(thing.At)),
        thing.Turn == default ? null : new XAttribute("Turn", Text(thing.Turn)),
        thing.Scale == 1 ? null : new XAttribute("Scale", Text(thing.Scale)));

    /// <summary>The attributes by which a thing takes its light from one spot of the light map: its own place is scaled to nothing.</summary>
    XAttribute[] Light(in Thing thing)
    {
        if (models.GetValueOrDefault(thing.Model)?.Mesh is null || LightSpot?.Invoke(thing) is not { } spot) return [];
        return
        [
            new("MeshRenderer.LightMap", 0),
            new("MeshRenderer.LightMapPlace", $"0 0 {Text(spot.X)} {Text(spot.Y)}"),
        ];
    }

    static string Text(Vector3 vector) => $"{Text(vector.X)} {Text(vector.Y)} {Text(vector.Z)}";

    static string Text(float number) => number.ToString("0.###", CultureInfo.InvariantCulture);
}
