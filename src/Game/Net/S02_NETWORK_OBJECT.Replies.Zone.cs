namespace Vantor.Game;

/// <summary>How the character comes into a zone, and what the server tells right after that.</summary>
public sealed partial class S02_NETWORK_OBJECT
{
    // The world that messages are about, and the screen over it. There is none outside the play scene.
    static InGameManager? InGameManager => InGameManager.Instance;
    static PlayerActor?[] PlayerActors => InGameManager?.Players ?? [];
    static PlayerActor? Own => PlayerActors.FirstOrDefault();
    static UIInGame? UI_InGame => UIInGame.Instance;

    static bool IsPlaying => S01_GLOBAL_OBJECT.Instance.mPRESENT_SCENE_NUMBER == PlayScene;

    /// <summary>Takes where a zone's server is. Whoever asked goes there: a screen of the title, or the world.</summary>
    partial void R_ZONE_1_OK(in ZoneMoveAnswer message)
    {
        const int textBeforeRefusals = 10221, refused = -1;              // the screen need not say why
        var global = S01_GLOBAL_OBJECT.Instance;
        var (result, zone, address, port) = (message.Result, message.Zone, message.Address, message.Port);
        if (result is >= 1 and <= 4) global.Refuse(textBeforeRefusals + result);
        if (global.mPRESENT_SCENE_NUMBER == SelectionScene)
            Tell(() => UIController.ShownScreen<CharacterScreenUI>()?.T_ZONE_LOAD_OK(result == 0 ? 0 : refused, zone, address, port));
        if (World is not { } world) return;
        if (result != 0)
        {
            Tell(() => UI_InGame?.UIMiniMap?.ChannelRefused());
            if (global.mAUTO_MOVE_STATE && global.mAUTO_MOVE_DEST_ZONE_NUMBER != global.mZONE_NUMBER) Tell(() => world.Players[0]?.EndWay());
            return;
        }
        Tell(() => world.R_ZONE_1_OK(0, zone, address, port));
        global.IsChangeZoneNumber = true;
    }

    partial void R_ZONE_2_OK(in ZoneEntryAnswer message)
    {
        var global = S01_GLOBAL_OBJECT.Instance;
        S04_UTILITY_OBJECT.Instance.Ground(message.Object.mG_ACTION_INFO.mCoord_1);

        (global.mPLAYER_LIMIT_NUM, global.mPLAYER_PRESENT_NUM) = (message.PlayerLimit, message.PlayersPresent);
        global.mG_WORLD_INFO.Assign(message.World);
        global.mG_CASTLE_INFO.Assign(message.Castles);
        global.mCHANNEL_NUMBER = message.Channel;
        UtilitySetting.CurrentAvatar.Assign(message.Avatar);
        global.mG_PARTY_INFO.Assign(message.Party);
        TakeOwnGuild(message.Guild);
        (global.mMY_OBJECT_INDEX, global.mMY_UNIQUE_NUMEBR) = (message.ObjectIndex, message.UniqueNumber);
        global.mG_OBJECT_FOR_AVATAR.Assign(message.Object);
        (global.mCASTLE_PRISON_STATE, global.mCASTLE_PRISON_TIME) = (message.PrisonState, message.PrisonTime);
        global.IsGuildRaidPlaying = false;                     // one that goes on is told each second; the end of one may have been missed
        if (!IsPlaying || InGameManager is not { } world) return;

        UtilitySetting.SetBGM(true);
        Tell(world.R_ZONE_2_OK);
    }

    /// <summary>Takes whose people may leave their tribe.</summary>
    partial void R_GET_TRIBE_4_INFO_BY_ONE_USER(in VagabondsAnswer message) => TakeVagabonds([message.Tribe1, message.Tribe2, message.Tribe3]);

    static void TakeVagabonds(int[] open)
    {
        var known = S01_GLOBAL_OBJECT.Instance.mEnableVagabond;
        if (known.AsSpan().SequenceEqual(open)) return;
        open.CopyTo(known, 0);
        if (UIInGame.Instance?.LeftTopMenu?.declareQuestInfo is not { } quest) return;
        Tell(quest.Reset);
        Tell(() => InGameManager.Instance?.ChangeDeclareBoardState());
    }

    partial void R_GET_EXTREME_IMPROVE_EVENT_STATE_BY_ONE_USER(in ImproveEventAnswer message)
    {
        var global = S01_GLOBAL_OBJECT.Instance;
        global.mSuperImproveEventTime = message.Time;
        Announce(BCMsgID.SUPER_IMPROVE_EVENT);
        Tell(static () => UIInGame.Instance?.Check_SuperImproveEvent());
        if (global.mZONE_NUMBER is >= 1 and <= 3) T_GET_TRIBE_4_INFO_BY_ONE_USER();
    }
}
