namespace Vantor.Game;

/// <summary>
/// Something that flies from one who shoots to whom he means. The server trusts each player with his own bolts and with
/// those that hit him; all others are only to be seen.
/// </summary>
public sealed class BulletObject : Component
{
    const int FromPlayer = 1, FromMonster = 2, Finished = 3, Bursting = 4, Lost = 5;      // states
    const int Catapult = 371;
    const float AfterFlight = 3, LongestShot = 1, LongestMonsterShot = 3, SightSquared = 400;

    public bool mValidState;

    int mMasterObjectSort, mMasterObjectServerIndex, mMasterObjectUniqueNumber;
    int monster;                                                 // that shot, if one did
    int mState;
    float TimeForMotion;                                         // in this state

    /// <summary>The action of the shooter. Its places are the bolt's own: where it is, and where an arc leads.</summary>
    G_ACTION_INFO mG_ACTION_INFO;

    SceneObject? mObject;

    /// <summary>Straight at the target, or in an arc from the catapult to where the target was.</summary>
    public enum EMoveType { None, Straight, Parabola }

    EMoveType mMoveType;

    // Where a straight flight began, as shooter and target may be seen beside their places: metres aside, and from the target.
    Vector3 firstAside;
    float wholeWay;

    // The beginning and the direction of an arc.
    Vector3 mPBFirePos, mPBMoveDir;
    float mPBAccDist;
    VynQuadEqa mPBEqa;

    static InGameManager? World => InGameManager.Instance;

    WorldActor? Target => World?.Find(mG_ACTION_INFO.mTargetObjectSort, mG_ACTION_INFO.mTargetObjectServerIndex,
        mG_ACTION_INFO.mTargetObjectUniqueNumber);

    /// <summary>The place in its pool of whom the bolt flies at, or -1.</summary>
    public int GetTargetClientIndex() => mValidState && Target is { } target ? target.ClientIndex : -1;

    /// <summary>The place in its pool of whoever shot the bolt, or -1.</summary>
    public int GetMasterClientIndex() =>
        World?.Find(mMasterObjectSort, mMasterObjectServerIndex, mMasterObjectUniqueNumber)?.ClientIndex ?? -1;

    bool IsOwn => mMasterObjectSort == ObjectSort.Player && World?.Players[0]?.Matches(mMasterObjectServerIndex, mMasterObjectUniqueNumber) == true;

    /// <summary>Whether the bolt was shot by a player and has not arrived yet.</summary>
    public bool IsOnItsWayFrom(PlayerActor shooter) =>
        mValidState && mState == FromPlayer && shooter.Matches(mMasterObjectServerIndex, mMasterObjectUniqueNumber);

    Vector3 Place
    {
        get => new(mG_ACTION_INFO.mCoord_1);
        set => value.CopyTo(mG_ACTION_INFO.mCoord_1);
    }

    public bool Initialize()
    {
        mG_ACTION_INFO.Initialize();
        Off();
        return true;
    }

    public void Set(int tMasterClientIndex, int tMasterObjectSort, int tMasterObjectServerIndex, int tMasterObjectUniqueNumber,
        in G_ACTION_INFO tG_ACTION_INFO)
    {
        var isPlayer = tMasterObjectSort == ObjectSort.Player;
        WorldActor? shooter = isPlayer ? World?.Players.ElementAtOrDefault(tMasterClientIndex) : World?.Enemys.ElementAtOrDefault(tMasterClientIndex);
        if (shooter is null) return;
        (mMasterObjectSort, mMasterObjectServerIndex, mMasterObjectUniqueNumber) =
            (tMasterObjectSort, tMasterObjectServerIndex, tMasterObjectUniqueNumber);
        monster = (shooter as EnemyActor)?.MonsterInfo.mIndex ?? 0;
        (mState, TimeForMotion, mValidState) = (isPlayer ? FromPlayer : FromMonster, 0, true);
        mG_ACTION_INFO.Assign(tG_ACTION_INFO);

        var front = Geometry.Way(mG_ACTION_INFO.mFront);
        mMoveType = monster == Catapult ? EMoveType.Parabola : EMoveType.Straight;
        if (mMoveType == EMoveType.Parabola)
        {
            Place += new Vector3(0, 2, 0) - 3.9f * front;
            if (!Throw())
            {
                End(Lost);
                return;
            }
        }
        else
        {
            Place += (shooter.ObjectRadius + 0.25f) * front + new Vector3(0, 0.7f * shooter.ObjectHeight, 0);
            mG_ACTION_INFO.mSpeed = isPlayer ? 22.5f : S03_DATA_OBJECT.Instance.GetMonsterBulletObjectSpeed(monster) * 0.75f;
            (firstAside, wholeWay) = (shooter.Aside, Target is { } target ? Vector3.Distance(Place, AimAt(target)) : 0);
        }
        Object.Position = Place;
        Show(isPlayer ? OfCharacter((PlayerActor)shooter) : AssetLoad.CreateMonsterBullet_01_EffectLoad(Model, mG_ACTION_INFO.mIndex),
            isPlayer ? "OBJECT" : "FIREOBJECT");
    }

    int Model => S03_DATA_OBJECT.Instance.GET_3D_DATA_NUMBER_WITH_MONSTER_DATA(monster);

    SceneObject? OfCharacter(PlayerActor player) => MotionEffects.GET_CHARACTER_BULLET_EFFECT(mG_ACTION_INFO.mIndex) is not 0 and var bolt
        ? AssetLoad.CreateCharacterBulletEffectLoad(player.AvatarInfo.GetTribe0(), 1, 1, bolt) : null;

    void Show(SceneObject? look, string name)
    {
        mObject.LetGo();
        mObject = look;
        if (look is null) return;
        look.Name = name;
        VynGlue.AttachChild(look, Object);
    }

    public void Off()
    {
        Show(null, "");
        (mValidState, mState, TimeForMotion, mPBAccDist, monster, mMoveType) = (false, 0, 0, 0, 0, EMoveType.None);
        mMasterObjectSort = mMasterObjectServerIndex = mMasterObjectUniqueNumber = 0;
    }

    public void Logic(float tTime)
    {
        TimeForMotion += tTime;
        switch (mState)
        {
            case FromPlayer or FromMonster when mMoveType == EMoveType.Parabola: FlyArc(tTime); break;
            case FromPlayer: FlyToTarget(tTime); break;
            case FromMonster: FlyToVictim(tTime); break;
            case Finished or Bursting: mValidState = TimeForMotion < AfterFlight; break;
            default: mValidState = false; break;
        }
    }

    void FlyToTarget(float seconds)
    {
        if (Target is not { } target || TimeForMotion > LongestShot)
        {
            End(Finished);
            return;
        }
        var aim = AimAt(target);
        var hasArrived = Approach(aim, target, seconds, out var next);
        if (hasArrived)
        {
            if (IsOwn) Report(1, target.Sort, target.ObjectIndex, target.UniqueNumber);
            End(Finished);
        }
        else if (IsOwn && Vector3.DistanceSquared(World!.Players[0]!.GetCoord1(), aim) > SightSquared
            || !S04_UTILITY_OBJECT.Instance.CHECK_MOVE_POSSIBLE_FOR_BULLET(Place, next, 0.15f)) End(Finished);
        else Place = next;
    }

    void FlyToVictim(float seconds)
    {
        if (Target is not { } victim) End(Lost);
        else if (TimeForMotion > LongestMonsterShot) Burst();
        else if (Approach(AimAt(victim), victim, seconds, out var next))
        {
            if (victim is PlayerActor { IsLocal: true }) Report(2, mMasterObjectSort, mMasterObjectServerIndex, mMasterObjectUniqueNumber);
            Burst();
        }
        else Place = next;
    }

    static Vector3 AimAt(WorldActor target) => target.GetCoord1() + new Vector3(0, 0.7f * target.ObjectHeight, 0);

    /// <summary>Turns towards the target. The bolt is seen on the way between where shooter and target are seen.</summary>
    /// <param name="next">Where the bolt is after this step.</param>
    /// <returns>Whether the step reaches the target.</returns>
    bool Approach(Vector3 aim, WorldActor target, float seconds, out Vector3 next)
    {
        var step = mG_ACTION_INFO.mSpeed * seconds;
        var way = aim - Place;
        var direction = way == Vector3.Zero ? Vector3.Zero : Vector3.Normalize(way);
        var aside = wholeWay > 0 ? Geometry.Lerp(target.Aside, firstAside, way.Length() / wholeWay) : default;
        Object.Position = Place + aside;
        if (direction.X != 0 || direction.Z != 0)
        {
            Object.Rotation = Geometry.Look(way + target.Aside - aside);
            mG_ACTION_INFO.mFront = Geometry.Yaw(direction);
        }
        next = Place + direction * step;
        var reach = Math.Max(target.ObjectRadius, 0.3f) + step;
        return way.LengthSquared() < reach * reach;
    }

    /// <param name="state">1: the player hit somebody, 2: somebody hit the player.</param>
    void Report(int state, int sort, int index, int number)
    {
        var place = World!.Players[0]!.GetCoord1();
        S02_NETWORK_OBJECT.Instance.T_HIT(state, place.X, place.Y, place.Z, sort, index, number, mG_ACTION_INFO.mIndex, mG_ACTION_INFO.mSkillIndex);
    }

    void End(int state)
    {
        (mState, TimeForMotion) = (state, 0);
        Show(null, "");
    }

    void Burst()
    {
        End(Bursting);
        Show(AssetLoad.CreateMonsterBullet_02_EffectLoad(Model, mG_ACTION_INFO.mIndex), "OBJECT");
    }

    /// <summary>Takes aim for a flight of one second.</summary>
    /// <returns>Whether there is somebody to throw at.</returns>
    bool Throw()
    {
        var way = (Target?.GetCoord1() ?? Place) - Place;
        var length = way.Length();
        if (length == 0) return false;
        (mPBFirePos, mPBMoveDir, mPBAccDist) = (Place, way / length, 0);
        mPBEqa = new() { a = -0.03f, alpha = 0, beta = length };
        mG_ACTION_INFO.mSpeed = length;
        (Place + way).CopyTo(mG_ACTION_INFO.mCoord_2);
        return true;
    }

    void FlyArc(float seconds)
    {
        const float flight = 1;
        var step = mG_ACTION_INFO.mSpeed * seconds;
        mPBAccDist += step;
        Object.Position = Place;
        var left = new Vector3(mG_ACTION_INFO.mCoord_2) - Place;
        if (TimeForMotion <= flight && left.LengthSquared() >= (step + 1) * (step + 1))
        {
            Place = mPBFirePos + mPBAccDist * mPBMoveDir + new Vector3(0, mPBEqa.GetY(mPBAccDist), 0);
            return;
        }
        Burst();
        mState = Finished;
    }
}
