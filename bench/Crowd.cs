namespace Vantor.Bench;

/// <summary>
/// A busy town as the game has it on its worst day: 300 people, 300 monsters and 100 townspeople that walk and move all
/// their bones, with 100 projectiles and 100 effects between them.
/// </summary>
public sealed class Crowd
{
    /// <summary>Walks in a circle, as actors do: a new place and a new turn in each frame.</summary>
    sealed class Walker : Component
    {
        readonly float begin = Chance.Between(0, 100), speed = Chance.Between(0.5f, 2);
        Vector3 middle;

        protected override void Created() => middle = Object.LocalPosition;

        protected override void Step()
        {
            var angle = begin + Clock.Time * speed;
            Object.LocalPosition = middle + new Vector3(MathF.Cos(angle), 0, MathF.Sin(angle));
            Object.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, -angle);
        }
    }

    const int PersonBones = 56, MonsterBones = 32, Clips = 12;

    public List<ClipPlayer> Actors { get; } = [];

    /// <summary>Everything that a drawing of the crowd needs to know the place of.</summary>
    public List<SceneObject> Bones { get; } = [];

    public Crowd()
    {
        Add(400, PersonBones);
        Add(300, MonsterBones);
        for (var i = 0; i < 100; i++) Walking("projectile");
        for (var i = 0; i < 100; i++)
        {
            var effect = Walking("effect");
            effect.Add<ParticleSystem>();
            Play(Chain(effect, 3), Motion(3));
        }
    }

    void Add(int count, int bones)
    {
        var motions = Enumerable.Range(0, Clips).Select(_ => Motion(bones)).ToArray();
        for (var i = 0; i < count; i++)
        {
            var actor = Chain(Walking("actor"), bones);
            Play(actor, motions[i % Clips]);
            Actors.Add(actor.Get<ClipPlayer>()!);
        }
    }

    static SceneObject Walking(string name)
    {
        var made = new SceneObject(name) { LocalPosition = new(Chance.Between(-50, 50), 0, Chance.Between(-50, 50)) };
        made.Add<Walker>();
        return made;
    }

    static void Play(SceneObject actor, MotionClip motion)
    {
        var player = actor.Add<ClipPlayer>();
        player.Add(motion);
        player.Play();
        player[motion.Name]!.Time = Chance.Between(0, motion.Length);
    }

    /// <summary>A trunk with limbs of four bones each, about as branched as a body.</summary>
    SceneObject Chain(SceneObject actor, int bones)
    {
        var made = new SceneObject[bones];
        for (var i = 0; i < bones; i++)
        {
            made[i] = new($"Bone {i}") { LocalPosition = new(0, 0.1f, 0) };
            made[i].SetParent(i == 0 ? actor : made[ParentOf(i)], keepWorldPlacement: false);
            Bones.Add(made[i]);
        }
        return actor;
    }

    static int ParentOf(int bone) => bone % 4 == 0 ? bone / 8 * 4 : bone - 1;

    static string PathTo(int bone) => bone == 0 ? "Bone 0" : $"{PathTo(ParentOf(bone))}/Bone {bone}";

    /// <summary>Turns every bone with a key in every third frame, and moves the first one.</summary>
    static MotionClip Motion(int bones)
    {
        const int keys = 12;
        var clip = new MotionClip { Name = "run", Wrap = ClipWrap.Loop };
        var times = Enumerable.Range(0, keys).Select(key => key * 0.1f).ToArray();
        for (var bone = 0; bone < bones; bone++)
        {
            var turns = times.Select(_ => Geometry.Rotation(Chance.Between(-9, 9), Chance.Between(-9, 9), Chance.Between(-9, 9)));
            clip.Curves.Add(new() { Path = PathTo(bone), Value = "Rotation", Keys = new(times, [.. turns.Select(turn => new Vector4(turn.X, turn.Y, turn.Z, turn.W))]) });
        }
        clip.Curves.Add(new() { Path = PathTo(0), Value = "At", Keys = new(times, [.. times.Select(_ => new Vector4(0, Chance.Between(0.9f, 1), 0, 0))]) });
        return clip;
    }
}
