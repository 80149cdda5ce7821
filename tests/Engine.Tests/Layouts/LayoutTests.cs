/*
 * Checks how layouts in XML become objects: how names fill fields, how events are parsed and
 * called, and how copies relate to their template. Load packs a layout into a bundle and returns
 * its template, which most tests copy before they look at MailScreen or MailRow. The class derives
 * from TestHost, so each test runs inside a host of its own and reads Complaints directly.
 */
namespace Vantor.Engine.Tests;

public sealed class LayoutTests : TestHost
{
    public enum Sorting { None, Newest }

    public sealed class MailScreen : Component
    {
        public Label? Title, Sender;
        public SceneObject? Search;
        public MailRow?[] Row = [];
        public List<Vector2> Places = [];
        public RowList Rows = new();
        public Sorting Sorting;
        public CallbackList OnOpen = new();

        public readonly List<string> Heard = [];

        /// <summary>
        /// The two forms of Open let the events show that the method is chosen by its arguments:
        /// Open calls this one, Open(3) the next.
        /// </summary>
        public void Open() => Heard.Add("open");
        public void Open(int number) => Heard.Add($"open {number}");
        public void Say(string text) => Heard.Add(text);
        public void Touch(SceneObject touched) => Heard.Add(touched.Name);
        public void Sort(Sorting sorting) => Heard.Add(sorting.ToString());
    }

    public sealed class MailRow : Component
    {
        public Label? Title;
        public int Number;
    }

    /// <summary>
    /// This is no component, so a layout fills it through an element named after the owner and its
    /// field, MailScreen.Rows.
    /// </summary>
    [LayoutData]
    public sealed class RowList
    {
        public SceneObject? Pattern;
        public float Gap;
    }

    /// <summary>
    /// The second layout is packed as Other.prefab, so that the first can copy it or refer to it by
    /// that name.
    /// </summary>
    static SceneObject Load(string layout, string other = "<Object/>") =>
        Bundle.Open("ui", TestBundle.Pack(("Mail.prefab.xml", layout), ("Other.prefab.xml", other))).Load<SceneObject>("Mail.prefab")!;

    [Fact]
    public void Parts_of_a_screen_fill_the_fields_of_their_names_and_each_copy_has_its_own()
    {
        var template = Load("""
            <MailScreen Search="Top/Find" Sorting="Newest" Places="1 2, 3 4" Layer="8">
              <MailScreen.Rows Pattern="Row0" Gap="2.5"/>
              <Object Name="Top">
                <Label Name="Title" Text="Mail"/>
                <Object Name="Find" At="10 20" Scale="2" Active="False"/>
              </Object>
              <MailRow Name="Row1"/>
              <MailRow Name="Row0"><Label Name="Title" Text="Hello"/></MailRow>
            </MailScreen>
            """);

        var screen = template.Copy().Get<MailScreen>()!;

        Assert.Equal("Mail", screen.Title!.Text);
        // Row1 comes first in the layout, so the places in the array follow the numbers in the
        // names and not the order of the elements.
        Assert.Equal(["Row0", "Row1"], screen.Row.Select(row => row!.Object.Name));
        Assert.Equal("Hello", screen.Row[0]!.Title!.Text);            // the nearest screen or row gets it
        // A single number as scale counts for all three axes, and the layer set on the screen
        // passes down to its parts.
        Assert.Equal((new Vector3(10, 20, 0), new Vector3(2), 8, false),
            (screen.Search!.LocalPosition, screen.Search.LocalScale, screen.Search.Layer, screen.Search.IsActive));
        Assert.Equal([new(1, 2), new(3, 4)], screen.Places);
        Assert.Equal((Sorting.Newest, 2.5f), (screen.Sorting, screen.Rows.Gap));
        // References must lead into the copy; one that still led to the template would have
        // another root.
        Assert.All([screen.Title.Object, screen.Row[1]!.Object, screen.Search, screen.Rows.Pattern!], part => Assert.Equal(screen.Object, part.Root));
        Assert.Null(screen.Sender);
        Assert.Empty(Complaints);
    }

    [Fact]
    public void A_list_of_references_keeps_a_place_for_what_does_not_exist_yet()
    {
        var screen = Load("""<MailScreen Row="Second, , First"><MailRow Name="First"/><MailRow Name="Second"/></MailScreen>""").Copy().Get<MailScreen>()!;

        // Names written out decide the order themselves, and the empty place between the commas
        // stays as null instead of closing up.
        Assert.Equal(["Second", null, "First"], screen.Row.Select(row => row?.Object.Name));
        Assert.Empty(Complaints);
    }

    [Fact]
    public void Events_call_in_order_and_read_what_they_hand_over_when_they_happen()
    {
        // Quotes protect the semicolon and brackets in Say's text from being read as the end of a
        // call. Names such as this, Row and Title.Text stand for objects or their members.
        var screen = Load("""
            <MailScreen OnOpen="Open; Open(3); Touch(this); Touch(Row); Say('a; b (c)'); Sort(Newest); Open(Row.Number); MailScreen.Say(Title.Text)">
              <MailRow Name="Row" Number="1"/>
              <Label Name="Title" Text="before"/>
            </MailScreen>
            """).Copy().Get<MailScreen>()!;
        // Changed after the copy was made: had the values been read while loading, the events
        // would give 1 and "before".
        screen.Object.GetBelow<MailRow>()!.Number = 7;
        screen.Title!.Text = "after";

        screen.OnOpen.Run();

        Assert.Equal(["open", "open 3", "Mail copy", "Row", "a; b (c)", "Newest", "open 7", "after"], screen.Heard);
        Assert.Empty(Complaints);
    }

    [Fact]
    public void Texts_with_a_number_speak_the_language_of_the_moment_in_which_a_copy_appears()
    {
        var template = Load("""
            <Object>
              <Label Text="#7"/>
              <TextInput TypedColor="FFFFFF"><Label Text="#8"/></TextInput>
              <Label Text="#c"/>
            </Object>
            """);

        Assert.Equal("Mail, Name, #c", Shown("Mail", "Name"));
        Assert.Equal("편지, 이름, #c", Shown("편지", "이름"));

        string Shown(string mail, string name)
        {
            (Texts[7], Texts[8]) = (mail, name);
            return string.Join(", ", template.Copy().GetAllBelow<Label>().Select(label => label.Text));
        }
    }

    [Fact]
    public void A_layout_builds_on_others_and_refers_to_them()
    {
        var screen = Load(
            """<MailScreen Search="Other.prefab"><Object Name="Gate" Copy="Other.prefab" Layer="Water"/><MailRow Name="Row0" Title="Gate/Wing/Sign"/></MailScreen>""",
            """<Object><Object Name="Wing"><Label Name="Sign" Text="Closed"/></Object></Object>""").Copy().Get<MailScreen>()!;

        // Title is set on the row but its path starts at the screen: Gate is the copied layout,
        // Wing and Sign lie inside it.
        Assert.Equal("Closed", screen.Row[0]!.Title!.Text);
        Assert.Equal(screen.Object, screen.Row[0]!.Title!.Object.Root);
        Assert.Equal(SceneLayer.Water, screen.Row[0]!.Title!.Object.Layer);
        // A bare reference gives the other layout's template itself, whereas Copy makes its
        // objects part of this screen.
        Assert.True(screen.Search!.IsTemplate);
        Assert.Empty(Complaints);
    }

    [Fact]
    public void Disabled_components_stay_disabled_in_copies()
    {
        // With adds a second component to the label's object, and the prefix BoxCollider. directs
        // the setting to that one alone.
        var copy = Load("""<Label With="BoxCollider" BoxCollider.IsEnabled="False"/>""").Copy();

        Assert.True(copy.Get<Label>()!.IsRunning);
        Assert.False(copy.Get<BoxCollider>()!.IsRunning);
    }
}
