using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Creatures;

/// <summary>The body of a four-legged animal: its bones and the muscles on them.</summary>
sealed partial class Beast
{
    readonly Breed breed;
    readonly float shoulders, hips;

    /// <summary>How far the legs stand from the middle, as shares of the height.</summary>
    readonly float foreWide, hindWide;

    public Rig Rig { get; } = new();

    /// <summary>Metres from the ground to the withers.</summary>
    public float Height => breed.Height;

    /// <summary>The length from the shoulders to the hips, as a share of the height.</summary>
    public float Length => breed.Long;

    /// <summary>Metres from the back of the head to the nose.</summary>
    public float HeadLength => breed.Head * breed.Height;

    /// <summary>The place of the straps around the muzzle, as a share of the head's length.</summary>
    public float MuzzleMiddle => (breed.Face.Stop + breed.Face.Reach) / 2;

    /// <summary>Half the width of the trunk, as a share of the height.</summary>
    public float Thickness => breed.Chest * breed.Girth * 0.48f;

    /// <summary>Degrees that the neck must bow for the muzzle to reach the ground.</summary>
    public float NeckToGround => IsRunner ? breed.NeckRise + 42 : Math.Clamp(breed.NeckRise + 42 - breed.Neck * 30, 30, 95);

    public Beast(Breed breed)
    {
        this.breed = breed;
        (shoulders, hips) = (breed.Long / 2, -breed.Long / 2);
        (foreWide, hindWide) = (breed.Chest * breed.Girth * 0.36f, breed.Chest * breed.Girth * 0.34f);

        var head = NeckRootAt + Rising(breed.NeckRise) * breed.Neck;
        HeadFrame = Matrix4x4.CreateTranslation(0, 0, -0.16f)
            * Matrix4x4.CreateRotationX(breed.Face.Bow * MathF.PI / 180) * Matrix4x4.CreateScale(breed.Head)
            * Matrix4x4.CreateTranslation(head) * Matrix4x4.CreateScale(breed.Height);
        Matrix4x4.Invert(HeadFrame, out toHead);
        AddBones();
    }

    Vector3 NeckRootAt => new(0, 1 - breed.Chest * 0.36f, shoulders * 0.90f);

    void AddBones()
    {
        var (back, rump) = (1 - breed.Chest * 0.30f, breed.Rump - breed.Loin * 0.32f);
        Add("Trunk", null, new(0, rump, hips * 0.30f));
        Add("Pelvis", "Trunk", new(0, rump, hips * 0.45f));
        Add("Spine", "Trunk", new(0, (back + rump) / 2, hips * 0.20f));
        Add("Chest", "Spine", new(0, back, shoulders * 0.30f));

        var (root, rise) = (NeckRootAt, Rising(breed.NeckRise));
        Add("Neck 1", "Chest", root);
        Add("Neck 2", "Neck 1", root + rise * breed.Neck * 0.5f);
        Add("Head", "Neck 2", root + rise * breed.Neck);
        Add("Jaw", "Head", InHead(0, -0.12f, 0.28f));

        var tail = IsHorse ? new Vector3(0, breed.Rump - 0.105f, hips - 0.115f) : IsCamel ? new(0, 0.80f, hips - 0.052f)
            : new(0, breed.Rump - 0.06f, hips - breed.Loin * 0.42f);
        var part = Rising(breed.TailRise) * new Vector3(0, 1, -1) * (breed.Tail / 4);
        for (var i = 0; i < 4; i++) Add($"Tail {i + 1}", i == 0 ? "Pelvis" : $"Tail {i}", tail + part * i);

        var elbow = 1 - breed.Chest + 0.03f;
        foreach (var (side, x) in new[] { ("L", 1f), ("R", -1f) })
        {
            Add($"{side} Shoulder", "Chest", new(x * foreWide * 0.6f, 0.92f, shoulders * 0.86f));
            Add($"{side} Arm", $"{side} Shoulder", new(x * foreWide, elbow + 0.13f, shoulders + 0.07f));
            Add($"{side} Forearm", $"{side} Arm", new(x * foreWide, elbow, shoulders - 0.072f));
            Add($"{side} Fore Foot", $"{side} Forearm", new(x * foreWide, breed.Wrist, shoulders - 0.045f));
            Add($"{side} Fore Toes", $"{side} Fore Foot", new(x * foreWide, ToeHeight, shoulders - (IsRunner ? 0.043f : 0.02f)));
            Add($"{side} Thigh", "Pelvis", new(x * hindWide * 0.9f, breed.Rump * 0.80f, hips));
            // A horse stands with its hocks right below the point of its buttocks.
            Add($"{side} Shank", $"{side} Thigh", new(x * hindWide, breed.Rump * (IsRunner ? 0.61f : 0.55f), hips + 0.10f));
            var (hock, toes) = IsCamel ? (0.085f, 0.078f) : IsHorse ? (0.138f, 0.120f) : IsRunner ? (0.13f, 0.117f) : (0.15f, 0.105f);
            Add($"{side} Hind Foot", $"{side} Shank", new(x * hindWide, breed.Hock, hips - hock));
            Add($"{side} Hind Toes", $"{side} Hind Foot", new(x * hindWide, ToeHeight, hips - toes));
        }
    }

    float ToeHeight => breed.Feet == Feet.Paws ? 0.045f : 0.115f;

    static Vector3 Rising(float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return new(0, sin, cos);
    }

    /// <summary>The model's root, with the scale that the game expects, and the bones below it.</summary>
    public ModelNode Stand(string name, ModelNode bones)
    {
        if (breed is { Magnified: 1, Size: null }) return new ModelNode(name).Add([bones]);
        var size = new ModelNode("Size") { Scale = new((breed.Size ?? 1) / breed.Magnified) }.Add([bones]);
        return new ModelNode(name) { Scale = new(breed.Magnified) }.Add([size]);
    }

    /// <summary>The animal itself, or something that it wears: with its own copy of the bones that it needs.</summary>
    /// <param name="component">What makes it live in the game.</param>
    /// <param name="gaze">Eyes that shine by themselves.</param>
    public byte[] File(MeshSketch mesh, string component = "", MeshSketch? gaze = null)
    {
        gaze ??= new();
        var mane = mesh.Where(static surface => surface == TressPainter.Surface);                            // whose picture has its shade already
        // Flying hair lets light through and throws no shade.
        var body = mesh.Where(static surface => surface != TressPainter.Surface).Occlude(0.3f * H);
        var bones = Rig.BuildFor(body, mane, gaze);
        var root = Stand(breed.Name, bones[0]);
        root.Attributes["With"] = $"ClipPlayer {component}".TrimEnd();
        foreach (var (name, part) in new[] { ("Gaze", gaze), ("Mane", mane), ("Mesh", body) })
            if (part.TriangleCount > 0)
                // There is never more than one of the largest.
                root.Add(name, H > 2 || part == gaze ? part.Scale(breed.Size ?? 1) : part.Scale(breed.Size ?? 1).Simplify(), bones);
        return GltfFile.Write(root);
    }

    void Add(string name, string? parent, Vector3 joint) => Rig.Add(name, parent, joint * breed.Height);
}
