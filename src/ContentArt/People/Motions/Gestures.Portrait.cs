namespace Vantor.ContentArt.People;

/// <summary>How somebody stands who knows that he is looked at, each with the weapon of his art.</summary>
static partial class Gestures
{
    static readonly Arm atHip = Arm(0.005f, -0.385f, 0.070f, -0.80f, 0.10f, 0.45f, 0.85f, 48);

    /// <summary>The chest out, the weight on one leg, the eyes on whoever looks.</summary>
    static readonly Pose proud = Stand with
    {
        Hips = new(-0.035f, -0.016f, 0.010f), HipTurn = new(-3, 9, 4), Waist = new(-8, -9, -6), Look = new(-3, -14, 2),
        LeftLeg = new() { Foot = new(0.09f, 0, 0.12f), Turn = 28 }, RightLeg = new() { Foot = new(0.05f, 0, -0.04f), Turn = 16 },
        Left = atHip, Right = atHip,
    };

    static Pose Proud(WeaponKind kind) => kind switch
    {
        WeaponKind.Sword or WeaponKind.Sabre or WeaponKind.GreatSabre => proud with
        {
            Weapon = new(), Right = Arm(0.21f, -0.40f, 0.18f, 0.66f, -0.62f, 0.42f, 1, 14),
        },
        WeaponKind.TwinBlades => proud with
        {
            Weapon = new(), Right = Arm(0.21f, -0.40f, 0.16f, 0.60f, -0.68f, 0.40f, 1, 14), Left = Arm(0.21f, -0.40f, 0.16f, 0.60f, -0.68f, 0.40f, 1, 14),
        },
        WeaponKind.Glaive or WeaponKind.Spear => proud with { Weapon = new(), Right = Arm(0.20f, -0.20f, 0.24f, 0.06f, 1, 0, 1, 10) },
        _ => proud,
    };

    /// <summary>Stands for his picture: he breathes, the head turns a little, hair and hems move in the breeze.</summary>
    public static Motion Pose(WeaponKind kind)
    {
        const int breaths = 3;
        var pose = Proud(kind);
        var aside = pose with { Look = pose.Look + new Vector3(-2, 16, 0), Waist = pose.Waist + new Vector3(0, 3, 1), Hips = pose.Hips + new Vector3(0.006f, 0, 0) };
        var way = Motion.Loop((0, pose), (90, pose), (120, aside), (170, aside), (204, pose), (270, pose));
        return way.With((time, moment) => Breathing(moment, MathF.Sin(time / way.Length * breaths * 2 * MathF.PI))) with { Wind = breeze };
    }
}
