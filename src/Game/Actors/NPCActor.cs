namespace Vantor.Game;

/// <summary>Somebody of the town: a merchant, a smith, a guide. Notice boards are townspeople too.</summary>
public sealed class NPCActor : CreatureActor, IShows<G_OBJECT_FOR_NPC>
{
    const int Idle = 1, Greeting = 2;                            // actions
    const float TurningSpeed = 200;                              // degrees in a second

    public G_OBJECT_FOR_NPC NpcInfo;

    /// <summary>Degrees by which the body is turned away from its work at present.</summary>
    float turned;

    /// <summary>Tells the townsman who comes by.</summary>
    Attention? visitors;

    public override int Sort => ObjectSort.Npc;

    public override ref G_ACTION_INFO ActionInfo => ref NpcInfo.mG_ACTION_INFO;

    /// <summary>Whether the townsman is near enough to be seen, and not hidden by a siege.</summary>
    public bool IsRendererActive { get; private set; } = true;

    /// <summary>Whether the townsman may be seen at all: false for a notice board while nobody may declare anything.</summary>
    public bool IsForceRendererActive { get; private set; } = true;

    bool IsOfSiege => PersonNumber.HiresGuards(NpcInfo.mIndex);

    bool IsBoard => PersonNumber.IsNoticeBoard(NpcInfo.mIndex);

    bool OffersSomething => NpcInfo.mIndex is 5 or 6 or 7;

    int Model => Tables.GET_3D_DATA_NUMBER_WITH_NPC_DATA(NpcInfo.mIndex);

    protected override void Created() => NpcInfo.Initialize();

    /// <summary>Makes the actor ready for its first person.</summary>
    public bool Initialize()
    {
        NpcInfo = default;
        NpcInfo.Initialize();
        (mShadowHideFlag, IsRendererActive) = (0, true);
        Release();
        return true;
    }

    public void Set(int tClientIndex, int tObjectIndex, int tUniqueNumber, in G_OBJECT_FOR_NPC tG_OBJECT_FOR_NPC)
    {
        Bind(tClientIndex, tObjectIndex, tUniqueNumber);
        IsRendererActive = IsForceRendererActive = true;         // a hidden board may have been here before
        SetNPCInfo(tG_OBJECT_FOR_NPC);
        InitShadowFlag();
        try
        {
            if (AssetLoad.CreateNPCSkinLoad(Model) is { } model) Wear(model);
            if (Check_ShowName()) WriteName();
        }
        catch (Exception e) { Log.Failure(e, $"Showing townsperson {NpcInfo.mIndex}"); }
        PLAY_MOTION(false);
        if (mAnim.Exists() && !IsBoard) LetGreet(mAnim.Object.GetOrAdd<Attention>());
        // nobody does what his neighbour does
        if (mAnim.Exists() && mAnim[MotionToString(ActionInfo.mIndex)] is { } motion) motion.NormalizedTime = NpcInfo.mIndex * 0.37f % 1;
        if (!IsRendererActive) ActivateRenderer(false);          // it was hidden before there was anything to see
    }

    public void SetNPCInfo(in G_OBJECT_FOR_NPC tG_OBJECT_FOR_NPC)
    {
        NpcInfo.Assign(tG_OBJECT_FOR_NPC);
        ObjectRadius = Tables.GET_SIZE_1_WITH_NPC_DATA(NpcInfo.mIndex) * 0.1f * 0.5f;
        ObjectHeight = Tables.GET_SIZE_2_WITH_NPC_DATA(NpcInfo.mIndex) * 0.1f;
        if (IsOfSiege && Check_ShowRenderer() != IsRendererActive) ActivateRenderer(!IsRendererActive);
        if (!IsRendererActive) return;
        if (IsBoard) ForceActivateRenderer(AVATAR_EXTENSIONS.IsVagobondQuestEnable());
        if (OffersSomething)
            InGameManager.Instance?.CREATE_NPC_STATE_EFFECT_OBJECT(2, 0, ClientIndex, Sort, ObjectIndex, UniqueNumber, NpcInfo, tPriority: 3);
    }

    public void Renew(in G_OBJECT_FOR_NPC record)
    {
        SetNPCInfo(record);
        R_G_ACTION_INFO_OK(record.mG_ACTION_INFO);
    }

    public override void R_G_ACTION_INFO_OK(in G_ACTION_INFO tG_ACTION_INFO)
    {
        ActionInfo.Assign(tG_ACTION_INFO);
        PLAY_MOTION(true);
    }

    public override void Off()
    {
        mObject.SafeDestroy();
        (mObject, mAnim, mRenderers, visitors) = (null, null, [], null);
        (IsRendererActive, ObjectRadius, ObjectHeight, turned) = (false, 0, 0, 0);
        DestroyPlate();
        Release();
    }

    public void CHANGE_ACTION(int tActionIndex, bool tCheckCrossFadeAnimation)
    {
        ActionInfo.mIndex = tActionIndex;
        PLAY_MOTION(tCheckCrossFadeAnimation);
    }

    void PLAY_MOTION(bool tCheckCrossFadeAnimation)
    {
        if (!mAnim.Exists()) return;
        PlayMotion(tCheckCrossFadeAnimation, Model, AssetLoad.NPCAnimationLoad);
        if (DistanceToPlayerSquared < EarshotSquared) S01_GLOBAL_OBJECT.Instance.PLAY_3D_NPC_MOTION_SOUND(GetCoord1(), Model, ActionInfo.mIndex);
    }

    /// <summary>Lets the townsman bow to a player who comes by, in silence.</summary>
    void LetGreet(Attention attention)
    {
        attention.StaysPut = true;                               // he is turned here
        if (LengthOf(mAnim!, Model, Greeting, AssetLoad.NPCAnimationLoad) > 0) attention.Greeting = mAnim![MotionToString(Greeting)]!.Clip;
        visitors = attention;
    }

    /// <summary>Turns whoever speaks or greets to the player, then back to his work.</summary>
    void FaceListener(float seconds)
    {
        var isSpeaking = UIInGame.Instance?.LeftTopMenu?.questInfo?.Speaker == Object || visitors is { IsDestroyed: false, IsGreeting: true };
        var wanted = isSpeaking && InGameManager.Instance?.Players[0] is { mValidState: true } listener
            ? Geometry.Aside(Object.Forward, listener.Breast - GetCoord1()) : 0;
        if (wanted == turned || !mObject.Exists()) return;
        var rest = Geometry.Aside(wanted - turned);
        turned = Geometry.Aside(turned + Math.Clamp(rest, -TurningSpeed * seconds, TurningSpeed * seconds));
        mObject.LocalRotation = Geometry.Rotation(0, turned, 0);
    }

    /// <summary>Ends a greeting: who has greeted stands as before.</summary>
    public override void Logic(float tTime)
    {
        if (!IsBoard) FaceListener(tTime);
        mTimeForMotion += tTime;
        if (!mAnim.Exists() || ActionInfo.mIndex != Greeting || !IsMotionOver) return;
        CHANGE_ACTION(Idle, true);
    }

    public void HitEffect()
    {
        if (DistanceToPlayerSquared < EarshotSquared) StartEffect(10, 3);
    }

    // ---- what is seen of them ----

    public bool Check_ShowName() => !IsOfSiege && !IsBoard && !PersonNumber.IsAtSeat(NpcInfo.mIndex);

    /// <summary>Whether the townsman may be seen: a castle's own people serve its lord alone, after he has won.</summary>
    public bool Check_ShowRenderer() => NpcInfo.mState != 1 && UtilitySetting.Get_SiegeWarState() == 4 && UtilitySetting.Check_SiegeDefenseMaster();

    public void ActivateRenderer(bool val)
    {
        IsRendererActive = val;
        foreach (var renderer in mRenderers) renderer.IsEnabled = IsRendererActive && IsForceRendererActive;
    }

    public void ForceActivateRenderer(bool val)
    {
        IsForceRendererActive = val;
        ShowNpcName(val && IsRendererActive);
        ActivateRenderer(val && IsRendererActive);
    }

    /// <summary>Writes the name over the head. One such as "Smith - Baram" has the trade in a line above it.</summary>
    void WriteName()
    {
        MakePlate();
        if (mUIInfo is null) return;
        var parts = Tables.GET_NAME_WITH_NPC_DATA(NpcInfo.mIndex).Split('-', StringSplitOptions.TrimEntries);
        mUIInfo.NameLabel?.Text = parts is [var trade, var name, ..] ? $"[FFDBCA]{trade}[-]\n[FF9A74]{name}[-]" : $"[FF9A74]{parts[0]}[-]";
    }

    public void ShowNpcName(bool val)
    {
        if (mUIInfo.OrNull() is not { } plate) return;
        var head = GetCoord1() + Vector3.UnitY * ObjectHeight;
        plate.Object.IsActive = val && IsForceRendererActive && HoldOver(head, plate) && !IsBehindWall(head);
    }
}
