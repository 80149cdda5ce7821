namespace Vantor.Game.Tests;

/// <summary>What was sent to the character gets into its bag, once.</summary>
public sealed class MailTests : IDisposable
{
    const int Herb = 23, Ring = 11003, TakeAll = 603803, Take = 603804;

    readonly TestGame game = TestGame.InTown(says: "//mail 11003 1; //mail 23 5; //mail 11005 1 Baekdu");

    public void Dispose() => game.Dispose();

    void Open()
    {
        UIController.Open<UIMail>("UIMail");
        game.StepUntil(static () => !S02_NETWORK_OBJECT.Instance.mWaitForPacketResult);
        game.Step(3);
    }

    int Letters => game.Server.Player.Account!.Info.mMailboxInfo.Count(static mail => mail.mSender != "");

    static int Count(int item) => UtilitySetting.Get_inventoryItemTotalAmount(item);

    [Fact]
    public void Letters_are_taken_one_by_one_or_all_at_once()
    {
        var (letters, herbs) = (Letters, Count(Herb));
        Open();
        game.Reads($"{letters}/50");
        game.Press(Take);
        game.StepUntil(() => Letters == letters - 1);
        game.Reads($"{letters - 1}/50");

        game.Press(TakeAll);
        game.StepUntil(() => Letters == 0);
        game.Reads(VynStringTable.Get(603802));                          // nothing is left
        Assert.True(Count(Ring) == 1 && Count(Herb) > herbs);
        Assert.Empty(game.Complaints);
    }

    [Fact]
    public void What_finds_no_room_stays_and_a_server_that_refuses_is_asked_once()
    {
        var letters = Letters;
        Open();
        foreach (ref var mail in game.Server.Player.Account!.Info.mMailboxInfo.AsSpan()) mail.mLimitTime = mail.mLimitTime == 0 ? 0 : 1;     // the server finds them too old
        game.Step(40);
        game.Press(TakeAll);
        game.Step(30);
        Assert.Single(game.Server.Requests<MailboxToInventoryRequest>());

        foreach (ref var mail in game.Server.Player.Account.Info.mMailboxInfo.AsSpan()) mail.mLimitTime = mail.mLimitTime == 0 ? 0 : 10_000;
        foreach (ref var slot in UtilitySetting.CurrentAvatar.mInventoryInfo.AsSpan()) (slot.mIndex, slot.mDuplication) = (13003, 1);
        UIController.Screen<UIMail>()!.OnClickRefresh();
        game.Step(5);
        game.Press(TakeAll);
        game.Reads(VynStringTable.Get(10388));
        Assert.Single(game.Server.Requests<MailboxToInventoryRequest>());
        Assert.Equal(letters, Letters);
    }
}
