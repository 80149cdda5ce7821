using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The list of channels: the same zone with other people in it.</summary>
public sealed partial class UIInGameMiniMap
{
    public SceneObject? ChannelRootTransform, Obj_Channel;
    public Grid? channelGrid;
    public UIChannelState?[] ChannelSet = [];

    /// <summary>The row of the channel for which the server was asked.</summary>
    UIChannelState? askedRow;

    public void Reset()
    {
        ChannelRootTransform?.Show();
        SET_ENABLE_BOXCOLLIDER(true, WorldMapActiveBtnCollider);
        ResetChannel();
    }

    public void ResetChannel() => Obj_Channel?.Hide();

    /// <summary>Called when a war for the stones, which closes channels, begins or ends.</summary>
    public void ResetChannelState() => setChannel();

    void setChannel()
    {
        var isOpen = !IsEnemyLowLevelZoneInTribeStoneWar() && !IsEnemyHighLevelZoneInMonsterStoneWar() && !Check_SiegeZone();
        var channels = S03_DATA_OBJECT.Instance.GET_CONTENTS_DATA(S14_CONTENTS_KEY.CONTENTS_KEY_22);
        var shown = channels.mScales is [var count, ..] ? count : ChannelSet.Length;
        for (var i = 0; i < ChannelSet.Length; i++)
        {
            if (ChannelSet[i] is not { } row) continue;
            row.Object.IsActive = i < shown;
            var isPeaceful = channels.mActive && i == ChannelSet.Length - 1;
            row.SetChannelData(i, isPeaceful ? CurrentAvatar.mPeaceChannelTime > 0 : i == 0 || isOpen);
        }
        channelGrid?.ArrangeSoon();
    }

    /// <summary>Opens the list, if the zone has channels. A second touch closes it.</summary>
    public void OnClickSelectChannel()
    {
        if (!HasChannels()) return;
        var wasOpen = Obj_Channel is { IsActive: true };
        UIInGame.Instance?.CloseAllMinimapMenu();
        UIInGame.Instance?.onClickSelectChnnel();
        if (!wasOpen)
        {
            setChannel();                                                // there may be time for the peaceful one by now
            Obj_Channel?.Show();
        }
        Global.Click();
    }

    static bool HasChannels()
    {
        switch (Global.mZONE_NUMBER)
        {
            case ZoneNumber.DragonBattleZone: return Refuse(10737);
            case ZoneNumber.OldDragonRoad: return Refuse(12174);
            case >= 70 and <= 76: return Refuse(10738);
            case ZoneNumber.ForestOfAnimals or ZoneNumber.ForestBosses: return Refuse(100620);
            case ZoneNumber.EventZone: return Refuse(12035);
            default: return !Check_SiegeZone() || Refuse(12004);
        }

        static bool Refuse([TextId] int reason)
        {
            Global.SHOW_MESSAGE_1(reason);
            return false;
        }
    }

    /// <summary>Asks for another channel. The minute until the next change begins with the request.</summary>
    internal void ChangeChannel(UIChannelState row)
    {
        if (InGameManager.Instance?.Players[0] is not { } own || !own.ChangeChannel(row.ChannelNumber)) return;
        DELTA_CHANNEL_CHANGE_T = LIMIT_CHANNEL_CHNANGE_DELTAY_T;
        row.setActiveSelectSpr(false);
        askedRow = row;
    }

    /// <summary>Called when the server has refused the change: nobody need wait for the next one then.</summary>
    internal void ChannelRefused()
    {
        if (askedRow is not { } row) return;
        DELTA_CHANNEL_CHANGE_T = 0;
        row.setActiveSelectSpr(true);
        askedRow = null;
    }
}
