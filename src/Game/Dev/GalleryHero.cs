/*
 * Builds a person from a base prefab and separate parts, and builds her anew whenever the clothes
 * change. The buttons move the index worn through the table of clothes, and Dress destroys the old
 * person, copies the parts below the new one, binds their renderers to her skeleton and starts the
 * idle motion. Both bundles stay open until Destroyed, because Dress loads from them each time.
 */
namespace Vantor.Game;

/// <summary>A person among the widgets, put together from parts as the game does it. Buttons dress her.</summary>
public sealed class GalleryHero : Component
{
    const string Person = "c_001_002", Prefix = "C_001_002_", Idle = "A_002.anim";
    const int Body = 3, Legs = 4;

    static readonly int[] clothes = [5, 14, 16, 17, 21, 23, 25, 27, 1];

    /// <summary>The parts of a person by number, with the model each has at first.</summary>
    static readonly (int Part, int Model)[] parts = [(1, 3), (2, 1), (Body, 0), (Legs, 0), (5, 14)];

    public SceneObject? Stand;

    Bundle? models, motions;
    SceneObject? person;
    int worn;

    protected override void FirstRun()
    {
        models = Resources.OpenBeside(Person + "_skin");
        motions = Resources.OpenBeside(Person + "_motion");
        Dress();
    }

    protected override void Destroyed()
    {
        models?.Dispose();
        motions?.Dispose();
    }

    public void NextClothes() => Change(1);

    /// <summary>
    /// Adding 8 modulo 9 is one step back without a negative index: from 0 to 8, from 8 to 7.
    /// </summary>
    public void PreviousClothes() => Change(clothes.Length - 1);

    void Change(int by)
    {
        worn = (worn + by) % clothes.Length;
        Dress();
    }

    void Dress()
    {
        person?.Destroy();
        person = Load(0, 0)?.Copy(Stand);
        if (person is null) return;
        var skeleton = new Skeleton(person);
        foreach (var (part, model) in parts)
        {
            // Body and legs take the model of the worn clothes instead of the one in the table, so
            // they always match. A part that can't be loaded is left out.
            if (Load(part, part is Body or Legs ? clothes[worn] : model)?.Copy(person) is not { } piece) continue;
            foreach (var renderer in piece.GetAllBelow<SkinnedRenderer>()) skeleton.Bind(renderer);
        }
        person.SetLayer(SceneLayer.Interface);
        if (motions?.Load<MotionClip>(Idle) is not { } idle) return;
        var player = person.GetOrAdd<ClipPlayer>();
        player.Add(idle, Idle);
        player.Play(Idle);
    }

    /// <summary>
    /// Load(3, 5) asks for "C_001_002_003_005.prefab".
    /// </summary>
    SceneObject? Load(int part, int model) => models?.Load<SceneObject>($"{Prefix}{part:D3}_{model:D3}.prefab");
}
