namespace Vantor.Game;

/// <summary>Lets a developer see every kind of short message.</summary>
public sealed class NoticeStage : Component
{
    static S01_GLOBAL_OBJECT Global => S01_GLOBAL_OBJECT.Instance;

    public void Say() => Global.SHOW_MESSAGE_1("The kettle is singing.");

    public void Warn() => Global.SHOW_MESSAGE_2("The tea is far too hot to drink.", Color.FromBytes(255, 96, 72, 255));

    public void Announce() => Global.SHOW_MESSAGE_3($"[C8502A]{Label.Escape("Baram")}[-] has brewed the finest jade leaf tea\\nthat was ever seen in the valley.");

    public void Tell() => Global.SHOW_MESSAGE_4("The house of tea closes at sunset.");

    public void Find() => Global.SHOW_ICON_MESSAGE(new()
    {
        sIconAtlas = "Norn_UI2_Atlas", sIconSprite = "UI_ICON_GOLD-COIN_40X40", sName = "A gold coin", sMessage = "lay at the bottom of the cup",
    });

    public void Wait() => Global.SHOW_GAUGE(12, "The tea is steeping");

    public void Ask() => UIController.Instance?.SetActiveQAPopup(QA_POPUP_TYPE.CHANGE_LANGUAGE, "", Answer, Answer);

    void Answer() => UIController.Instance?.ClearPopup();
}
