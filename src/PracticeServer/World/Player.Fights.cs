using System.Runtime.InteropServices;
using static Vantor.Game.ActionKind;

namespace Vantor.PracticeServer;

/// <summary>Blows that the character deals and takes. The client sees them land; what they do is decided here.</summary>
sealed partial class Player
{
    public void Handle(in HitRequest hit)
    {
        const int dealt = 1;
        if (Self.Life <= 0 || Zone.Find(hit.OtherSort, hit.OtherIndex, hit.OtherUnique) is not { IsPresent: true } other
            || !InView.Contains(other))
            return;
        if (Self.IsHeld && hit.State == dealt) return;
        if (other is not DroppedItem)
        {
            lastFight = Zone.Clock;
            if (hit.State == dealt) lastBlow = Zone.Clock;
        }
        if (IsPossible(hit.Position))
        {
            if (!Reaches(hit.Position)) return;
            GoOnTo(hit.Position);
        }
        if (other is DroppedItem thing && hit.HitAction == ActionKind.Reaches) PickUp(thing);
        else if (other is Monster attacker && hit.State != dealt)
        {
            if (attacker.Meet(Self, hit.HitAction)) overlooked = Math.Max(0, overlooked - BlowsForReport);
        }
        else if (other is Monster monster && IsInReach(monster, monster.Radius, hit)) Strike(monster, hit);
        else if (other is Person { IsHeld: true } comrade && hit.HitAction == SetsFree) SetFree(comrade, hit.HitSkill);
        else if (other is Person person && hit.State == dealt && MayFight(person) && IsInReach(person, 0, hit)) Strike(person, hit);
    }

    /// <summary>Blows that may pass unseen for each that the client reports: a slow machine loses some, and a slow line tells of them late.</summary>
    const int BlowsForReport = 3;

    int overlooked;

    /// <summary>
    /// Notes a blow that must have met the character, though its client has reported none. While that lets him strike, it sees the blows that he
    /// takes as well; whoever reports hardly any is struck all the same.
    /// </summary>
    /// <returns>Whether that is so by now.</returns>
    public bool OverlooksBlow()
    {
        const int patience = 40;
        const double secondsOfPause = 3;
        if (Zone.Clock - lastBlow > secondsOfPause) return false;
        overlooked = Math.Min(overlooked + 1, patience);
        return overlooked == patience;
    }

    /// <summary>Whether a target is in reach. Bolts fly farther than blades reach.</summary>
    bool IsInReach(WorldObject other, float radius, in HitRequest hit)
    {
        const int bolts = 3;
        const float flight = 20, tolerance = 4;
        var reach = Info.mWeapon == bolts ? flight : Tables.GetAttackRadius(Info.mTribe[0], Info.mWeapon, hit.HitSkill);
        return Vector3.Distance(other.Place, Self.Place) <= reach + radius + tolerance;
    }

    void Strike(Monster monster, in HitRequest hit)
    {
        if (hit.HitAction == HoldsFast) Hold(monster, hit.HitSkill);
        else if (hit.HitAction == SetsFree) SetFree(monster, hit.HitSkill);
        else if (ArtOf(hit.HitSkill) is var (art, element)) monster.Suffer(Self, hit.HitAction, art, element);
    }

    void Hold(Monster monster, int skill)
    {
        var grade = GradeOfBlow(skill);
        if (grade > 0 && Chance.Next(100) < Tables.GetStunAttack(skill, grade)) monster.Freeze(Tables.GetBuffTime(skill, grade));
        else monster.TellHit(Self, HoldsFast, HitResult.Missed, 0);
    }

    void SetFree(WorldObject one, int skill)
    {
        var grade = GradeOfBlow(skill);
        if (grade == 0 || Chance.Next(100) >= Tables.GetStunDefense(skill, grade)) return;
        (one as Monster)?.Thaw();
        (one as Person)?.BeFreed();
    }

    /// <summary>What a skill, and gathered strength, make of a blow.</summary>
    /// <returns>Null for a skill that the character never learned, or did not pay for.</returns>
    (float Art, int Element)? ArtOf(int skill)
    {
        if (skill == 0) return (TakeCharge(), 0);
        var grade = GradeOfBlow(skill);
        return grade == 0 ? null : (Tables.GetApplyAttackPower(skill, grade) / 100 * TakeCharge(), Tables.GetApplyElementAttackPower(skill, grade));
    }

    /// <summary>
    /// Whether the character may fight somebody. In a duel there is nobody but the rival. Else outlaws fight whom they like, and everybody may fight
    /// them; strangers and enemies of the guild fight each other. Nobody does in a town, on the peaceful channel or in a valley for which he paid,
    /// and in battles outlaws spare their own people.
    /// </summary>
    bool MayFight(Person other) => other.Life > 0 && (Self.Meeting is Duel duel ? duel.IsOn && duel.PartnerOf(Self) == other
        : Storm.Of(Zone) is not null ? Storm.AreEnemies(Self, other) && Storm.AreEnemies(other, Self)
        : !IsPeaceful && Tables.GetZoneData(Zone.Number).mActivePvp && (Info.mOutlawState != 0 && !IsInBattle || IsOutlaw(other)
            || other.Look.GetTribe_Look() != Info.GetTribe_Look() || IsEnemyOf(other)));

    bool IsPeaceful => Zone.Channel == PeacefulChannel || InGameManager.CHECK_PREMIUM_DUNGEON_ZONE(Zone.Number);

    bool IsInBattle => LevelBattle.In(Zone.Number) >= 0
        || Zone.Number == ZoneNumber.DragonBattleZone && Server.World.mTribeOccupationBattleState == GameServer.Begun;

    void Strike(Person other, in HitRequest hit)
    {
        if (ArtOf(hit.HitSkill) is not var (art, element)) return;
        if (!Pace.OfBlows.Admits(ref CollectionsMarshal.GetValueRefOrAddDefault(busyWith, other, out _), Server.Clock)) return;
        var (isInnocent, (result, damage)) = (IsInnocent(other), Self.Might.Strike(other.Might, Chance, art, element));
        other.Suffer(Self, hit.HitAction, result, damage);
        if (isInnocent) Anger(hasKilled: other.Life <= 0);
        if (other.Life <= 0) CountVictory(other);
    }

    /// <summary>Until when his blows against each person keep him busy. One may meet several at once.</summary>
    readonly Dictionary<Person, double> busyWith = [];

    const double SecondsToCalmDown = 30;

    double lastFight, lastBlow = double.NegativeInfinity;

    /// <summary>Whether the character stands about, and has not fought for a while.</summary>
    public bool IsIdle => Self is { Action.mIndex: Stands, Life: > 0 } && Zone.Clock - lastFight > SecondsToCalmDown;

    /// <summary>Picks something up by the soul animal, which brings things from farther away.</summary>
    public void Handle(in AnimalPickItemRequest request)
    {
        const float errand = 20;
        if (Self.Life > 0 && Info.mAnimalSummonState != 0
            && Zone.Find(ObjectSort.Item, request.ObjectIndex, request.UniqueNumber) is DroppedItem thing)
            PickUp(thing, errand);
    }

    void PickUp(DroppedItem thing, float arm = 5)
    {
        if (!thing.IsFor(Self) || Vector3.Distance(thing.Place, Self.Place) > arm) return;
        if (thing.Item.mIndex == Items.Silver) AddSilver(thing.Item.mDuplication);
        else if (!Give(thing.Item)) return;
        Zone.Remove(thing);
    }
}
