using System.Runtime.InteropServices;

namespace Vantor.PracticeServer;

/// <summary>
/// A monster. It belongs to a place, where it wanders about; who comes near or strikes it is hunted for a while. When it has
/// died, another one comes.
/// </summary>
partial class Monster : WorldObject
{
    // Numbers of the actions of monsters in messages.
    protected const int Appears = 1, Stands = 2, Walks = 3, Runs = 4, Bites = 5, Staggers = 6, Dies = 7, IsFrozen = 9, UsesSkill = 101;

    const float SecondsToLie = 5, SecondsUntilNext = 15, SecondsToRebuild = 300;

    protected readonly Vector3 home;
    protected readonly ZoneGround ground;
    protected readonly Random chance;
    readonly Might might;
    readonly Dictionary<string, Wounds> wounds = [];     // by who struck: he may lose his line and come back
    G_OBJECT_FOR_MONSTER look;
    protected float pause;                           // seconds until it does something new
    bool isGone;

    public Monster(int kind, Vector3 home, ZoneGround ground, int seed)
    {
        (this.home, this.ground, chance, might) = (home, ground, new(seed), Might.Of(kind));
        look.Initialize();
        look.mIndex = kind;
        look.mLifeInfo[0] = Tables.mMONSTER_INFO[kind].mLife;
        Begin();
        if (!CastlePlan.IsGate(kind)) Action.mIndex = Stands;                // a gate that stands is open
    }

    public int Kind => look.mIndex;

    public ref readonly MONSTER_DATA Data => ref Tables.mMONSTER_INFO[Kind];

    public float Radius => Tables.GetMonsterObjectRadius(Kind);

    /// <summary>Metres around the monster in which nobody else should stand: somewhat more than blows reckon with, as animals are long.</summary>
    public override float Room => Life <= 0 || isGone || IsRooted ? 0 : 1.2f * Radius;

    public override Vector3 Destination => IsGoing ? goal : Place;

    /// <summary>Whether the monster stands where it was put, as gates, stones and keeps do.</summary>
    bool IsRooted => Data.mSpeedInfo[1] == 0;

    public int Life { get => look.mLifeInfo[1]; protected set => look.mLifeInfo[1] = value; }

    public int MostLife => look.mLifeInfo[0];

    /// <summary>The damage that somebody has done to the monster in this fight.</summary>
    public int DamageBy(Person fighter) => wounds.TryGetValue(fighter.Name, out var wound) ? wound.Damage : 0;

    /// <summary>Whether somebody has called the monster. No other comes after it.</summary>
    public bool IsSummoned { get; init; }

    /// <param name="sort">Who may strike it: 1 he alone, 2 his party, 3 his guild.</param>
    protected void BelongTo(string name, int sort) => (look.mItemSummonAvatarName, look.mItemSummonType) = (name, sort);

    public override int Sort => ObjectSort.Monster;

    public override bool IsPresent => !isGone;

    /// <summary>A gate of the vagabonds' town looks broken to whoever knows of no tower beside it.</summary>
    public override bool IsLandmark => Kind == Posts.VagabondsGuard;

    public override ref G_ACTION_INFO Action => ref look.mG_ACTION_INFO;

    public override void ShowTo(Player player) =>
        player.Tell(new InsertMonsterObjectMessage { ObjectIndex = Index, UniqueNumber = Unique, Object = look });

    public override void HideFrom(Player player) => player.Tell(new DeleteMonsterObjectMessage { ObjectIndex = Index, UniqueNumber = Unique });

    void Begin()
    {
        isGone = false;
        wounds.Clear();
        prey = null;
        Life = look.mLifeInfo[0];
        Place = IsRooted ? home : ground.Walk(home, home + Bearing.Any(chance) * (Wandering * chance.NextSingle()));
        (Action.mIndex, Action.mFront, Action.mSpeed) = (Appears, IsRooted ? 0 : chance.Next(360), 0);
        pause = Seconds(2, 8);
    }

    public override void Step(float seconds)
    {
        pause -= seconds;
        if (Life > 0) Live(seconds);
        else if (pause > 0) return;
        else if (IsSummoned) Zone!.Remove(this);
        else if (!isGone) (isGone, pause) = (true, IsRooted ? SecondsToRebuild : SecondsUntilNext);
        else
        {
            Zone!.Renew(this);
            Begin();
        }
    }

    /// <summary>Somebody's blows in a fight.</summary>
    struct Wounds
    {
        public double BusyUntil;
        public int Damage;
    }

    /// <summary>Takes a blow of somebody.</summary>
    /// <param name="art">What his skill makes of his strength.</param>
    /// <param name="element">What it adds of its own.</param>
    public void Suffer(Person by, int action, float art = 1, int element = 0)
    {
        ref var wound = ref CollectionsMarshal.GetValueRefOrAddDefault(wounds, by.Name, out _);
        if (Life <= 0 || !Pace.OfBlows.Admits(ref wound.BusyUntil, Zone!.Clock) || !CanBeStruckBy(by)) return;
        var (result, damage) = by.Might.Strike(might, chance, art, element);
        damage = Math.Min(damage, Life);
        wound.Damage += damage;
        Lose(by, action, result, damage);
    }

    /// <summary>Whether somebody can strike the monster. What belongs to one side of a war is struck by the other side alone.</summary>
    protected virtual bool CanBeStruckBy(Person other) => true;

    protected virtual void Lose(WorldObject by, int action, HitResult result, int damage)
    {
        Life = Math.Max(0, Life - damage);
        TellHit(by, action, result, damage);
        TellLife();
        if (Life <= 0) Die(by, isStruckHard: result == HitResult.Critical);
        else if (by is Person person && !IsRooted) Notice(person, PushOf(action, result));
    }

    /// <summary>
    /// Metres a second by which a blow throws the monster back. The arts that strike all around sweep everybody away but giants, whom only the
    /// luckiest blows move.
    /// </summary>
    float PushOf(int action, HitResult result)
    {
        const int giant = 25;               // tenths of a metre
        var isSweeping = ActionKind.IsAttackSkill(action) && (action - ActionKind.FirstAttackSkill) % 10 is 2 or 7;
        if (isSweeping && Data.mSizeInfo[1] < giant) return 9;
        return result == HitResult.Critical ? 4 : 0;
    }

    protected void TellLife() => TellLife(look.mLifeInfo[0], Life);

    void Die(WorldObject by, bool isStruckHard)
    {
        if (IsRooted) Act(Dies);
        else Fall(by, speed: isStruckHard ? 6 : 4);
        pause = SecondsToLie;
        if (by is Person killer && Tables.CHECK_GUARD_MONSTER(Kind)) Zone!.Players.FirstOrDefault()?.TellOfGuard(this, killer);
        Reward();
        Zone!.Count(this, by);
    }

    /// <summary>Falls away from the blow, but beside those who lie there.</summary>
    void Fall(WorldObject by, float speed)
    {
        var away = Bearing.Of(Place - by.Place);
        foreach (var turn in (ReadOnlySpan<int>)[0, 40, -40, 80, -80])
        {
            if (!Throng.CanLie(this, Place + Bearing.Way(away + turn) * LengthOfSlide(speed))) continue;
            Slide(Dies, away + turn, speed);
            return;
        }
        Slide(Dies, away, speed);
    }

    /// <summary>Holds the monster for a while, as somebody has struck its nerves.</summary>
    public void Freeze(float seconds)
    {
        if (Life <= 0) return;
        if (Action.mIndex != IsFrozen) Act(IsFrozen);
        (pause, isGoingHome) = (seconds, false);
    }

    public void Thaw()
    {
        if (Life <= 0 || Action.mIndex != IsFrozen) return;
        Act(Stands);
        pause = 0;
    }

    protected float Seconds(float least, float most) => least + chance.NextSingle() * (most - least);
}
