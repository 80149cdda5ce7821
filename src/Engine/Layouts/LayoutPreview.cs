namespace Vantor.Engine;

/// <summary>
/// Shows one layout alone, for whoever draws it: hidden patterns of rows stand in their lists, and what the program
/// would fill has samples.
/// </summary>
public static class LayoutPreview
{
    /// <summary>The scene with the backdrop; its object "Stage" takes the layout.</summary>
    const string Scene = "PREVIEW";

    const string SampleSprite = "SymbolStar";
    const int CellsOfGrid = 8, MostRows = 20;

    /// <param name="name">Of a layout in the bundle of screens or among the resources, "UIMail"; "UIOption/Help" is one object in it, alone.</param>
    /// <param name="sources">The folder with the sources of all content: the layout comes from there, and again when it is saved.</param>
    /// <returns>Whether there is such a layout.</returns>
    public static bool Open(string name, string? sources = null)
    {
        var (layout, part) = (Read(name, sources), "");
        if (layout is null && name.LastIndexOf('/') is > 0 and var slash) (layout, part) = (Read(name[..slash], sources), name[(slash + 1)..]);
        if (layout is null || Resources.Load<SceneObject>("Scenes/" + Scene) is not { } backdrop) return false;

        var scene = backdrop.CopyTemplate();
        var shown = layout.CopyTemplate();
        if (part != "")
        {
            if (shown.Find(part) is not { } alone) return false;
            (var whole, shown) = (shown, alone);
            shown.SetParent(null, keepWorldPlacement: false);
            shown.LocalPosition = Vector3.Zero;
            whole.Destroy();
        }
        shown.SetParent(scene.Find("Stage"), keepWorldPlacement: false);
        shown.IsActive = true;
        RemoveGameClasses(shown);
        FillLists(shown);
        FillWidgets(shown);
        if (sources is not null) scene.Attach(new SavedLayout { Layout = name, Sources = sources });
        Scenes.Define(scene);
        Scenes.Load(scene.Name);
        return true;
    }

    static SceneObject? Read(string name, string? sources) => sources is not null ? new LayoutSources(sources).Read(name)
        : Resources.Load<SceneObject>($"uiprefab/{name}.prefab") ?? Resources.Load<SceneObject>(name);

    /// <summary>
    /// Takes out the components of the game, which expect a game around them. What the layout leaves out of them is told to its author; properties
    /// are filled while playing.
    /// </summary>
    static void RemoveGameClasses(SceneObject shown)
    {
        foreach (var component in shown.GetAllBelow<Component>())
        {
            var type = component.GetType();
            if (type.Assembly == typeof(LayoutPreview).Assembly) continue;
            var empty = LayoutMember.Of(type).Values.Where(member => member is { IsReference: true, IsField: true }
                && member.Get(component) is null);
            var names = string.Join(", ", empty.Select(static member => member.Name));
            if (names != "") Log.Info($"{component} has nothing for {names}");
            component.Destroy();
        }
    }

    static void FillLists(SceneObject list)
    {
        foreach (var child in list.Children.ToList())
        {
            FillLists(child);
            if (child.IsActive) continue;
            if (list.Get<Grid>() is not null) Repeat(child, CellsOfGrid, Vector3.Zero);
            else if (list.Get<Panel>() is { IsClipping: true } panel) FillWindow(panel, child);
        }
    }

    /// <summary>Fills the window with rows below each other, or beside each other when the view scrolls sideways.</summary>
    static void FillWindow(Panel panel, SceneObject row)
    {
        var (size, region) = (WidgetBounds.Of(row).Size, panel.ClipRegion);
        if (size.X <= 0 || size.Y <= 0) return;
        if (panel.Object.Get<ScrollView>()?.Movement == ScrollMovement.Horizontal)
        {
            row.LocalPosition = new(region.X + (size.X - region.Z) / 2, region.Y, 0);
            Repeat(row, (int)(region.Z / size.X) + 1, new(size.X, 0, 0));
        }
        else
        {
            row.LocalPosition = new(region.X, region.Y + (region.W - size.Y) / 2, 0);
            Repeat(row, (int)(region.W / size.Y) + 1, new(0, -size.Y, 0));
        }
    }

    static void Repeat(SceneObject pattern, int count, Vector3 step)
    {
        pattern.IsActive = true;
        for (var i = 1; i < Math.Min(count, MostRows); i++) pattern.Copy(pattern.Parent).LocalPosition += step * i;
    }

    /// <summary>Gives widgets a sample of their content. Only those with a name are filled by the program.</summary>
    static void FillWidgets(SceneObject shown)
    {
        var shownGoods = 0;
        foreach (var widget in shown.GetAllBelow<Widget>())
        {
            if (widget.Object.Name == widget.GetType().Name) continue;
            if (widget is Label { Text: "" } label) label.Text = SampleFor(label.Object.Name);
            if (widget is not Sprite { SpriteName: "" } sprite) continue;
            if (HoldsGoods(sprite.Object.Name) && AtlasOf($"uiprefab/{goods[shownGoods++ % goods.Length]}") is { } pictures) sprite.Atlas = pictures;
            sprite.Atlas ??= AtlasOf("Common");
            sprite.SpriteName = sprite.Atlas is { Sprites: [var picture, ..] } atlas && !atlas.Has(SampleSprite) ? picture.Name : SampleSprite;
        }
    }

    static Atlas? AtlasOf(string name) => Resources.Load<SceneObject>(name + ".prefab")?.Get<Atlas>();

    /// <summary>The atlases in which the game finds the pictures of weapons, clothes and other things that players own.</summary>
    static readonly string[] goods = ["WEAPONAtlas", "CLOTHAtlas", "JEWELRYAtlas", "EXTRAAtlas"];

    static bool HoldsGoods(string name) => name.Contains("Item") || name.Contains("Icon") || name.Contains("Picture");

    static string SampleFor(string name) => samples.First(sample => name.Contains(sample.Fragment)).Sample;

    /// <summary>Samples of texts, by what the name of a label contains.</summary>
    static readonly (string Fragment, string Sample)[] samples =
    [
        ("Name", "Baram"), ("Nick", "Baram"), ("Master", "Baram"),
        ("Level", "45"), ("Lv", "45"), ("Count", "12"), ("Time", "12:30"), ("Date", "12:30"),
        ("Cost", "1,250"), ("Price", "1,250"), ("Money", "1,250"),
        ("Gold", "1,250"), ("Silver", "1,250"), ("Point", "1,250"),
        ("Desc", "What is to be said stands here."), ("Msg", "What is to be said stands here."),
        ("", "Text"),
    ];
}
