/*
 * Checks how ClipPlayer moves objects along the curves of a MotionClip: wrapping, fading,
 * stopping, hiding, events and clips read from a bundle. Most tests build a player with Actor and
 * Clip, start it, let time pass with Step and compare the arm's x with a value worked out by hand.
 * A Step without a length lasts 1/30 second, and with the usual keys x is ten times the clip's
 * time, so three steps lead to x = 1.
 */
namespace Vantor.Engine.Tests;

public sealed class ClipTests : TestHost
{
    /// <summary>
    /// Clip events call these methods by name. The text in With becomes the argument, so "True"
    /// arrives as a bool.
    /// </summary>
    public sealed class Listener : Component
    {
        public readonly List<string> Heard = [];

        public void AnimFinish() => Heard.Add("finished");
        public void Show(bool isShown) => Heard.Add($"show {isShown}");
    }

    /// <summary>A player whose child "Arm" goes from x = 0 to 10 in one second with each of the clips.</summary>
    static (ClipPlayer Player, SceneObject Arm) Actor(params MotionClip[] clips)
    {
        var actor = new SceneObject("actor");
        var arm = new SceneObject("Arm");
        arm.SetParent(actor);
        var player = actor.Add<ClipPlayer>();
        // The clip added first is the one that Play without a name starts, as long as no default
        // is set.
        foreach (var clip in clips) player.Add(clip);
        return (player, arm);
    }

    /// <summary>
    /// Keys are written as "time: value" pairs, and the curve's path starts at the player's object.
    /// </summary>
    static MotionClip Clip(string name, ClipWrap wrap = ClipWrap.Once, string keys = "0: 0, 1: 10", params ClipEvent[] events) => new()
    {
        Name = name,
        Wrap = wrap,
        Curves = [new() { Path = "Arm", Value = "At", Keys = ClipKeys.Parse(keys)! }],
        Events = [.. events],
    };

    /// <summary>
    /// The last three values are the expected x, normalized time and whether it still plays. A clip
    /// with negative speed starts at its end: Hold at -1 for 1.5 s gives 1 - 1.5 = -0.5, while the
    /// pose stays at 0. PingPong counts time up to 2 and mirrors the pose, so 1.25 shows 10 * (2 -
    /// 1.25) = 7.5, and 2.25 becomes 0.25.
    /// </summary>
    [Theory]
    [InlineData(ClipWrap.Once, 1, 0.5f, 5, 0.5f, true)]
    [InlineData(ClipWrap.Once, 1, 2.5f, 10, 1, false)]
    [InlineData(ClipWrap.Once, -1, 2.5f, 0, 0, false)]
    [InlineData(ClipWrap.Loop, 1, 2.5f, 5, 0.5f, true)]
    [InlineData(ClipWrap.Loop, -1, 0.25f, 7.5f, 0.75f, true)]
    [InlineData(ClipWrap.PingPong, 1, 1.25f, 7.5f, 1.25f, true)]
    [InlineData(ClipWrap.PingPong, 1, 2.25f, 2.5f, 0.25f, true)]
    [InlineData(ClipWrap.Hold, 1, 2.5f, 10, 2.5f, true)]
    [InlineData(ClipWrap.Hold, -1, 1.5f, 0, -0.5f, true)]
    [InlineData(ClipWrap.Hold, 0, 1.5f, 0, 0, true)]
    public void A_clip_goes_on_at_its_end_as_its_wrap_mode_says(ClipWrap wrap, float speed, float seconds, float pose, float time, bool isPlaying)
    {
        var (player, arm) = Actor(Clip("door", wrap));
        player["door"]!.Speed = speed;
        player.Play();
        Step(20, seconds / 20);

        Assert.Equal(pose, arm.LocalPosition.X, 3);
        Assert.Equal(time, player["door"]!.NormalizedTime, 3);
        Assert.Equal(isPlaying, player.IsPlaying("door"));
    }

    [Theory]
    [InlineData(0, 0, 0, 1)]
    [InlineData(0, -1, 0, 0)]
    [InlineData(0.5f, -0.5f, 0.5f, 0.5f)]
    [InlineData(0.6f, 0, -0.00003f, -0.8f)]
    public void Turns_that_take_half_the_memory_are_the_same(float x, float y, float z, float w)
    {
        var turn = new Vector4(x, y, z, w);
        var kept = Assert.Single(new ClipKeys([0], [turn]).AsTurns().Values);
        // A quaternion and its negative are the same turn, so the nearer of the two signs counts.
        Assert.Equal(0, Math.Min(Vector4.Distance(kept, turn), Vector4.Distance(-kept, turn)), 0.00003f);
    }

    [Fact]
    public void A_clip_that_is_missing_ends_at_once()
    {
        var (player, arm) = Actor(Clip("run"));
        player.Play();
        Step(3);
        var place = arm.LocalPosition;

        // None of these calls may disturb "run", which has to go on moving the arm below.
        player.Play("dance");
        player.CrossFade("dance");
        player.Stop("dance");

        Assert.Equal((0, false, false, null), (player.LengthOf("dance"), player.Has("dance"), player.IsPlaying("dance"), player["dance"]));
        Assert.True(player.IsPlaying("run"));
        Step();
        Assert.NotEqual(place, arm.LocalPosition);
        // A player without any clips has to put up with Play, too.
        new SceneObject("bare").Add<ClipPlayer>().Play();
    }

    [Fact]
    public void A_cross_fade_that_is_asked_for_each_frame_goes_on_without_a_restart()
    {
        var (player, arm) = Actor(Clip("attack", keys: "0: 100, 1: 100"), Clip("idle", ClipWrap.Loop));
        player.Play("attack");
        Step();
        var places = new List<float>();
        for (var i = 0; i < 10; i++)
        {
            player.CrossFade("idle", 0.2f);
            Step(seconds: 0.05);
            places.Add(arm.LocalPosition.X);
        }

        Assert.Equal(0.5f, player["idle"]!.Time, 3);
        // The fade takes four steps of 0.05 s. After the first, idle has a quarter of the weight
        // and stands at 0.5: 0.75 * 100 + 0.25 * 0.5 = 75.125. From the fourth step on idle is
        // alone, at 2, 2.5 and 3.
        Assert.Equal([75.1f, 50.5f, 26.1f, 2, 2.5f, 3], places.Take(6).Select(place => MathF.Round(place, 1)));
        // Only about 0.53 s of its one second have passed, so it was the fade that stopped it and
        // not its end.
        Assert.False(player.IsPlaying("attack"));
    }

    [Fact]
    public void A_clip_that_has_ended_still_fades_into_the_next()
    {
        var (player, arm) = Actor(Clip("attack", keys: "0: 0, 0.1: 100"), Clip("idle", ClipWrap.Loop, "0: 0, 1: 0"));
        player.Play("attack");
        // Ten steps are a third of a second, far beyond the last key at 0.1 s, so the attack has
        // ended at 100.
        Step(10);
        player.CrossFade("idle", 1);
        Step(4, 0.1);
        // After 0.4 s of the one-second fade the ended clip still has 0.6 of the weight: 0.6 * 100
        // + 0.4 * 0 = 60.
        Assert.Equal(60, arm.LocalPosition.X, 2);
        Step(6, 0.1);
        Assert.Equal(0, arm.LocalPosition.X, 2);
    }

    [Fact]
    public void A_moment_shows_at_once_on_hidden_objects_and_in_the_next_step_on_stopped_clips()
    {
        var (player, arm) = Actor(Clip("open"), Clip("close"));
        player.Object.Hide();
        player["open"]!.NormalizedTime = 0.4f;
        // Sample poses at once, without a Step, even though the object is hidden.
        player.Sample();
        Assert.Equal(4, arm.LocalPosition.X, 3);

        player.Object.Show();
        player.Play("close");
        Step();
        player.Stop();
        // Setting the time of a stopped clip makes the next step show that moment once, without
        // starting the clip.
        player["open"]!.NormalizedTime = 1;
        Step();
        Assert.Equal((10, 1, false), (arm.LocalPosition.X, player["open"]!.NormalizedTime, player.IsPlaying()));

        arm.LocalPosition = default;                       // from then on the object is the program's again
        Step();
        Assert.Equal(0, arm.LocalPosition.X);
    }

    [Fact]
    public void Hiding_stops_clips_and_showing_plays_the_default_one_anew_while_disabling_only_freezes()
    {
        var (player, arm) = Actor(Clip("idle", ClipWrap.Loop), Clip("dance"));
        player.PlaysWhenShown = true;
        player.Play("dance");
        Step(6);
        player.IsEnabled = false;
        Step(6);
        player.IsEnabled = true;
        // Six steps of 1/30 s make 0.2; the six while disabled added nothing.
        Assert.Equal(0.2f, player["dance"]!.Time, 3);

        player.Object.Hide();
        // Play has no effect on a hidden object, so "dance" does not come back when it is shown.
        player.Play("dance");
        Assert.False(player.IsPlaying());
        player.Object.Show();
        Step(3);
        Assert.Equal((true, false), (player.IsPlaying("idle"), player.IsPlaying("dance")));
        Assert.Equal(1, arm.LocalPosition.X, 3);
    }

    [Fact]
    public void Clips_change_widgets_and_call_methods_as_a_file_says()
    {
        using var bundle = Bundle.Open("ui", TestBundle.Pack(
            ("Screen.prefab.xml", """
                <Panel With="Listener ClipPlayer" ClipPlayer.Clips="Missing.anim, Reveal.anim" ClipPlayer.DefaultClip="Reveal.anim" ClipPlayer.PlaysWhenShown="True">
                  <Object Name="Top"><Sprite Name="Icon"/></Object>
                </Panel>
                """),
            ("Reveal.anim.xml", """
                <MotionClip Length="1" Wrap="Loop">
                  <ClipCurve Path="Top/Icon" Value="Sprite.Alpha" Keys="0: 1, 0.5: 0"/>
                  <ClipCurve Path="Top/Icon" Value="Widget.Color" Keys="0.6: 1 0.5 0 1"/>
                  <ClipCurve Path="Top/Icon" Value="Sprite.FillAmount" Keys="0: 0, 1: 1" Ease="Smooth"/>
                  <ClipCurve Path="Top" Value="Turn" Keys="0: 0 0 0, 1: 0 0 360"/>
                  <ClipCurve Path="Top" Value="Scale" Keys="0: 1, 0.5: 3"/>
                  <ClipCurve Path="Top" Value="Active" Keys="0: 1, 0.5: 0" Ease="Step"/>
                  <ClipCurve Path="Gone" Value="Sprite.Alpha" Keys="0: 1"/>
                  <ClipEvent Call="Show" With="True"/>
                  <ClipEvent At="1" Call="AnimFinish"/>
                </MotionClip>
                """)));
        // Nothing calls Play here: PlaysWhenShown starts the default clip on the copy.
        var screen = bundle.Load<SceneObject>("Screen.prefab")!.Copy();
        var (listener, top, sprite) = (screen.Get<Listener>()!, screen.Child("Top")!, screen.GetBelow<Sprite>()!);

        Step(1, 0.25);
        // At 0.25 s the smooth curve gives 3 * 0.25² - 2 * 0.25³ = 0.15625. A curve with a single
        // key holds its value at all times, so the colour is there before 0.6 s. The stepped
        // "Active" keeps 1 until 0.5 s.
        Assert.Equal((new Color(1, 0.5f, 0, 1), 0.15625f, 90, true), (sprite.Color, sprite.FillAmount, MathF.Round(top.LocalAngles.Z), top.IsActive));
        Assert.Equal(new Vector3(2), top.LocalScale);
        Assert.Equal(["show True"], listener.Heard);
        Step(2, 0.25);
        Assert.False(top.IsActive);
        Step(2, 0.25);
        // At 1.25 s the clip is in its second round: Show has been called once in each, AnimFinish
        // once. The second Show is expected before "finished".
        Assert.Equal(["show True", "show True", "finished"], listener.Heard);
        // Only the missing clip is complained about; the curve whose path "Gone" leads nowhere is
        // passed over in silence.
        Assert.Contains("Missing.anim", Assert.Single(Complaints));
    }

    [Fact]
    public void A_clip_may_hide_the_object_that_plays_it()
    {
        var clip = Clip("vanish", ClipWrap.Hold);
        // A curve without a path acts on the player's own object. It goes first, so the arm's
        // curve is still to come when the object is hidden in the middle of a step.
        clip.Curves.Insert(0, new() { Value = "Active", Keys = ClipKeys.Parse("0: 1, 0.5: 0")!, Ease = ClipEase.Step });
        var (player, _) = Actor(clip);
        player.Play();
        Step(30);
        Assert.False(player.Object.IsActive);
        Assert.Empty(Complaints);
    }

    [Fact]
    public void Nobody_poses_what_no_camera_sees_and_time_goes_on()
    {
        var (player, arm) = Actor(Clip("die"));
        player.PosesOnlyWhenSeen = true;
        // The mesh is empty, so the bounds are given by hand to provide something that a camera
        // can see or miss.
        arm.Add<MeshRenderer>().Mesh = new(MeshShape.Empty) { Bounds = new(-Vector3.One, Vector3.One) };
        // This is behind the camera, which only sees it after the half turn below.
        player.Object.LocalPosition = new(0, 0, -50);
        var camera = new SceneObject("camera").Add<Camera>();
        player.Play();
        Step(2);
        var place = arm.LocalPosition;
        // Forty steps are 1.33 s, more than the clip's one second, so it ends unseen.
        Step(40);
        Assert.Equal(place, arm.LocalPosition);
        Assert.False(player.IsPlaying());

        camera.Object.LocalAngles = new(0, 180, 0);
        Step();
        Assert.Equal(10, arm.LocalPosition.X);             // it lies where it fell, in the first picture already
    }
}
