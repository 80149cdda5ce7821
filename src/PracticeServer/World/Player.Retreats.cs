using static Vantor.Game.GlobalEnumList;

namespace Vantor.PracticeServer;

/// <summary>
/// Time on the peaceful channel, in seconds, and in the hidden valleys, in minutes. It runs only there, and whoever has none left is led
/// out.
/// </summary>
sealed partial class Player
{
    const int AllPeoples = 5;

    float sinceSpent;

    static bool IsValley(int zone) => Tables.GetZoneData(zone).mZoneType == E_ZONT_TYPE.Paid_Dungeon;

    /// <summary>Whether the last channel of a zone is open to him. In a hidden valley it is one like the others.</summary>
    bool MayBeInPeace(int zone) => IsValley(zone)
        || Info.mPeaceChannelTime > 0 && UtilitySetting.TribeByZoneNumber(zone) is var owner
        && (owner == AllPeoples || owner == Info.GetTribe_Look());

    void SpendRetreat(float seconds)
    {
        if (IsValley(Zone.Number)) SpendInValley(seconds);
        else if (Zone.Channel == PeacefulChannel) SpendInPeace(seconds);
    }

    void SpendInPeace(float seconds)
    {
        if ((sinceSpent += seconds) < 1) return;
        sinceSpent--;
        Tell(new PeaceChannelTimeMessage { Time = --Info.mPeaceChannelTime });
        if (Info.mPeaceChannelTime > 0) return;
        session!.Channel = 1;
        Leave(Zone.Number, (Self.Place, Self.Action.mFront));
    }

    /// <summary>Spends time in a hidden valley. Whoever paid for days spends no minutes. Short stays add up.</summary>
    void SpendInValley(float seconds)
    {
        if (Info.mPremiumDungeonDate > Server.Now || (avatar!.SecondsInValley += seconds) < 60) return;
        avatar.SecondsInValley -= 60;
        Tell(new PremiumDungeonTimeMessage { Time = --Info.mPremiumDungeonTime });
        var field = Tables.GetZoneData(Zone.Number).GetWorldMapZoneIndex();
        if (Info.mPremiumDungeonTime <= 0) Leave(field, Towns.Arrival(field));
    }
}
