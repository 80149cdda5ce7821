/*
 * Counts through one number that stands for both page and language, and rebuilds the sheet
 * whenever it changes. Turn advances it, called by the timer or by Step, and Show clears the old
 * popups, switches the language and has Add place the new ones.
 */
namespace Vantor.Game;

/// <summary>
/// All questions beside each other, page by page and then in the next language: a page each second, until a click or the
/// space key turns them.
/// </summary>
public sealed class PopupSheet : Component
{
    const int Columns = 4, OnPage = 12;
    const float Size = 0.53f;

    static readonly int[] languages = [10, 23, 41, 30, 37];

    public Label? Title;

    readonly List<SceneObject> shown = [];
    int page;

    /// <summary>
    /// Rounds up, so 13 samples need two pages.
    /// </summary>
    static int Pages => (PopupSamples.All.Count + OnPage - 1) / OnPage;

    protected override void FirstRun()
    {
        Show();
        CallAfter(1, Turn, every: 1);
    }

    protected override void Step()
    {
        if (!Input.WasKeyPressed(Key.Space) && !Input.WasMousePressed(0)) return;
        // Only FirstRun starts the timer, so after the first press pages turn by hand alone.
        CancelCalls(Turn);
        Turn();
    }

    void Turn()
    {
        // With 5 pages, number 7 is the third page in the second language.
        page = (page + 1) % (Pages * languages.Length);
        Show();
    }

    void Show()
    {
        foreach (var popup in shown) popup.Destroy();
        shown.Clear();
        OptionData.Instance.OptionSetting.Language = languages[page / Pages];
        VynLocalization.Initialize();
        Title?.Text = $"{page % Pages + 1} / {Pages}  {VynLocalization.LangIDToExt(languages[page / Pages])}";
        foreach (var (name, ask) in PopupSamples.All.Skip(page % Pages * OnPage).Take(OnPage)) Add(ask);
    }

    void Add(PopupSamples.Sample ask)
    {
        if (AssetLoad.CreateUIPrefabLoad("UIPopUpCommon") is not { } popup) return;
        // The count of popups shown so far is the next place: the fifth goes to row 1, column 0,
        // at (-468, -10).
        var (row, column) = Math.DivRem(shown.Count, Columns);
        VynGlue.AttachChild(popup, Object, new((column - 1.5f) * 312, 210 - row * 220, 0), Quaternion.Identity, new(Size));
        popup.GetBelow<ScreenCover>()?.Object.Hide();
        ask(popup.Get<UIPopUpCommon>()!, static () => { });
        shown.Add(popup);
    }
}
