/*
 * Sends notices through the static calls on Global and checks, after a counted number of frames,
 * what the widgets of the current scene show. The constructor loads the NOTICES scene and steps it
 * twice, so the widgets hanging on UIController.Instance exist before a test body runs. Durations
 * are given as multiples of Second, and Read turns a hidden widget into an empty text, so one
 * comparison covers both the words and whether they can be seen.
 */
namespace Vantor.Game.Tests;

/// <summary>Sends messages to a scene that can show them.</summary>
public sealed class NoticeTests : IDisposable
{
    const int Second = FrameClock.FramesPerSecond;

    readonly TestGame game = new();

    public NoticeTests()
    {
        Scenes.Load("NOTICES");
        game.Step(2);
    }

    public void Dispose() => game.Dispose();

    /// <summary>What a player can read in a widget; nothing when it is hidden.</summary>
    static string Read(Component? widget) => widget is { Object.IsActiveInTree: true } ? widget.Object.GetBelow<Label>()!.Text : "";

    [Fact]
    public void A_toast_stays_a_second_and_fades_and_a_new_one_begins_anew()
    {
        var toast = UIController.Instance!.PopUpCommonMsg!;
        Global.SHOW_MESSAGE_2("hot", new(1, 0, 0));
        game.Step(Second + 10);
        // Ten frames past the full second the fade has begun but not ended, so the alpha must lie
        // strictly between its two ends.
        Assert.InRange(toast.LBMsg!.Alpha, 0.1f, 0.9f);

        Global.SHOW_MESSAGE_1("tea {0}");
        // The second toast comes in the middle of the fade and must inherit neither the red colour
        // nor the low alpha. Its braces stay as they are because no values came with it.
        Assert.Equal(("tea {0}", Color.White, 1), (Read(toast), toast.LBMsg.Color, toast.USBG!.Alpha));
        game.Step(Second - 2);
        Assert.Equal(1, toast.LBMsg.Alpha);
        game.Step(3 * Second);
        Assert.Equal("", Read(toast));
    }

    [Fact]
    public void A_text_is_a_pattern_only_when_there_are_values_for_it()
    {
        VynStringTable.Set(1, "{0} cups");
        var toast = UIController.Instance!.PopUpCommonMsg;
        Global.SHOW_MESSAGE_1(1);
        Assert.Equal("{0} cups", Read(toast));
        Global.SHOW_MESSAGE_1(1, 3);
        Assert.Equal("3 cups", Read(toast));
    }

    [Fact]
    public void News_wait_for_each_other()
    {
        var (banner, line) = (UIController.Instance!.PopUpCommonMsg2!, UIController.Instance.PopUpCommonMsg3!);
        // The first text holds a backslash and an n as two characters; the banner must show a real
        // line break.
        foreach (var text in new[] { "a\\nb", "c", "d" }) Global.SHOW_MESSAGE_3(text);
        Global.SHOW_MESSAGE_4("e");
        Global.SHOW_MESSAGE_4("f");

        game.Step();
        Assert.Equal(("a\nb", "e"), (Read(banner), Read(line)));
        // After six seconds the line has moved on to "f" while the banner still shows its first
        // text, which gives way within the next two seconds.
        game.Step(6 * Second);
        Assert.Equal(("a\nb", "f"), (Read(banner), Read(line)));
        game.Step(2 * Second);
        Assert.Equal("c", Read(banner));
        banner.Object.Hide();                                        // as when its scene is covered
        game.Step(2);
        Assert.Equal("d", Read(banner));
        Assert.Empty(game.Complaints);
    }

    [Fact]
    public void A_notice_with_a_picture_is_made_when_the_first_one_comes()
    {
        Assert.Null(UIController.Instance!.PopUpCommonIconMsg);
        Global.SHOW_ICON_MESSAGE(new() { sIconAtlas = "Norn_UI2_Atlas", sIconSprite = "UI_ICON_8", sName = "", sMessage = "found" });
        Global.SHOW_ICON_MESSAGE(new() { sIconAtlas = "none", sIconSprite = "", sName = "Tea", sMessage = "drunk" });
        game.Step();

        var notice = UIController.Instance.PopUpCommonIconMsg!;
        // An empty sName switches the name label off instead of showing a blank one.
        Assert.Equal(("found", false, 1), (notice.m_LbMessage!.Text, notice.m_LblName!.Object.IsActive, notice.m_PanelMain!.Alpha));
        Assert.True(notice.m_SprIcon!.Atlas!.Has("UI_ICON_8"));
        game.Step(5 * Second);
        Assert.Equal(("drunk", "Tea"), (notice.m_LbMessage.Text, notice.m_LblName.Text));
        game.Step(6 * Second);
        Assert.InRange(notice.m_PanelMain.Alpha, -0.1f, 0);
    }

    [Fact]
    public void Where_nothing_can_show_a_message_it_is_lost()
    {
        Scenes.Define(SceneObject.NewTemplate("BARE"));
        Scenes.Load("BARE");
        game.Step(2);
        Global.SHOW_MESSAGE_1("a");
        Global.SHOW_MESSAGE_3("b");
        Global.SHOW_MESSAGE_4("c");
        Global.SHOW_ICON_MESSAGE(default);
        Global.SHOW_GAUGE(5, "d");
        // Empty queues prove that the messages were dropped and will not pop up in a later scene.
        Assert.Equal((0, 0, 0), (Global.Queue_Msg.Count, Global.Queue_Msg2.Count, Global.Queue_Icon_Msg.Count));
    }

    [Fact]
    public void A_gauge_counts_down_until_a_death_ends_it()
    {
        var gauge = UIController.Instance!.commonGauge!;
        Global.SHOW_GAUGE(5, "steeping");
        game.Step(Second);
        // After one of five seconds four are left, and 4 / 10 gives 0.4.
        Assert.Equal(0.4f, gauge.progressBar!.Value, 0.02f);         // ten seconds fill the bar
        game.Step(5 * Second);
        Assert.False(gauge.Object.IsActive);

        Global.SHOW_GAUGE(30, "steeping");
        // Thirty seconds cannot have passed, and no frame is stepped before the check, so the
        // broadcast itself must hide the gauge.
        BroadCastMessenger.Broadcast(BCMsgID.UI_DEAD);
        Assert.False(gauge.Object.IsActive);
    }
}
