/*
 * Builds a clipped, scrolling list of 10,000 entries from one row and compares frames in which it
 * rests with frames in which the focus moves on by one. The list asks for the number of entries
 * and has its rows filled through two callbacks, which Build sets before it starts the list. At
 * the end it prints how many rows there are and times a single jump to the last entry.
 */
using Vantor.Game;

namespace Vantor.Bench;

/// <summary>What a list of 10,000 entries costs that scrolls by one in each frame, and one that stands still.</summary>
public sealed class ListBenchmark : Benchmark
{
    const int Entries = 10_000, Shown = 10;

    /// <summary>
    /// Made beforehand, so that filling a row builds no string that would count among the measured
    /// bytes.
    /// </summary>
    readonly string[] titles = [.. Enumerable.Range(0, Entries).Select(static i => $"Entry {i}")];
    UIListView list = null!;

    public override void Run()
    {
        using var runtime = StartRuntime();
        Build();
        runtime.Frame();

        var still = Measure(() => runtime.Frame(), 1000);
        var entry = 0;
        var flung = Measure(() =>
        {
            // Moves on by one and goes from 9,999 back to 0, so the index stays valid for any
            // number of runs.
            list.SetFocusWithoutSpring(entry = (entry + 1) % Entries);
            runtime.Frame();
        }, 1000);
        Print("rows for 10,000 entries", list.GetList().Count, "");
        Print("frame without a change", still.Microseconds, "µs");
        Print("frame that goes on by an entry", flung.Microseconds, "µs");
        Print("bytes without a change", still.Bytes, "B");
        Print("bytes of going on by an entry", flung.Bytes, "B");
        // Timed once and without a frame, so this covers the call alone; a repeated jump would
        // find the list there already.
        Print("first to last entry at once", Time(() => list.SetFocusWithoutSpring(Entries - 1)) * 1000, "µs");
    }

    /// <summary>Makes a row as screens have them: a plate, a picture and two texts.</summary>
    void Build()
    {
        var root = new SceneObject("Interface") { Position = new(0, 10_000, 0), LocalScale = new(2f / Application.LogicalHeight) };
        var camera = Child(root, "CAMERA").Add<Camera>();
        (camera.IsOrthographic, camera.Near, camera.Far, camera.Layers) = (true, -10, 100, 1 << SceneLayer.Interface);
        // The visible part is 600 high, which is ten rows of 60.
        var panel = Child(root, "View").Add<Panel>();
        (panel.IsClipping, panel.ClipRegion) = (true, new(0, 0, 400, Shown * 60));
        panel.Object.Add<ScrollView>();

        var row = Child(panel.Object, "Row");
        var plate = row.Add<Sprite>();
        (plate.Width, plate.Height) = (400, 60);
        // The order of these children matters: the update callback below writes the title into
        // child 1.
        foreach (var part in new Widget[] { Child(row, "Picture").Add<Sprite>(), Child(row, "Title").Add<Label>(),
            Child(row, "Number").Add<Label>() })
            (part.Width, part.Height) = (80, 50);

        list = new UIListView { m_ItemList = panel.Object, m_Item = row };
        list.OnGetItemCount = static () => Entries;
        list.OnUpdateItem = (index, shown) => shown.Children[1].Get<Label>()!.Text = titles[index];
        // Comes last, when the list has its parent, its row and both callbacks.
        list.Init(0);
    }

    static SceneObject Child(SceneObject parent, string name)
    {
        var child = new SceneObject(name) { Layer = SceneLayer.Interface };
        child.SetParent(parent, keepWorldPlacement: false);
        return child;
    }
}
