/*
 * Compares prices shown in the smith's, jeweller's, saddler's and feeding windows with what is
 * really taken. A test prepares the player on the practice server, opens the window, reads the
 * number from its label, starts the work and waits for the result. The difference in the client's
 * purse or bag must then equal the number read. The price has to be read before the button is
 * pressed, because the purchase changes what the windows show.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>What a window says that something takes is what is taken, and what it promises is what comes of it.</summary>
public sealed partial class PriceTests : WindowTest
{
    /// <summary>
    /// These numbers complete the button names, such as DetailButton2 for Refine, and also choose
    /// the panel that is read afterwards.
    /// </summary>
    const int Improve = 0, Upgrade = 1, Refine = 2;                      // buttons beside a thing

    Player Player => game.Server.Player;

    static int Count(int item) => UtilitySetting.Get_inventoryItemTotalAmount(item);

    /// <summary>
    /// Takes the first run of digits and drops the commas, so "1,200" becomes 1200. A text without
    /// digits makes int.Parse throw, which fails the test.
    /// </summary>
    static int Number(string text) => int.Parse(Digits().Match(text).Value, NumberStyles.AllowThousands, CultureInfo.InvariantCulture);

    [GeneratedRegex("[0-9][0-9,]*")]
    private static partial Regex Digits();

    /// <summary>
    /// Rows that are not visible are passed over, and First throws if no visible row shows the
    /// item.
    /// </summary>
    static SceneObject Cell(UIListView list, int item) => list.GetList().Select(static row => row.m_GameObject!)
        .First(row => row.IsActiveInTree && row.Get<UIInvenItem>()!.GetCurrItemIndex == item);

    /// <summary>Lays a thing into the bag's first slot, as if it had been there all the time.</summary>
    void Bring(int item, int improve = 0, int melt = 0)
    {
        // Overwrites whatever lay in slot 0 on the server, so each round replaces the thing of the
        // round before. TellSlot then reports the slot to the client, and the steps give the news
        // time to arrive.
        Player.Info.mInventoryInfo[0] = Items.New(item) with { mImprove = improve, mMelt = melt };
        Player.TellSlot(ItemChange.Moved, 0);
        game.Step(3);
    }

    [Fact]
    public void The_smith_takes_the_stones_and_the_silver_that_his_panel_names()
    {
        const int noble = 13010, second = 13011, third = 13012, last = 13013;
        const int plain = 1019, blue = 1020, violet = 1021, amber = 1551, star = 1025, salt = 1048;
        OpenWindow($"23 {plain}x50 {blue}x50 {violet}x50 {amber}x50 {star}x50 {salt}x50", level: 146);
        Player.AddSilver(90_000_000);
        Player.IsLucky = false;
        OpenTab(0);
        // Each row gives the button, the thing, its improvement and melt, and the material it
        // should take. The material depends on the improvement too: the noble thing takes plain
        // stones at 38, blue ones at 41 and amber at 50.
        foreach (var (button, item, improve, melt, material) in new[]
        {
            (Improve, noble, 38, 0, plain), (Improve, noble, 41, 0, blue), (Improve, noble, 50, 0, amber), (Improve, third, 12, 0, violet),
            (Improve, last, 0, 0, plain), (Improve, last, 15, 0, violet), (Upgrade, second, 0, 0, star), (Upgrade, third, 0, 0, star),
            (Refine, noble, 0, 0, salt), (Refine, last, 0, 12, salt),
        })
        {
            Bring(item, improve, melt);
            Touch(item);
            game.Press(Details.Object.Find($"DetailButton{button}"));
            game.Step(3);
            AnvilPanel panel = button switch { Improve => Page.EnhanceInfo!, Upgrade => Page.UpwardInfo!, _ => Page.MeltInfo! };
            game.Press(Cell(panel.ScrollView_Material!.ListView, material));
            game.Step();
            // Only a StonePanel has a label for the number of stones; for another panel the text
            // falls back to "1", so exactly one piece must go.
            var named = (Number((panel as StonePanel)?.NeedMaterialCount?.Text ?? "1"), Number(panel.EnhanceCostLabel!.Text));
            var before = (Stones: Count(material), Silver: Own.mInventorySilverMoney);
            game.Press(panel.Object.Find("Strike"));
            // The strike has to finish before the bag and purse are compared; the result becoming
            // visible marks that moment.
            game.StepUntil(() => panel.EnhanceResult!.Object.IsActive);
            Assert.Equal(named, (before.Stones - Count(material), before.Silver - Own.mInventorySilverMoney));
            game.Press(603610);
            game.Step(2);
            game.Press(panel.ExitButton);
        }
        Assert.Empty(game.Complaints);
    }

    [Fact]
    public void Jeweller_and_saddler_take_the_money_that_they_name()
    {
        const int sword = 13008, jewel = 40103, hammer = 1052, gloves = 3701, awl = 2060, cut = 603422;
        OpenWindow($"{jewel}x3 {hammer} {gloves} {awl}", level: 100);
        Player.Wear(Player, sword, cut: 3);
        Player.AddSilver(900_000);
        Player.AddGold(900);

        OpenTab(3);
        Touch(jewel);
        game.Press(Details.Object.Find("DetailButton3"));
        game.Step(2);
        Pays(static () => Own.mInventorySilverMoney, Scenes.Find<UIJewelMelt>()!.lbMeltCost, () => game.Press(cut));
        // The jeweller's window is closed before the next one is opened, so that the following
        // presses reach the page behind it.
        Scenes.Find<UIJewelMelt>()!.OnClick_ForceClose();
        game.Step(2);

        game.Press(Page.Slots[EquipSlot.Weapon]!.Object);
        game.Step(2);
        game.Press(Page.jewelBtn);
        game.Step(2);
        game.Press(Window.jewelManager!.jewelSlotInfo[0]!.extractBtn);
        var question = Scenes.Find<UIPopUpCommon>()!;
        // This price is in gold, so the gold purse is watched here, while the other two payments
        // watch the silver.
        Pays(static () => Own.mGoldMoney, question.LBCenterMsg, () => game.Press(question.OKBtn));
        Window.jewelManager.OnClose();
        game.Step(2);

        OpenTab(1);
        Touch(gloves);
        game.Press(Details.Object.Find("DetailButton0"));
        game.Step(2);
        var anvil = UIController.ShownScreen<UISoulAnimalEquipEnhance>()!;
        game.Press(Cell(anvil.MaterialGrid!.ListView, awl));
        game.Step(2);
        Pays(static () => Own.mInventorySilverMoney, anvil.Norm_EnhanceCost, () => game.Press(anvil.Object.Find("Strike")));
    }

    void Pays(Func<int> purse, Label? price, Action begin)
    {
        // Label and purse are both read before the work begins. The wait ends when the purse
        // changes, so work that costs nothing never meets it, and a gain gives a negative
        // difference that fails.
        var (named, before) = (Number(price!.Text), purse());
        begin();
        game.StepUntil(() => purse() != before);
        Assert.Equal(named, before - purse());
    }

    /// <summary>The popup says how far an animal will have grown, which is half at the most.</summary>
    [Theory]
    [InlineData(EquipSlot.Pet, 1002, 1_000_000)]
    [InlineData(EquipSlot.Animal, 2601, 2_000_000)]
    [InlineData(EquipSlot.Animal, 2601, 90_000_000)]
    public void Feeding_costs_and_does_what_the_popup_says(int place, int animal, int experience)
    {
        OpenWindow($"{animal + 3} {animal + 3}", level: 100);
        Player.AddSilver(9_000_000);
        Player.Wear(Player, animal);
        // The food's number is the animal's plus 3, as 1005 for 1002. ToList fixes the slots now,
        // since they are used again after the server's records have changed.
        var food = Enumerable.Range(0, Own.mInventoryInfoSize).Where(slot => Own.mInventoryInfo[slot].mIndex == animal + 3).ToList();
        foreach (var slot in food)
        {
            Player.Info.mInventoryInfo[slot].mExperience = experience;
            Player.TellSlot(ItemChange.Moved, slot);
        }
        game.Step(3);
        game.Press(Page.Slots[place]!.Object);
        BroadCastMessenger.Broadcast(BCMsgID.UI_SOUL_ANIMAL_MERGE);
        game.Step(2);
        var popup = Scenes.Find<UIConsumePetAndAnimalPopup>()!;
        // Both pieces of food are chosen by broadcast instead of by pressing their cells.
        foreach (var slot in food) BroadCastMessenger<int, int, bool>.Broadcast(BCMsgID.UI_SELECT_CONSUME_PET_OR_ANIMAL, animal + 3, slot, true);
        var growth = popup.ExpLabel!.Text;
        Pays(static () => Own.mInventorySilverMoney, popup.CostLabel, () => game.Press(605444));
        // Reads the client's record of the worn animal after payment. Pet and animal have separate
        // calculations, and the text is compared at two decimals, just as the popup shows it.
        ref readonly var grown = ref Own.mEquipInfo[place];
        Assert.Equal(growth, Format.Text("{0:0.00}%", place == EquipSlot.Pet ? grown.Get_PetEXP() : grown.Get_AnimalEXP()));
    }
}
