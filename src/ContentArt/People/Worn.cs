namespace Vantor.ContentArt.People;

/// <summary>
/// The place where a weapon is worn: that of its grip, and the directions of its tip and its edge. A second one hangs on the other side.
/// </summary>
/// <param name="IsOnHips">Whether the place is seen from the middle of the hips instead of from between the shoulders.</param>
readonly record struct Worn(Vector3 At, Vector3 Tip, Vector3 Edge, bool IsOnHips)
{
    /// <summary>On the back, the grip over the right shoulder.</summary>
    public static readonly Worn OverShoulder = new(new(-0.255f, 0.235f, -0.150f), new(0.50f, -0.86f, -0.14f), new(0.86f, 0.50f, 0), false);

    /// <summary>In the sash, the grip before the left hip.</summary>
    public static readonly Worn AtHip = new(new(0.205f, 0.085f, 0.140f), new(0.27f, -0.76f, -0.59f), new(0.24f, -0.60f, 0.76f), true);

    public static Worn Of(int tribe) => tribe == 1 ? AtHip : OverShoulder;
}
