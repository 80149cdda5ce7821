using static Vantor.Game.ActionKind;

namespace Vantor.PracticeServer;

/// <summary>
/// Somebody of a guild that fights for a castle. Attackers fight their way from the camp to the lord's seat, and their master steps before it;
/// defenders hold their posts, and leave them for whoever stands there.
/// </summary>
sealed partial class Soldier : Bot
{
    const int Level = 126;
    const float SecondsBetweenLooks = 0.5f, Sight = 13, SightOfDefender = 26, SecondsOfDeath = 10, SecondsOfDeathOfDefender = 20;

    readonly Storm storm;
    readonly int number;
    WorldObject? foe;
    Vector3 post;
    float sinceLook;

    public Soldier(Storm storm, ZoneGround ground, Guild guild, string name, bool attacks, int number)
        : base(ground, 3 * number + guild.Info.mTribe - 1, lowestRank: 6)
    {
        (this.storm, this.number, IsAttacker) = (storm, number, attacks);
        (Info.mAvatarName, Info.mLevel, Look.mAnimalSummonState) = (name, Level, 0);
        Info.mTribe[1] = guild.Info.mTribe == S15_GAME_DEF.Vagabond ? 1 : 0;
        Info.mEquipInfo[EquipSlot.Costume] = Items.None();                   // the colours of a people tell friend from foe
        Info.mCastleCostumeState = attacks || number % 2 == 1 ? 0 : 1;       // every other one of the lord's people wears his castle's armour
        Grow();
        Guild.Mark(this, guild);
        Place = post = FirstPlace;
        Action.mFront = attacks ? 40 : 180;
        sinceLook = Seconds(0, SecondsBetweenLooks);
    }

    public bool IsAttacker { get; }

    public bool Fights(WorldObject other) => foe == other;

    /// <summary>How many blows fell a foe at least. Players are struck by many here, and shall see something of the storm before they fall.</summary>
    protected override int FewestBlowsFor(Person foe) => foe is Hero ? 70 : base.FewestBlowsFor(foe);

    /// <summary>
    /// The place from which a soldier begins. Two of three defenders meet the attackers on the field, the others wait before the hall.
    /// </summary>
    Vector3 FirstPlace
    {
        get
        {
            var place = IsAttacker ? new(-79 + number % 5 * 3.5f, 4, -386 + number / 5 % 7 * 3.5f)
                : HasSalliedOut ? new Vector3(-10.5f + PlaceInSally % 8 * 3, 1, -134 - PlaceInSally / 8 * 3) + OutOfLine
                : new(-14 + number % 10 * 3, 22, 150 + number / 10 * 4);
            return ground.Below(place, reach: 12) ?? place;
        }
    }

    /// <summary>
    /// Whether a defender belongs to those on the field. As long as the great gate stands, they also come back there; then each helps where he is
    /// needed. The lord never leaves his castle.
    /// </summary>
    bool HasSalliedOut => !IsAttacker && number % 3 != 0;

    /// <summary>Metres by which a soldier stands out of line: a host that waits for the enemy is no parade.</summary>
    Vector3 OutOfLine => new(MathF.Sin(7 * number), 0, 1.3f * MathF.Sin(11 * number));

    int PlaceInSally => number / 3 * 2 + number % 3 - 1;

    protected override void Live(float seconds)
    {
        pause -= seconds;
        if (Life <= 0)
        {
            if (pause <= 0 && (IsAttacker || storm.HasReserves)) Rise();
            return;
        }
        if (IsBeforeSeat(Action.mIndex))
        {
            if (storm.Holder != this) Act(Stands);
            return;
        }
        if ((sinceLook += seconds) > SecondsBetweenLooks) LookRound();
        if (IsGoing && !(foe is not null && CanStrike(foe)) && Run(seconds)) return;
        if (foe is not null)
        {
            if (!Fight(foe, seconds)) foe = null;
        }
        else if (pause <= 0) GoOn();
    }

    void LookRound()
    {
        sinceLook = 0;
        var enemy = storm.Holder is { } holder && Storm.AreEnemies(this, holder) && Storm.WardOf(Place) == Ward.Hall ? holder
            : storm.IsOn ? storm.EnemyOf(this, IsAttacker ? Sight : SightOfDefender) : null;
        if (enemy is not null) foe = enemy;
        else if (foe is Person or CastleGuard or CastlePart { IsGate: true, IsShut: false } or CastlePart { Life: <= 0 }) foe = null;
    }

    void GoOn()
    {
        var waits = storm.IsOn ? DrawnWeapon : Stands;
        if (IsGoing || Action.mIndex != waits) Act(waits);
        pause = 0.3f;
        if (StepAside()) return;
        if (!IsAttacker) Return();
        else if (storm.IsOn) March();
    }

    void Return()
    {
        if (Storm.WardOf(Place) != Ward.Hall && storm.CallsToHall()) Rise();              // they know the secret way
        else if (Vector3.Distance(Place, post) > 3) SetOut(post, shortest: 1);
        else pause = Seconds(1, 3);
    }

    protected override void Fall(WorldObject by)
    {
        base.Fall(by);
        (foe, pause) = (null, IsAttacker ? SecondsOfDeath : SecondsOfDeathOfDefender);
    }

    void Rise()
    {
        (post, Action.mFront) = HasSalliedOut && storm.Barrier(0) is not null ? (FirstPlace, 180) : storm.WakingPlace(this);
        Rise(post, rest: 1);
        BeginWay();
    }
}
