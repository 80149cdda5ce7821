namespace Vantor.Game;

/// <summary>The master shares out the gold of the guild. Members are paid one after the other; what could not be paid stays entered.</summary>
public sealed class UIGuildTaxPayment() : GuildMemberPopup<GuildTaxPaymentInfo>("UISiegeTaxPaymentItem")
{
    const float SecondsBetweenPayments = 0.1f;

    public Label? RewardLabel;

    /// <summary>The object that covers the popup while members are paid.</summary>
    public SceneObject? BlockObj;

    /// <summary>The members who are still to be paid.</summary>
    readonly Queue<(string Name, int Gold)> PaymentAllMemberInfos = [];

    bool isPaymentMembers, isPaid;

    protected override void Enabled()
    {
        base.Enabled();
        Listen(BCMsgID.SERVER_R_GUILD_SIEGE_REWARD_GOLD_SUCCESS, ServerPaid);
        Listen(BCMsgID.SERVER_R_GUILD_SIEGE_REWARD_SELECTED_MEMBER_GOLD_ADD, SelectedPaymentListAdd);
        Listen(BCMsgID.SERVER_R_GUILD_SIEGE_REWARD_SELECTED_MEMBER_GOLD_REDUCE, SelectedPaymentListReduce);
        Listen(BCMsgID.SERVER_R_GUILD_SIEGE_REWARD_SELECTED_MEMBER, OnSelectedPaymentItem);
    }

    /// <summary>Reads the members anew. Whoever is still there keeps what was entered for him.</summary>
    protected override void ReadMembers()
    {
        var before = Members;
        base.ReadMembers();
        foreach (var member in Members)
            if (before.Find(one => one.Nickname == member.Nickname) is { } known)
                (member.IsSelected, member.ReceiveToGold) = (known.IsSelected, known.ReceiveToGold);
        UpdateRows();
        RewardLabel?.Text = Format.Text("{0:n0}", Guild.mGoldSafe);
    }

    protected override void Fill(SceneObject row, GuildTaxPaymentInfo member) => row.Get<UiGuildTaxPaymentInfoItem>()?.SetItemInfo(member);

    protected override void Redraw(SceneObject row) => row.Get<UiGuildTaxPaymentInfoItem>()?.UpdateUI();

    // ---- how much, and for whom ----

    public void OnClickSelectAll() => Select(true);

    public void OnClickDeSelectAll() => Select(false);

    void Select(bool isSelected)
    {
        foreach (var member in Members) member.IsSelected = isSelected;
        OnClickResetGoldCounts();
    }

    public void OnClickResetGoldCounts()
    {
        foreach (var member in Members) member.ReceiveToGold = 0;
        UpdateRows();
    }

    /// <summary>Clears what was entered when others are selected: they begin anew together.</summary>
    void OnSelectedPaymentItem() => OnClickResetGoldCounts();

    void SelectedPaymentListAdd() => ChangeSelected(1);

    void SelectedPaymentListReduce() => ChangeSelected(-1);

    void ChangeSelected(int gold)
    {
        foreach (var member in Members)
            if (member.IsSelected) member.ReceiveToGold = Math.Max(0, member.ReceiveToGold + gold);
        UpdateRows();
    }

    // ---- paying ----

    public void OnClickConfirmPayment()
    {
        if (isPaymentMembers) return;
        var paid = Members.Exists(static member => member.IsSelected) ? Members.FindAll(static member => member.IsSelected)
            : Members.FindAll(static member => member.ReceiveToGold > 0);
        var sum = paid.Sum(static member => (long)member.ReceiveToGold);
        if (paid.Count == 0) Global.SHOW_MESSAGE_1(10665);
        else if (sum < 1 || Guild.mGoldSafe < 1) Global.SHOW_MESSAGE_1(10666);
        else if (sum > Guild.mGoldSafe) Global.SHOW_MESSAGE_1(10667);
        else
        {
            PaymentAllMemberInfos.Clear();
            foreach (var member in paid)
            {
                Log.Detail($"{member.Nickname} : {member.ReceiveToGold}금괴 지급 예정");
                PaymentAllMemberInfos.Enqueue((member.Nickname, member.ReceiveToGold));
            }
            SetPaying(true);
            StartRoutine(PaymentAllMemberItem());
        }
    }

    void SetPaying(bool isPaying)
    {
        isPaymentMembers = isPaying;
        BlockObj?.IsActive = isPaying;
    }

    /// <summary>Pays the members one after the other. The first whom the server refuses to pay, or who cannot be paid now, ends it.</summary>
    IEnumerator<Wait> PaymentAllMemberItem()
    {
        while (PaymentAllMemberInfos.TryPeek(out var next))
        {
            yield return Wait.Seconds(SecondsBetweenPayments);
            yield return Wait.Until(static () => !Network.mWaitForPacketResult);                 // the fight screen asks things, too
            isPaid = false;
            if (Network.T_GUILD_GOLD_BOX(next.Name, next.Gold)) yield return Wait.Until(static () => !Network.mWaitForPacketResult);
            if (isPaid) continue;
            SetPaying(false);
            Global.SHOW_MESSAGE_1(605000, Label.Escape(next.Name));                              // he could not be paid
            yield break;
        }
        Global.SHOW_MESSAGE_1(10664);
        SetPaying(false);
        Close();
    }

    void ServerPaid()
    {
        isPaid = true;
        if (PaymentAllMemberInfos.TryDequeue(out var paid) && Members.Find(member => member.Nickname == paid.Name) is { } member)
            (member.IsSelected, member.ReceiveToGold) = (false, 0);
        ReadMembers();
    }
}
