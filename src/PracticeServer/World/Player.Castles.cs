using static Vantor.Game.ActionKind;
using static Vantor.Game.GlobalEnumList;
using static Vantor.Game.ItemNumber;

namespace Vantor.PracticeServer;

/// <summary>What somebody may do in a castle. Windows ask the same before; here it counts.</summary>
sealed partial class Player
{
    const int LowestLevelForCastles = 124;

    public void Handle(in CastleOpenGateRequest request)
    {
        if (Self.Life > 0 && Storm.Of(Zone)?.Move(Self, request.Gate, request.State == 1) == true) Tell(new CastleOpenGateAnswer());
    }

    public void Handle(in CastleOpenPrisonRequest _)
    {
        if (Self.Life > 0 && Storm.Of(Zone)?.OpenPrison(Self) == true) Tell(new CastleOpenPrisonAnswer());
    }

    public void Handle(in CastleOccupyRequest _)
    {
        if (Storm.Of(Zone)?.StepBefore(Self) == true) Tell(new CastleOccupyAnswer());
    }

    /// <summary>Leads out by the secret way, which ends on the field before the great gate.</summary>
    public void Handle(in CastleOutsideRequest _)
    {
        if (Self.Life <= 0 || Storm.Of(Zone)?.Defends(Self) != true) return;
        Self.Place = Zone.Ground!.Below(new(-24, 3, -112), reach: 6) ?? Self.Place;
        Self.Action.mFront = 180;
        Self.Act(Self.IsRiding ? TeleportsMounted : Teleports);
        Tell(new CastleOutsideAnswer());
    }

    /// <summary>Repairs all that was broken, for which the lord pays once the attackers are gone.</summary>
    public void Handle(in CastleFixRequest _)
    {
        const int price = UtilitySetting.CASTLE_FIX_COST;
        if (Storm.Of(Zone) is not { IsAtWar: false } storm || !storm.Holds(Self) || Info.mGuildMemberRole != GuildRole.Master
            || !storm.IsBroken || Info.mGoldMoney < price)
            return;
        PayGold(price);
        storm.Repair();
        Tell(new CastleFixAnswer());
    }

    /// <summary>What the banner of a castle does: it calls those who hold it there, wherever they are.</summary>
    Action? WorkOfBanner(int zone)
    {
        if (!MayEnterCastle(ZoneMove.ToCastleDefence, zone)) return null;
        var arrival = Towns.ArrivalAtCastle(defends: true);
        return () =>
        {
            if (Zone.Number == zone) GoTo(arrival.Place);
            else Leave(zone, arrival);
        };
    }

    /// <summary>Whether the character may enter a castle. Defenders always may; attackers while they gather and storm.</summary>
    bool MayEnterCastle(int move, int zone)
    {
        if (Tables.GetZoneData(zone).mZoneType != E_ZONT_TYPE.Siege_Warfare || CastleList.Of(zone) is not (>= 0 and var castle)
            || Info.mLevel < LowestLevelForCastles)
            return false;
        var (master, attacker) = (Server.Castles.Master(castle), Server.Castles.Attacker(castle));
        if (master == "") return false;
        return move == ZoneMove.ToCastleDefence ? StandsFor(master)
            : StandsFor(attacker) && Server.Castles.Info.mCastleWarState is CastleWar.Gathering or CastleWar.Storm;
    }

    bool StandsFor(string guild) => guild != "" && Guild is { } own && (own.Name == guild || own.Info.mAllianceName[0] == guild);

    const int GateGuard = 1526;                      // the first contract of guards

    /// <param name="person">To whom a contract is given.</param>
    /// <returns>What the thing does; null when it does nothing here and now.</returns>
    Action? WorkAtCastle(int item, int person)
    {
        if (Storm.Of(Zone) is not { } storm) return null;
        if (PeopleOfStandard(item) != 0) return storm.MayPlant(Self) ? () => storm.Plant(Self) : null;
        if (item is Catapult or Ram) return storm.MaySetUp(Self) ? () => storm.SetUp(item == Ram, Self.Place) : null;
        var duty = item - GateGuard;
        return duty is 0 or 1 && Zone.Objects.Any(one => one is Townsperson hirer && one.Index == person
            && hirer.Number == PersonNumber.HiresGateGuards + duty)
            && storm.CanHire(Self, duty)
            ? () => storm.Hire(duty) : null;
    }
}
