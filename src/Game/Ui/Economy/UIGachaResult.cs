using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The table on which the cards of a box fall. None can be turned before all lie there.</summary>
public sealed class UIGachaResult : Component
{
    const int Dealt = 410;

    public UIGachaResultItem?[] Items = [];

    /// <summary>The box from which the cards come.</summary>
    public int resultBoxIndex { get; set; }

    /// <summary>How many cards have come to rest since all were turned at once.</summary>
    public int AppearItemCount { get; set; }

    public bool finishAnim { get; set; }

    public void ResetItems()
    {
        foreach (var card in Items)
        {
            card?.Init(this);
            card?.Object.Hide();
        }
    }

    public void OpenItems(List<UIGacha.ItemInfo> list)
    {
        finishAnim = false;
        StartRoutine(CheckOneGacha(resultBoxIndex) ? oneItemOpenBox(list) : C_OpenItem(list));
    }

    /// <summary>Lets the cards fall, the best one last.</summary>
    IEnumerator<Wait> C_OpenItem(List<UIGacha.ItemInfo> list)
    {
        yield return Wait.Seconds(0.2f);
        foreach (var (card, pause) in new[] { (1, 0.25f), (2, 0.5f), (0, 1) })
        {
            Deal(card, list[card]);
            yield return Wait.Seconds(pause);
        }
        finishAnim = true;
    }

    IEnumerator<Wait> oneItemOpenBox(List<UIGacha.ItemInfo> list)
    {
        yield return Wait.Seconds(0.3f);
        Deal(0, list[0]);
        yield return Wait.Seconds(1);
        finishAnim = true;
    }

    void Deal(int place, UIGacha.ItemInfo find)
    {
        if (Items.ElementAtOrDefault(place) is not { } card) return;
        card.Object.Show();
        card.SetIcon(find);
        card.DirectionAppear();
        S01_GLOBAL_OBJECT.Instance.PLAY_UI_EFFECT_SOUND(Dealt);
    }

    public void AllItemOpen()
    {
        if (!finishAnim || AppearItemCount < 1) return;                  // the cards would not hear it, and never again
        foreach (var card in Items) card?.ClickOpenCover();
        AppearItemCount = 0;
    }
}
