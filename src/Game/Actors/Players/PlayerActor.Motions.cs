using static Vantor.Game.ActionKind;
using VehicleMotion = Vantor.Game.VehicleActor.EAnimIdx;

namespace Vantor.Game;

/// <summary>Every action has a motion, mostly the clip of its number.</summary>
public sealed partial class PlayerActor
{
    /// <summary>Seconds in which a body finds its way from one motion into the next; short, for blows must not wait.</summary>
    const float Easing = 0.13f;

    /// <summary>
    /// The share of a run with which it begins: the foot that stood ahead is lifted. One that stayed down would slide while the body finds
    /// into the run.
    /// </summary>
    const float FirstStep = 0.86f;

    /// <summary>Actions with the motions that depend on the animal.</summary>
    public static readonly int[] MotionsOfRiders = [AppearsMounted, Rides, WorksMounted, DiesMounted];

    /// <summary>Enters an action. The first two flags are for others: people change their motion at once, and the new one ends the last.</summary>
    public void CHANGE_ACTION(int tActionIndex, bool tCheckCrossFadeAnimation, bool tCheckStopAnimation, bool tCheckMotionEffect,
        bool tCheckMotionSound, int tEffectPriority)
    {
        ActionInfo.mIndex = tActionIndex;
        PLAY_MOTION(tCheckCrossFadeAnimation, tCheckStopAnimation, tCheckMotionEffect, tCheckMotionSound, tEffectPriority);
        if (IsRiding) CHANGE_VEHICLE_ACTION(mModelAnim?.DefaultClip is { } clip ? mModelAnim[clip.Name]!.Time : 0);
        ActivateBuffEffects(BAF_MOTION, tActionIndex is not (SitsDown or Sits or TreadsWater or Swims));
    }

    public void PLAY_MOTION(bool tCheckCrossFadeAnimation, bool tCheckStopAnimation, bool tCheckMotionEffect,
        bool tCheckMotionSound, int tEffectPriority)
    {
        mT_COORD_TIME = mTimeForMotion = mTotalMotionTimeLength = 0;
        mHIT_STATE = false;
        var index = ActionInfo.mIndex;
        if (!mModelAnim.Exists() || LearnMotion(mModelAnim, ActionOfBody) is not { } motion) return;

        if (index == Sprints) motion.Speed = GetMotionSpeed();
        isGuardUp = IsOnGuard;
        Show(isGuardUp && LearnMotion(mModelAnim, MotionToSee) is { } guard ? guard : motion, Easing);
        if (IsRunning(index) && motion.Time == 0) motion.NormalizedTime = FirstStep;
        mTotalMotionTimeLength = LengthOnFoot ?? motion.Length;
        mModelAnim.IsEnabled = index != HeldMounted;

        var isNear = DistanceToPlayerSquared < EarshotSquared;
        if (tCheckMotionEffect)
        {
            if (isNear)
                StartEffect(index is StrikesMounted or SecondSkillMounted or >= RaisesDamageMounted and < TeleportsMounted or FirstSkillMounted
                    ? 40 : 1, 0, tEffectPriority);
            if (index == ShortJumpLands) StartEffect(13, 4, tEffectPriority);
            if (index == LongJumpLands) StartEffect(13, 7, tEffectPriority);
        }
        if (tCheckMotionSound && isNear)
            S01_GLOBAL_OBJECT.Instance.PLAY_3D_CHARACTER_MOTION_SOUND(GetCoord1(), AvatarInfo.mTribe[0], AvatarInfo.mGender, index, AvatarInfo);
    }

    void Show(ClipState motion, float easing)
    {
        motionUnderWay = motion;
        mModelAnim!.DefaultClip = motion.Clip;
        mModelAnim.Continue(easing);
    }

    /// <summary>
    /// The action that the body shows. Without an animal nobody is seen in the saddle, whatever the server says: game masters have none, and others
    /// may have sent it away.
    /// </summary>
    int ActionOfBody => IsRiding ? ActionInfo.mIndex : ActionInfo.mIndex switch
    {
        AppearsMounted => Appears,
        Rides => Runs + AvatarInfo.mWeapon,
        DiesMounted => Dies,
        SitsMounted or WorksMounted or >= HeldMounted and <= TeleportsMounted => LevelIdle,
        var index => index,
    };

    /// <summary>Learns a motion, as models do when they first need it.</summary>
    ClipState? LearnMotion(ClipPlayer player, int index)
    {
        var (tribe, gender, weapon) = (AvatarInfo.mTribe[0], AvatarInfo.mGender, AvatarInfo.mWeapon);
        var vehicle = mVehicleActor.Exists() ? mVehicleActor.VehicleType : 0;
        var name = GetMotionName(tribe, gender, index, weapon, vehicle);
        if (player[name] is { } known) return known;
        if (S03_DATA_OBJECT.GET_CHARACTER_ANIM_CLIP(tribe, gender, index, weapon, vehicle) is { } clip)
        {
            player.Add(clip, name);
            return player[name];
        }
        Log.Warning($"PlayerActor.PLAY_MOTION> Failed to Get_CharacterAnimationClip({tribe}_{gender}_{index})");
        return null;
    }

    /// <summary>
    /// Seconds that an action takes on foot, for a rider who arrives or reaches out: he sits as ever, which is a long loop, and it takes him no
    /// longer than others.
    /// </summary>
    float? LengthOnFoot
    {
        get
        {
            var onFoot = ActionInfo.mIndex switch { AppearsMounted => Appears, Reaches when IsRiding => Reaches, _ => 0 };
            return onFoot == 0 ? null : S03_DATA_OBJECT.GET_CHARACTER_ANIM_CLIP(AvatarInfo.mTribe[0], AvatarInfo.mGender, onFoot, 0, 0)?.Length;
        }
    }

    /// <summary>The name of a motion. A rider's depends on the animal or the weapon.</summary>
    public static string GetMotionName(int tribe, int gender, int motionIndex, int weaponIndex, int vehicleType)
    {
        return motionIndex switch
        {
            AppearsMounted or SitsMounted or HeldMounted or SitsUp or TeleportsMounted => Riding(1),
            Reaches when vehicleType != 0 => Riding(1),
            Rides => Riding(2),
            DiesMounted => Riding(3),
            WorksMounted or >= RaisesDamageMounted and < TeleportsMounted => Riding(4),
            StrikesMounted or FirstSkillMounted or FirstShotMounted => Fighting(3),
            SecondSkillMounted or SecondShotMounted => Fighting(4),
            _ => MotionToString(motionIndex),
        };

        string Riding(int number) => $"A_{tribe:D2}_{gender:D2}_{number:D3}_{vehicleType:D3}";

        string Fighting(int number) => $"A_{tribe:D2}_{gender:D2}_{weaponIndex * 2 + number:D3}";
    }

    /// <summary>How fast the motion plays: the legs keep step with the ground in a fast run.</summary>
    public float GetMotionSpeed() => ActionInfo.mSpeed == 15 ? 1.5f : 1 + (ActionInfo.mSpeed - 7) * 0.025f;

    /// <summary>Has the animal do what fits its rider.</summary>
    /// <param name="syncTime">How far the rider is in his motion, in seconds.</param>
    public void CHANGE_VEHICLE_ACTION(float syncTime)
    {
        var (motion, start) = ActionInfo.mIndex switch
        {
            SitsMounted => (VehicleMotion.Idle, syncTime),
            Rides => (VehicleMotion.Run, syncTime),
            DiesMounted => (VehicleMotion.Die, syncTime),
            _ => (VehicleMotion.Idle, -1),
        };
        PlayVehicleAnim(motion, start);
        EnableVehicleAnim(ActionInfo.mIndex != HeldMounted);
    }

    public void PlayVehicleAnim(VehicleMotion animIdx, float syncTime) => mVehicleActor.OrNull()?.PlayAnim(animIdx, syncTime);

    public void EnableVehicleAnim(bool val) => mVehicleActor.OrNull()?.EnableAnim(val);
}
