using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The buttons that open the menu, or one of its pages at once.</summary>
public sealed partial class UIInGame
{
    /// <summary>The menu. It is made with the screen, as others open their windows through it.</summary>
    public UIMainMenu? Mainmenu { get; private set; }

    /// <summary>The character's window, as soon as it was made.</summary>
    public static UICharacterPanel? UICharPanel => UIController.Screen<UICharacterPanel>();

    /// <summary>Makes the character's window before anybody opens it.</summary>
    public void LoadCharacterPanle() => UIController.Load<UICharacterPanel>("UICharacter");

    /// <summary>Makes the menu, open at a page.</summary>
    /// <param name="isShortcut">1 when the bar shall lead back to the world.</param>
    public void openMainMenu(int type, int isShortcut)
    {
        Mainmenu = UIController.Load<UIMainMenu>("MainMenu");
        Mainmenu?.AddLoadCharacterPanel(UICharPanel);
        Mainmenu?.SetMenuPage(type, isShortcut, 0, 0, 0);
        Guide?.ResetGuide();
    }

    /// <summary>Opens the menu, or closes it from whatever page.</summary>
    public void OpenMainMenu()
    {
        Global.PLAY_UI_EFFECT_SOUND(Click);
        if (Mainmenu is not { } menu) openMainMenu((int)eMainMenu_TYPE.eNONE, 0);
        else if (menu.CurrActiveMenuType != eMainMenu_TYPE._MAX) menu.SetMenuClose();
        else
        {
            CloseAllMinimapMenu();
            menu.SetMenuOpen();
        }
    }

    /// <summary>Opens the map alone, without the menu.</summary>
    public void OpenMenuOnly()
    {
        Global.PLAY_UI_EFFECT_SOUND(Click);
        if (Mainmenu is { } menu) menu.SetMinimapOpen();
        else openMainMenu((int)eMainMenu_TYPE.eMiniMap, 0);
    }

    public void OpenInvenPanel()
    {
        Global.PLAY_UI_EFFECT_SOUND(Click);
        Mainmenu?.OpenCharacterPage();
    }

    public void OpenQuestList() => OpenPage(eMainMenu_TYPE.eQuestList, isShortcut: 0);
    public void OpenSkillMenu() => OpenPage(eMainMenu_TYPE.eSkill);
    public void OnClickShortCutCharacterMenu() => OpenPage(eMainMenu_TYPE.eCharacter);
    public void OnClickShortCutInvenMenu() => OpenPage(eMainMenu_TYPE.eInven);
    public void OnClickShortCutSkillMenu() => OpenPage(eMainMenu_TYPE.eSkill);
    public void OnClickShortCutShopMenu() => OpenPage(eMainMenu_TYPE.eShop);
    public void OnClickPartyMatching() => OpenPage(eMainMenu_TYPE.eTradeInven);

    /// <summary>Opens the bag; as long as it has no page of its own, the character's window shows it.</summary>
    public void OnClickBag() => OpenPage(UIMainMenu.Has(eMainMenu_TYPE.eInven) ? eMainMenu_TYPE.eInven : eMainMenu_TYPE.eCharacter);

    void OpenPage(eMainMenu_TYPE page, int isShortcut = 1)
    {
        Global.PLAY_UI_EFFECT_SOUND(Click);
        Setactivate(false);
        if (Mainmenu is { } menu) menu.SetMenuPage((int)page, isShortcut, 0, 0, 0);
        else openMainMenu((int)page, isShortcut);
    }
}
