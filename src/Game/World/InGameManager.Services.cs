/*
 * Answers a tap on a townsman by his number. Serve passes him to each picking method in turn, and
 * each ignores numbers that are not its own; the numbers do not overlap, so a tap reaches one
 * service at most. That service checks what it needs, such as people, level, contents key, guild
 * role or distance, then opens a page through Menu or UIController, tells a refusal, or does
 * nothing. The event zone first asks in a popup, whose answer leads to GoTo.
 */
using static Vantor.Game.S14_CONTENTS_KEY;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>What townspeople do for the player when he taps them. Most serve only their own people.</summary>
public sealed partial class InGameManager
{
    static UIMainMenu? Menu => UIInGame.Instance?.Mainmenu;

    void Serve(PlayerActor own, NPCActor person)
    {
        var index = person.NpcInfo.mIndex;
        MarketNpcPicking(index);
        RaidNpcPicking(index);
        TowerNpcPicking(index);
        EventZoneNpcPicking(index);
        CostumeNpcPicking(index);
        SoulAnimalNpcPicking(index);
        GuildRaidNpcPicking(ref person.NpcInfo);
        SiegeNpcPicking(person, Vector3.DistanceSquared(own.GetCoord1(), person.GetCoord1()));
        BlackSmithNpcPicking(index);
        DeclareBoardPicking(index);
        DeclareNpcPicking(index);
    }

    /// <summary>Whether a townsman is the one of four colleagues who serves the character's people, and his trade is open.</summary>
    static bool IsOwn(int npcIndex, ReadOnlySpan<int> colleagues, int key) =>
        colleagues.IndexOf(npcIndex) + 1 == CurrentAvatar.GetTribe_Look() && IsOpen(key);

    static bool IsOpen(int key) => S03_DATA_OBJECT.Instance.GET_CONTENTS_ACTIVE_DATA(key);

    void MarketNpcPicking(int npcIndex)
    {
        // The place in the list gives the people served: 311 is third, so 3. An unknown number
        // gives -1 + 1 = 0 and is passed over.
        var tribe = ((ReadOnlySpan<int>)[111, 211, 311, 61]).IndexOf(npcIndex) + 1;
        if (tribe > 0) Menu?.OpenMarketPage(tribe == CurrentAvatar.GetTribe_Look() ? MARKET_OPENTYPE.NPC : MARKET_OPENTYPE.OTHERTRIBENPC);
    }

    void RaidNpcPicking(int npcIndex)
    {
        // With fewer than two entries in the exchange data the tap has no effect, not even a
        // message.
        if (npcIndex == 427 && S03_DATA_OBJECT.Instance.mEXCHANGE_DATA.Count >= 2) Menu?.OpenRaidCombine();
    }

    void TowerNpcPicking(int npcIndex)
    {
        const int gap = 0, ravine = 1;
        if (npcIndex == 428 && IsOpen(CONTENTS_KEY_307))
        {
            // A battle state other than 0 comes before the level, so even a character who is high
            // enough only hears of the battle.
            if (World.mTribeOccupationBattleState != 0) TellOfBattle();
            else if (CurrentAvatar.mLevel > S15_GAME_DEF.MAX_SEONG_LV) UIController.Instance?.SetActiveDragonWarDungeonPopup(gap);
            else Refuse(100570);
        }
        if (npcIndex != 469 || !IsOpen(CONTENTS_KEY_308)) return;
        if (CurrentAvatar.mLevel >= S15_GAME_DEF.VAGABOND_LV) UIController.Instance?.SetActiveDragonWarDungeonPopup(ravine);
        else Refuse(100657);
    }

    static void TellOfBattle()
    {
        // "and" binds tighter than "or": the zones are the dragon battle zone and 1 to 3, then 41
        // and 87 to 98. In other zones nothing is said.
        if (Global.mZONE_NUMBER is ZoneNumber.DragonBattleZone or >= 1 and <= 3) Refuse(100571);
        else if (Global.mZONE_NUMBER is 41 or >= 87 and <= 98) Refuse(10195);
    }

    void EventZoneNpcPicking(int npcIndex)
    {
        const int question = 2;
        if (npcIndex != 425) return;
        // 124 is the first level let in. The popup only asks; the zone change is sent from the OK
        // callback.
        if (CurrentAvatar.mLevel > 123) UIController.Instance?.CommonPopup(question, "", 0, OnEventZoneEnterOK, OnEventZoneEnterCancel);
        else Refuse(12033);
    }

    void OnEventZoneEnterOK() => GoTo(ZoneNumber.EventZone, ZoneMove.ToEvent);

    void OnEventZoneEnterCancel() => UIController.Instance?.ClearPopup();

    void onConfirmCallback() => GoTo(zone: 86, ZoneMove.ThroughPortal);

    void onCancelCallback() => UIController.Instance?.ClearPopup();

    static void GoTo(int zone, int move)
    {
        UIController.Instance?.ClearAllPopup();
        Network.T_ZONE_1(move, zone, 0);
    }

    void CostumeNpcPicking(int npcIndex)
    {
        // The order of the four numbers matters, as IsOwn matches place + 1 with the character's
        // people: 207 is second and serves people 2.
        if (IsOwn(npcIndex, [107, 207, 307, 57], CONTENTS_KEY_309)) Menu?.OpenCombineCostumeUI();
    }

    void SoulAnimalNpcPicking(int npcIndex)
    {
        if (IsOwn(npcIndex, [53, 54, 55, 71], CONTENTS_KEY_303)) Menu?.OpenSoulAnimalTrainerUI();
    }

    void BlackSmithNpcPicking(int npcIndex)
    {
        if (IsOwn(npcIndex, [106, 206, 306, 56], CONTENTS_KEY_305)) Menu?.OpenBlackSmithUIPopup();
    }

    /// <summary>Calls the monsters of a guild's raid for its master.</summary>
    void GuildRaidNpcPicking(ref G_OBJECT_FOR_NPC npcinfo)
    {
        // The state must be 0 as well, and whoever is not the guild's master gets no answer at
        // all.
        if (npcinfo is not { mIndex: >= 5 and <= 7, mState: 0 } || CurrentAvatar.mGuildMemberRole != GuildRole.Master) return;
        if (Global.IsGuildRaidPlaying)
        {
            Tell(10191, Color.White);
            return;
        }
        CloseMenu();
        if (IsOpen(CONTENTS_KEY_15)) Menu?.OpenGuildRaidSummoner();
    }

    static void CloseMenu()
    {
        const int noPage = 28;
        Menu?.SetMenuPage(noPage, 0, 0, 0, 0);
    }

    static void Tell([TextId] int text, Color color) => Global.SHOW_MESSAGE_2(VynStringTable.Get(text), color);

    /// <summary>Speaks to the people of the castles, who want to be spoken to from near.</summary>
    void SiegeNpcPicking(NPCActor npc, float tempDistance)
    {
        const float nearSquared = 25;
        const int recruiter = 468;
        var index = npc.NpcInfo.mIndex;
        // The recruiter is served in any zone, while 451 to 467 answer only in a siege zone. The
        // distance is judged after this, so strangers to this service never hear the message about
        // it.
        if (!IsOpen(CONTENTS_KEY_304) || index != recruiter && (index is < 451 or > 467 || !Check_SiegeZone())) return;
        if (tempDistance > nearSquared) Tell(10188, Color.White);
        else if (index != recruiter) ServeCastle(npc);
        else if (CurrentAvatar.Check_LevelLimit(124)) UIInGame.Instance?.SiegeUIOpen(1);
        else Tell(10192, Color.White);
    }

    void ServeCastle(NPCActor person)
    {
        // Each case relies on those before it and on the caller's lower bound of 451: 458 fails
        // 453 and 456 and lands on 459. Only 466 and 467 reach the default.
        switch (person.NpcInfo.mIndex)
        {
            case <= 453: Menu?.OpenCaslteShop(); break;
            case <= 456: OpenSiege(0, Check_SiegeMasterGuild(), 10193); break;
            case <= 459: OpenSiege(1, Check_SiegeDefenseRelatedGuild(), 10194); break;
            case <= 462: OpenSiege(2, Check_SiegeMasterGuild(), 10193); break;
            case <= 465:
                var isBusy = ActionKind.IsBeforeSeat(Players[0]?.ActionInfo.mIndex ?? 0);
                // In states 6 and 7 only the attack master goes on. A failed check here is silent,
                // since OpenSiege is reached with true.
                if (!isBusy && (Get_SiegeWarState() is not (6 or 7) || Check_SiegeAttackMaster())) OpenSiege(3, true, 10194);
                break;
            default:
                if (Get_SiegeWarState() == 4 && person.NpcInfo.mState == 0) OpenSiege(4, Check_SiegeDefenseMaster(), 10194, person);
                break;
        }
    }

    static void OpenSiege(int page, bool isAllowed, [TextId] int refusal, NPCActor? about = null)
    {
        // A refusal returns before CloseMenu, so the page that is open stays.
        if (!isAllowed)
        {
            Tell(refusal, Color.White);
            return;
        }
        CloseMenu();
        Menu?.OpenSiegePopup(page, about?.NpcInfo.mIndex ?? 0, about?.ObjectIndex ?? 0);
    }

    /// <summary>Opens the board of the vagabonds. Whoever has seen everything can leave his people; it begins there, with a quest.</summary>
    void DeclareBoardPicking(int npcIndex)
    {
        ref readonly var avatar = ref CurrentAvatar;
        if (npcIndex is < 470 or > 472 || !IsOpen(CONTENTS_KEY_404)) return;
        if (avatar.mTribe[0] is < 1 or > 3) Log.Detail($"What kind?{avatar.mTribe[0]}:{avatar.mTribe[1]}");
        else if (npcIndex != avatar.mTribe[0] + 469) return;

        var step = avatar.mDeclareQuestInfo[1];
        // In steps 1 and 2 the board keeps silent; step 0 needs the quest to be enabled below, and
        // any other step opens the popup without that.
        if (step is 1 or 2) return;
        if (!MayDeclare(tooYoung: 12188)) return;
        if (AVATAR_EXTENSIONS.IsVagobondQuestEnable() || step != 0) UIInGame.Instance?.VagabondQuestPopupUIOpen();
        else Tell(12186, Color.Red);
    }

    /// <summary>Leads to the end of becoming a vagabond, with the one who has no people.</summary>
    void DeclareNpcPicking(int npcIndex)
    {
        if (npcIndex != 473 || !IsOpen(CONTENTS_KEY_404)) return;
        // Whoever has mTribe[1] at 1 skips this message, so that MayDeclare can give him its own,
        // 12205.
        if (CurrentAvatar.mTribe[1] != 1 && CurrentAvatar.mDeclareQuestInfo[1] is (0 or 1)) Tell(12197, Color.Red);
        else if (MayDeclare(tooYoung: 12189)) UIInGame.Instance?.VagabondPopupUIOpen();
    }

    static bool MayDeclare([TextId] int tooYoung)
    {
        // The first condition that fails gives the only message, so the order decides what the
        // player reads; level comes before the quest. The caller brings just the text for a level
        // that is too low.
        if (CurrentAvatar.mTribe[1] == 1) Tell(12205, Color.Red);
        else if (CurrentAvatar.mLevel < S15_GAME_DEF.VAGABOND_LV) Tell(tooYoung, Color.Red);
        else if (!IsLastQuestComplete(S15_GAME_DEF.MAX_SEONG_LV)) Tell(12232, Color.Red);
        else return true;
        return false;
    }
}
