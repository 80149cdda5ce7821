/*
 * Builds people and horses by copying prefabs out of bundles and binding further parts to the
 * skeleton of the copied body. Dress and Saddle copy the body first, because Wear needs its
 * skeleton, and return the body's clip player. Open keeps each bundle for later calls until
 * Dispose.
 */
namespace Vantor.Game;

/// <summary>Puts people together from parts, each dressed and armed differently, and saddles horses.</summary>
sealed class MeadowWardrobe : IDisposable
{
    const int Hair = 1, Face = 2, Body = 3, Legs = 4, Weapon = 5, Cape = 10, Hat = 15;
    const string Horse = "b14";

    static readonly int[] clothes = [5, 14, 16, 17, 21, 22, 23, 24, 25, 26, 27], arms = [14, 16, 17, 21, 22, 23, 24, 25];

    readonly Dictionary<string, Bundle> bundles = [];

    public void Dispose()
    {
        foreach (var bundle in bundles.Values) bundle.Dispose();
    }

    Bundle Open(string name)
    {
        // A bundle that cannot be opened throws before anything is stored, so the next call tries
        // again.
        if (!bundles.TryGetValue(name, out var bundle))
            bundles[name] = bundle =
                Resources.OpenBeside(name) ?? throw new FileNotFoundException($"There is no bundle {name}: build the content first");
        return bundle;
    }

    /// <summary>Dresses the person of a number.</summary>
    /// <param name="weapon">Which of the three weapons of the tribe.</param>
    public ClipPlayer Dress(SceneObject person, int number, int tribe, int gender, int weapon)
    {
        var (bundle, prefix) = (Open($"c_{tribe:D3}_{gender:D3}_skin"), $"C_{tribe:D3}_{gender:D3}_");
        var body = bundle.Load<SceneObject>(prefix + "000_000.prefab")!.Copy(person);
        var skeleton = new Skeleton(body);
        // Seven and the eleven sets share no factor, so eleven numbers in a row all dress
        // differently: 0 wears 5, 1 wears 24, 2 wears 17.
        var wear = clothes[number * 7 % clothes.Length];
        Put(Face, number % 3 + 1);
        Put(Body, wear);
        Put(Legs, wear);
        Put(Weapon + weapon - 1, arms[number * 3 % arms.Length]);
        // A hat takes the place of hair: number 5 gets hat 2, number 4 gets hair 5.
        if (number % 4 == 1) Put(Hat, number / 4 % 7 + 1);
        else Put(Hair, number % 7 + 1);
        if (number % 5 == 2) Put(Cape, number / 5 % 5 + 1);
        return body.Get<ClipPlayer>()!;

        // For tribe 1 and gender 2, face 3 is "C_001_002_002_003.prefab".
        void Put(int part, int model) => Wear(bundle.Load<SceneObject>($"{prefix}{part:D3}_{model:D3}.prefab"), person, skeleton);
    }

    /// <summary>A horse in the colours of a tribe.</summary>
    public ClipPlayer Saddle(SceneObject mount, int tribe)
    {
        var horse = Open(Horse).Load<SceneObject>("B_004_G_002.prefab")!.Copy(mount);
        Wear(Open(Horse).Load<SceneObject>($"02_04_{tribe:D2}"), mount, new(horse));
        return horse.Get<ClipPlayer>()!;
    }

    public MotionClip? MotionOf(int tribe, int gender, string motion) =>
        Open($"c_{tribe:D3}_{gender:D3}_motion").Load<MotionClip>(motion + ".anim");

    public MotionClip? MotionOfHorse(string motion) => Open(Horse).Load<MotionClip>(motion + ".anim");

    void Wear(SceneObject? part, SceneObject wearer, Skeleton skeleton)
    {
        // A part that is null is left out, and the wearer goes without it.
        if (part?.Copy(wearer) is { } worn) Limb.Bind(worn, skeleton);
    }
}
