namespace Vantor.Game;

/// <summary>
/// The character's window with all its pages, and then the details of a thing of every kind beside each other; page by page and in one
/// language after the other, a page each second.
/// </summary>
public sealed class ThingSheet : Component
{
    const int OnPage = 3, Windows = 7;

    static readonly int[] languages = [10, 23, 41, 30, 37];

    readonly List<SceneObject> shown = [];
    int page;

    static int Pages => Windows + (ThingSamples.All.Length + OnPage - 1) / OnPage;

    protected override void FirstRun()
    {
        if (S03_DATA_OBJECT.Instance.mITEM_INFO.Count == 0) S05_PATCH_LOGIC.LoadData();
        S10_LOADING_LOGIC.setItemAtlas();
        ThingSamples.Give();
        Show();
        CallAfter(1, Turn, every: 1);
    }

    void Turn()
    {
        page = (page + 1) % (Pages * languages.Length);
        Show();
    }

    void Show()
    {
        foreach (var panel in shown)
        {
            panel.Hide();                                        // or it would still be drawn once
            panel.Destroy();
        }
        shown.Clear();
        OptionData.Instance.OptionSetting.Language = languages[page / Pages];
        VynLocalization.Initialize();
        var first = (page % Pages - Windows) * OnPage;
        if (first < 0) AddWindow(page % Pages);
        else
        {
            for (var i = first; i < Math.Min(first + OnPage, ThingSamples.All.Length); i++) AddDetails(i);
            Arrange();
        }
    }

    /// <summary>Puts the panels beside each other, in the middle of the screen.</summary>
    void Arrange()
    {
        const float step = 420;
        var cards = shown.Select(static panel => panel.Get<UIEquipmentInfo_new>()?.Card).OfType<Sprite>().ToList();
        var top = cards.Max(static card => card.Height) / 2f;
        for (var i = 0; i < cards.Count; i++)
            cards[i].Object.Parent!.LocalPosition = new((i - (cards.Count - 1) / 2f) * step, top - cards[i].Object.LocalPosition.Y, 0);
    }

    /// <param name="view">The gear, the same with the details of a thing, the values, and the four tabs of skills.</param>
    void AddWindow(int view)
    {
        if (AssetLoad.CreateUIPrefabLoad("UICharacter") is not { } layout || layout.Get<UICharacterPanel>() is not { } window) return;
        VynGlue.AttachChild(layout, Object);
        shown.Add(layout);
        window.Initialize(depth: 2);
        window.ActivateUI();
        if (view == 1)
        {
            window.Equipment?.OnSelectInvenItem(0, -1, Array.FindIndex(ThingSamples.All, static sample => sample.WornAt is null));
            window.CharModel?.Activate(false);                   // the details find only a window that is registered
        }
        if (view == 2) window.TurnTo(1);
        if (view <= 2) return;
        window.TurnTo(2);
        window.Skill?.changeStep(view - 3);
        if (view == 3) window.Skill?.SetSkillInfo(1, 1);
    }

    void AddDetails(int number)
    {
        if (AssetLoad.UIPrefabLoad("UICharacter")?.GetBelow<UIEquipmentInfo_new>() is not { } pattern) return;
        var panel = pattern.Object.Copy(Object);
        panel.SetLocal(default, Quaternion.Identity, Vector3.One);
        panel.Show();
        shown.Add(panel);
        if (panel.Get<UIEquipmentInfo_new>() is not { } details) return;
        details.Initialize();
        var (item, place) = (ThingSamples.All[number].Item, ThingSamples.All[number].WornAt);
        details.SetActivate(true, place is null ? 1 : 0, place ?? -1, place is null ? number : -1,
            S03_DATA_OBJECT.Instance.GetItemAtlas(item.mIndex), false);
    }
}
