using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>The choice of the fallen.</summary>
public sealed class HudDeathTests : HudTest
{
    /// <summary>Each way to return takes what it costs; nobody rises before his time.</summary>
    [Theory]
    [InlineData("Normal", 0, 0)]
    [InlineData("Expert", 1, 1106)]
    [InlineData("Perfect", 2, 1107)]
    public void The_dead_choose_how_to_return(string button, int kind, int price)
    {
        UtilitySetting.CurrentAvatar.mExperience = Served.Info.mExperience = 1_000_000;
        MeetMonster();
        Die();
        var popup = Scenes.Find<UIDeadPopup>()!;
        game.Press(popup.Object.Find(button));
        game.Step(5);
        Assert.Equal(0, Life);
        game.StepUntil(() => popup.normalReviveBtnCollider!.IsEnabled);
        game.Press(popup.Object.Find(button));
        game.StepUntil(static () => Life > 0);
        Assert.False(popup.Object.IsActive);
        Assert.Equal(kind, game.Server.LastRequest<ReviveRequest>().Kind);
        if (price != 0) Assert.Equal(0, UtilitySetting.Get_inventoryItemTotalAmount(price));
    }

    [Fact]
    public void An_outlaw_who_lost_his_potions_sees_it()
    {
        const int potion = 34;
        S02_NETWORK_OBJECT.Instance.T_SET_ITEM_HOTKEY(1, potion);
        var button = Hud.UIUseItem!.ItemHotkeyBtns[0]!;
        game.StepUntil(() => button.CurrHotKeyItemIndex == potion);
        Assert.NotEqual("", button.ItemCntLabel!.Text);
        foreach (ref var slot in Served.Info.mInventoryInfo.AsSpan())
            if (slot.mIndex != potion) slot.mIndex = 0;                                      // he has nothing else to lose
        Served.Info.mOutlawPoint = 1;
        MeetMonster();
        Die();
        Assert.Equal("", button.ItemCntLabel.Text);
    }

    /// <summary>The popup of death has a button for the chat, as it covers whatever else opens it.</summary>
    [Fact]
    public void The_dead_can_call_for_help()
    {
        MeetMonster();
        Die();
        game.Press(Scenes.Find<UIDeadPopup>()!.Object.Find("OpenChat"));
        game.Screen<UIChat>();
        game.Step(2 * FrameClock.FramesPerSecond);                                           // which the server counts down
        Assert.NotNull(UIController.ShownScreen<UIChat>());
    }

    [Fact]
    public void Who_is_not_revived_can_choose_again()
    {
        MeetMonster();
        Die();
        var popup = Scenes.Find<UIDeadPopup>()!;
        game.StepUntil(() => popup.expertReviveBtnCollider!.IsEnabled);
        foreach (ref var slot in Served.Info.mInventoryInfo.AsSpan()) slot.mIndex = 0;       // the server knows of no such thing
        game.Press(popup.Object.Find("Expert"));
        game.StepUntil(() => game.Server.Requests<ReviveRequest>().Any());
        game.StepUntil(() => popup.Object.IsActive);
        game.Press(popup.Object.Find("Normal"));
        game.StepUntil(static () => Life > 0);

        Die();
        Served.Rise(isHere: true);                                                           // somebody else brings him back
        game.StepUntil(() => !popup.Object.IsActive);
    }
}
