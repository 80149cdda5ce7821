namespace Vantor.PracticeServer;

/// <summary>A thing that lies on the ground, for a while only for whom it belongs to.</summary>
sealed class DroppedItem : WorldObject
{
    const int Lies = 2, IsFree = 3;                  // 1 is what nobody can take

    const float SecondsOfOwner = 30, SecondsToLie = 90;

    const int Anybody = 0, OnePlayer = 1, OneParty = 2;

    G_OBJECT_FOR_ITEM look;
    float age;

    /// <param name="isForParty">The owner is the party of that name, of which anybody may take it.</param>
    public DroppedItem(in ITEM_FACTOR item, string owner, Vector3 place, bool isForParty = false)
    {
        look.Initialize();
        look.mITEM_FACTOR.Assign(item);
        (look.mOwnerType, look.mOwnerName, look.mG_ACTION_INFO.mIndex) =
            (owner == "" ? Anybody : isForParty ? OneParty : OnePlayer, owner, Lies);
        Place = place;
    }

    public ref readonly ITEM_FACTOR Item => ref look.mITEM_FACTOR;

    public override int Sort => ObjectSort.Item;

    public override ref G_ACTION_INFO Action => ref look.mG_ACTION_INFO;

    public bool IsFor(Person taker) => look.mOwnerType == Anybody
        || look.mOwnerName == (look.mOwnerType == OneParty ? taker.Info.mPartyName : taker.Name);

    public override void ShowTo(Player player) =>
        player.Tell(new InsertItemObjectMessage { ObjectIndex = Index, UniqueNumber = Unique, Object = look });

    public override void HideFrom(Player player) => player.Tell(new DeleteItemObjectMessage { ObjectIndex = Index, UniqueNumber = Unique });

    public override void Step(float seconds)
    {
        age += seconds;
        if (age > SecondsToLie) Zone!.Remove(this);
        else if (age > SecondsOfOwner && look.mOwnerType != Anybody)
        {
            (look.mOwnerType, look.mOwnerName) = (Anybody, "");
            Act(IsFree);
        }
    }
}
