/*
 * Checks what SceneObject.Copy carries over and what starts fresh. Row has a member for each case;
 * the test fills them on a template, copies it and looks at the Row of the copy.
 */
namespace Vantor.Engine.Tests;

public sealed class CopyTests : IDisposable
{
    sealed class Row : Component
    {
        public SceneObject? Icon, Elsewhere;
        public Row[] Others = [];
        public List<Entry> Entries = [];
        public int Count;
        /// <summary>
        /// The attribute goes to the backing field and makes the copy carry the value: Kept arrives
        /// as 4, while Passing, which lacks it, falls from 5 to 0.
        /// </summary>
        [field: Saved] public int Kept { get; set; }
        public int Passing { get; set; }
        /// <summary>
        /// A readonly field counts as working state, so the copy begins with its own empty list.
        /// </summary>
        public readonly List<int> Filled = [];
    }

    [LayoutData]
    sealed class Entry
    {
        public string Text = "";
        public SceneObject? Target;
    }

    readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    [Fact]
    public void References_inside_a_copied_tree_point_into_the_copy_and_working_state_is_fresh()
    {
        var outside = new SceneObject("outside");
        var template = SceneObject.NewTemplate("Row");
        var icon = SceneObject.NewTemplate("Icon");
        icon.SetParent(template);
        icon.Hide();
        icon.Layer = 8;
        var row = template.Add<Row>();
        row.Icon = icon;
        row.Elsewhere = outside;
        // The row refers to itself, so copying must cope with a circle and lead it to the twin.
        row.Others = [row];
        row.Entries.Add(new() { Text = "first", Target = icon });
        (row.Count, row.Kept, row.Passing) = (3, 4, 5);
        row.Filled.Add(1);

        var copy = template.Copy();
        var twin = copy.Get<Row>()!;

        Assert.Equal("Row copy", copy.Name);
        Assert.Same(copy.Child("Icon"), twin.Icon);
        Assert.False(twin.Icon!.IsActive);
        Assert.Equal(8, twin.Icon.Layer);
        Assert.Same(outside, twin.Elsewhere);
        Assert.Same(twin, Assert.Single(twin.Others));
        Assert.Same(twin.Icon, Assert.Single(twin.Entries).Target);
        Assert.Equal((3, 4, 0), (twin.Count, twin.Kept, twin.Passing));
        Assert.Empty(twin.Filled);

        // Entries must be copies as well; a shared Entry would change the template's text too.
        twin.Entries[0].Text = "changed";
        Assert.Equal("first", row.Entries[0].Text);
    }
}
