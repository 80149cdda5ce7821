/*
 * Checks how a clipped panel scrolls under fingers, code, bars and springs, and how a few rows are
 * reused for a long list. The window is 200 high and stays in place: scrolling moves the panel up
 * and its clip offset down by the same amount. Rows are 50 high and fill the window from its upper
 * edge, so ten of them leave 500 - 200 = 300 to scroll. Touches step the host by themselves, while
 * throws and springs need further steps to go on.
 */
namespace Vantor.Engine.Tests;

public sealed class ScrollTests : IDisposable
{
    const int RowHeight = 50;

    readonly TestScreen screen = new();
    readonly ScrollView view;
    readonly Panel panel;

    /// <summary>A window of 300 by 200 at the middle of the screen.</summary>
    public ScrollTests()
    {
        panel = screen.Panel("list");
        (panel.IsClipping, panel.ClipRegion) = (true, new(0, 0, 300, 200));
        view = panel.Object.Add<ScrollView>();
    }

    public void Dispose() => screen.Dispose();

    void AddRows(int count)
    {
        // Row 0 has its middle at 75 and so its upper end at 100, the window's upper edge.
        for (var i = 0; i < count; i++)
            TestScreen.Plate(panel.Object, $"{i}", y: 75 - i * RowHeight, width: 300, height: RowHeight).Object.Add<DragHandle>();
    }

    /// <summary>Height of the content's upper end over the window's.</summary>
    float Scrolled => panel.Object.LocalPosition.Y;

    [Fact]
    public void Content_that_was_pulled_too_far_comes_back_to_its_exact_end()
    {
        AddRows(10);
        view.Rewind();
        Assert.Equal(0, Scrolled);

        screen.Press(0, 0);
        screen.Move(0, -60);
        // The content follows the finger past its end, though never further than the finger went.
        Assert.InRange(Scrolled, -60, -10);
        screen.Release();
        screen.Step(60);
        Assert.Equal(0, Scrolled);

        screen.Press(0, 0);
        // Pulls well beyond the 300 there are, so the way back is tested at the lower end too.
        for (var y = 40; y <= 400; y += 40) screen.Move(0, y);
        screen.Release();
        screen.Step(90);
        Assert.Equal(300, Scrolled, 0.01);                     // ten rows are 500 high, the window 200
        Assert.Equal(new(0, -300), panel.ClipOffset);
    }

    [Fact]
    public void A_finger_between_two_rows_scrolls_too()
    {
        var ground = screen.Panel("ground").Object;
        ground.Add<BoxCollider>().Size = new(300, 200, 0);
        ground.Add<DragHandle>();
        panel.Object.SetParent(ground);
        AddRows(10);
        // Row 1 reaches from 0 to 50. With its collider off, a touch at 25 falls through to the
        // ground, whose handle has to find the view among its children.
        panel.Object.Children[1].Get<BoxCollider>()!.IsEnabled = false;
        screen.Press(0, 25);
        screen.Move(0, 85);
        Assert.Equal(60, Scrolled);
    }

    [Fact]
    public void A_thrown_list_goes_on_and_a_touch_stops_it()
    {
        AddRows(100);
        // A hundred rows keep the end far away, so the bounds cannot be what stops the list.
        screen.Press(0, -90);
        for (var y = -60; y <= 60; y += 30) screen.Move(0, y);
        screen.Release();
        var atRelease = Scrolled;
        screen.Step(3);
        Assert.True(Scrolled > atRelease + 20);

        screen.Press(0, 0);
        var atTouch = Scrolled;
        // The finger is still down, and the list must not creep on beneath it.
        screen.Step(10);
        Assert.Equal(atTouch, Scrolled);
    }

    [Theory]
    [InlineData(10, 1, 300)]
    [InlineData(10, 0.5, 150)]
    [InlineData(2, 1, 0)]                                      // all in view
    [InlineData(0, 1, 0)]
    public void The_drag_amount_is_a_share_of_the_way(int rows, float amount, float scrolled)
    {
        AddRows(rows);
        // The bar is shorter than its full size just when there is something to scroll; two rows
        // are 100 high and leave nothing.
        view.VerticalBar = screen.Panel("bar").Object.Add<ScrollBar>();
        view.SetDragAmount(0, amount);
        Assert.Equal(scrolled, Scrolled, 0.01);
        Assert.Equal(scrolled > 0, view.VerticalBar.BarSize < 1);
    }

    [Fact]
    public void Code_moves_are_held_within_the_bounds()
    {
        AddRows(10);
        // The 50 to the side are dropped, as the rows are no wider than the window.
        view.MoveBy(new(50, 120));
        Assert.Equal(new(0, 120, 0), panel.Object.LocalPosition);
        view.MoveBy(new(0, 1000));
        Assert.Equal(300, Scrolled, 0.01);

        // Four rows remain, 200 high, which is all in view. A move by nothing is enough to bring
        // the content back within the new bounds.
        for (var i = 4; i < 10; i++) panel.Object.Child($"{i}")!.Hide();
        view.MoveBy(Vector2.Zero);
        Assert.Equal(0, Scrolled, 0.01);
    }

    [Fact]
    public void A_spring_ends_exactly_at_its_target_and_a_new_one_replaces_it()
    {
        AddRows(10);
        var finished = 0;
        SpringMover.Begin(panel.Object, new(0, 200, 0), 8, () => finished = 1);
        screen.Step(5);
        Assert.InRange(Scrolled, 1, 199);

        // The sum tells whether the first spring's callback ran: before this one it would give 3,
        // after it 1, and 2 means not at all.
        SpringMover.Begin(panel.Object, new(0, 120.5f, 0), 11, () => finished += 2);
        screen.Step(60);
        Assert.Equal(120.5f, Scrolled);
        Assert.Equal(-120.5f, panel.ClipOffset.Y, 0.001);
        Assert.Equal(2, finished);
    }

    [Theory]
    [InlineData(0, "")]
    [InlineData(1, "0")]
    [InlineData(3, "0 1 2")]
    [InlineData(50, "0 1 2 3 4 5", "22 23 24 25 26 27", "44 45 46 47 48 49")]
    public void Six_rows_show_any_number_of_entries(int entries, params string[] shown)
    {
        var list = TestScreen.Object(panel.Object, "rows", y: 75).Add<WrapList>();
        list.RowSize = RowHeight;
        for (var i = 0; i < 6; i++) TestScreen.Plate(list.Object, "row", width: 300, height: RowHeight);
        // Indices run downwards from 0, so entry 3 has index -3. Rows beyond the entries are
        // switched off, which matters when there are fewer than six.
        list.FillRow = (row, _, index) =>
        {
            row.Name = $"{-index}";
            row.IsActive = index <= 0 && -index < entries;
        };
        (list.LowestIndex, list.HighestIndex) = (1 - entries, 0);
        list.SortByNameAndWrap();
        screen.Step();

        for (var i = 0; i < shown.Length; i++)
        {
            // Three texts stand for the top, the middle and the end. With 50 entries the middle is
            // 1150 down, so rows 23 to 26 are in view, and the six rows carry 22 to 27.
            view.SetDragAmount(0, shown.Length > 1 ? i / 2f : 0);
            var rows = list.Object.Children.Where(row => row.IsActive).OrderByDescending(row => row.LocalPosition.Y);
            Assert.Equal(shown[i], string.Join(' ', rows.Select(row => row.Name)));
            Assert.All(rows, row => Assert.Equal(-RowHeight * int.Parse(row.Name), row.LocalPosition.Y));
        }

        var bar = view.VerticalBar = screen.Panel("bar").Object.Add<ScrollBar>();
        view.Rewind();
        // The assignment also changes what FillRow compares with, as it captured this parameter,
        // and it happens before Show fills the rows.
        list.Show(entries = 100);
        Assert.True(bar.BarSize < 1);
        list.Show(entries = 1);
        Assert.Equal(1, bar.BarSize);                          // there is nothing to scroll any more
    }
}
