using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;

namespace Vantor.ContentArt.Creatures;

/// <summary>Trails that a blade leaves in the air wherever a motion leads it, even one that only threatens.</summary>
static class Wakes
{
    /// <summary>A trail to be hung on the right hand's weapon.</summary>
    /// <param name="heel">The place above the fist where the edge begins.</param>
    /// <param name="size">The weapon's size against a man's.</param>
    /// <param name="slowest">Metres per second of the tip below which nothing is seen.</param>
    /// <param name="seconds">Seconds after which the trail has faded.</param>
    public static ModelNode Wake(this Figure figure, Vector3 heel, Vector3 tip, float size, string picture, (string Young, string Old) colors,
        int slowest, float seconds)
    {
        var (inHand, grip) = (new Weapon(figure, tribe: 3, kind: 1).InHand("R"), figure.Rig.Joint("R Weapon"));
        var (from, to) = (OfFist(heel), OfFist(tip));
        var (length, way) = (Vector3.Distance(from, to), (to - from).Normalized());
        var wake = new ModelNode("Wake")
        {
            Position = from, Rotation = Quaternion.CreateFromAxisAngle(Vector3.Cross(Vector3.UnitY, way).Normalized(), MathF.Acos(way.Y)),
        };
        wake.Attributes["With"] = "TrailRenderer";
        foreach (var (field, value) in new[] { ("Material", $"Effects/{picture}.mat"),
            ("Blade", FormattableString.Invariant($"{length:0.000}")), ("Slowest", $"{slowest}"),
            ("Duration", FormattableString.Invariant($"{seconds}")), ("StartColor", colors.Young), ("EndColor", colors.Old) })
            wake.Attributes[$"TrailRenderer.{field}"] = value;
        return wake;

        Vector3 OfFist(Vector3 point) => (Vector3.Transform(point, inHand) - grip) * size;
    }
}
