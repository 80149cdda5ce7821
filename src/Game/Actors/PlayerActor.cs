namespace Vantor.Game;

/// <summary>
/// A character in the world: the player's own, which is the first of its pool, or another's. The server says what others do;
/// the player's own character asks it first.
/// </summary>
public sealed partial class PlayerActor : WorldActor
{
    public G_OBJECT_FOR_AVATAR AvatarInfo;

    /// <summary>Two fight each other here, and a ring on the ground shows where.</summary>
    public bool CombatMode;

    /// <summary>A life potion was drunk a moment ago.</summary>
    public bool isCoolTime;

    /// <summary>Seconds until the next one; -1 when there is nothing to wait for.</summary>
    public float mPostTimeForLifeCoolTime = -1;

    /// <summary>Where automatic hunting began, and whither it returns.</summary>
    public Vector3 mAUTO_HUNT_POST_COORD;

    public override int Sort => ObjectSort.Player;

    public override ref G_ACTION_INFO ActionInfo => ref AvatarInfo.mG_ACTION_INFO;

    public override float ObjectRadius => 0.3f;

    public override float ObjectHeight => 1.8f;

    public float GetObjectRadius() => ObjectRadius;

    public float GetObjectHeight() => ObjectHeight;

    /// <summary>Whether it is the player's own.</summary>
    public bool IsLocal => ClientIndex == 0;

    /// <summary>Makes the actor ready for its first character.</summary>
    public bool Initialize()
    {
        AvatarInfo = default;
        AvatarInfo.Initialize();
        Release();
        return true;
    }

    public void Set(int tClientIndex, int tObjectIndex, int tUniqueNumber, in G_OBJECT_FOR_AVATAR tG_OBJECT_FOR_AVATAR, bool isNameLabelActive)
    {
        Bind(tClientIndex, tObjectIndex, tUniqueNumber);
        AvatarInfo.Assign(tG_OBJECT_FOR_AVATAR);
    }

    public override void R_G_ACTION_INFO_OK(in G_ACTION_INFO tG_ACTION_INFO) => ActionInfo.Assign(tG_ACTION_INFO);

    public override void Off() => Release();

    protected override void Created() => AvatarInfo.Initialize();
}
