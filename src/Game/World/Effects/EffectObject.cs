namespace Vantor.Game;

/// <summary>
/// A place for an effect of the world: a glow, a blow's stroke, blood, a ring on the ground. An effect has a master, and
/// ends when that one leaves, does something else, or after some seconds; which of it depends on the effect's family.
/// </summary>
public sealed partial class EffectObject : Component
{
    public bool mValidState;

    /// <summary>The family of the effect, and which one of that it is.</summary>
    public int mSortValue_1, mSortValue_2;

    public int mMasterObjectSort, mMasterObjectServerIndex, mMasterObjectUniqueNumber;

    /// <summary>When the effect began, and how much it matters: for a new one, the oldest of the least important goes.</summary>
    public double mCreateTime;
    public int mPriority;

    /// <summary>What the master was doing when the effect began.</summary>
    G_ACTION_INFO mG_ACTION_INFO;

    int mState = -1;                                             // of a townsperson, from 1; -1 for other effects
    float TimeForMotion;
    SceneObject? mObject;

    /// <summary>The one whose effect it is; null when he has left the world.</summary>
    WorldActor? Master => InGameManager.Instance?.Find(mMasterObjectSort, mMasterObjectServerIndex, mMasterObjectUniqueNumber);

    /// <summary>The master's place in his pool, or -1.</summary>
    public int GetMasterClientIndex() => Master?.ClientIndex ?? -1;

    /// <summary>Hides the effect, whose time goes on.</summary>
    public void EnableRenderObject(bool isEnable) => UtilitySetting.SET_ACTIVE_GAMEOBJECT(isEnable, mObject);

    public bool Initialize()
    {
        mG_ACTION_INFO.Initialize();
        Off();
        return true;
    }

    public void Set(int tSortValue_1, int tSortValue_2, int tMasterObjectSort, int tMasterObjectServerIndex, int tMasterObjectUniqueNumber,
        in G_ACTION_INFO tG_ACTION_INFO, int tPriority)
    {
        mG_ACTION_INFO.Assign(tG_ACTION_INFO);
        Begin((tSortValue_1, tSortValue_2), (tMasterObjectSort, tMasterObjectServerIndex, tMasterObjectUniqueNumber), tPriority);
    }

    /// <summary>Shows what a townsperson has to offer at the moment.</summary>
    public void SetNPCEffect(int tSortValue_1, int tSortValue_2, int tMasterObjectSort, int tMasterObjectServerIndex, int tMasterObjectUniqueNumber,
        in G_OBJECT_FOR_NPC tG_NPC_INFO, int tPriority)
    {
        mG_ACTION_INFO.Initialize();
        Begin((tSortValue_1, tSortValue_2), (tMasterObjectSort, tMasterObjectServerIndex, tMasterObjectUniqueNumber),
            tPriority, tG_NPC_INFO.mState + 1);
    }

    public void SetAnimalEffect(int tSortValue_1, int tSortValue_2, int tMasterObjectSort, int tMasterObjectServerIndex,
        int tMasterObjectUniqueNumber,
        int tPriority)
    {
        mG_ACTION_INFO.Initialize();
        Begin((tSortValue_1, tSortValue_2), (tMasterObjectSort, tMasterObjectServerIndex, tMasterObjectUniqueNumber), tPriority);
    }

    void Begin((int Family, int Kind) sort, (int Sort, int Index, int Number) master, int priority, int state = -1)
    {
        if (mValidState) Off();
        (mSortValue_1, mSortValue_2) = sort;
        (mMasterObjectSort, mMasterObjectServerIndex, mMasterObjectUniqueNumber) = master;
        (mPriority, mState, mCreateTime, TimeForMotion) = (priority, state, Clock.Time, 0);
        mValidState = true;
        try
        {
            mObject = Master is { } actor ? Load(actor) : null;
            if (IsArtOfOther) LeaveRoom();
        }
        catch (Exception e) { Log.Failure(e, $"Showing effect {mSortValue_1}, {mSortValue_2}"); }
    }

    bool IsArtOfOther => mSortValue_1 is 1 or 40 && mMasterObjectSort == ObjectSort.Player && Master is PlayerActor { IsLocal: false };

    /// <summary>
    /// Makes a stroke paler, and hides its dragons and great swords, the more people strike around the player: his own stay the brightest.
    /// </summary>
    void LeaveRoom()
    {
        const float faintest = 0.3f;
        var others = 0;
        foreach (var effect in InGameManager.Instance!.Effects) others += effect is { mValidState: true, IsArtOfOther: true } ? 1 : 0;
        if (others < 2 || mObject is null) return;
        var strength = Math.Max(faintest, 1 / MathF.Sqrt(others));
        foreach (var renderer in mObject.GetAllBelow<QuadRenderer>()) renderer.Strength = strength;
        foreach (var apparition in mObject.GetAllBelow<Apparition>()) apparition.Object.Hide();             // many of them would hide the fight
    }

    public void Off()
    {
        mObject.LetGo();
        mObject = null;
        mValidState = false;
        (mState, mPriority, mCreateTime, TimeForMotion) = (-1, 0, 0, 0);
        mSortValue_1 = mSortValue_2 = mMasterObjectSort = mMasterObjectServerIndex = mMasterObjectUniqueNumber = 0;
    }

    /// <summary>Whether this is that very effect of that very master.</summary>
    public bool Is(int sort1, int sort2, int masterSort, int masterIndex, int masterNumber) =>
        mValidState && (mSortValue_1, mSortValue_2, mMasterObjectSort) == (sort1, sort2, masterSort)
        && (mMasterObjectServerIndex, mMasterObjectUniqueNumber) == (masterIndex, masterNumber);
}
