/*
 * Lists the popup samples by name and asks the chosen one, while the other public methods each
 * raise one kind of message, gauge or screen. FirstRun gives the list its callbacks before Init,
 * and Ask finds the sample again through the row's name. Calls through Screens do nothing while
 * there is no controller.
 */
namespace Vantor.Game;

/// <summary>Lets a developer see every message and every question. Cancel or OK ends a question.</summary>
public sealed class NoticeStage : Component
{
    public UIListView Questions = new();

    /// <summary>The number that was entered last.</summary>
    public Label? Amount;

    static UIController? Screens => UIController.Instance;

    protected override void FirstRun()
    {
        Questions.OnGetItemCount = static () => PopupSamples.All.Count;
        Questions.OnUpdateItem = static (index, row) => row.GetBelow<Label>()?.Text = PopupSamples.All[index].Name;
        Questions.Init(0);
    }

    public void Ask(SceneObject row)
    {
        // The row's name must be the sample's index in digits, or int.Parse throws.
        if (Screens?.loadPopupObj() is { } popup) PopupSamples.All[int.Parse(row.Name)].Ask(popup, Screens.ClearPopup);
    }

    public void Say() => Global.SHOW_MESSAGE_1("The kettle is singing.");

    public void Warn() => Global.SHOW_MESSAGE_2("The tea is far too hot to drink.", Color.FromBytes(255, 96, 72, 255));

    /// <summary>
    /// The doubled backslash hands over a backslash and an n, not a line break.
    /// </summary>
    public void Announce() =>
        Global.SHOW_MESSAGE_3($"[C8502A]{Label.Escape("Baram")}[-] has brewed the finest jade leaf tea\\nthat was ever seen in the valley.");

    public void Tell() => Global.SHOW_MESSAGE_4("The house of tea closes at sunset.");

    public void Find() => Global.SHOW_ICON_MESSAGE(new()
    {
        sIconAtlas = "Norn_UI2_Atlas", sIconSprite = "UI_ICON_GOLD-COIN_40X40", sName = "A gold coin", sMessage = "lay at the bottom of the cup",
    });

    public void Steep() => Global.SHOW_GAUGE(12, "The tea is steeping");

    public void Count()
    {
        if (Amount is not null) UICalculator.Open(350, Amount);
    }

    public void Wait()
    {
        Screens?.SetActiveServerLoadingSequence(true);
        // Screens is read anew after three seconds, so the call goes to whichever controller is
        // there by then.
        CallAfter(3, static () => Screens?.SetActiveServerLoadingSequence(false));
    }

    public void Die() => BroadCastMessenger.Broadcast(BCMsgID.UI_DEAD);

    public void Leave() => Screens?.OpenQuitPopup();
}
