using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Vantor.Game;

namespace Vantor.Desktop;

/// <summary>The soft dark spots below people and monsters, without which they seem to float wherever the sun does not reach.</summary>
/// <param name="isFaint">Whether the lens lays shade there as well: then these only lead over to it, and stay light where many stand
/// together.</param>
sealed class ContactShadows(bool isFaint)
{
    /// <summary>Metres from the camera at which the spots have faded away.</summary>
    const float Farthest = 60;

    /// <summary>How high above the ground hips are of who stands, and of who jumps so high that he leaves no spot.</summary>
    const float Standing = 1.2f, Highest = 2.8f;

    /// <summary>Metres by which the spots are moved towards the camera for each metre of their width, so that slopes do not cut them off.</summary>
    const float Lift = 0.3f;

    /// <summary>Wider spots lie along the slope below them, unless it is a step that falls or rises so far on a metre.</summary>
    const float Broad = 1.2f, Step = 0.7f;

    readonly float darkness = isFaint ? 0.18f : 0.65f;

    /// <summary>The small spot below who is near: how dark it is, its share of the width, and its greatest width in metres.</summary>
    const float CoreDarkness = 0.8f, CoreShare = 0.95f, WidestCore = 1;

    /// <summary>Metres from the camera at which small spots begin to fade and have faded.</summary>
    const float CoreBegins = 8, CoreEnds = 20;

    /// <summary>Below each hoof and paw: the spot's share of the animal's width, its greatest width, and how high a foot has none.</summary>
    const float HoofShare = 0.30f, WidestHoof = 0.40f, HoofLeaves = 0.50f;

    /// <summary>
    /// Below each foot of people: the spot's width in metres, how high a foot has none, and how much of the spot below their middle is left beside
    /// these.
    /// </summary>
    const float Foot = 0.42f, FootLeaves = 0.30f, BetweenFeet = 0.45f;

    /// <summary>Metres from the camera at which nobody sees the feet of people any more.</summary>
    const float FeetEnd = 10;

    /// <summary>The square of each body's widest part, in square metres, by the top of its skeleton.</summary>
    readonly Dictionary<SceneObject, float> widths = [];

    /// <summary>
    /// Who is near, and which of his bones are feet. An animal's stand far apart: one spot below its belly would look like a hole. A man who runs
    /// sets his feet before and behind his middle: above a single spot there he would float.
    /// </summary>
    readonly Dictionary<SceneObject, (List<SceneObject?> Bones, int[] Feet)> walkers = [];

    static readonly ConditionalWeakTable<Mesh, int[]> feetOfMeshes = [];

    public void Clear()
    {
        widths.Clear();
        walkers.Clear();
    }

    public void Add(SkinnedRenderer renderer, float distance)
    {
        if (distance > Farthest || !renderer.CastsShadow || renderer.Mesh is not { } mesh || !renderer.RootBone.Exists()) return;
        var size = mesh.Bounds.Size;
        ref var widest = ref CollectionsMarshal.GetValueRefOrAddDefault(widths, renderer.RootBone, out _);
        widest = MathF.Max(widest, size.X * size.Z);
        if (!isFaint || distance > CoreEnds) return;
        var feet = feetOfMeshes.GetValue(mesh, FeetOf);
        var isAnimal = feet.Length == 4;                                         // harness hangs on fewer bones
        if (isAnimal || feet.Length == 2 && distance < FeetEnd) walkers[renderer.RootBone] = (renderer.Bones, feet);
    }

    static int[] FeetOf(Mesh mesh) =>
        [.. Enumerable.Range(0, mesh.BoneNames.Length).Where(bone => mesh.BoneNames[bone].EndsWith(" Toes", StringComparison.Ordinal)
            || mesh.BoneNames[bone].EndsWith(" Toe", StringComparison.Ordinal))];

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
            var (right, ahead) = nearness > 0 && width > Broad ? (Along(Vector3.UnitX), Along(Vector3.UnitZ)) : (Vector3.UnitX, Vector3.UnitZ);
            Add(place, width, darkness * strength);
            if (nearness == 0) continue;
            var hasFeet = walkers.TryGetValue(top, out var walker);
            var isAnimal = hasFeet && walker.Feet.Length == 4;
            if (!isAnimal)
                Add(place, Math.Min(CoreShare * width, WidestCore), CoreDarkness * nearness * strength * (hasFeet ? BetweenFeet : 1));
            if (!hasFeet) continue;
            var (spot, leaves) = isAnimal ? (Math.Min(HoofShare * width, WidestHoof), HoofLeaves) : (Foot * MathF.Abs(top.Scale.Y), FootLeaves);
            foreach (var foot in walker.Feet)
                if (walker.Bones[foot] is { } sole && IsAbove(sole.Position, out var below))
                    Add(below.Point - camera.Position, spot, CoreDarkness * nearness * Math.Clamp((leaves - (below.Distance - 1)) / leaves, 0, 1));

            // A slope would come through a level spot, which would end there in a hard line.
            Vector3 Along(Vector3 way) =>
                IsAbove(top.Position + way, out var beside) && MathF.Abs(beside.Point.Y - ground.Point.Y) < Step
                    ? Vector3.Normalize(beside.Point - ground.Point) : way;

            void Add(Vector3 place, float width, float strength)
            {
                var distance = place.Length();
                quads.Add(place * (1 - Math.Min(Lift * width, distance / 4) / distance), right * width, ahead * width, (uint)(strength * 255) << 24);
            }
        }
    }

    static bool IsAbove(Vector3 point, out RayHit ground) =>
        Physics.CastRay(new(point + Vector3.UnitY, -Vector3.UnitY), out ground, Highest + 1, S15_GAME_DEF.LM_CHECK_Y_COORD);
}
