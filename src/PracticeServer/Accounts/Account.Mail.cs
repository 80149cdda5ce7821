namespace Vantor.PracticeServer;

/// <summary>The mailbox of an account. Each letter is for one of its characters and brings one thing.</summary>
sealed partial class Account
{
    const int SecondsToFetch = 30 * 24 * 60 * 60;

    /// <summary>Puts a thing into the mailbox, with all that was done to it.</summary>
    /// <param name="sender">Somebody's name, or a tag that the client knows, as "[GM_REWARD]".</param>
    /// <returns>Whether there was a place. If not, the sender keeps the thing.</returns>
    public bool Post(string receiver, string sender, in ITEM_FACTOR item, int now, string title = "")
    {
        Clean(now);
        var place = Array.FindIndex(Info.mMailboxInfo, static mail => mail.mSender == "");
        if (place < 0 || sender == "") return false;
        Info.mMailboxInfo[place] = new()
        {
            mSender = sender,
            mTitle = title,
            mReceiver = receiver,
            mSendTime = now,
            mLimitTime = SecondsToFetch,
            mItemIndex = item.mIndex,
            mItemDuplication = item.mDuplication,
            mItemImprove = item.mImprove,
            mItemMelt = item.mMelt,
            mItemImproveSafeNum = item.mImproveSafeNum,
            mItemImproveSafeDate = item.mImproveSafeDate,
            mItemExperience = item.mExperience,
            mItemSocketInfo = [.. item.mSocketInfo],
        };
        return true;
    }

    /// <summary>What lies in a letter; nothing when there is none for that character.</summary>
    public ITEM_FACTOR? MailFor(string receiver, int place, int now)
    {
        if (place < 0 || place >= Info.mMailboxInfo.Length) return null;
        ref readonly var mail = ref Info.mMailboxInfo[place];
        if (mail.mSender == "" || mail.mReceiver != receiver || HasRunOut(mail, now)) return null;
        return Items.New(mail.mItemIndex, mail.mItemDuplication) with
        {
            mImprove = mail.mItemImprove,
            mMelt = mail.mItemMelt,
            mImproveSafeNum = mail.mItemImproveSafeNum,
            mImproveSafeDate = mail.mItemImproveSafeDate,
            mExperience = mail.mItemExperience,
            mSocketInfo = [.. mail.mItemSocketInfo],
        };
    }

    public void Discard(int place) => Info.mMailboxInfo[place].Initialize();

    public void RenameReceiver(string before, string after)
    {
        foreach (ref var mail in Info.mMailboxInfo.AsSpan())
            if (mail.mReceiver == before) mail.mReceiver = after;
    }

    public void DiscardMailsOf(string receiver)
    {
        foreach (ref var mail in Info.mMailboxInfo.AsSpan())
            if (mail.mReceiver == receiver) mail.Initialize();
    }

    void Clean(int now)
    {
        foreach (ref var mail in Info.mMailboxInfo.AsSpan())
            if (mail.mSender != "" && HasRunOut(mail, now)) mail.Initialize();
    }

    static bool HasRunOut(in MAILBOX_FACTOR mail, int now) => (long)mail.mSendTime + mail.mLimitTime <= now;
}
