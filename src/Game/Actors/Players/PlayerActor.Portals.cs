/*
 * Carries the player's own living character through a portal it stands near. CheckZoneMove picks
 * the portal and TryPortal tests it: the forest gates first, then the level, then the rules that
 * Refusal gathers, with the raid and dragon battle checks behind it. Requests go out through
 * MovePortalZone, where a successful one sets mAskPortalAgainAt; CheckZoneMove reads that time to
 * hold back the next try and clears it once no portal is near.
 */
using static Vantor.Game.ActionKind;
using static Vantor.Game.UtilitySetting;
using static Vantor.Game.ZoneNumber;

namespace Vantor.Game;

/// <summary>Who stands in a portal is carried on, if he may.</summary>
public sealed partial class PlayerActor
{
    const float InsideSquared = 12.25f, NearSquared = PORTAL_DATA.Reach * PORTAL_DATA.Reach;        // 3.5 and 7.5 metres
    const int TooWeak = 100615, NotForYou = 100616;                  // texts

    /// <summary>Seconds until a portal that stays shut is asked again: nothing else could be asked meanwhile.</summary>
    const float SecondsUntilAskedAgain = 5;

    /// <summary>
    /// On the scale of Clock.Time: a request sent at 100 holds back further tries until 105. 0
    /// means at once.
    /// </summary>
    double mAskPortalAgainAt;

    public void CheckZoneMove()
    {
        if (ClientIndex != 0 || !IsAlive) return;
        if (Global.IsChangeZoneNumber)
        {
            Global.IsChangeZoneNumber = false;
            return;
        }
        if (InGameManager.Instance?.PORTAL is not { } portals) return;
        foreach (ref readonly var portal in portals.AsSpan())
        {
            var distance = Vector3.DistanceSquared(GetCoord1(), portal.Place);
            if (portal.mIndex < 1 || distance > NearSquared) continue;
            if (Clock.Time >= mAskPortalAgainAt) TryPortal(portal, distance);
            // The first near portal in the array's order ends the search, even while the wait
            // runs; a nearer one further on is not looked at.
            return;
        }
        mAskPortalAgainAt = 0;                                           // who has left it may come back at once
    }

    void TryPortal(in PORTAL_DATA portal, float distance)
    {
        var (zone, goal) = (Global.mZONE_NUMBER, portal.mToZoneIndex);
        if (zone == ForestOfAnimals && goal == ForestBosses && Tables.GET_CONTENTS_ACTIVE_DATA(S14_CONTENTS_KEY.CONTENTS_KEY_303))
        {
            if (AvatarInfo.mLevel < portal.mLimitLevel) Global.Refuse(TooWeak);
            else if (Global.mCHANNEL_NUMBER == 1) MovePortalZone(goal, 0);
            // Ends here in every case: on channels other than 1 a strong enough character gets
            // neither a request nor a text.
            return;
        }
        // The distance is squared: 3 metres gives 9 and asks the forest gate, 5 metres gives 25
        // and leaves only the ordinary rules below.
        if (distance <= InsideSquared && PassForest(zone, goal)) return;

        if (AvatarInfo.mLevel < portal.mLimitLevel)
        {
            Global.Refuse(TooWeak);
            return;
        }
        if (InGameManager.Instance?.MainCamObj is { } camera) Global.SaveInGameCameraInfo(camera.CurrentDistance, camera.CurrentRotation);
        // a raid's says from which level on
        if (Refusal(zone, portal) is var reason && reason > 0) Global.Refuse(reason, GET_LEVEL_STRING(GetRaidLevel(zone)));
        else if (reason == 0) MovePortalZone(goal, 0);
    }

    /// <summary>
    /// Passes the gate of the forest of the soul animals, if the portal is one. Each home has such a gate, and each gate knows its people.
    /// </summary>
    /// <returns>Whether the search ends here.</returns>
    bool PassForest(int zone, int goal)
    {
        var look = AvatarInfo.GetTribe_Look();
        if (zone == ForestOfAnimals)
        {
            if (HomeOf(goal) is > 0 and var tribe && tribe != look)
            {
                Global.Refuse(NotForYou);
                return true;
            }
            MovePortalZone(goal, ZoneMove.OutOfForest);
        }
        else if (HomeOf(zone) is > 0 and var home && goal == ForestOfAnimals)
        {
            // Read before the tribe is compared: a negative value ends the try without a text,
            // whoever stands there.
            var opening = InGameManager.Instance!.CheckSoulAnimalPotalPreCondition;
            if (opening < 0) return true;
            if (home != look)
            {
                Global.Refuse(NotForYou);
                return true;
            }
            // With this content off, the gate is left to the ordinary rules in TryPortal.
            if (!Tables.GET_CONTENTS_ACTIVE_DATA(S14_CONTENTS_KEY.CONTENTS_KEY_303)) return false;
            // An opening of 1 needs level 124, one of 2 needs level 112; other values from 0 up
            // set no level here.
            if (opening == 1 && AvatarInfo.mLevel <= 123 || opening == 2 && AvatarInfo.mLevel <= 111)
            {
                Global.Refuse(TooWeak);
                return true;
            }
            MovePortalZone(ForestOfAnimals, ZoneMove.IntoForest);
        }
        return false;

        static int HomeOf(int zone) => zone switch { >= 1 and <= 3 => zone, VagabondsTown => S15_GAME_DEF.Vagabond, _ => 0 };
    }

    /// <returns>The text that says why not; 0 when the way is free, -1 when there is none and nothing to say.</returns>
    int Refusal(int zone, in PORTAL_DATA portal)
    {
        ref readonly var world = ref Global.mG_WORLD_INFO;
        var (goal, isFirst, look) = (portal.mToZoneIndex, Global.mCHANNEL_NUMBER == 1, AvatarInfo.GetTribe_Look());
        if (IsOpenRaidZone(zone)) return -1;
        if (goal == DragonBattleZone) return DragonBattleRefusal(zone, look);
        // The first rule that matches answers, so the order counts: a monster stone field numbered
        // between 4 and 21 follows this rule, not the next.
        if (IsMonsterStoneField(goal)) return isFirst || world.mMonsterStoneWarState != 1 ? 0 : 10014;
        if (goal is >= 4 and <= 21) return isFirst || world.mTribeStoneWarState != 2 ? 0 : 10017;
        if (zone == ForestBosses && goal == ForestOfAnimals) return 0;
        if (zone == EventZone) return look == TribeByZoneNumber(goal) ? 0 : -1;
        if (zone == VagabondsGate)
            return portal.mIndex switch { 1 => 1, 3 => 2, 4 => 3, 5 => S15_GAME_DEF.Vagabond, _ => look } == look ? 0 : NotForYou;
        // Outside the raid entrance zones a forest door gets -1, so whoever is still too far off
        // for PassForest sees no text.
        if (!IsEnterRaidZone(zone)) return portal.mMinimapIcon == PORTAL_DATA.ForestDoor ? -1 : 0;
        return portal.mMinimapIcon switch { PORTAL_DATA.OwnDoor => 0, PORTAL_DATA.DungeonDoor => RaidRefusal(zone, look), _ => -1 };
    }

    static int DragonBattleRefusal(int zone, int look)
    {
        ref readonly var world = ref Global.mG_WORLD_INFO;
        var (state, isFirst) = (world.mTribeOccupationBattleState, Global.mCHANNEL_NUMBER == 1);
        if (state is not (1 or 2)) return 0;
        if (zone == 86) return state == 1 ? 100573 : 100572;
        if (CurrentAvatar.mKillPlayerPoint[1] >= 1) return 10009;
        if (!isFirst) return 10010;
        if (state == 1) return 10011;
        if (CurrentAvatar.mLevel <= 112) return 10012;
        // Only state 2 gets this far. Tribes count from 1 and the arrays from 0: tribe 3 is
        // compared at index 2.
        return world.mTribeOccupationBattleNowPerson[look - 1] < world.mTribeOccupationBattleMaxPerson[look - 1] ? 0 : 11975;
    }

    int RaidRefusal(int zone, int look)
    {
        const int laterTicket = 1518, firstTicket = 1514;
        ref readonly var world = ref Global.mG_WORLD_INFO;
        var (step, dungeon, channel) = (GetRaidStep_PossibleEnter(), GetTribeDungeonPortalbyZoneNumber(zone), Global.mCHANNEL_NUMBER);
        // Whoever looks like a vagabond passes this test in any tribe's zone; others are held to
        // mTribe[0], not to their look.
        if (TribeByZoneNumber(zone) != AvatarInfo.mTribe[0] && look != S15_GAME_DEF.Vagabond) return 10018;
        // Must come before the head count below, where step is an index and -1 would throw.
        if (step == -1) return 10019;
        if (!IsPossibleRaidEnter_RaidState()) return channel == 1 ? 10019 : 10025;
        if (Get_inventoryItemTotalAmount(step == 1 ? laterTicket : firstTicket) <= 0) return step == 1 ? 10020 : 10021;
        if (AvatarInfo.mLevel < GetRaidLevel(zone)) return 10022;
        if (CurrentAvatar.mKillPlayerPoint[1] >= 1) return 10023;
        return world.mDungeonRaidNowPerson[dungeon - 1, channel - 1, step] >= world.mDungeonRaidMaxPerson[dungeon - 1, channel - 1, step] ? 10024 : 0;
    }

    /// <param name="slotNumber">The way of going there; 0 through a portal.</param>
    public void MovePortalZone(int toZoneIndex, int slotNumber)
    {
        // The wait and the jump's cool time start only when the request succeeds; after a failed
        // one the next call may try again.
        if (ClientIndex != 0 || !Network.T_ZONE_1(slotNumber == 0 ? ZoneMove.ThroughPortal : slotNumber, toZoneIndex, 0)) return;
        mAskPortalAgainAt = Clock.Time + SecondsUntilAskedAgain;
        if (IsLongJump(ActionInfo.mIndex)) InGameManager.Instance?.OnLJumpCoolTime(ClientIndex);
    }
}
