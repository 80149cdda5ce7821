/*
 * Writes layouts, templates and effects as XML into a temporary content folder, builds them and
 * checks the finished XML or the reported mistakes. The constructor lays down the templates Plate
 * and Big, and Pictures supplies the texts, the atlas and the model that layouts refer to. Tests
 * call Write, then Build, and then look into a bundle with Read or catch the ContentError.
 */
using System.IO.Compression;
using System.Xml.Linq;
using Vantor.ContentArt.Modelling;

namespace Vantor.ContentBuilder.Tests;

public sealed class LayoutBuildTests : IDisposable
{
    /// <summary>Stands for the atlases, models and texts that others make.</summary>
    sealed class Pictures : Recipe
    {
        public override IEnumerable<string> Sources => [];

        public override void Make(ContentOutput output)
        {
            // Text 7 is the only one, so #8 is a mistake. The Russian version is longer, which is
            // why it is the one that gets cut in the theory below.
            output.Add(Texts.Bundle, "str_table_eng.csv", "id,text\n7,Close\n");
            output.Add(Texts.Bundle, "str_table_rus.csv", "id,text\n7,[C8502A]Закрыть[-]\n");
            output.Add(ContentOutput.Resources, "Common.png", "");
            // Button is the only sprite of the atlas, so Buton can be answered with a suggestion.
            output.Add(ContentOutput.Resources, "Common.prefab.xml",
                """<Atlas Texture="Common.png"><Atlas.Sprites><AtlasSprite Name="Button"/></Atlas.Sprites></Atlas>""");
            output.Add(ContentOutput.Resources, "Gate.prefab.glb", GltfFile.Write(new ModelNode("Gate").Add(new ModelNode("Wing"))));
        }
    }

    readonly string folder = Directory.CreateTempSubdirectory("vantor-layouts-").FullName;

    public LayoutBuildTests()
    {
        // Attributes of Template are parameters with their defaults. With a Width of 300 the label
        // gets 300 - 20 = 280 and stands at -(300 / 3) = -100. An empty Close drops the sprite
        // Close. As gives the label a name for outside attributes such as Caption.FontSize; the
        // slots take the children and the part Plate.Foot.
        Write("templates/Plate", """
            <Template Text="" Width="100" Close="">
              <Sprite Atlas="Common" SpriteName="Button" Width="{Width}">
                <Label As="Caption" Text="{Text}" Width="{Width - 20}" At="{-(Width / 3)} 0"/>
                <Sprite If="{Close}" Name="Close"/>
                <Slot/>
                <Object Name="Foot"><Slot Name="Foot"/></Object>
              </Sprite>
            </Template>
            """);
        // A template made of a template: it passes on the text with a "!" and hands its own
        // children to the Slot of Plate.
        Write("templates/Big", """<Template Text="none"><Plate Text="{Text}!" Width="300" Caption.FontSize="40"><Slot/></Plate></Template>""");
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Templates_take_parameters_children_and_attributes_for_their_elements()
    {
        // {0} is no parameter and has to survive for the game, whereas {i} counts the repeats from
        // 0. With, At and Caption.Name go through Big and Plate to the elements that Plate ends
        // in.
        Write("layouts/mail/Mail", """
            <Big Text="Mail {0}" With="BoxCollider" At="1 2" Caption.Name="Title">
              <Plate Name="Row{i}" Repeat="2" At="0 {i * -40}"/>
              <Plate.Foot><Label Name="Count" Text="#7"/></Plate.Foot>
            </Big>
            """);

        Write("layouts/Blink.anim", """<MotionClip><ClipCurve Value="Label.Alpha" Keys="0: 1, 1: 0"/></MotionClip>""");

        Build();

        var screen = Read("uiprefab", "Mail.prefab.xml");
        // Layer stands in none of the sources above; the build adds it.
        Assert.Equal("Sprite 300 1 2 BoxCollider 8",
            string.Join(' ', screen.Name, screen.Attribute("Width")?.Value, screen.Attribute("At")?.Value, screen.Attribute("With")?.Value,
                screen.Attribute("Layer")?.Value));
        var title = screen.Elements().First();
        // Text and Width come from the parameters, FontSize from Big and Name from the mail. As
        // itself must be gone.
        Assert.Equal("""<Label Text="Mail {0}!" Width="280" At="-100 0" FontSize="40" Name="Title" />""", title.ToString());
        // The two rows are the only sprites below the root. Had the empty Close not removed its
        // sprite, a third entry would show up here.
        Assert.Equal(["Row0 0 0", "Row1 0 -40"], screen.Elements("Sprite").Select(row => $"{row.Attribute("Name")?.Value} {row.Attribute("At")?.Value}"));
        Assert.Equal("Count", screen.Element("Object")?.Element("Label")?.Attribute("Name")?.Value);
    }

    [Fact]
    public void Effects_become_templates_in_the_bundle_of_their_group()
    {
        // {08-09} stands for a range and keeps its leading zero, so it makes Gate_08 and Gate_09.
        // The inner group goes into its own bundle, not into that of the group around it.
        Write("effects/common", """
            <Effects Bundle="common_effect">
              <Label Name="Spark{i}" Repeat="2"/>
              <Effects Bundle="extraeffect"><Label Name="Gate_{08-09}" Plays="once"/></Effects>
            </Effects>
            """);

        Build();

        foreach (var (bundle, file) in new[] { ("common_effect", "Spark0"), ("common_effect", "Spark1"), ("extraeffect", "Gate_08"),
            ("extraeffect", "Gate_09") })
            Assert.Equal("Label", Read(bundle, file + ".prefab.xml").Name);
    }

    /// <summary>
    /// Each element is wrong in the way its message tells. The touch areas are 90 wide and 70
    /// apart, so they overlap by 20. The two rows for Shine are equal because that clip has two
    /// mistakes, and each row looks for one of them.
    /// </summary>
    [Theory]
    [InlineData("<Lable/>", "there is no component or template Lable; did you mean Label?")]
    [InlineData("<Label Txt='a'/>", "Label has no field Txt; did you mean Text?")]
    [InlineData("<Label Width='wide'/>", "Width: \"wide\" is not a whole number")]
    [InlineData("<Label Alignment='Middle'/>", "Alignment: \"Middle\" is not one of Left, Center, Right")]
    [InlineData("<Sprite Atlas='Comon'/>", "there is no object or template Comon")]
    [InlineData("<Sprite Atlas='Common' SpriteName='Buton'/>", "the atlas Common has no sprite Buton; did you mean Button?")]
    [InlineData("<Anchor Beside='Wing'><Object Copy='Gate'/></Anchor>", "the object Wing has no Widget")]
    [InlineData("<Picture Image='Map.png'/>", "there is no Texture Map.png")]
    [InlineData("<TextInput Changed='Save'/>", "no component here or above has a public method Save with one argument or none")]
    [InlineData("<TextInput Changed='Save('/>", "\"Save(\" is no call such as Close or Select(this)")]
    [InlineData("<TextInput Label='Name'><Sprite Name='Name'/></TextInput>", "the object Name has no Label")]
    [InlineData("<TextInput><Label Name='Label'/><Label Name='Label'/></TextInput>", "TextInput.Label is filled by the object in line 2 already")]
    [InlineData("<Slider><Sprite Name='Foregruond'/></Slider>", "Foregruond fills no field; did you mean Slider.Foreground?")]
    [InlineData("<Plate><Plate.Head><Label/></Plate.Head></Plate>", "the template Plate has no Slot Head")]
    [InlineData("<Plate Width='wide'/>", "\"wide - 20\" cannot be calculated")]
    [InlineData("<Plate Text='#8'/>", "there is no text 8")]
    [InlineData("<Label Text='#7' FontSize='20' Width='70' Height='26'/>", "the text 7 needs more room: 1")]
    [InlineData("<Label Text='#7' FontSize='20' Width='70' Wraps='False' Overflow='Cut'/>", "the text 7 needs more room: cut in rus")]
    [InlineData("<Object><Plate Name='Yes' With='Button BoxCollider' BoxCollider.Size='90 30'/><Plate Name='No' With='Button BoxCollider' BoxCollider.Size='90 30' At='70 0'/></Object>", "the touch areas of \"No\" and \"Yes\" lie on each other")]
    [InlineData("<Label With='ClipPlayer' ClipPlayer.Clips='Shine.anim'/>", "the clip Shine changes Sprite.Alpha of \"Star\", which is not there")]
    [InlineData("<Label With='ClipPlayer' ClipPlayer.Clips='Shine.anim'/>", "the clip Shine calls Done, which no component here has")]
    [InlineData("<Label Text='{Titel}'/>", "there is no parameter Titel")]
    [InlineData("<Label>Hello</Label>", "\"Hello\" is no element")]
    [InlineData("<Label>", "The 'Label' start tag on line 2")]
    public void A_mistake_is_reported_with_its_file_and_line(string element, string mistake)
    {
        Write("scenes/Wrong", $"<Object>\n{element}\n</Object>");
        Write("resources/Shine.anim", "<MotionClip><ClipCurve Path='Star' Value='Sprite.Alpha' Keys='0: 1'/><ClipEvent Call='Done'/></MotionClip>");

        // One fitting line is enough, as an element may have further mistakes. The line number
        // after the bracket is not compared.
        Assert.Contains(Assert.Throws<ContentError>(Build).Message.Split('\n'), line =>
            line.StartsWith("content/scenes/Wrong.xml(", StringComparison.Ordinal) && line.Contains(mistake, StringComparison.Ordinal));
    }

    [Fact]
    public void All_mistakes_are_reported_at_once_and_again_until_they_are_mended()
    {
        Write("layouts/A", "<Label Txt='a' Colour='b'/>");
        Write("layouts/sub/A", "<Plate\n Caption.Txt='a'/>");

        // The second round proves that a failed build is not remembered as done. Messages are
        // sorted before the comparison, so their order does not matter.
        for (var i = 0; i < 2; i++)
            Assert.Equal(
                [
                    "content/layouts/A.xml(1): Label has no field Colour; did you mean Color?",
                    "content/layouts/A.xml(1): Label has no field Txt; did you mean Text?",
                    "content/layouts/sub/A.xml(1): content/layouts/A.xml has the same name",
                    "content/layouts/sub/A.xml(2): Label has no field Txt; did you mean Text?",
                ],
                Assert.Throws<ContentError>(Build).Message.Split('\n').Order());
    }

    [Fact]
    public void A_layout_that_was_right_is_read_again_when_what_it_names_has_changed()
    {
        const string atlas = """<Atlas Texture="Common.png"><Atlas.Sprites><AtlasSprite Name="{0}"/></Atlas.Sprites></Atlas>""";
        Write("resources/Signs", string.Format(atlas, "Inn"));
        Write("resources/Post", "<Sprite Atlas='Signs' SpriteName='Inn'/>");
        // Road names only Post, and Post names the atlas. A change of the atlas therefore has to
        // reach Road over two steps.
        Write("scenes/Road", "<Object Copy='Post'/>");
        Build();
        // Nothing has changed since the first build, so this one may rely on what was found right
        // before. The next build must not do so.
        Build();

        // Only the atlas is written anew; the two layouts that now fail stay untouched.
        Write("resources/Signs", string.Format(atlas, "Mill"));
        Assert.Equal(
            ["content/resources/Post.xml(1): the atlas Signs has no sprite Inn", "content/scenes/Road.xml(1): the atlas Signs has no sprite Inn"],
            Assert.Throws<ContentError>(Build).Message.Split('\n'));
    }

    /// <summary>
    /// Assert.Throws wants exactly a ContentError, so one that comes wrapped is taken out. Single
    /// makes the test fail if several recipes failed at once.
    /// </summary>
    void Build()
    {
        try { new ContentBuild(folder, Path.Combine(folder, "out"), [new Layouts(), new Pictures()]).Run(); }
        catch (AggregateException e) { throw e.InnerExceptions.Single(); }
    }

    /// <summary>
    /// Adds the folder and the ending: "resources/Shine.anim" becomes
    /// content/resources/Shine.anim.xml.
    /// </summary>
    void Write(string file, string text)
    {
        var path = Path.Combine(folder, "content", file + ".xml");
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }

    XElement Read(string bundle, string file)
    {
        using var zip = ZipFile.OpenRead(Path.Combine(folder, "out/bundles", bundle));
        using var stream = zip.GetEntry(file)!.Open();
        return XElement.Load(stream);
    }
}
