namespace Vantor.PracticeServer;

/// <summary>
/// How requests are refused whose answer says no by other means than the result 1. So the client is answered when nobody handles
/// a request yet, when it is not possible, and when something went wrong; else it would wait for good.
/// </summary>
sealed partial class Player
{
    public void Refuse(in ReviveRequest _) => Tell(new ActionRefusedMessage());

    // Answers to improvements, where 0 and 1 say that it worked.
    public void Refuse(in ItemImproveRequest _) => Tell(new ItemImproveAnswer { Result = 2 });
    public void Refuse(in ItemLevelUpRequest _) => Tell(new ItemLevelUpAnswer { Result = 0 });
    public void Refuse(in ItemMeltRequest _) => Tell(new ItemMeltAnswer { Result = 2 });
    public void Refuse(in SocketExtractRequest _) => Tell(new SocketExtractAnswer { Result = 2 });
    public void Refuse(in ItemLevelDownRequest _) => Tell(new ItemLevelDownAnswer { Result = 2 });
    public void Refuse(in FeedRequest _) => Tell(new FeedAnswer { Result = 0 });
    public void Refuse(in AnimalItemReinforceRequest _) => Tell(new AnimalItemReinforceAnswer { Result = -1 });
    public void Refuse(in UseInventoryItemRequest request)
    {
        const int notPossible = 1, notHandedOut = 2, notHere = 3;
        var slot = request.InventorySlot;
        Tell(new UseInventoryItemAnswer
        {
            Result = slot == FestivalGift || IsBox(slot) || IsSeal(slot) ? notHandedOut
                : IsInSlot(slot, returns) && IsBackHome ? notHere : notPossible,
            InventorySlot = slot,
            OtherSlot = request.OtherSlot,
        });
    }
    public void Refuse(in DayQuestRequest _) => Tell(new DayQuestMessage { Result = 1 });
    public void Refuse(in MarketSearchRequest _) => Tell(new MarketSearchEndAnswer());

    // The answer with the mailbox has no result, and says how it is.
    public void Refuse(in MailboxRequest _) => Tell(new MailboxAnswer { Account = Account!.Info });

    // Purchases: whatever is sold for money has one answer.
    public void Refuse(in BuyGoldRequest _) => RefusePurchase();
    public void Refuse(in BuyGoldOneStoreRequest _) => RefusePurchase();
    public void Refuse(in BuyGoldAppStoreRequest _) => RefusePurchase();
    public void Refuse(in BuyGoldCardRequest _) => RefusePurchase();
    public void Refuse(in CardUnpaidRequest _) => RefusePurchase();

    void RefusePurchase() => Tell(new BuyGoldAnswer { ResultType = 10 });

    // Requests without an answer of their own. This one changes nothing and lets the client go on.
    public void Refuse(in PartySummonAnswerRequest _) => Tell(Server.Vagabonds);
    public void Refuse(in GuildSummonAnswerRequest _) => Tell(Server.Vagabonds);
}
