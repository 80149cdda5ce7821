/*
 * Fills one row per egg with its name, picture and the number carried, then hands the clicked
 * row's index to the trainer. `Open` keeps that trainer because the click only comes later.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Asks which egg shall lie on the cushion.</summary>
public sealed class UISoulAnimalSelectionPop : Component
{
    const int WhiteEggs = 405;

    public SceneObject?[] eggInfos = [];
    public Label?[] _itemTitles = [], _remainCounts = [];
    public Sprite?[] _itemSprites = [];

    UISoulAnimalTrainer? _uISoulAnimalTrainer;

    public void Open(UISoulAnimalTrainer uISoulAnimalTrainer)
    {
        _uISoulAnimalTrainer = uISoulAnimalTrainer;
        Object.Show();
        // Row i stands for item number `BrownEgg` + i, so the arrays must be in the order of the
        // item numbers.
        for (var i = 0; i < eggInfos.Length; i++) SetInfo(i, ItemNumber.BrownEgg + i);
        var hasWhite = S03_DATA_OBJECT.Instance.GET_CONTENTS_ACTIVE_DATA(WhiteEggs);
        SET_ACTIVE_GAMEOBJECT(hasWhite, eggInfos.ElementAtOrDefault(2));
        // While the third egg is hidden, the second stands at x -180 instead of 0.
        if (eggInfos.ElementAtOrDefault(1) is { } golden) golden.LocalPosition = new(hasWhite ? 0 : -180, 24, 0);
    }

    void SetInfo(int index, int egg)
    {
        var tables = S03_DATA_OBJECT.Instance;
        SET_LABEL_FIXCOLOR(_itemTitles.ElementAtOrDefault(index), tables.GET_NAME_WITH_ITEM_DATA(egg));
        if (_itemSprites.ElementAtOrDefault(index) is { } picture)
            picture.SpriteName = GET_ITEM_2DSPR_NAME(tables.GET_2D_DATA_NUMBERE_WITH_ITEM_DATA(egg));
        SET_LABEL(_remainCounts.ElementAtOrDefault(index), Format.Text("{0:n0}", Get_inventoryItemTotalAmount(egg)), Color.White);
    }

    public void OnClick_Select(int kind)
    {
        // Closes before reporting, because the trainer then asks a question in a popup of its own.
        Hide();
        _uISoulAnimalTrainer?.SetEggItemIndex(kind);
    }

    public void Hide() => Object.Hide();

    public void OnClick_Close() => Hide();
}
