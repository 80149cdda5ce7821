using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;

namespace Vantor.ContentArt.Creatures;

/// <summary>Someone whose clothes, face and weapon are one model: townspeople, bandits, giants.</summary>
/// <param name="size">How much larger than a person of its measures it is.</param>
sealed class Character(ContentOutput output, string bundle, Figure figure, float size = 1)
{
    readonly MotionDrawer drawer = new(figure, size);

    public Figure Figure => figure;
    public Tailor Tailor { get; } = new(figure);
    public Head Head { get; } = new(figure);
    public Vantor.Engine.Color Skin { get; init; } = PeopleModels.Skin(figure);

    /// <summary>Metres by which a model may stray from what was sewn.</summary>
    public float Tolerance { get; init; }

    /// <summary>Gives each motion the face that goes with it, by its number.</summary>
    public Func<Motion, int, Motion> Mood { get; init; } = Moods.OfFoe;

    /// <summary>Nodes that hang on a bone without being part of its mesh.</summary>
    public (string Bone, ModelNode Node)[] Hung { get; init; } = [];

    /// <summary>Writes the picture that clothes are painted with.</summary>
    public void Paint() => Paint(PeopleModels.surface, tribe: 1);

    /// <summary>Writes the picture for clothes of another surface, with the patterns that a people sews on them.</summary>
    public void Paint(Surface surface, int tribe) => output.Add(bundle, surface.Texture!, PatternPainter.Paint(tribe, figure.IsWoman, Skin));

    /// <returns>The file, for others who look the same.</returns>
    public byte[] Model(string file, params ReadOnlySpan<(string Name, MeshSketch Mesh, Surface Surface)> meshes) => Model(file, [], meshes);

    /// <param name="air">Nodes that surround the character, beside its bones.</param>
    public byte[] Model(string file, ModelNode[] air, params ReadOnlySpan<(string Name, MeshSketch Mesh, Surface Surface)> meshes)
    {
        var bones = figure.Rig.Build();
        var root = MotionDrawer.Stand(Path.GetFileNameWithoutExtension(bundle), bones[0], size);
        root.Attributes["With"] = "ClipPlayer";
        foreach (var (bone, hung) in Hung) bones[figure.Rig[bone]].Add(hung);
        var solid = new RayTree([.. meshes.ToArray().Where(static entry => entry.Surface.IsLit()).Select(static entry => (entry.Mesh, Matrix4x4.Identity))]);
        foreach (var (name, mesh, surface) in meshes)
        {
            var shaded = (surface.IsSeeThrough ? mesh : mesh.Shade(surface.IsLit() ? solid : null)).Cover(surface);
            root.Add(name, (Tolerance > 0 ? shaded.Coarse(Tolerance) : shaded).Scale(size).Simplify(), bones);
        }
        var model = GltfFile.Write(root.Add(air));
        output.Add(bundle, file, model);
        return model;
    }

    /// <summary>Writes a motion under the numbers that the game asks for.</summary>
    public void Move(Motion motion, params ReadOnlySpan<int> numbers)
    {
        var clip = Draw(motion, numbers[0]);
        foreach (var number in numbers) output.Add(bundle, $"A_{number:D3}.anim.glb", clip);
    }

    /// <summary>Writes a motion that a single kind has in place of the shared one.</summary>
    public void MoveOwn(Motion motion, int number, int kind) =>
        output.Add(bundle, $"A_{number:D3}_{kind:D3}.anim.glb", Draw(motion, number));

    /// <summary>Writes a further variant of a motion, so that not everybody moves alike.</summary>
    public void MoveOther(Motion motion, int number, int way) => output.Add(bundle, $"A_{number:D3}_000_{way}.anim.glb",
        Draw(motion, number));

    byte[] Draw(Motion motion, int number) => drawer.Draw($"A_{number:D3}", Mood(motion, number));
}
