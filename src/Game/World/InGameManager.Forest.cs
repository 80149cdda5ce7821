/*
 * Runs the forest's timed rules. Step calls checkSoulAnimalKickOutTime inside the forest and
 * checkSoulAnimalZoneTime in other zones; both feed one counter, so calling both in a frame would
 * count its seconds twice. Each minute the notice goes first, then the action: portals are lit or
 * put out through SetPortal, or the player is sent home. The vagabonds' boards do not depend on
 * this clock.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The forest of the soul animals has hours. Once a minute the world looks at the clock.</summary>
public sealed partial class InGameManager
{
    const float checkSoulAnimalPortalDelayT = 60;                        // seconds

    float checkSoulAnimalPortalDeltaT;

    void checkSoulAnimalZoneTime(float dTime)
    {
        if (!IsMinuteOver(dTime)) return;
        checkSoulAnimalPortalNotiState();
        checkSoulAnimalPortalState();
    }

    /// <summary>Checks once a minute whether those who are in the forest must leave it.</summary>
    void checkSoulAnimalKickOutTime(float dTime)
    {
        if (!IsMinuteOver(dTime)) return;
        checkKickOutNotiState();
        checkKickOutState();
    }

    /// <summary>
    /// The excess over 60 is dropped, not carried on: 59.9 plus 0.3 gives 60.2, answers true, and
    /// the next minute starts from 0.
    /// </summary>
    bool IsMinuteOver(float dTime)
    {
        checkSoulAnimalPortalDeltaT += dTime;
        if (checkSoulAnimalPortalDeltaT < checkSoulAnimalPortalDelayT) return false;
        checkSoulAnimalPortalDeltaT = 0;
        return true;
    }

    static void checkSoulAnimalPortalNotiState()
    {
        // No notice is remembered, so a code that still holds at the next check is told again.
        const int opensSoon = 5, opens = 3, opensSoonAtNight = 8, opensAtNight = 6;
        if (!S03_DATA_OBJECT.Instance.GET_CONTENTS_ACTIVE_DATA(ForestIsOpen)) return;
        switch (CheckSoulAnimalDungeonEnterCondition(0))
        {
            case opensSoon: Global.SHOW_MESSAGE_3($"[000000]{VynStringTable.Get(100619)}[-]"); break;
            case opens: Global.SHOW_MESSAGE_3($"[000000]{VynStringTable.Get(100617)}[-]"); break;
            case opensSoonAtNight: TellHolder(10198); break;
            case opensAtNight: TellHolder(10196); break;
        }
    }

    /// <summary>Tells everybody to whom the forest belongs at night: the people that holds the monster stone.</summary>
    static void TellHolder([TextId] int text)
    {
        var holder = Global.mG_WORLD_INFO.mMonsterStone;
        if (GetMonsterStoneBuffRemainTime() < 0 || holder < 1) return;
        Global.SHOW_MESSAGE_3(VynStringTable.Get(text,
            holder <= 3 ? VynStringTable.Get(holder switch { 1 => 100053, 2 => 100055, _ => 100057 }) : ""));
    }

    void checkSoulAnimalPortalState()
    {
        if (Global.mZONE_NUMBER is not (1 or 2 or 3 or ZoneNumber.VagabondsTown)) return;
        var opening = CheckSoulAnimalDungeonEnterCondition(1);
        // Acts on a change only. From 1 to 2 with portals lit, neither branch below applies and
        // just the new value is stored.
        if (opening == CheckSoulAnimalPotalPreCondition) return;
        if (soulAnimalForestPotalInfo.Count == 0 && opening > 0)
        {
            foreach (var portal in PORTAL ?? [])
                if (portal.mMinimapIcon == PORTAL_DATA.ForestDoor) SetPortal(portal.mIndex, Forest, true);
        }
        else if (soulAnimalForestPotalInfo.Count > 0 && opening < 1)
        {
            // Putting a portal out does not touch this list, so it may be walked here; it is
            // cleared only afterwards.
            foreach (var portal in soulAnimalForestPotalInfo) SetPortal(portal.data.mIndex, Forest, false);
            soulAnimalForestPotalInfo.Clear();
        }
        CheckSoulAnimalPotalPreCondition = opening;
    }

    static void checkKickOutNotiState()
    {
        const int closesSoon = 10;
        if (CheckSoulAnimalDungeonKickOutCondition() == closesSoon) Global.SHOW_MESSAGE_3(VynStringTable.Get(10200));
    }

    /// <summary>Sends home who is still in the forest when it closes.</summary>
    void checkKickOutState()
    {
        if (CheckSoulAnimalDungeonEnterCondition(1) >= 0) return;
        // A character of tribe 2 who is no vagabond gets town 2, and is sent home only if the
        // zone's table has a forest door leading there.
        var town = CurrentAvatar.mTribe[1] == 1 ? ZoneNumber.VagabondsTown : CurrentAvatar.mTribe[0];
        if (Array.Exists(PORTAL ?? [], portal => portal.mMinimapIcon == PORTAL_DATA.ForestDoor && portal.mToZoneIndex == town))
            S02_NETWORK_OBJECT.Instance.T_ZONE_1(ZoneMove.OutOfForest, GetHomeTownZoneNumber(), 0);
    }

    /// <summary>Shows the boards at which one declares himself a vagabond while his people lets him go.</summary>
    public void ChangeDeclareBoardState()
    {
        const int firstBoard = 470, lastBoard = 472, most = 2;
        // The pattern drops empty places and bounds the index below: 470 to 472 become 0 to 2 in
        // mEnableVagabond.
        var boards = Npcs.Where(static person => person is { mValidState: true, NpcInfo.mIndex: >= firstBoard and <= lastBoard }).Take(most);
        foreach (var board in boards) board!.ForceActivateRenderer(Global.mEnableVagabond[board.NpcInfo.mIndex - firstBoard] > 0);
    }
}
