namespace Vantor.Game.Tests;

/// <summary>The player brings the smith what he wears and carries.</summary>
public sealed class SmithTests : WindowTest
{
    const int Improve = 10497;
    const int Sword = 13003, Whetstone = 1019, Violet = 1021;

    static UIChar_Enhance Anvil => Page.EnhanceInfo!;

    static int Silver => Own.mInventorySilverMoney;

    static int Count(int item) => UtilitySetting.Get_inventoryItemTotalAmount(item);

    static int Power => S03_DATA_OBJECT.Instance.GET_ATTACK_POWER_WITH_MY_CHARACTER(ref Own, ref InGameManager.Instance!.Players[0]!.AvatarInfo);

    ref G_AVATAR_INFO Kept => ref game.Server.Player.Info;

    /// <summary>Touches something in a list of the smith's.</summary>
    void Lay(AnvilPanel panel, int material)
    {
        game.Step(2);
        game.Press(panel.ScrollView_Material!.ListView.GetList().Select(static row => row.m_GameObject!)
            .First(row => row.IsActiveInTree && row.Get<UIInvenItem>()!.GetCurrItemIndex == material));
    }

    /// <summary>Lets the hammer fall, and looks at the result until the player has seen it.</summary>
    string Strike(AnvilPanel panel, bool works)
    {
        game.Server.Player.SmithSucceeds = works;
        game.Press(panel.Object.Find("Strike"));
        game.StepUntil(() => panel.EnhanceResult!.Object.IsActive);
        game.Step(3);
        Assert.Equal(works, !panel.EnhanceResult!.Fail_Efect_Change!.IsActive);
        var told = $"{panel.EnhanceResult.LBLarge_Value_1!.Text} {panel.EnhanceResult.LBLarge_Value_2!.Text}";
        game.Press(603610);
        game.Step(2);
        Assert.False(panel.BlockObj!.IsActive);
        return told;
    }

    void Open(int button)
    {
        game.Press(button);
        game.Step(2);
    }

    [Fact]
    public void A_worn_sword_gets_better_for_stones_and_silver_until_the_stones_run_out()
    {
        OpenWindow("1019x3");
        game.Server.Player.AddSilver(1_000_000);
        game.Press(Page.Slots[EquipSlot.Weapon]!.Object);
        Open(Improve);
        var (silver, power) = (Silver, Power);

        Lay(Anvil, Whetstone);
        Assert.Equal(2, Anvil.ScrollView_Material!.GetEhanceMaterialAmount(Whetstone));
        Assert.Equal("0 [FFF392FF]3[-]", Strike(Anvil, works: true));
        Assert.Equal("3 [9C9C9CFF]3[-]", Strike(Anvil, works: false));
        Assert.True(Anvil.EnhanceButton!.IsActive);                      // the last stone lies there already
        Strike(Anvil, works: true);
        Assert.False(Anvil.EnhanceButton!.IsActive);

        Assert.Equal((0, silver - 3 * 5_000, 2), (Count(Whetstone), Silver, Own.mEquipInfo[EquipSlot.Weapon].mImprove));
        Assert.Equal((Silver, 2), (Kept.mInventorySilverMoney, Kept.mEquipInfo[EquipSlot.Weapon].mImprove));
        Assert.True(Power > power);
        Assert.Empty(game.Complaints);
    }
}
