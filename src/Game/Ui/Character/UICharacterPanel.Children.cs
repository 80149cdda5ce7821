namespace Vantor.Game;

/// <summary>
/// The screens that open over the window for what is done with a thing. Each is made from its layout when it is first needed; without
/// that layout nobody hears of its event, and buttons that would begin it do not show.
/// </summary>
public sealed partial class UICharacterPanel
{
    const float ChildUI_Z_POS = -1500;

    UIRecipe? uiRecipe, uiSiegeRecipe, uiLetterMixRecipe;
    UIJewelMelt? uiJewelMelt;

    /// <summary>The part of the window that sets jewels into things.</summary>
    public UIJewelManager? jewelManager { get; private set; }

    /// <summary>Whether there is a screen that sets jewels into things.</summary>
    public static bool CanSetJewels => AssetLoad.HasUIPrefab("UI_JEWEL_INFO");

    /// <summary>The screen where the soul animal is dressed, once it was opened.</summary>
    public UISoulAnimalEquipPanel? AnimalEquipPanel => UIController.Screen<UISoulAnimalEquipPanel>();

    /// <summary>The screen where the soul animal's gear is made better, once it was opened.</summary>
    public UISoulAnimalEquipEnhance? AnimalEquipEnhance => UIController.Screen<UISoulAnimalEquipEnhance>();

    public UIMainMenu? MainMenu => UIController.Screen<UIMainMenu>();

    /// <summary>Whether a soul animal's screen covers the character's model.</summary>
    public bool IsSubViewActive => AnimalEquipPanel is { Object.IsActive: true } || AnimalEquipEnhance is { Object.IsActive: true };

    void ListenForChildren()
    {
        if (AssetLoad.HasUIPrefab("UI_Recipe")) Listen(BCMsgID.UI_USE_RECIPE_ITEM, CreateUIRecipe);
        if (AssetLoad.HasUIPrefab("UI_Recipe_02")) Listen(BCMsgID.UI_USE_SIEGE_RECIPE_ITEM, CreateUISiegeRecipe);
        if (AssetLoad.HasUIPrefab("UI_JEWEL_MELT")) Listen(BCMsgID.UI_USE_JEWEL_LEVELUP, CreateUIJewelLevelUp);
        if (AssetLoad.HasUIPrefab("UIGacha_4item")) Listen(BCMsgID.UI_USE_LETTER_MIX_RECIPE_ITEM, CreateUILetterMix);
        if (AssetLoad.HasUIPrefab("UISoulAnimalEquip")) Listen(BCMsgID.UI_SOUL_ANIMAL_EQUIP_OPEN, Open_SoulAnimalEquip_Btn);
        if (AssetLoad.HasUIPrefab("UISoulAnimalEquipEnhance")) Listen(BCMsgID.UI_CLICK_EHANCE_BUTTON, OnClickEnhance);
    }

    /// <summary>Shows the child, which a popup that ended itself may have to become again.</summary>
    T? Child<T>(T? made, string layout, Action<T>? prepare = null) where T : Component
    {
        if (made.Exists())
        {
            made!.Object.Show();
            return made;
        }
        if (!AssetLoad.HasUIPrefab(layout) || AssetLoad.CreateUIPrefabLoad(layout) is not { } root) return null;
        if (root.Get<T>() is not { } child)
        {
            Log.Warning($"The layout {layout} is no {typeof(T).Name}");
            root.Destroy();
            return null;
        }
        VynGlue.AttachChild(root, Object, new(0, 0, ChildUI_Z_POS), Quaternion.Identity, Vector3.One);
        prepare?.Invoke(child);
        return child;
    }

    public void CreateUIRecipe(int itemIndex) => (uiRecipe = Child(uiRecipe, "UI_Recipe", Prepare))?.ActivateUI(itemIndex);

    public void CreateUISiegeRecipe(int itemIndex) => (uiSiegeRecipe = Child(uiSiegeRecipe, "UI_Recipe_02", Prepare))?.ActivateUI(itemIndex);

    public void CreateUILetterMix(int itemIndex) => (uiLetterMixRecipe = Child(uiLetterMixRecipe, "UIGacha_4item", Prepare))?.ActivateUI(itemIndex);

    static void Prepare(UIRecipe recipe) => recipe.Init();

    /// <param name="itemIndex">Despite its name: where the jewel lies.</param>
    public void CreateUIJewelLevelUp(int itemIndex)
    {
        uiJewelMelt = Child(uiJewelMelt, "UI_JEWEL_MELT");
        uiJewelMelt?.Init();
        uiJewelMelt?.ActivateUI(itemIndex);
    }

    public void OnClick_Jewel(bool isEquip, int itemSlotIndex)
    {
        jewelManager = Child(jewelManager, "UI_JEWEL_INFO", static jewels => jewels.Initialize());
        jewelManager?.ActivateUI();
        jewelManager?.SelectItem(isEquip, itemSlotIndex);
    }

    public void Open_SoulAnimalEquip_Btn(int slotIndex, int itemIndex)
    {
        S01_GLOBAL_OBJECT.Instance.PLAY_UI_EFFECT_SOUND(Click);
        UIController.Load<UISoulAnimalEquipPanel>("UISoulAnimalEquip")?.ActivateUI(slotIndex, itemIndex);
    }

    public void OnClickEnhance(int slotType, int invenIndex, int itemID)
    {
        const int wornByNone = -2;
        if (!UtilitySetting.IsCanEnhancedSoulAnimalEquip(itemID)) return;
        S01_GLOBAL_OBJECT.Instance.PLAY_UI_EFFECT_SOUND(Click);
        UIController.Load<UISoulAnimalEquipEnhance>("UISoulAnimalEquipEnhance")?.ActivateUI(wornByNone, invenIndex, itemID);
    }

    static bool IsShown(Component? child) => child.Exists() && child!.Object.IsActive;

    void CloseChildren()
    {
        CloseBoxes();
        if (IsShown(jewelManager)) jewelManager!.OnClose();
        // Screens that wait for an answer are closed here, as they never could be after the window has come back.
        foreach (var recipe in (ReadOnlySpan<UIRecipe?>)[uiRecipe, uiSiegeRecipe, uiLetterMixRecipe])
            if (IsShown(recipe)) recipe!.DeActivateUI();
        if (IsShown(uiJewelMelt)) uiJewelMelt!.OnClick_ForceClose();
        if (IsShown(AnimalEquipPanel)) AnimalEquipPanel!.OnClickClose();
        if (!IsShown(AnimalEquipEnhance)) return;
        AnimalEquipEnhance!.ForceCloseFlag = true;
        AnimalEquipEnhance.OnClickButton_Close();
    }
}
