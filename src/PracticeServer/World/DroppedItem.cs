/*
 * Keeps an item on the ground and shows it to players, first for its owner, then for anybody,
 * until it removes itself from the zone. Step drives this by age alone, and the state that clients
 * see lies in one struct, which is sent whole.
 */
namespace Vantor.PracticeServer;

/// <summary>A thing that lies on the ground, for a while only for whom it belongs to.</summary>
sealed class DroppedItem : WorldObject
{
    const int Lies = 2, IsFree = 3;                  // 1 is what nobody can take

    const float SecondsOfOwner = 30, SecondsToLie = 90;

    G_OBJECT_FOR_ITEM look;
    float age;

    /// <param name="owner">His name, or that of the party.</param>
    public DroppedItem(in ITEM_FACTOR item, string owner, Vector3 place, int ownerType = ItemOwner.Character)
    {
        look.Initialize();
        look.mITEM_FACTOR.Assign(item);
        (look.mOwnerType, look.mOwnerName, look.mG_ACTION_INFO.mIndex) = (ownerType, owner, Lies);
        Place = place;
    }

    /// <summary>
    /// Refers to the item inside the struct, without a copy.
    /// </summary>
    public ref readonly ITEM_FACTOR Item => ref look.mITEM_FACTOR;

    public override int Sort => ObjectSort.Item;

    public override ref G_ACTION_INFO Action => ref look.mG_ACTION_INFO;

    public bool IsFor(Person taker) => look.IsFor(taker.Name, taker.Info.mPartyName);

    public override void ShowTo(Player player) =>
        player.Tell(new InsertItemObjectMessage { ObjectIndex = Index, UniqueNumber = Unique, Object = look });

    public override void HideFrom(Player player) => player.Tell(new DeleteItemObjectMessage { ObjectIndex = Index, UniqueNumber = Unique });

    public override void Step(float seconds)
    {
        age += seconds;
        // The longer time is tested first, or it would never be reached for owned things. The
        // owner is cleared after 30 seconds, which also keeps that branch from running again; at
        // 90 the item goes.
        if (age > SecondsToLie) Zone!.Remove(this);
        else if (age > SecondsOfOwner && look.mOwnerType != ItemOwner.Anybody)
        {
            (look.mOwnerType, look.mOwnerName) = (ItemOwner.Anybody, "");
            Act(IsFree);
        }
    }
}
