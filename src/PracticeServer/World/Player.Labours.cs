using static Vantor.Game.ActionKind;
using static Vantor.Game.ItemNumber;

namespace Vantor.PracticeServer;

/// <summary>Labours that take their time. Meanwhile the character can do nothing else, and its player sees how long it still lasts.</summary>
sealed partial class Player
{
    (UseInventoryItemRequest Request, int Item, float Left)? labour;

    /// <returns>The number by which the client knows the work, and its seconds; null for what is done at once.</returns>
    static (int Kind, float Seconds)? LabourOf(int item) => item switch
    {
        DemonSeal or GreatDemonSeal => (item, 30),
        Catapult or Ram => (7, 10),
        _ when PeopleOfStandard(item) != 0 => (8, 10),
        _ => null,
    };

    void Begin(in UseInventoryItemRequest request, int item, (int Kind, float Seconds) work)
    {
        labour = (request, item, work.Seconds);
        Self.Act(Self.IsRiding ? WorksMounted : Works, skill: work.Kind);
    }

    /// <summary>Goes on with a labour. Who is thrown down in the middle has used nothing.</summary>
    void Labour(float seconds)
    {
        if (labour is not var (request, item, left)) return;
        var goesOn = Self.Action.mIndex is Works or WorksMounted;
        labour = goesOn && left > seconds ? (request, item, left - seconds) : null;
        if (!goesOn || labour is not null) return;
        Self.Rest();
        if (Info.mInventoryInfo[request.InventorySlot].mIndex != item || WorkOf(item, request) is not { } work) return;
        Take(ItemChange.Used, request.InventorySlot);
        work();
    }

    bool IsAtHome => Zone.Number == UtilitySetting.GetHomeTownZoneNumber(Info.GetTribe_Look());

    void CallDemon(bool isGreat)
    {
        const int lead = 6;                                                      // levels
        const float distance = 7;
        var level = Info.mLevel + (isGreat ? lead : 0);
        var kind = Tables.RoamingMonsters.MinBy(monster => Math.Abs(monster.mItemLevel - level)).mIndex;
        var place = Zone.Ground!.Walk(Self.Place, Self.Place + Bearing.Way(Self.Action.mFront) * distance);
        Zone.Add(new Demon(kind, place, Zone.Ground, Chance.Next(), Self, isGreat));
    }
}
