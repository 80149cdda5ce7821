/*
 * Checks what widgets draw and how the controls built on them behave, from sprites and batches to
 * sliders, buttons, tweens, grids and anchors. A test builds a small tree on its own TestScreen,
 * changes it, lets frames pass with screen.Step and then reads the vertices, batches or positions.
 * Those are brought up to date by the frame, so a check without a step would see the old state,
 * except where a test calls Renew or Arrange itself. A visible sprite gives its panel four
 * vertices, which is how several tests count what is drawn.
 */
namespace Vantor.Engine.Tests;

public sealed class WidgetTests : IDisposable
{
    readonly TestScreen screen = new();

    public void Dispose() => screen.Dispose();

    [Fact]
    public void A_sprite_without_a_picture_draws_nothing_and_remembers_its_name()
    {
        var panel = screen.Panel("panel");
        var sprite = TestScreen.Plate(panel.Object, "sprite");
        var atlas = sprite.Atlas;
        Assert.Equal(4, Corners());

        sprite.SpriteName = "Unknown";
        Assert.Equal(0, Corners());
        sprite.Atlas = null;
        Assert.Equal(0, Corners());
        sprite.SpriteName = "White";
        // The name is set while there is no atlas. It shows nothing yet but must be kept, as the
        // atlas alone brings the picture back below.
        Assert.Equal(0, Corners());
        sprite.Atlas = atlas;
        Assert.Equal(4, Corners());
        Assert.Empty(screen.Complaints);

        int Corners()
        {
            screen.Step();
            return panel.Vertices.Length;
        }
    }

    [Fact]
    public void What_changes_is_seen_in_the_same_frame_and_what_is_equal_changes_nothing()
    {
        var panel = screen.Panel("panel");
        var row = TestScreen.Object(panel.Object, "row");
        var sprite = TestScreen.Plate(row, "sprite", width: 20, height: 10);
        screen.Step();
        // The first vertex is the lower left corner, half of 20 by 10 away from the middle. Once
        // the row moves by (100, 50) it lies at (90, 45).
        Assert.Equal(new(-10, -5), panel.Vertices[0].Position);

        row.LocalPosition = new(100, 50, 0);
        sprite.Color = new(1, 0, 0, 0.5f);
        screen.Step();
        Assert.Equal(new WidgetVertex(new(90, 45), new(0, 1), new Color(1, 0, 0, 0.5f).Packed), panel.Vertices[0]);

        var version = panel.Version;
        // These three set what is already there, so the version must stay the same and no vertices
        // are built anew. Moving the panel itself does not count either, as its vertices are
        // relative to it.
        sprite.Color = new(1, 0, 0, 0.5f);
        sprite.Width = 20;
        row.LocalPosition = new(100, 50, 0);
        panel.Object.LocalPosition = new(7, 7, 0);             // moves the whole batch
        screen.Step();
        Assert.Equal(version, panel.Version);
    }

    [Fact]
    public void Rows_are_drawn_with_one_call_for_each_texture_and_what_overlaps_keeps_its_order()
    {
        var panel = screen.Panel("panel");
        for (var i = 0; i < 20; i++)
        {
            // Rows are 50 high and 50 apart, so they touch without overlapping, and no icon
            // reaches into another row.
            var row = TestScreen.Plate(panel.Object, "row", y: i * 50, height: 50);
            TestScreen.Plate(row.Object, "icon", width: 30, height: 30).Atlas = TestScreen.White;
        }
        var (first, icon) = (Sprites("row")[0], Sprites("icon")[0]);
        // Sharing one atlas among the rows and another among the icons leaves two textures. As no
        // row covers a foreign icon, all rows can be drawn first and all icons after them, which
        // makes two batches of 40 sprites.
        foreach (var other in Sprites("row")) other.Atlas = first.Atlas;
        foreach (var other in Sprites("icon")) other.Atlas = icon.Atlas;
        screen.Step();
        Assert.Equal([first.Texture, icon.Texture], Panels.Batches.ToArray().Select(batch => batch.Texture));

        first.Object.LocalPosition = new(0, 70, 0);            // over the icon of the next row
        screen.Step();
        // As the last sibling the row must be drawn over that icon: it covers 45 to 95 and the
        // icon 35 to 65. It can no longer join the other rows, so it and its own icon need two
        // more batches.
        first.Object.SiblingIndex = 19;
        screen.Step();
        Assert.Equal([first.Texture, icon.Texture, first.Texture, icon.Texture], Panels.Batches.ToArray().Select(batch => batch.Texture));

        List<Sprite> Sprites(string name) => [.. panel.Object.GetAllBelow<Sprite>().Where(sprite => sprite.Object.Name == name)];
    }

    [Fact]
    public void Widgets_go_to_the_panel_that_their_object_was_moved_to()
    {
        var (one, other) = (screen.Panel("one"), screen.Panel("other"));
        var group = TestScreen.Object(one.Object, "group");
        TestScreen.Plate(group, "plate");
        screen.Step();
        Assert.Equal((4, 0), (one.Vertices.Length, other.Vertices.Length));

        // The plate itself is not touched. It has to notice that an object above it now hangs
        // under another panel, and leave the first one.
        group.SetParent(other.Object);
        screen.Step();
        Assert.Equal((0, 4), (one.Vertices.Length, other.Vertices.Length));

        group.Hide();
        screen.Step();
        Assert.Equal((0, 0), (one.Vertices.Length, other.Vertices.Length));
    }

    [Fact]
    public void A_widget_without_a_picture_may_change_after_many_others_have_gone()
    {
        var panel = screen.Panel("panel");
        TestScreen.Plate(panel.Object, "plate");
        screen.Step();
        var crowd = TestScreen.Object(panel.Object, "crowd");
        for (var i = 0; i < 20; i++) TestScreen.Plate(crowd, "plate");
        // Depth 1 puts the blank behind the crowd in drawing order, after 21 plates with 84
        // vertices. When the crowd is hidden 4 are left, so a place remembered from before would
        // lie past the end when the colour changes.
        var blank = TestScreen.Plate(panel.Object, "blank", depth: 1);
        blank.SpriteName = "";
        screen.Step();
        crowd.Hide();
        screen.Step();

        blank.Color = new(1, 0, 0);
        screen.Step();
        Assert.Equal(4, panel.Vertices.Length);
    }

    [Fact]
    public void A_slider_callback_may_set_the_value_again()
    {
        var track = TestScreen.Plate(screen.Panel("panel").Object, "track", width: 200);
        var slider = track.Object.Add<Slider>();
        slider.Foreground = TestScreen.Plate(track.Object, "foreground", width: 200);
        // The foreground lies on the track and would take the press away from the slider.
        slider.Foreground.Object.Get<BoxCollider>()!.IsEnabled = false;
        var calls = 0;
        slider.Changed.Add(() =>
        {
            calls++;
            // Setting the value inside the callback must not call it again, or the count below
            // would be 3 instead of 2.
            slider.Value = Math.Clamp(slider.Value, 0.1f, 0.9f);
        });

        // The track reaches from -100 to 100, so a press at 50 gives 150 / 200 = 0.75, and the
        // foreground takes that share of 200.
        screen.Press(50, 0);
        Assert.Equal(0.75f, slider.Value, 0.001);
        Assert.Equal(150, slider.Foreground.Width);
        // 199 / 200 = 0.995, which the callback brings down to 0.9.
        screen.Move(99, 0);
        Assert.Equal((0.9f, 2), (slider.Value, calls));

        slider.Value = 0.9f;
        // Neither the value it already has nor NaN changes anything, and so neither calls back.
        slider.Value = float.NaN;
        Assert.Equal((0.9f, 2), (slider.Value, calls));
        slider.Value = -5;
        Assert.Equal((0.1f, 3), (slider.Value, calls));
    }

    [Fact]
    public void A_button_shows_its_state_and_keeps_what_was_set_through_it()
    {
        var plate = TestScreen.Plate(screen.Panel("panel").Object, "plate");
        var button = plate.Object.Add<Button>();
        button.PressedSprite = "Down";
        var clicks = 0;
        button.Clicked.Add(() => clicks++);

        screen.Press(0, 0);
        Assert.Equal("Down", plate.SpriteName);
        // Letting go gives the plate back the sprite that it had before, though none was set as
        // the normal one.
        screen.Release();
        Assert.Equal(("White", 1), (plate.SpriteName, clicks));

        // What is set through the button has to outlast a press, which swaps the sprite and then
        // puts the normal one back.
        button.NormalSprite = "Red";
        button.NormalColor = new(1, 1, 0);
        screen.Click(0, 0);
        Assert.Equal(("Red", new Color(1, 1, 0)), (plate.SpriteName, plate.Color));

        button.IsEnabled = false;
        // A disabled button takes no click, so the count stays at 2 from the two clicks before.
        screen.Click(0, 0);
        Assert.Equal((button.DisabledColor, 2), (plate.Color, clicks));
    }

    [Fact]
    public void Models_lie_over_their_panel_or_where_a_widget_gave_them_its_place()
    {
        var panel = screen.Panel("panel");
        var (below, above) = (TestScreen.Plate(panel.Object, "below"), TestScreen.Plate(panel.Object, "above", depth: 2));
        // With the same atlas both plates could share a batch; it is the effect between them that
        // splits them.
        above.Atlas = below.Atlas;
        TestScreen.Plate(screen.Panel("nested", parent: panel.Object).Object, "nested");
        var (model, effect) = (Cube("model"), Cube("effect"));
        // Depth 1 places the effect between "below" at the default depth and "above" at 2, in a
        // batch of its own without a texture. The model has no such widget and goes with the
        // panel's last batch, still under the nested panel.
        effect.Object.Add<UIEffectWidget>().Depth = 1;
        screen.Step(2);

        Assert.Equal(["below", "", "above", "nested"], Panels.Batches.ToArray().Select(batch => batch.Texture is null ? "" : NameOf(batch)));
        Assert.Equal([effect], Panels.Batches[1].Renderers);
        Assert.Equal([model], Panels.Batches[2].Renderers);

        MeshRenderer Cube(string name)
        {
            var cube = TestScreen.Object(panel.Object, name);
            cube.LocalScale = new(50);
            var renderer = cube.Add<MeshRenderer>();
            // The mesh has no shape of its own, so its bounds are given by hand.
            renderer.Mesh = new(MeshShape.Empty) { Bounds = new(-Vector3.One, Vector3.One) };
            renderer.Material = new();
            return renderer;
        }

        // A batch starts at the first vertex of its first sprite. The panel is compared too, as
        // vertex numbers alone could match a sprite of the other panel.
        string NameOf(WidgetBatch batch) =>
            panel.Object.GetAllBelow<Sprite>().First(sprite => sprite.Panel == batch.Panel && sprite.FirstVertex == batch.FirstVertex).Object.Name;
    }

    [Fact]
    public void A_tween_runs_while_it_is_enabled_and_stays_at_its_end()
    {
        var tween = TestScreen.Object(screen.Root, "rod").Add<PositionTween>();
        tween.IsEnabled = false;
        (tween.To, tween.Duration) = (new(30, 0, 0), 1);
        screen.Step(5);
        Assert.Equal(0, At());

        tween.PlayForward();
        // Ten frames bring it 10 of the 30 units that take one second, so a frame lasts a
        // thirtieth of a second.
        screen.Step(10);
        Assert.Equal(10, At(), 0.01);
        tween.IsEnabled = false;
        screen.Step(5);
        Assert.Equal(10, At(), 0.01);

        tween.PlayForward();
        // It goes on from 10 and needs 20 more frames. The other ten must not carry it past 30,
        // and it switches itself off at the end.
        screen.Step(30);
        Assert.Equal((30, false), (At(), tween.IsEnabled));
        tween.PlayForward();
        screen.Step();
        Assert.Equal(30, At());

        tween.ResetToBeginning();
        (tween.Repeat, tween.IsEnabled) = (TweenRepeat.PingPong, true);
        // 30 frames there and 15 back: 30 - 15 = 15.
        screen.Step(45);
        Assert.Equal(15, At(), 0.01);

        float At() => tween.Object.LocalPosition.X;
    }

    [Fact]
    public void A_grid_leaves_out_hidden_cells_and_can_order_them_by_name()
    {
        var grid = TestScreen.Object(screen.Root, "grid").Add<Grid>();
        (grid.CellWidth, grid.CellHeight, grid.LineLength) = (10, 20, 2);
        foreach (var name in new[] { "c", "a", "d", "b" }) TestScreen.Object(grid.Object, name);
        grid.Object.Child("a")!.Hide();
        screen.Step();
        // Lines hold two cells and grow downwards. The hidden "a" takes no place, so "b" is third
        // and begins the second line.
        Assert.Equal("c 0 0, d 10 0, b 0 -20", Cells());

        grid.IsOrderedByName = true;
        grid.Object.Child("a")!.Show();
        // Arranging by name gives "a" the first place and "c" the third. The children keep their
        // order in the tree, which is why the text still starts with "c".
        grid.Arrange();
        Assert.Equal("c 0 -20, a 0 0, d 10 -20, b 10 0", Cells());

        string Cells() => string.Join(", ", grid.Object.Children.Where(cell => cell.IsActive)
            .Select(cell => $"{cell.Name} {cell.LocalPosition.X} {cell.LocalPosition.Y}"));
    }

    [Fact]
    public void A_cover_reaches_the_edges_of_a_window_with_an_odd_width()
    {
        var cover = TestScreen.Plate(screen.Panel("panel").Object, "cover");
        cover.Object.Add<ScreenCover>();
        App.Resize(1137, 640);
        screen.Step(2);
        // Width is in units and Scale turns it into pixels, so 1138 of them are needed.
        Assert.True(cover.Width * Glyphs.Scale >= 1137 + 1, "its middle can lie half a pixel aside");
    }

    [Fact]
    public void Anchors_hold_to_the_screen_s_edge_and_to_the_end_of_a_name()
    {
        var panel = screen.Panel("panel");
        panel.Object.LocalPosition = new(30, 0, 0);
        var map = TestScreen.Object(panel.Object, "map").Add<Anchor>();
        (map.Side, map.Offset) = (AnchorSide.TopRight, new(-50, -40));
        map.Renew();
        // The screen is 1280 by 720 units with its middle at 0, so its corner lies at (640, 360).
        // The place is local to the panel, hence the 30 that come off.
        Assert.Equal(new(640 - 30 - 50, 360 - 40), Place(map));

        App.Resize(1920, 720);
        screen.Step(2);
        Assert.Equal(new(960 - 30 - 50, 360 - 40), Place(map));

        App.Resize(1024, 768);                             // the width decides, and there is room above
        screen.Step(2);
        // 1024 / 1280 gives the scale of 0.8, and 768 / 0.8 = 960 units of height put the upper
        // edge at 480.
        Assert.Equal((new(640 - 30 - 50, 480 - 40), 0.8f), (Place(map), Glyphs.Scale));
        App.Resize(1920, 720);
        screen.Step(2);

        var name = TestScreen.Plate(panel.Object, "name", x: 100, width: 80);
        var icon = TestScreen.Object(panel.Object, "icon").Add<Anchor>();
        (icon.Beside, icon.Side, icon.Offset) = (name, AnchorSide.Right, new(12, 0));
        name.Width = 120;
        // The edge follows the new width: 100 + 120 / 2 + 12 = 172, where the old width of 80
        // would give 152.
        icon.Renew();
        Assert.Equal(new(100 + 60 + 12, 0), Place(icon));

        // Rounding lets the places be compared exactly in spite of small float errors.
        static Vector2 Place(Anchor anchor) =>
            new(MathF.Round(anchor.Object.LocalPosition.X, 2), MathF.Round(anchor.Object.LocalPosition.Y, 2));
    }
}
