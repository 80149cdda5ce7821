using static Vantor.Game.UtilitySetting;
using Page = Vantor.Game.UtilitySetting.eMainMenu_TYPE;

namespace Vantor.Game;

/// <summary>The bar over the pages of the main menu: where one is, the way back, and what the character has.</summary>
public sealed partial class UITopMenu : UIObj
{
    /// <summary>What a page shows of the character's purse.</summary>
    enum Purse { Money, None, Eggs }

    const int Menu = 100111, Quests = 602001, Animals = 602004;

    /// <summary>
    /// What each page shows of the purse, and its title. One that says nothing about the purse leaves it as the page before showed it.
    /// </summary>
    static readonly Dictionary<Page, (Purse? Purse, int Title)> pages = new()
    {
        [Page.eNONE] = (Purse.Money, Menu),
        [Page.eCharacter] = (Purse.Money, 100112),
        [Page.eInven] = (Purse.Money, 100113),
        [Page.eSkill] = (Purse.None, 100114),
        [Page.eFriends] = (Purse.Money, 100115),
        [Page.eParty] = (Purse.Money, 100116),
        [Page.eSiegeResultPopup] = (Purse.None, 607032),
        [Page.eRanking] = (Purse.Money, 100647),
        [Page.eGuild] = (Purse.Money, 100104),
        [Page.eShop] = (Purse.Money, 100118),
        [Page.eMarket] = (Purse.Money, 100119),
        [Page.eSystemOption] = (Purse.Money, 100120),
        [Page.eQuestList] = (null, Quests),
        [Page.eMiniMap] = (Purse.Money, 100318),
        [Page.eEventPage] = (Purse.Money, 100648),
        [Page.eRaidCombine] = (null, 100649),
        [Page.eCombineCostume] = (Purse.Money, 100574),
        [Page.eSoulAnimalTrainer] = (Purse.Eggs, Animals),
        [Page.eCastleShop] = (null, 100650),
        [Page.eSoulAnimalEquip] = (Purse.Money, 100136),
    };

    public SceneObject? CashMoneyRoot, GameMoneyRoot, SoulAnimalEggRoot, NewSoulAnimalEggRoot, WhiteSoulAnimalEggRoot;
    public Label? LBCashMoney, LBGameMoney, SoulAnimalEggCntLabel, NewSoulAnimalEggCntLabel, WhiteSoulAnimalEggCntLabel;
    public Label? MenuNameLabel, LvInfoLabel, InvenSizeInfoLabel;
    public SceneObject? backBtn, exitBtn;

    /// <summary>The row in which money and eggs stand.</summary>
    public Grid? Values;

    /// <summary>The page that the bar names.</summary>
    public int CurrentActiveMenuIndex { get; private set; }

    Purse currActiveMenuPageType;

    static UIMainMenu? MainMenu => UIController.Screen<UIMainMenu>();

    public override void Initialize(int depth)
    {
        setLvLabel();
        setInvenSizeInfoLabel();
        SetMenuNameLabel((int)Page.eNONE, 0);
        base.Initialize(depth);
    }

    protected override void Enabled()
    {
        Listen(BCMsgID.UI_Open_Dead_Popup, Leave);
        Listen(BCMsgID.UI_REFRESH_AMOUNT_EGG, refresh_EggCount);
        Listen(BCMsgID.UI_INVENTORY_UPDATE, setInvenSizeInfoLabel);
        setLvLabel();
        setInvenSizeInfoLabel();
    }

    /// <param name="isShorcut">1: opened over the world, which the bar leads back to; -1: the page has a way out of its own, and needs no
    /// title.</param>
    public void SetMenuNameLabel(int menuIndex, int isShorcut)
    {
        var (purse, title) = pages.GetValueOrDefault((Page)menuIndex, (null, Menu));
        currActiveMenuPageType = purse ?? currActiveMenuPageType;
        CurrentActiveMenuIndex = menuIndex;
        var leadsOut = menuIndex == (int)Page.eNONE || isShorcut == 1;
        SET_ACTIVE_GAMEOBJECT(leadsOut, exitBtn);
        SET_ACTIVE_GAMEOBJECT(!leadsOut && isShorcut != -1, backBtn);
        ShowPurse();
        Write(MenuNameLabel, isShorcut == -1 ? "" : VynStringTable.Get(title));
    }

    void ShowPurse()
    {
        setMoneyLabels();
        SET_ACTIVE_GAMEOBJECT(currActiveMenuPageType != Purse.None, CashMoneyRoot);
        SET_ACTIVE_GAMEOBJECT(currActiveMenuPageType != Purse.None, GameMoneyRoot);
        var hasEggs = currActiveMenuPageType == Purse.Eggs;
        SET_ACTIVE_GAMEOBJECT(hasEggs, SoulAnimalEggRoot);
        SET_ACTIVE_GAMEOBJECT(hasEggs, NewSoulAnimalEggRoot);
        SET_ACTIVE_GAMEOBJECT(hasEggs && S03_DATA_OBJECT.Instance.GET_CONTENTS_ACTIVE_DATA(S14_CONTENTS_KEY.CONTENTS_KEY_405),
            WhiteSoulAnimalEggRoot);
        refresh_EggCount();
        Values?.ArrangeSoon();
    }

    public void refresh_EggCount()
    {
        Count(ItemNumber.BrownEgg, SoulAnimalEggRoot, SoulAnimalEggCntLabel);
        Count(ItemNumber.GoldenEgg, NewSoulAnimalEggRoot, NewSoulAnimalEggCntLabel);
        Count(ItemNumber.WhiteEgg, WhiteSoulAnimalEggRoot, WhiteSoulAnimalEggCntLabel);

        static void Count(int egg, SceneObject? root, Label? label)
        {
            if (root is { IsActive: true }) Write(label, $"{Get_inventoryItemTotalAmount(egg):n0}");
        }
    }

    /// <summary>Shows what the character has now.</summary>
    public void UpdateTopMenu()
    {
        setMoneyLabels();
        setLvLabel();
        setInvenSizeInfoLabel();
    }

    void setMoneyLabels()
    {
        Write(LBCashMoney, $"{CurrentAvatar.mGoldMoney:n0}");
        SetGameMoneyLabel(CurrentAvatar.mInventorySilverMoney);
    }

    public void SetGameMoneyLabel(int silverMoneyAmount) => Write(LBGameMoney, $"{silverMoneyAmount:n0}");

    void setLvLabel() => Write(LvInfoLabel, LevelAndRank(CurrentAvatar.mLevel));

    void setInvenSizeInfoLabel() => Write(InvenSizeInfoLabel, $"{GetOccupiedInventorySize()}/{CurrentAvatar.mInventoryInfoSize}");

    static void Write(Label? label, string text) => SET_LABEL(label, text, Color.White);

    /// <summary>Whether the bar must stay: the player has paid for what comes of the smith's blow, and would not see it.</summary>
    static bool IsHeld => UIController.ShownScreen<UICharacterPanel>()?.Equipment is { IsSmithAtWork: true };

    static void Leave() => MainMenu?.SetMenuClose();

    public void OnClickExitBtn()
    {
        if (!IsHeld) Leave();
    }

    public void OnClickBackBtn()
    {
        if (IsHeld) return;
        if (S01_GLOBAL_OBJECT.Instance.CheckTribeWarZone()) Leave();
        else MainMenu?.SetMenuBack();
    }
}
