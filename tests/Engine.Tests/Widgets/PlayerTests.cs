/*
 * Checks the helpers with which tests act as a player: pressing what carries a certain text,
 * typing, dragging and reading the screen. The tests build small interfaces with moved and scaled
 * panels, act on them by text or object, and compare the touches noted or the position reached.
 */
namespace Vantor.Engine.Tests;

/// <summary>Proves that tests touch and read what a player would.</summary>
public sealed class PlayerTests : IDisposable
{
    readonly TestScreen screen = new();

    public void Dispose() => screen.Dispose();

    [Fact]
    public void A_button_is_found_by_what_stands_on_it_wherever_its_panel_went()
    {
        var outer = TestScreen.Object(screen.Root, "outer", 300, 100).Add<Panel>();
        var inner = TestScreen.Object(outer.Object, "inner", -40, 20).Add<Panel>();
        // Half the scale also halves the distances inside: near ends up at 300 - 40 + 100 = 360
        // from the middle and far at 160, so a search that ignored a parent would miss them.
        inner.Object.LocalScale = new(0.5f);
        var (near, far) = (TestScreen.Plate(inner.Object, "near", x: 200), TestScreen.Plate(inner.Object, "far", x: -200));
        foreach (var plate in new[] { near, far })
        {
            var caption = TestScreen.Object(plate.Object, "caption").Add<Label>();
            (caption.Text, caption.Depth) = ($"[C8502A]Go[-] {plate.Object.Name}", 1);
            plate.Object.Add<TouchLog>();
        }
        TouchLog.Read();

        // The caption is found by its plain text, without the colour codes in it.
        screen.Press("Go far");
        screen.Press(near.Object);
        Assert.Equal("far pressed, far released, far clicked, near pressed, near released, near clicked", TouchLog.Read());

        far.Object.Hide();
        screen.Reads("Go near");
        screen.ReadsNot("Go far");
    }

    [Fact]
    public void The_player_types_into_the_field_he_touched_and_drags_a_list_as_far_as_he_wants()
    {
        var panel = screen.Panel("panel");
        // At 250 the field lies above the list's window, which reaches up to 100.
        var field = TestScreen.Plate(panel.Object, "field", y: 250).Object;
        TestScreen.Object(field, "text").Add<Label>().Text = "Your name";
        field.Add<TextInput>();
        screen.Press("Your name");
        screen.Type("Baram");
        screen.Reads("Baram");

        var list = screen.Panel("list", parent: panel.Object);
        (list.IsClipping, list.ClipRegion) = (true, new(0, 0, 300, 200));
        list.Object.Add<ScrollView>();
        // Twenty rows of 100 start at the window's upper edge and leave 1800 to scroll, so a drag
        // of 300 stays within the bounds and is met exactly.
        for (var i = 0; i < 20; i++) TestScreen.Plate(list.Object, $"{i}", y: 50 - i * 100, width: 300).Object.Add<DragHandle>();
        screen.Drag(list.Object, 300);
        Assert.Equal(300, list.Object.LocalPosition.Y);
    }
}
