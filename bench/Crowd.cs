/*
 * Fills the current runtime with people, projectiles and effects, all moved by the same small
 * component. The constructor opens the bundles of six peoples first, because each person takes
 * models and motions from one of them. Each person is a body whose skeleton the separate limbs are
 * bound to, so one clip player moves them all. The clip players and the objects below each body
 * are collected in lists for the callers. A runtime must be started before, since bundles and
 * objects come from it.
 */
using Vantor.Game;

namespace Vantor.Bench;

/// <summary>
/// A busy town as the game has it on its worst day: 300 people, 300 monsters and 100 townspeople that walk, stand and
/// fight, with 100 projectiles and 100 effects between them. Monsters are played by plainly dressed people.
/// </summary>
public sealed class Crowd
{
    /// <summary>Walks in a circle and plays one motion after the other, as actors do.</summary>
    sealed class Actor : Component
    {
        /// <summary>
        /// AddPerson gives each clip player these same five clips; a name added here needs its clip
        /// there as well.
        /// </summary>
        static readonly string[] motions = ["A_002", "A_006", "A_016", "A_007", "A_045"];

        /// <summary>
        /// The first number serves twice: as the angle at which the circle starts, and, divided by
        /// 50, as the seconds between two motions. A value of 75 gives a change every 1.5 seconds.
        /// </summary>
        readonly float begin = Chance.Between(0, 100), speed = Chance.Between(0.5f, 2);
        Vector3 middle;
        ClipPlayer? player;
        float sinceChange;
        int motion;

        protected override void Created()
        {
            middle = Object.LocalPosition;
            // Projectiles and effects have no clip player, so this stays null and they only
            // circle.
            player = Object.GetBelow<ClipPlayer>();
            motion = Chance.Whole(0, motions.Length);
        }

        protected override void Step()
        {
            var angle = begin + (float)Clock.Time * speed;
            // The circle has a radius of one unit around the place where the object stood when it
            // was created.
            Object.LocalPosition = middle + new Vector3(MathF.Cos(angle), 0, MathF.Sin(angle));
            Object.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, -angle);

            sinceChange += Clock.FrameTime;
            if (player is null || sinceChange < begin / 50) return;
            sinceChange = 0;
            player.CrossFade(motions[motion++ % motions.Length]);
        }
    }

    static readonly int[] clothes = [5, 14, 16, 17, 21, 22, 23, 24, 25, 26, 27];

    readonly List<(Bundle Models, Bundle Motions, string Prefix)> peoples = [];

    public Crowd()
    {
        // Bundle names are in lower case and asset names start with a capital, hence two forms of
        // the same numbers. The order is tribe by tribe, so index 1 is tribe 1, gender 2.
        for (var tribe = 1; tribe <= 3; tribe++)
            for (var gender = 1; gender <= 2; gender++)
                peoples.Add((Open($"c_{tribe:D3}_{gender:D3}_skin"), Open($"c_{tribe:D3}_{gender:D3}_motion"), $"C_{tribe:D3}_{gender:D3}_"));

        for (var i = 0; i < 400; i++) AddPerson(i, isDressed: true);
        for (var i = 0; i < 300; i++) AddPerson(i, isDressed: false);
        for (var i = 0; i < 100; i++) Somewhere("projectile").Add<Actor>();
        for (var i = 0; i < 100; i++)
        {
            var effect = Somewhere("effect");
            effect.Add<ParticleSystem>();
            effect.Add<Actor>();
        }
    }

    public List<ClipPlayer> Players { get; } = [];

    /// <summary>All places that a picture of the crowd depends on.</summary>
    public List<SceneObject> Bones { get; } = [];

    /// <summary>
    /// A missing bundle stops the benchmark at once, since figures from a smaller crowd would mean
    /// something else.
    /// </summary>
    static Bundle Open(string name) =>
        Resources.OpenBeside(name) ?? throw new FileNotFoundException($"There is no bundle {name}; build the content first");

    static SceneObject Somewhere(string name) => new(name) { LocalPosition = new(Chance.Between(-40, 40), 0, Chance.Between(-40, 40)) };

    void AddPerson(int number, bool isDressed)
    {
        // Everything follows from the number, so each run dresses the crowd alike. Dressed person
        // 7 is of people 1, wears clothes 24 and gets the parts 1_1, 2_2, 3_24, 4_24 and 5_14.
        var (models, motions, prefix) = peoples[number % peoples.Count];
        var wear = clothes[number % clothes.Length];
        (int Part, int Model)[] parts = isDressed
            ? [(1, number % 7 + 1), (2, number % 3 + 1), (3, wear), (4, wear), (5, 14)] : [(2, 1), (3, 0), (4, 0)];

        var person = Somewhere("actor");
        var body = models.Load<SceneObject>($"{prefix}000_000.prefab")!.Copy(person);
        var skeleton = new Skeleton(body);
        foreach (var (part, model) in parts)
        {
            var limb = models.Load<SceneObject>($"{prefix}{part:D3}_{model:D3}.prefab")!.Copy(person);
            Limb.Bind(limb, skeleton);
        }

        var player = body.Get<ClipPlayer>()!;
        foreach (var motion in new[] { "A_002", "A_006", "A_007", "A_016", "A_045" }) player.Add(motions.Load<MotionClip>(motion + ".anim")!);
        // The actor comes after the body, because it looks for a clip player below itself when it
        // is created.
        person.Add<Actor>();
        Players.Add(player);
        AddBones(body);
    }

    /// <summary>
    /// Collects depth first everything below the given object, but not that object itself.
    /// </summary>
    void AddBones(SceneObject above)
    {
        foreach (var bone in above.Children)
        {
            Bones.Add(bone);
            AddBones(bone);
        }
    }
}
