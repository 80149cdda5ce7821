namespace Vantor.PracticeServer;

/// <summary>Letters bring things, which the character takes into its bag.</summary>
sealed partial class Player
{
    /// <summary>Takes a thing out of a letter. The answer is the same whether it worked: the client looks into the mailbox again.</summary>
    public void Handle(in MailboxToInventoryRequest request)
    {
        if (Account!.MailFor(Self.Name, request.Mail, Server.Now) is { } thing && IsInBag(request.InventorySlot))
        {
            ref var slot = ref Info.mInventoryInfo[request.InventorySlot];
            var isPile = slot.mIndex == thing.mIndex && Items.IsStacked(thing.mIndex)
                && slot.mDuplication + thing.mDuplication <= Items.LargestStack;
            if (slot.mIndex == 0 || isPile)
            {
                if (isPile) slot.mDuplication += thing.mDuplication;
                else slot.Assign(thing);
                Account.Discard(request.Mail);
                TellSlot(ItemChange.Gained, request.InventorySlot);
            }
        }
        Tell(new MailboxToInventoryAnswer());
    }

    public void Refuse(in MailboxToInventoryRequest _) => Tell(new MailboxToInventoryAnswer());

    [Command("sends you so many of an item by mail, from anybody you name")]
    public static void Mail(Player player, int item, int count = 1, string sender = "[GM_REWARD]")
    {
        if (!Items.Exists(item) || !player.Account!.Post(player.Self.Name, sender,
            Items.New(item, Math.Clamp(count, 1, Items.LargestStack)), player.Server.Now, title: "1"))
            player.Hear("There is no such item, or your mailbox is full");
    }
}
