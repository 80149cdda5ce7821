namespace Vantor.ContentArt.People;

/// <summary>Motions of standing about. They are never quite still.</summary>
static partial class Gestures
{
    /// <summary>The wind in metres per second that hair and hems feel while somebody stands.</summary>
    static readonly Vector3 breeze = new(-2.3f, 0, -0.9f);

    /// <summary>A motion that breathes and shifts the weight a little, for as many seconds as given.</summary>
    public static Motion Breathe(Pose pose, float seconds, float depth = 1) => new Motion(seconds, time =>
    {
        var sway = MathF.Sin(time / seconds * 2 * MathF.PI) * depth;
        var alive = Breathing(pose, MathF.Sin(time / seconds * 4 * MathF.PI) * depth);
        alive.Hips += new Vector3(sway * 0.010f, -0.005f, 0);
        alive.HipTurn += new Vector3(0, 0, sway * 0.8f);
        alive.Waist += new Vector3(0, sway * 1.5f, -sway * 1.2f);
        alive.Look += new Vector3(0, sway * 5, 0);
        return alive;
    }) { Wrap = "loop" };

    /// <param name="breath">The breath, from -1, when it is let out, to 1.</param>
    public static Pose Breathing(Pose pose, float breath)
    {
        pose.Hips.Y -= 0.004f * breath;
        pose.Waist.X -= 2.2f * breath;
        pose.Look.X += 1.2f * breath;
        pose.Left.Hand += new Vector3(0.007f, 0.009f, 0.005f) * breath;
        pose.Right.Hand += new Vector3(0.007f, 0.009f, 0.005f) * breath;
        return pose;
    }

    /// <summary>A fighter's guard: he rocks between his feet, and the weapon's tip moves.</summary>
    public static Motion Guard(Pose guard)
    {
        const float seconds = 3;
        return new Motion(seconds, time =>
        {
            var (sway, rock) = MathF.SinCos(time / seconds * 2 * MathF.PI);
            var beat = MathF.Sin(time / seconds * 4 * MathF.PI);
            var alive = Breathing(guard, beat);
            alive.Hips += new Vector3(sway * 0.014f, -0.010f + 0.010f * beat, rock * 0.022f);
            alive.HipTurn += new Vector3(rock, sway * 2, sway * 1.2f);
            alive.Waist += new Vector3(0, sway * 3, -sway * 1.5f);
            alive.Look += new Vector3(0, -sway * 2, 0);
            alive.Squint = 0.6f * Fight.Glare;
            if (guard.Weapon.IsAway > 0) return alive;
            alive.Right.Hand += new Vector3(sway * 0.012f, rock * 0.014f, -rock * 0.012f);
            alive.Right.Point += new Vector3(sway * 0.07f, rock * 0.06f, 0);
            if (guard.Grip > 0) return alive;
            alive.Left.Hand += new Vector3(-rock * 0.010f, sway * 0.014f, rock * 0.012f);
            return alive;
        }) { Wrap = "loop" };
    }

    /// <summary>Looks around, shifts the weight to the other leg for a while, does something with the hands, and returns.</summary>
    public static Motion AtEase(Bearing bearing)
    {
        const int breaths = 4;
        var (rest, shifted, busy) = (bearing.Rest, bearing.Shifted, bearing.Busy);
        var glance = Aside(rest, 34 * MathF.Sign(rest.Look.Y));
        var horizon = Aside(shifted, 34 * MathF.Sign(shifted.Look.Y));
        var way = Motion.Loop((0, rest), (50, rest), (72, glance), (112, glance), (136, rest), (150, rest), (176, shifted),
            (200, shifted), (222, horizon),
            (262, horizon), (284, shifted), (296, shifted), (322, rest), (336, rest), (358, busy), (386, busy), (408, rest), (420, rest));
        return way.With((time, pose) => Breathing(pose, MathF.Sin(time / way.Length * breaths * 2 * MathF.PI))) with { Wind = breeze * 1.5f };

        static Pose Aside(Pose pose, float turn) =>
            pose with { Look = pose.Look + new Vector3(-3, turn, 0), Waist = pose.Waist + new Vector3(0, turn * 0.2f, 0) };
    }

    /// <summary>
    /// Stands for a portrait. Only the head leans to one side and the other, while the eyes stay on the viewer. A man folds his arms; a woman's hang,
    /// so that nothing covers her robe.
    /// </summary>
    public static Motion ShowFace(bool isWoman)
    {
        const int breaths = 3;
        const float aside = 38;                                                    // degrees that the body stands away from the watcher
        var sitter = Stand with
        {
            Hips = new(-0.060f, -0.025f, 0.01f), HipTurn = new(0, aside * 0.45f, 7), Waist = new(-7, aside * 0.55f, -13),
            RightLeg = new() { Foot = new(-0.030f, 0, -0.03f), Turn = 24 }, LeftLeg = new() { Foot = new(0.060f, 0, 0.16f), Turn = 30, Heel = 7 },
            Left = isWoman ? free : folded.Left,
            Right = isWoman ? free : folded.Right,
        };
        var way = Motion.Loop((0, Facing(0, bent: 3)), (40, Facing(1, bent: 4, smile: 1)), (84, Facing(-2, bent: 6, smile: 1)),
            (112, Facing(6, bent: 1)), (140, Facing(7)),
            (172, Facing(-5, bent: 5, smile: 1)), (204, Facing(-5, bent: 4)), (240, Facing(0, bent: 3)));
        return way.With((time, pose) => Breathing(pose, MathF.Sin(time / way.Length * breaths * 2 * MathF.PI))) with { Wind = breeze * 1.9f };

        Pose Facing(float turn, float bent = 0, float smile = 0) => sitter with
        {
            Look = new(bent - 2, -26 + turn, 4 + turn * 0.3f + bent), Squint = 0.03f + 0.05f * smile,
            Waist = sitter.Waist + new Vector3(bent, turn * 0.25f, -0.6f * bent), Hips = sitter.Hips + new Vector3(-0.0006f * turn, 0, 0),
        };
    }

    public static Motion MasterIdle => Watch(dignified);
    public static Motion ProudIdle => Watch(folded);

    /// <summary>Keeps a pose, and looks around.</summary>
    static Motion Watch(Pose pose)
    {
        const int breaths = 3;
        Pose Turned(float look, float lean) => pose with
        {
            Look = pose.Look + new Vector3(-2, look, 0), Waist = pose.Waist + new Vector3(0, look * 0.22f, -lean * 60),
            Hips = pose.Hips + new Vector3(lean, 0, 0), HipTurn = pose.HipTurn + new Vector3(0, 0, lean * 50),
        };
        var way = Motion.Loop((0, pose), (30, pose), (54, Turned(28, 0.01f)), (92, Turned(24, 0.02f)),
            (130, Turned(0, 0.035f)), (168, Turned(-6, 0.035f)),
            (194, Turned(-32, 0.02f)), (226, Turned(-28, 0.01f)), (256, pose), (270, pose));
        return way.With((time, moment) => Breathing(moment, MathF.Sin(time / way.Length * breaths * 2 * MathF.PI)));
    }
}
