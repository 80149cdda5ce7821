using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;

namespace Vantor.ContentArt.Creatures;

/// <summary>One muscle of an arm: its ends, as shares of the bone; metres beside the bone and before it; and its radius at each end.</summary>
readonly record struct Muscle(float From, float To, float Aside, float Ahead, float Thick, float Thin);

static class MuscleExtensions
{
    public static void Add(this Clay clay, string bone, Color hide, Vector3 root, Vector3 end, float flow, params ReadOnlySpan<Muscle> muscles)
    {
        foreach (var muscle in muscles)
        {
            var off = -Figure.PalmDirection * muscle.Aside + Vector3.UnitZ * muscle.Ahead;
            clay.Add(bone, hide, Vector3.Lerp(root, end, muscle.From) + off, muscle.Thick,
                Vector3.Lerp(root, end, muscle.To) + off * 0.8f, muscle.Thin, flow: flow);
        }
    }
}
