namespace Vantor.Game;

/// <summary>The details of a thing of every kind beside each other, page by page and then in the next language: a page each second.</summary>
public sealed class ThingSheet : Component
{
    const int Columns = 4, OnPage = 8;
    const float Size = 0.72f;

    static readonly int[] languages = [10, 23, 41, 30, 37];

    readonly List<SceneObject> shown = [];
    int page;

    static int Pages => (ThingSamples.All.Length + OnPage - 1) / OnPage;

    protected override void FirstRun()
    {
        var tables = S03_DATA_OBJECT.Instance;
        if (tables.mITEM_INFO.Count == 0) S05_PATCH_LOGIC.LoadData();
        tables.ArrItemAtlas = Array.ConvertAll(S03_DATA_OBJECT.ItemAtlasNames, AssetLoad.LoadUIAtlas);
        tables.LOAD_TextAtlas();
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
        foreach (var panel in shown) panel.Destroy();
        shown.Clear();
        OptionData.Instance.OptionSetting.Language = languages[page / Pages];
        VynLocalization.Initialize();
        for (var i = page % Pages * OnPage; i < Math.Min(page % Pages * OnPage + OnPage, ThingSamples.All.Length); i++) Add(i);
    }

    void Add(int number)
    {
        var (row, column) = Math.DivRem(shown.Count, Columns);
        if (AssetLoad.UIPrefabLoad("UICharacter")?.GetBelow<UIEquipmentInfo_new>() is not { } pattern) return;
        var panel = pattern.Object.Copy(Object);
        panel.SetLocal(new((column - 1.5f) * 312, 176 - row * 352, 0), Quaternion.Identity, new(Size));
        panel.Show();
        shown.Add(panel);
        if (panel.Get<UIEquipmentInfo_new>() is not { } details) return;
        details.Initialize();
        var (item, place) = (ThingSamples.All[number].Item, ThingSamples.All[number].WornAt);
        details.SetActivate(true, place is null ? 1 : 0, place ?? -1, place is null ? number : -1, S03_DATA_OBJECT.Instance.GetItemAtlas(item.mIndex), false);
    }
}
