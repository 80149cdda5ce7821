/*
 * Decides which light each portal shows and creates or destroys its effect. loadPortalData takes
 * the zone's rows; SetGuardAroundPortal then turns announced rows into PortalInfo entries, and
 * later checks reach only those. SelcectPortalColor works out a light from zone, tribe, level,
 * guards and wars, while the dragon battle and the raid have checks of their own. SetPortal makes
 * the change on the scene, and it also fills the list by which the forest's minute check puts
 * portals out.
 */
using static Vantor.Game.PORTAL_DATA;
using static Vantor.Game.UtilitySetting;
using static Vantor.Game.ZoneNumber;

namespace Vantor.Game;

/// <summary>
/// The portals that shine. The server announces them, with the guards around them; their light tells whether the character may pass.
/// </summary>
public sealed partial class InGameManager
{
    /// <summary>
    /// The order matters: values from Closed up can be lit, 1 to 3 become the digits of an effect's
    /// name, and those up to Open use another loader than the rest.
    /// </summary>
    const int None = -1, Closed = 1, Open = 2, Raid = 3, Forest = 4;                          // lights of portals
    const int DragonLevel = S15_GAME_DEF.TribeOccupationBattleLevel;
    const int ForestIsOpen = 303;                                                             // a switch of the game's contents

    /// <summary>A portal that the server announced.</summary>
    public sealed class PortalInfo
    {
        public PORTAL_DATA data;
        /// <summary>
        /// Null while the portal is dark.
        /// </summary>
        public SceneObject? obj;
        /// <summary>
        /// The last announced count, kept so that the battle and raid checks can choose a light
        /// again without a new announcement.
        /// </summary>
        public int remainGuardCount;
    }

    readonly List<PortalInfo> portalDataList = [];

    /// <summary>The shown ones that lead to the forest of the soul animals.</summary>
    readonly List<PortalInfo> soulAnimalForestPotalInfo = [];

    /// <summary>For whom the forest was open when last asked: 1 all, 2 the tribe that holds the monster stone, -1 nobody.</summary>
    public int CheckSoulAnimalPotalPreCondition { get; private set; } = -1;

    void loadPortalData()
    {
        portalDataList.Clear();
        // Emptied before the early return, so that tribe war zones and premium dungeons do not
        // keep the rows of the zone before.
        PORTAL = [];
        if (Global.CheckTribeWarZone() || CHECK_PREMIUM_DUNGEON_ZONE(Global.mZONE_NUMBER)) return;
        PORTAL = [.. S03_DATA_OBJECT.Instance.GET_PORTAL_FOR_ZONE(Global.mZONE_NUMBER) ?? []];
    }

    PortalInfo? FindPortal(int portalIndex) => portalDataList.Find(portal => portal.data.mIndex == portalIndex);

    /// <summary>
    /// Gives the first announced portal with this icon; others that share it are not reached.
    /// </summary>
    PortalInfo? FindDoor(int icon) => portalDataList.Find(portal => portal.data.mMinimapIcon == icon);

    public void SetGuardAroundPortal(int portalIndex, int guardCount)
    {
        if (Global.CheckTribeWarZone()) return;
        var (zone, isNew) = (Global.mZONE_NUMBER, false);
        if (FindPortal(portalIndex) is { } portal) portal.remainGuardCount = guardCount;
        else
        {
            var row = Array.Find(PORTAL ?? [], row => row.mIndex == portalIndex);
            // Array.Find gives a default row when nothing matches, so index 0 means an unknown
            // portal, and nothing is stored for it.
            if (row.mIndex == 0) return;
            portalDataList.Add(portal = new() { data = row, remainGuardCount = guardCount });
            isNew = true;
        }
        // State 1 concerns the foreign door in a dragon field, but the own door in a monster stone
        // field or the vagabonds' town.
        var isDragonGate = Global.mG_WORLD_INFO.mTribeOccupationBattleState == 1
            && (IsDragonField(zone) && portal.data.mMinimapIcon == ForeignDoor
            || (IsMonsterStoneField(zone) || zone == ZoneNumber.VagabondsTown) && portal.data.mMinimapIcon == OwnDoor);
        // Battle and raid go before the general rule, since their doors depend on more than guards
        // and level. In the last branch, -1 and 0 lie below Closed and leave the portal as it is.
        if (isDragonGate || isNew && zone == 86) CheckDragonCombatPortal();
        else if (IsEnterRaidZone(zone) && (isNew || portal.data.mMinimapIcon == DungeonDoor)) CheckDungeonRaidPortal();
        else if (SelcectPortalColor(portalIndex, guardCount) is >= Closed and var color) SetPortal(portalIndex, color, true);
    }

    /// <summary>Lights the portals anew when the character's level has changed.</summary>
    public void CheckExitPortalLevel()
    {
        var zone = Global.mZONE_NUMBER;
        foreach (var portal in portalDataList)
        {
            var limit = portal.data.mLimitLevel;
            // Guards are not counted here. While the battle runs in a dragon field, DragonLevel
            // replaces the portal's own limit.
            if (portal.data.mMinimapIcon == ForeignDoor) SetPortal(portal.data.mIndex, ByLevel(IsDragonWay(zone) ? DragonLevel : limit), true);
            else if (portal.data.mMinimapIcon == DungeonDoor) SetPortal(portal.data.mIndex, IsMonsterStoneField(zone) ? ByLevel(limit) : Open, true);
        }
        // Must follow the loop, which may have set the raid's door to Open or Closed; this call
        // replaces that light or puts it out.
        if (IsEnterRaidZone(zone)) CheckDungeonRaidPortal();             // nobody grows into a raid that is closed
    }

    /// <summary>
    /// The limit itself is enough: with a limit of 50, level 50 gives Open and 49 gives Closed.
    /// </summary>
    static int ByLevel(int limit) => CurrentAvatar.mLevel >= limit ? Open : Closed;

    static bool IsDragonWay(int zone) => IsDragonField(zone) && Global.mG_WORLD_INFO.mTribeOccupationBattleState == BattleRuns;

    public void CheckDragonCombatPortal()
    {
        var (zone, battle) = (Global.mZONE_NUMBER, Global.mG_WORLD_INFO.mTribeOccupationBattleState);
        if (zone == 86)
        {
            // In this zone the own door is open only in state 0, while the foreign door stays open
            // in every state.
            if (FindDoor(OwnDoor) is { } there) SetPortal(there.data.mIndex, battle == 0 ? Open : Closed, true);
            if (FindDoor(ForeignDoor) is { } back) SetPortal(back.data.mIndex, Open, true);
            return;
        }
        var door = IsDragonField(zone) ? FindDoor(ForeignDoor) : IsMonsterStoneField(zone)
            || zone == ZoneNumber.VagabondsTown ? FindDoor(OwnDoor) : null;
        if (door is null) return;
        // Other states leave the light alone. Own and foreign doors get only Closed or Open from
        // SelcectPortalColor, so None cannot reach SetPortal here.
        if (battle == 1) SetPortal(door.data.mIndex, Closed, true);
        else if (battle == BattleRuns) SetPortal(door.data.mIndex, SelcectPortalColor(door.data.mIndex, door.remainGuardCount), true);
    }

    public void CheckDungeonRaidPortal()
    {
        const int raidSteps = 3, raidRuns = 2;
        if (FindDoor(OwnDoor) is { } way) SetPortal(way.data.mIndex, SelcectPortalColor(way.data.mIndex, way.remainGuardCount), true);
        var (zone, tribe) = (Global.mZONE_NUMBER, TribeByZoneNumber(Global.mZONE_NUMBER));
        if (!IsEnterRaidZone(zone) || tribe < 1 || FindDoor(DungeonDoor) is not { } door) return;
        // Vagabonds have their dungeon looked up by zone; others use the zone's tribe.
        var dungeon = CurrentAvatar.CheckVagabond() ? GetTribeDungeonPortalbyZoneNumber(zone) : tribe;
        var isOpen = false;
        // One running step of three is enough, and only on channel 1. For dungeon 2 the loop reads
        // [1, 0, 0] to [1, 0, 2]; on other channels isOpen stays false and the raid light goes
        // out.
        for (var step = 0; step < raidSteps && Global.mCHANNEL_NUMBER == 1 && !isOpen; step++)
            isOpen = Global.mG_WORLD_INFO.mDungeonRaidState[dungeon - 1, 0, step] == raidRuns;
        SetPortal(door.data.mIndex, Raid, isOpen);
    }

    public int SelcectPortalColor(int portalIndex, int guardCount)
    {
        if (FindPortal(portalIndex) is not { } portal) return None;
        var (zone, goal, icon) = (Global.mZONE_NUMBER, portal.data.mToZoneIndex, portal.data.mMinimapIcon);
        var (look, owner, isVagabond) = (CurrentAvatar.GetTribe_Look(), TribeByZoneNumber(zone), CurrentAvatar.CheckVagabond());
        var (byLevel, byDragon) = (ByLevel(portal.data.mLimitLevel), ByLevel(DragonLevel));
        var dragonBattle = Global.mG_WORLD_INFO.mTribeOccupationBattleState == BattleRuns;
        // Where the zone belongs to the character's own tribe, guards have no say.
        if (look == owner)
            return icon switch
            {
                OwnDoor => zone == VagabondsTown && goal == DragonBattleZone && dragonBattle ? byDragon : Open,
                ForeignDoor => IsDragonWay(zone) ? byDragon : byLevel,
                DungeonDoor => IsMonsterStoneField(zone) ? byLevel : Open,
                ForestDoor => ForestLight(zone, goal, needsSwitch: true),
                _ => None,
            };

        var isGuarded = guardCount != 0 && !isVagabond;
        // Both icons belong to one pattern, so this return applies only in zones without an owner.
        if (owner == 0 && icon is DungeonDoor or ForestDoor) return None;
        // In an ownerless zone, guards do not bar the way home: with 4 guards, an own door leading
        // to tribe 2 is Open for look 2 and Closed for look 1.
        if (owner == 0 && TribeByZoneNumber(goal) == look) isGuarded = false;
        return icon switch
        {
            OwnDoor => isGuarded ? Closed : Open,
            ForeignDoor => IsDragonWay(zone) ? byDragon : isGuarded ? Closed : byLevel,
            DungeonDoor when IsMonsterStoneField(zone) => byLevel,
            DungeonDoor when isVagabond => Open,
            DungeonDoor => IsShutByStoneWar(goal) ? Closed : Open,
            ForestDoor => (zone, goal) switch
            {
                (1 or 2 or 3 or VagabondsTown, _) => ForestLight(zone, goal, needsSwitch: false),
                (ForestOfAnimals, 1 or 2 or 3 or VagabondsTown) or (EventZone, 1 or 2 or 3 or VagabondsTown)
                    or (VagabondsGate, OldDragonRoad) => Forest,
                (ForestOfAnimals, ForestBosses) or (ForestBosses, ForestOfAnimals) => Open,
                _ => None,
            },
            _ => None,
        };
    }

    static bool IsShutByStoneWar(int goal)
    {
        var war = Global.mG_WORLD_INFO.mTribeStoneWarState;
        // State 1 shuts low-level zones and dungeons of enemy tribes; any other state but 0 shuts
        // only the dungeons.
        return war == 1 && CheckInEnemyTribeLowLevelZone(goal) || war != 0 && CheckInEnemyTribeLowLevelDungeon(goal);
    }

    /// <returns>0 while the forest is closed.</returns>
    int ForestLight(int zone, int goal, bool needsSwitch)
    {
        if (zone is not (1 or 2 or 3 or VagabondsTown)) return None;
        // Stored as well as used, so the forest's minute check sees no change while the answer
        // stays the same.
        CheckSoulAnimalPotalPreCondition = CheckSoulAnimalDungeonEnterCondition(1);
        if (CheckSoulAnimalPotalPreCondition < 0) return 0;
        // The switch is asked only for portals in the character's own territory, where needsSwitch
        // is true.
        return goal != ForestOfAnimals || needsSwitch && !S03_DATA_OBJECT.Instance.GET_CONTENTS_ACTIVE_DATA(ForestIsOpen) ? None : Forest;
    }

    /// <summary>Lights a portal, or puts it out. An effect stays when its name has the number of the light.</summary>
    public void SetPortal(int portalIndex, int color, bool isActive)
    {
        if (FindPortal(portalIndex) is not { } portal) return;
        if (portal.obj is { } shown)
        {
            var mark = color switch { Closed => "1", Open => "2", Raid => "3", _ => "Forest" };
            // Keeps a matching effect instead of restarting it. Raid and Forest with isActive
            // false go on to the removal.
            if (shown.Name.Contains(mark, StringComparison.Ordinal) && (isActive || color is Closed or Open)) return;
            RemovePortalObj(portalIndex);
        }
        if (!isActive) return;
        var name = color is >= Closed and <= Raid ? $"potal_fx_{color:D3}" : NameOfForest(portal.data);
        portal.obj = color <= Open ? AssetLoad.CreateCommonEffect(name) : AssetLoad.CreateEffectBG_New(name);
        // The portal stays dark and unlisted if loading gives nothing; a later call tries again.
        if (portal.obj is null) return;
        VynGlue.AttachChild(portal.obj, Object, portal.data.Place, Quaternion.Identity, new(color == Raid ? 1 : 2));
        // Reached only after a new effect was made, so repeated calls for a lit portal do not list
        // it twice.
        if (portal.data is { mMinimapIcon: ForestDoor, mToZoneIndex: ForestOfAnimals }) soulAnimalForestPotalInfo.Add(portal);
    }

    static string NameOfForest(in PORTAL_DATA portal)
    {
        var (zone, look) = (Global.mZONE_NUMBER, CurrentAvatar.GetTribe_Look());
        if ((zone, portal.mToZoneIndex) is (ForestOfAnimals, ForestBosses) or (ForestBosses, ForestOfAnimals)) return "potal_fx_002";
        // In zone 2 this gives Forest_potal_fx_02_03. Inside the forest the goal decides instead,
        // and at the vagabonds' gate the portal's index.
        var tribe = zone switch
        {
            >= 1 and <= 3 => zone,
            ForestOfAnimals or EventZone => portal.mToZoneIndex == VagabondsTown ? S15_GAME_DEF.Vagabond : portal.mToZoneIndex,
            VagabondsGate => portal.mIndex switch { 1 => 1, 3 => 2, 4 => 3, 5 => S15_GAME_DEF.Vagabond, _ => look },
            _ => look,
        };
        return $"Forest_potal_fx_{tribe:D2}_03";
    }

    public void RemovePortalObj(int portalIndex)
    {
        if (FindPortal(portalIndex) is not { } portal) return;
        portal.obj?.Destroy();
        // SetPortal takes null as dark; without this it would compare names with a destroyed
        // object. The entry itself stays announced.
        portal.obj = null;
    }
}
