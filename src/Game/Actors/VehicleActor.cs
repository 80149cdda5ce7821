namespace Vantor.Game;

/// <summary>The animal that a character rides.</summary>
public sealed partial class VehicleActor : Component
{
    public enum EAnimIdx { Unknown, Idle, Run, Die }

    /// <summary>From 1 to 10; 0 for none.</summary>
    public int VehicleType { get; private set; }

    /// <param name="syncTime">Seconds into the clip; below 0 from its beginning.</param>
    /// <returns>The clip's length in seconds.</returns>
    public float PlayAnim(EAnimIdx animIndex, float syncTime) => 0;

    public void EnableAnim(bool val) { }
}
