using static Vantor.Game.ActionKind;

namespace Vantor.Game;

/// <summary>
/// A character in the world: the player's own, which is the first of its pool, or another's. All play the same states; only
/// the player's own asks the server first.
/// </summary>
public sealed partial class PlayerActor : WorldActor, IShows<G_OBJECT_FOR_AVATAR>
{

    public G_OBJECT_FOR_AVATAR AvatarInfo;

    /// <summary>Whether two fight each other here, with a ring on the ground that shows where.</summary>
    public bool CombatMode;

    /// <summary>Whether a life potion was drunk a moment ago.</summary>
    public bool isCoolTime;

    /// <summary>Seconds until the next life potion; below 0 when there is nothing to wait for.</summary>
    public float mPostTimeForLifeCoolTime = -1;

    /// <summary>Where automatic hunting began, and where somebody is put who falls out of the world.</summary>
    public Vector3 mAUTO_HUNT_POST_COORD;

    public override int Sort => ObjectSort.Player;

    public override ref G_ACTION_INFO ActionInfo => ref AvatarInfo.mG_ACTION_INFO;

    public override float ObjectRadius => 0.3f;

    public override float ObjectHeight => IsRiding ? 2.5f : 1.8f;

    public float GetObjectRadius() => ObjectRadius;

    public float GetObjectHeight() => ObjectHeight;

    /// <summary>Whether the character is the player's own.</summary>
    public bool IsLocal => ClientIndex == 0;

    /// <summary>Whether the character stands about, the weapon put away.</summary>
    public bool IsAtEase => ActionInfo.mIndex is Stands or StandsAsExpert or StandsAsMaster;

    public bool IsRidazEv => AvatarInfo.mGMState != 0;                   // a game master

    public bool IsRidazEvVisible => AvatarInfo.mGMState == 1;

    public bool IsRidazEvButIsInvisible() => AvatarInfo.mGMState == 2;

    public bool CheckModelVisible() => AvatarInfo.mGMState is 0 or 1;

    /// <summary>Makes the actor ready for its first character.</summary>
    public bool Initialize()
    {
        AvatarInfo = default;
        AvatarInfo.Initialize();
        InitModelVariables();
        mShadowHideFlag = 0;
        Release();
        return true;
    }

    /// <summary>Shows a character that has come into view.</summary>
    public void Set(int tClientIndex, int tObjectIndex, int tUniqueNumber, in G_OBJECT_FOR_AVATAR tG_OBJECT_FOR_AVATAR, bool isNameLabelActive)
    {
        Bind(tClientIndex, tObjectIndex, tUniqueNumber);
        AvatarInfo.Assign(tG_OBJECT_FOR_AVATAR);
        ref var action = ref ActionInfo;
        if (IsDead) action.mSpeed = 0;                                   // who died before lies still
        InitShadowFlag();
        CreateModel();
        ActivateBuffEffects(BAF_RIDAZEV, CheckModelVisible());
        if (action.mIndex is Appears or AppearsMounted && IsOnWater)
        {
            action.mIndex = action.mIndex == Appears ? TreadsWater : SitsMounted;
            S01_GLOBAL_OBJECT.Instance.PLAY_UI_EFFECT_SOUND(Splash);
        }
        CHANGE_ACTION(action.mIndex, false, true, false, !IsDead, 0);
        mAUTO_HUNT_POST_COORD = GetCoord1();
        if (action.mIndex == Appears) StartEffect(5, 0);
        mPostTimeForLifeCoolTime = -1;
        ShowNamePlate(isNameLabelActive);
    }

    void IShows<G_OBJECT_FOR_AVATAR>.Set(int tClientIndex, int tObjectIndex, int tUniqueNumber, in G_OBJECT_FOR_AVATAR record) =>
        Set(tClientIndex, tObjectIndex, tUniqueNumber, record, isNameLabelActive: true);

    public void Renew(in G_OBJECT_FOR_AVATAR record)
    {
        AvatarInfo.Assign(record);
        R_G_ACTION_INFO_OK(record.mG_ACTION_INFO);                       // which is no news any more, so the motion begins anew in silence
    }

    public override void Off()
    {
        StopRoutines();
        DespawnModelObj();
        Release();
    }

    public void setActivateGO(bool isActive) => Object.IsActive = isActive;

    protected override bool WantsShadow => IsLocal || base.WantsShadow;

    protected override void Created() => AvatarInfo.Initialize();

    protected override void TestStep(S04_UTILITY_OBJECT ground, Vector3 from, Vector3 to) =>
        ground.SET_MOVEMENT_VARIABLES(from, to, AvatarInfo.GetTribe_Look());

    bool IsDead => ActionInfo.mIndex is Dies or DiesMounted;

    public bool IsRiding => mVehicleActor.Exists();

    bool IsOnWater => S04_UTILITY_OBJECT.Instance.IsCurrCheckOnWater(GetCoord1(), ObjectHeight);
}
