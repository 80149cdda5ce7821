namespace Vantor.Game;

/// <summary>A character in the world: the player's own or another's.</summary>
public sealed partial class PlayerActor : Component
{
    /// <summary>Actors are kept for the next who comes; this one is taken.</summary>
    public bool mValidState;

    public G_OBJECT_FOR_AVATAR AvatarInfo;

    public Vector3 GetCoord1() => AvatarInfo.mG_ACTION_INFO.mCoord_1 is [var x, var y, var z, ..] ? new(x, y, z) : default;

    protected override void Created() => AvatarInfo.Initialize();
}
