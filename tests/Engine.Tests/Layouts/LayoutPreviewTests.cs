/*
 * Checks the preview that draws a single layout without the game around it. The tests write a
 * resources bundle with a PREVIEW scene, whose Stage receives the layout, and put the layouts into
 * a bundle or into loose XML files in a temporary folder. LayoutPreview.Open tells whether the
 * layout was found; frames must then run before the stage is examined.
 */
namespace Vantor.Engine.Tests;

public sealed class LayoutPreviewTests
{
    /// <summary>A component that needs a game, which a preview does not have.</summary>
    public sealed class FriendList : Component
    {
        protected override void Created() => throw new InvalidOperationException("There is no game");
    }

    [Fact]
    public void A_layout_alone_shows_its_rows_and_samples_of_what_the_program_fills()
    {
        var folder = Directory.CreateTempSubdirectory("vantor-preview-").FullName;
        File.WriteAllBytes(Path.Combine(folder, "resources"), TestBundle.Pack(("Scenes/PREVIEW.xml", """<Object><Object Name="Stage"/></Object>""")));
        File.WriteAllBytes(Path.Combine(folder, "uiprefab"), TestBundle.Pack(("UIFriend.prefab.xml", """
            <FriendList With="Panel" Panel.IsClipping="True" Panel.ClipRegion="0 0 300 100">
              <Sprite Name="Row" Width="300" Height="40" Active="False"><Label Name="LBName" Height="20"/><Label Text="Online" Height="20"/></Sprite>
            </FriendList>
            """)));
        using var host = new TestHost(Path.Combine(folder, "resources"), folder);

        Assert.False(LayoutPreview.Open("UIFoe"));
        Assert.True(LayoutPreview.Open("UIFriend"));
        host.Step();

        var stage = Scenes.Find("Stage")!;
        // The clip region is 100 high around 0, so its top is at 50. Rows of 40 have their middles
        // at 50 - 20 = 30, then -10 and -50, and three of them are enough to fill it.
        Assert.Equal([30, -10, -50], stage.GetAllBelow<Sprite>(includeHidden: false).Select(row => row.Object.LocalPosition.Y));
        // The label without a text shows a sample, while "Online" is kept. Distinct folds the
        // repeated rows.
        Assert.Equal(["Baram", "Online"], stage.GetAllBelow<Label>().Select(label => label.Text).Distinct());
        Assert.Empty(host.Complaints);
    }

    [Fact]
    public void One_page_of_a_window_is_drawn_alone_from_its_own_file()
    {
        var folder = Directory.CreateTempSubdirectory("vantor-preview-").FullName;
        File.WriteAllBytes(Path.Combine(folder, "resources"), TestBundle.Pack(("Scenes/PREVIEW.xml", """<Object><Panel Name="Stage"/></Object>""")));
        Save("templates/Note", "<Template><Label/></Template>");
        Save("layouts/mail/UIMail", "<Object><Label Text='Letters'/><MailDrafts/></Object>");
        Save("layouts/mail/MailDrafts", "<Template><Object Name='MailDrafts' At='300 0'><Note Text='Dear Baram'/></Object></Template>");
        using var host = new TestHost(Path.Combine(folder, "resources"), folder);

        // Letters is only the text of a label and no part with a file of its own, so it cannot be
        // opened as a page.
        Assert.False(LayoutPreview.Open("UIMail/Letters", folder));
        Assert.True(LayoutPreview.Open("UIMail/MailDrafts", folder));
        host.Step();
        var shown = Scenes.Find("Stage")!;
        Assert.Equal("Dear Baram", Assert.Single(shown.GetAllBelow<Label>()).Text);
        // In the window the page stands at 300 0; drawn alone it is moved to the middle of the
        // stage.
        Assert.Equal(Vector3.Zero, shown.Find("MailDrafts")!.LocalPosition);
        Assert.Empty(host.Complaints);

        void Save(string file, string text)
        {
            var path = Path.Combine(folder, file + ".xml");
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllText(path, text);
        }
    }

    [Fact]
    public void A_saved_layout_is_drawn_anew_and_a_mistake_leaves_the_last_one()
    {
        var folder = Directory.CreateTempSubdirectory("vantor-preview-").FullName;
        File.WriteAllBytes(Path.Combine(folder, "resources"), TestBundle.Pack(("Scenes/PREVIEW.xml", """<Object><Panel Name="Stage"/></Object>""")));
        Save("templates/Note", "<Template><Label/></Template>");
        Save("layouts/mail/UIMail", "<Note Text='Old'/>");
        using var host = new TestHost(Path.Combine(folder, "resources"), folder);
        Assert.True(LayoutPreview.Open("UIMail", folder));
        Assert.Equal("Old", Shown());

        Save("layouts/mail/UIMail", "<Note Text='New'/>");
        Assert.Equal("New", Shown());
        // Only the template changes here, so the preview must also draw a layout anew when
        // something it is built from is saved.
        Save("templates/Note", "<Template><Label FontSize='40'/></Template>");
        Assert.Equal("New", Shown());
        Assert.Equal(40, Scenes.Find<Label>()!.FontSize);
        // The text breaks off inside an attribute. The label shown before stays, and 30 frames
        // bring one complaint with the file and line.
        Save("layouts/mail/UIMail", "<Note Text='");
        Assert.Equal("New", Shown());
        Assert.Contains("UIMail.xml(1)", Assert.Single(host.Complaints));

        string Shown()
        {
            // The preview notices a saved file while frames run, so a change cannot be read right
            // after Save.
            host.Step(30);
            return Scenes.Find<Label>()!.Text;
        }

        void Save(string file, string text)
        {
            var path = Path.Combine(folder, file + ".xml");
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllText(path, text);
            // Moves the file's time on by a second for each save, because writes in quick
            // succession could otherwise carry the same time and look unchanged.
            File.SetLastWriteTimeUtc(path, saved = saved.AddSeconds(1));
        }
    }

    DateTime saved = new(2026, 1, 1, 0, 0, 0, DateTimeKind.Utc);
}
