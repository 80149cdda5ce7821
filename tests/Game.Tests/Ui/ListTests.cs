/*
 * Drives a UIListView that shows a long list with a few reused rows, by dragging, by setting the
 * focus and by changing the number of entries. The constructor builds the clipped panel, its
 * scroll view and the plate that serves as the pattern for rows, and hands the list two callbacks:
 * one reads count, the other notes in filled which entry a row was given. Tests change count and
 * then call Fill or Refresh, since the list learns of a new number only through the callback.
 * SeesItsEntries compares the rows on the panel with those that the scroll position calls for.
 */
namespace Vantor.Game.Tests;

/// <summary>
/// A list of plates, three in a line of 100, in a window of 300 by 400. The window's middle is that of the screen.
/// </summary>
public sealed class ListTests : IDisposable
{
    const int Columns = 3, Size = 100, Height = 400, Second = FrameClock.FramesPerSecond;

    readonly TestGame game = new();
    readonly UIListView list = new();
    readonly Panel panel;
    /// <summary>
    /// Keyed by row object, so a reused row overwrites its former entry, and the size of the
    /// dictionary tells how many different rows were ever filled.
    /// </summary>
    readonly Dictionary<SceneObject, int> filled = [];
    int count;

    public ListTests()
    {
        Scenes.Load("NOTICES");
        game.Step(2);
        panel = Child(UIController.Instance!.Object, "View").Add<Panel>();
        (panel.Depth, panel.IsClipping, panel.ClipRegion) = (2000, true, new(0, 0, 300, Height));
        panel.Object.Add<ScrollView>();
        list.m_ItemList = panel.Object;
        list.m_Item = Plate(Size, Size);
        list.OnGetItemCount = () => count;
        list.OnUpdateItem = (index, row) => filled[row] = index;
    }

    public void Dispose() => game.Dispose();

    static SceneObject Child(SceneObject parent, string name)
    {
        var child = new SceneObject(name) { Layer = SceneLayer.Interface };
        child.SetParent(parent, keepWorldPlacement: false);
        return child;
    }

    SceneObject Plate(int width, int height)
    {
        var plate = Child(panel.Object, "Plate");
        (var sprite, plate.Add<BoxCollider>().Size) = (plate.Add<Sprite>(), new(width, height, 0));
        (sprite.Width, sprite.Height) = (width, height);
        plate.Add<DragHandle>();
        return plate;
    }

    void Fill(int entries)
    {
        count = entries;
        list.Init(0);
    }

    /// <summary>How far the list was scrolled.</summary>
    float Scrolled => panel.Object.LocalPosition.Y;

    /// <summary>Proves that every entry which belongs into the window stands there, once and filled, and nothing else.</summary>
    void SeesItsEntries()
    {
        var seen = list.GetList().Where(row => row.m_GameObject!.IsActive).ToDictionary(static row => row.m_Index, static row => row.m_GameObject!);
        var (first, last) = ((int)MathF.Floor(Scrolled / Size), (int)MathF.Ceiling((Scrolled + Height) / Size) - 1);
        for (var i = Math.Max(first, 0) * Columns; i < Math.Min((last + 1) * Columns, count); i++)
        {
            Assert.True(seen.TryGetValue(i, out var row), $"entry {i} is missing at {Scrolled}");
            Assert.Equal(($"{i}", i, new Vector3((i % Columns - 1) * Size, 150 - i / Columns * Size, 0)), (row.Name, filled[row], row.LocalPosition));
        }
        Assert.DoesNotContain(seen.Keys, index => index >= count);
        // Counts the panel's own children, so that a visible pattern plate or a leftover row of an
        // earlier Fill is noticed too.
        Assert.Equal(seen.Count, panel.Object.Children.Count(static row => row.IsActive));
        // The clipping has to move against the panel, or the window would scroll away together
        // with its content.
        Assert.Equal(-panel.Object.LocalPosition.Y, panel.ClipOffset.Y, 0.01f);
    }

    void Drag(float by)
    {
        // The touch starts 180 from the middle, on the side away from the movement. A drag of 360
        // thus ends 180 beyond the middle, and both ends lie inside the window, which reaches 200
        // each way.
        var start = App.ScreenSize / 2 - new Vector2(0, MathF.Sign(by) * 180);
        Input.BeginTouch(1, start);
        game.Step();
        for (var moved = 0f; moved < MathF.Abs(by); moved += 60)
        {
            Input.MoveTouch(1, start + new Vector2(0, MathF.Sign(by) * (moved + 60)));
            game.Step();
            SeesItsEntries();
        }
        Input.EndTouch(1);
        game.Step();
    }

    [Fact]
    public void The_grid_has_two_lines_more_than_the_window()
    {
        Fill(40);
        Fill(25);                                                    // the former rows are not seen even in this frame
        SeesItsEntries();
        // A width of 300 holds 3 plates and a height of 400 holds 4 lines, and two more lines make
        // 6 lines and 18 rows. The first plate has its centre half a plate inside the upper left
        // corner, at (-100, 150).
        Assert.Equal((3, 6, 18, new Vector3(-100, 150, 0), 200f),
            (list.m_columnCount, list.m_rowCount, list.m_MaxItemCount, list.m_InitPosition, list.m_InitBound));
        // 25 entries fill 8 lines and begin a ninth, and the begun line counts in full.
        Assert.Equal(900, list.GetContentsSize());
        Assert.Equal(Enumerable.Range(0, 18), list.GetList().Select(static row => row.m_Index));
        Assert.Null(list.GetItem(20));

        list.SetFocusWithoutSpring(25);                        // beyond the end
        // The contents of 900 less the window of 400 leave 500 as the farthest scroll. Row 25
        // exists because the last line has three places, but it stays hidden since there is no
        // such entry.
        Assert.Equal((500, 24, false), (Scrolled, filled[list.GetItem(24)!], list.GetItem(25)!.IsActive));
        SeesItsEntries();
    }

    [Fact]
    public void A_list_is_dragged_from_end_to_end_and_back_while_its_entries_change()
    {
        Fill(200);
        for (var i = 0; i < 40; i++)
        {
            Drag(360);
            // Takes one entry away, leaves the number alone, then adds one, in turn. After 40
            // rounds 199 entries are left, so the end that the list has to find is no longer the
            // one it started with.
            count += i % 3 - 1;
            list.Refresh(0);
            SeesItsEntries();
        }
        game.Step(3 * Second);
        Assert.Equal(list.GetContentsSize() - Height, Scrolled, 0.6f);
        SeesItsEntries();

        for (var i = 0; i < 40; i++) Drag(-360);
        game.Step(3 * Second);
        Assert.Equal(0, Scrolled, 0.6f);
        Assert.Empty(game.Complaints);
    }

    /// <summary>
    /// The expected place is the new length less the window: 290 entries make 97 lines, and 9700
    /// less 400 is 9300. Five entries make 200, which is shorter than the window, so the list
    /// returns to 0.
    /// </summary>
    [Theory]
    [InlineData(290, 9300)]              // the end came nearer
    [InlineData(60, 1600)]               // nothing that was seen is left
    [InlineData(5, 0)]
    [InlineData(0, 0)]
    public void A_view_behind_the_new_end_comes_back_to_it(int left, int scrolled)
    {
        Fill(300);
        list.SetFocusWithoutSpring(299);
        Assert.Equal(9600, Scrolled);
        count = left;
        list.Refresh(0);
        game.Step(2 * Second);
        Assert.Equal(scrolled, Scrolled);
        SeesItsEntries();
    }

    [Theory]
    [InlineData(4)]
    [InlineData(30)]
    public void A_refreshed_list_stays_where_it_is(int entries)
    {
        Fill(entries);
        for (var i = 0; i < 3; i++)
        {
            list.Refresh(0);
            game.Step(5);
            Assert.Equal(0, Scrolled);
        }
        // With 4 entries everything fits into the window, with 30 the list can really glide. The
        // place is read after two seconds, when the movement has ended, so that any later change
        // would come from Refresh.
        list.SetFocus(entries / 2);
        game.Step(2 * Second);
        var place = Scrolled;
        list.Refresh(0);
        game.Step(Second);
        Assert.Equal(place, Scrolled);
        SeesItsEntries();
    }

    [Fact]
    public void Ten_thousand_entries_are_passed_at_once_or_gliding()
    {
        Fill(10_000);
        list.SetFocusWithoutSpring(9_000);
        SeesItsEntries();
        // The jump over thousands of entries may use no more than the 18 rows of the grid.
        Assert.InRange(filled.Count, 1, 18);
        list.SetFocus(0);
        for (var i = 0; i < 3 * Second; i++)
        {
            game.Step();
            SeesItsEntries();
        }
        Assert.Equal(0, Scrolled);
    }

    [Fact]
    public void A_horizontal_list_fills_its_columns()
    {
        panel.Object.Get<ScrollView>()!.Movement = ScrollMovement.Horizontal;
        list.m_ItemPadding = new(20, 0);
        Fill(50);
        Assert.Equal((4, 4), (list.m_columnCount, list.m_rowCount));        // 300 / 120 is 2.5, which rounds to 2
        // A horizontal list fills downwards first: 4 rows, and 50 entries make 13 columns of 100
        // plus 20 padding. Entry 1 therefore stands below entry 0 and not beside it.
        Assert.Equal(13 * 120, list.GetContentsSize());
        Assert.Equal(new Vector3(-90, 50, 0), list.GetItem(1)!.LocalPosition);
        list.SetFocusWithoutSpring(49);
        // Scrolling to the right moves the panel to negative X, here to -1250, whereas a vertical
        // list moves to positive Y.
        Assert.Equal(-(13 * 120 - 10 - 300), panel.Object.LocalPosition.X);
        Assert.True(list.GetItem(49)!.IsActive);
    }

    [Fact]
    public void An_empty_list_says_so_until_it_has_an_entry()
    {
        var sign = Child(panel.Object, "EmptyList");
        list.EmptyList = sign.Add<Label>();
        Fill(0);
        Assert.True(sign.IsActive);
        count = 1;
        list.Refresh(0);
        Assert.False(sign.IsActive);
    }

    [Fact]
    public void What_cannot_be_laid_out_is_an_empty_list_and_a_word_in_the_log()
    {
        panel.ClipRegion = new(0, 0, 40, Height);
        Fill(5);
        // The width is put back so that the next Fill fails because of its item alone, which has
        // no size to lay out.
        panel.ClipRegion = new(0, 0, 300, Height);
        list.m_Item = Child(panel.Object, "Nothing");
        Fill(5);
        list.m_Item = Plate(0, 0);
        Fill(5);
        list.Refresh(0);
        list.SetFocus(3);
        Assert.Empty(list.GetList());
        Assert.Equal(2, game.Complaints.Count);                      // the same again is not said again
    }
}
