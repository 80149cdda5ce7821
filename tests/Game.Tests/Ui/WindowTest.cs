using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>The player stands in the town and handles things in his character's window.</summary>
public abstract class WindowTest : IDisposable
{
    protected const int PutOn = 600815, MainHand = 600816, Reserve = 600817, TakeOff = 600818, Use = 100416;

    protected TestGame game = null!;

    public void Dispose()
    {
        game.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static UICharacterPanel Window => UIController.Screen<UICharacterPanel>()!;

    protected static UIEquiment_new Page => Window.Equipment!;

    protected static UIEquipmentInfo_new Details => Page.equipmentItemInfo!;

    protected static ref G_AVATAR_INFO Own => ref UtilitySetting.CurrentAvatar;

    protected static int SlotOf(int item) => UtilitySetting.Get_InventoryInfoSlotIndex(item);

    /// <summary>Stands in the town with some things, and opens the character's window.</summary>
    /// <param name="things">Their numbers, as "23x5 11003".</param>
    protected void OpenWindow(string things, int level = 60)
    {
        game = TestGame.InTown(says: $"//level {level}; "
            + string.Join("; ", things.Split(' ').Select(static thing => "//item " + thing.Replace('x', ' '))));
        game.PressHud("MainMenu");
        game.Press("Character");
        game.Step(2);
    }

    /// <summary>Something else lies in a slot of the bag now: it was used up, found or lost.</summary>
    protected void Becomes(int slot, int item, int count = 1)
    {
        var player = game.Server.Player;
        player.Info.mInventoryInfo[slot] = item == 0 ? Items.None() : Items.New(item) with { mDuplication = count };
        player.TellSlot(ItemChange.Used, slot);
        game.Step(3);
    }

    protected void OpenTab(int tab) => game.Press(Page.Object.Find($"Tab{tab + 1}"));

    protected void Touch(int item)
    {
        game.Step();
        var cell = Page.ItemScrollView!.ListView.GetList().Select(static row => row.m_GameObject!)
            .First(row => row.IsActive && row.Get<UIInvenItem>()!.GetCurrItemIndex == item);
        game.Press(cell);
    }
}
