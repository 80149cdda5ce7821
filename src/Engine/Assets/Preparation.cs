namespace Vantor.Engine;

/// <summary>
/// Reads a large template on other threads, with all that would hold up the frame in which its first copy appears: the trees
/// of what is solid, the fonts of its texts, and the pictures and meshes that a window wants.
/// </summary>
public sealed class Preparation : IOperation
{
    readonly Pending<SceneObject> reading;
    HashSet<Asset>? looks;
    int solid, grown;

    /// <param name="load">Asks for the template, on another thread.</param>
    public Preparation(Func<SceneObject?> load) => reading = new(_ =>
    {
        var template = load() ?? throw new FileNotFoundException("There is no such template");
        var wanted = LooksOf(template);
        var things = ThingsOf(template);
        Inbox.Post(() =>
        {
            Expect(wanted);
            if (Stage.IsDrawn) Stage.Rehearsed.AddRange(things);
        });

        foreach (var style in template.GetAllBelow<Label>().Select(static label => label.Font).Distinct()) FontFamily.Of(style);
        var colliders = template.GetAllBelow<MeshCollider>();
        solid = colliders.Count;
        Parallel.ForEach(colliders, collider =>
        {
            collider.SettleTemplate();
            Interlocked.Increment(ref grown);
        });
        return Task.FromResult(template);
    });

    /// <summary>Whether there is no template of this name.</summary>
    public bool HasFailed => reading.Error is not null;

    public bool IsDone => HasFailed || reading.IsDone && looks is not null && Fetched == looks.Count;

    /// <summary>How much is done, from 0 to 1. It begins to grow when the template was read.</summary>
    public float Progress => IsDone ? 1 : looks is null ? 0 : (float)(grown + Fetched) / (solid + looks.Count + 1);

    int Fetched => looks!.Count(static look => !Stage.Expected.Contains(look));

    void Expect(HashSet<Asset> wanted)
    {
        foreach (var look in wanted) Stage.Expect(look);
        looks = wanted;
    }

    /// <summary>A renderer of each kind that the template has, with its light map.</summary>
    static List<(Renderer, Texture?)> ThingsOf(SceneObject template)
    {
        var lightMaps = template.GetBelow<Surroundings>()?.LightMaps ?? [];
        return [.. template.GetAllBelow<Renderer>()
            .DistinctBy(static thing => (thing.GetType(), thing.Material, (thing as MeshRenderer)?.Mesh ?? (thing as SkinnedRenderer)?.Mesh,
                thing.LightMap))
            .Select(thing => (thing, thing.LightMap >= 0 && thing.LightMap < lightMaps.Count ? lightMaps[thing.LightMap] : null))];
    }

    static HashSet<Asset> LooksOf(SceneObject template)
    {
        var around = template.GetAllBelow<Surroundings>();
        var materials = template.GetAllBelow<Renderer>().SelectMany(static renderer => renderer.Materials)
            .Concat(around.Select(static around => around.Sky));
        return
        [
            .. materials.OfType<Material>().Distinct().SelectMany(static material => new[] { material.MainTexture, material.Grain })
                .Concat(around.SelectMany(static around => around.LightMaps))
                .Concat(template.GetAllBelow<Atlas>().Select(static atlas => atlas.Texture))
                .Concat(template.GetAllBelow<Sprite>().Select(static sprite => sprite.Texture))
                .Concat(template.GetAllBelow<Picture>().Select(static picture => picture.Image)).OfType<Texture>(),
            .. template.GetAllBelow<MeshRenderer>().Select(static renderer => renderer.Mesh).OfType<Mesh>(),
            // from near, finer ones follow
            .. template.GetAllBelow<SkinnedRenderer>().Select(static renderer => renderer.Mesh?.Simplest).OfType<Mesh>(),
        ];
    }
}
