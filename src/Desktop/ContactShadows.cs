using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Vantor.Game;

namespace Vantor.Desktop;

/// <summary>The soft dark spots below people and monsters, without which they seem to float wherever the sun does not reach.</summary>
/// <param name="isFaint">Whether the lens lays shade there as well: then these only lead over to it, and stay light where many stand together.</param>
sealed class ContactShadows(bool isFaint)
{
    /// <summary>Metres from the camera at which they have faded away.</summary>
    const float Farthest = 60;

    /// <summary>How high above the ground hips are of who stands, and of who jumps so high that he leaves no spot.</summary>
    const float Standing = 1.2f, Highest = 2.8f;

    /// <summary>Metres by which they are moved towards the camera for each metre of their width, so that slopes do not cut them off.</summary>
    const float Lift = 0.3f;

    readonly float darkness = isFaint ? 0.18f : 0.65f;

    /// <summary>The small spot below who is near: how dark it is, its share of the width, and its greatest width in metres.</summary>
    const float CoreDarkness = 0.8f, CoreShare = 0.95f, WidestCore = 1;

    /// <summary>Metres from the camera at which small spots begin to fade and have faded.</summary>
    const float CoreBegins = 8, CoreEnds = 20;

    /// <summary>Below each hoof and paw: the spot's share of the animal's width, its greatest width, and how high a foot has none.</summary>
    const float HoofShare = 0.30f, WidestHoof = 0.40f, HoofLeaves = 0.50f;

    /// <summary>What skeletons carry, by their top, with the square of the widest part's width.</summary>
    readonly Dictionary<SceneObject, float> widths = [];

    /// <summary>Near animals and which of their bones are feet. These stand far apart: one spot below the belly would look like a hole.</summary>
    readonly Dictionary<SceneObject, (List<SceneObject?> Bones, int[] Feet)> animals = [];

    static readonly ConditionalWeakTable<Mesh, int[]> feetOfMeshes = [];

    public void Clear()
    {
        widths.Clear();
        animals.Clear();
    }

    public void Add(SkinnedRenderer renderer, float distance)
    {
        if (distance > Farthest || !renderer.CastsShadow || renderer.Mesh is not { } mesh || !renderer.RootBone.Exists()) return;
        var size = mesh.Bounds.Size;
        ref var widest = ref CollectionsMarshal.GetValueRefOrAddDefault(widths, renderer.RootBone, out _);
        widest = MathF.Max(widest, size.X * size.Z);
        if (!isFaint || distance > CoreEnds) return;
        var feet = feetOfMeshes.GetValue(mesh, FeetOf);
        if (feet.Length == 4) animals[renderer.RootBone] = (renderer.Bones, feet);              // harness hangs on fewer bones
    }

    static int[] FeetOf(Mesh mesh) =>
        [.. Enumerable.Range(0, mesh.BoneNames.Length).Where(bone => mesh.BoneNames[bone].EndsWith(" Toes", StringComparison.Ordinal))];

    public void Fill(QuadGeometry quads, SceneObject camera)
    {
        foreach (var (top, widest) in widths)
        {
            var width = MathF.Sqrt(widest) * MathF.Abs(top.Scale.Y);
            if (!IsAbove(top.Position, out var ground)) continue;
            var place = ground.Point - camera.Position;
            var distance = place.Length();
            var height = ground.Distance - 1;
            var strength = Math.Clamp((Farthest - distance) / Farthest * 2, 0, 1)
                * Math.Clamp((Highest - height) / (Highest - Standing), 0, 1);
            var nearness = isFaint ? Math.Clamp((CoreEnds - distance) / (CoreEnds - CoreBegins), 0, 1) : 0;
            Add(place, width, darkness * strength);
            if (nearness == 0) continue;
            if (!animals.TryGetValue(top, out var animal))
            {
                Add(place, Math.Min(CoreShare * width, WidestCore), CoreDarkness * nearness * strength);
                continue;
            }
            foreach (var foot in animal.Feet)
                if (animal.Bones[foot] is { } hoof && IsAbove(hoof.Position, out var below))
                    Add(below.Point - camera.Position, Math.Min(HoofShare * width, WidestHoof),
                        CoreDarkness * nearness * Math.Clamp((HoofLeaves - (below.Distance - 1)) / HoofLeaves, 0, 1));
        }

        void Add(Vector3 place, float width, float strength)
        {
            var distance = place.Length();
            quads.Add(place * (1 - Math.Min(Lift * width, distance / 4) / distance), new(width, 0, 0), new(0, 0, width),
                (uint)(strength * 255) << 24);
        }
    }

    static bool IsAbove(Vector3 point, out RayHit ground) =>
        Physics.CastRay(new(point + Vector3.UnitY, -Vector3.UnitY), out ground, Highest + 1, S15_GAME_DEF.LM_CHECK_Y_COORD);
}
