/*
 * Fills one row of the channel list and decides whether a click on it may ask for that channel.
 * The mini map gives the row its index through SetChannelData, which sets name, collider and mark
 * together. From then on Step compares the avatar's peaceful time with the value last shown, and
 * redraws the row of channel 6 when they differ. A click closes the list, runs CanEnter and, if
 * nothing forbids the move, hands the row back to the mini map, which makes the request.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>A channel in the list, which the player can move to.</summary>
public sealed class UIChannelState : Component
{
    const int Peaceful = 6;

    public Label? ChannelNameLabel, ChannelStateLabel;
    public Sprite? ChannelSelectSpr;
    public BoxCollider? ChannelActiveCollider;

    int currChannelIndex;

    /// <summary>The seconds on the peaceful channel that the row shows.</summary>
    int peaceChannelEnterTime;

    public int ChannelNumber => currChannelIndex;

    /// <summary>Whether the character is in a hidden valley, where the peaceful channel is one like the others.</summary>
    static bool IsInHiddenValley => InGameManager.CHECK_PREMIUM_DUNGEON_ZONE(Global.mZONE_NUMBER);

    public void SetChannelData(int index, bool isActive)
    {
        // Rows count from 0 and channels from 1, so index 5 is the peaceful channel 6.
        currChannelIndex = index + 1;
        setChannelName(index, isActive);
        // In a hidden valley channel 6 is open whatever isActive says, as no peaceful time is
        // needed there.
        var isOpen = isActive || currChannelIndex == Peaceful && IsInHiddenValley;
        setBoxCollider(isOpen);
        setActiveSelectSpr(isOpen);
    }

    void setChannelName(int index, bool isActive)
    {
        var isPeaceful = index + 1 == Peaceful && !IsInHiddenValley;
        SET_ACTIVE_GAMEOBJECT(isPeaceful, ChannelStateLabel);
        // The name moves up by 15 only when the second label is shown below it.
        ChannelNameLabel?.Object.LocalPosition = new(0, isPeaceful ? 15 : 0, 0);
        if (isPeaceful) setChannelState(isActive);
        else
            SET_LABEL(ChannelNameLabel, $"{VynStringTable.Get(100293)}{index + 1:D2}",
                isActive || index + 1 == Peaceful ? Color.White : Color.Grey);
    }

    void setChannelState(bool isActive)
    {
        // Remembers what is drawn, so that Step stays idle until the time changes again.
        peaceChannelEnterTime = CurrentAvatar.mPeaceChannelTime;
        var color = isActive ? PortalIcon.Cyan : Color.Grey;
        SET_LABEL(ChannelNameLabel, VynStringTable.Get(10928), color);
        // Minutes and seconds: 125 becomes (02:05).
        SET_LABEL(ChannelStateLabel,
            isActive ? $"({peaceChannelEnterTime / 60:D2}:{peaceChannelEnterTime % 60:D2})" : VynStringTable.Get(100311), color);
    }

    void setBoxCollider(bool isActive) => SET_ENABLE_BOXCOLLIDER(isActive, ChannelActiveCollider);

    public void setActiveSelectSpr(bool isActive) => SET_ACTIVE_GAMEOBJECT(isActive, ChannelSelectSpr);

    protected override void Step() => UpdateChannelState();

    /// <summary>Shows the time on the peaceful channel, which runs, ends, and can be bought.</summary>
    void UpdateChannelState()
    {
        var time = CurrentAvatar.mPeaceChannelTime;
        if (currChannelIndex != Peaceful || IsInHiddenValley || time == peaceChannelEnterTime) return;
        // While time stays on the same side of zero only the text changes. From 1 to 0, or from 0
        // to 600, the collider and mark must change too, so the whole row is set again.
        if (time > 0 == peaceChannelEnterTime > 0) setChannelState(isActive: time > 0);
        else SetChannelData(Peaceful - 1, time > 0);
    }

    public void OnClickCurrChannel()
    {
        // Closes the list first, so it is gone even when the move is then refused.
        UIInGame.Instance?.UIMiniMap?.Reset();
        if (CanEnter()) UIInGame.Instance?.UIMiniMap?.ChangeChannel(this);
    }

    bool CanEnter()
    {
        // The first rule that applies gives the only message, so the order of the checks decides
        // what the player reads.
        var (zone, tables) = (Global.mZONE_NUMBER, S03_DATA_OBJECT.Instance);
        var own = InGameManager.Instance?.Players[0];
        if (CurrentAvatar.mOutlawPoint >= 1) return Refuse(100545);
        if (Global.mCHANNEL_NUMBER == currChannelIndex) return Refuse(10920);                               // he is there
        if (Global.IsDragonBattle && currChannelIndex == 1) return Refuse(10921);
        if (InGameManager.CHECK_ZONE_086_TYPE(zone)) return Refuse(10922);                                            // the tower of return
        if (InGameManager.CHECK_ZONE_165_TYPE(zone)) return Refuse(12160);                                                // the dragon war
        if (zone is ZoneNumber.ForestOfAnimals or ZoneNumber.ForestBosses) return Refuse(100620);
        if (zone == ZoneNumber.EventZone) return Refuse(12035);
        // Time and tribe count only for the peaceful channel in zones up to 49, while its contents
        // entry is active.
        if (currChannelIndex == Peaceful && zone <= 49 && tables.GET_CONTENTS_ACTIVE_DATA(S14_CONTENTS_KEY.CONTENTS_KEY_22))
        {
            if (CurrentAvatar.mPeaceChannelTime < 1) return Refuse(10923);
            if (TribeByZoneNumber(zone) != CurrentAvatar.GetTribe_Look()) return Tell(10924);               // it is another people's land
        }
        if (Global.mCHANNEL_NUMBER == 1 && IsEnemyLowLevelZoneInTribeStoneWar()) return Tell(10925);
        if (own is { mValidState: true, IsHeld: true }) return Tell(100565);
        if (AVATAR_IS_BATTLE_STATE) return Tell(100566);
        if (zone is 1 or 2 or 3 or ZoneNumber.VagabondsTown) return Refuse(10926);
        // ChangeChannel starts this countdown, and ChannelRefused sets it back to 0.
        return DELTA_CHANNEL_CHANGE_T <= 0 || Refuse(100544);                                               // a minute has to pass

        static bool Refuse([TextId] int reason)
        {
            Global.Refuse(reason);
            return false;
        }

        static bool Tell([TextId] int reason)
        {
            Global.SHOW_MESSAGE_1(reason);
            return false;
        }
    }
}
