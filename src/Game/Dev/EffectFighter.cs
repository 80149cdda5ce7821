namespace Vantor.Game;

/// <summary>A fighter who performs one motion again and again, with its effect, or stands still in one moment of it.</summary>
public sealed class EffectFighter : Component
{
    const int HairPart = 1, FacePart = 2, BodyPart = 3, LegsPart = 4, FirstWeapon = 5, CloakPart = 10, HatPart = 15;

    public int Tribe = 1, Gender = 1, Weapon = 1, Motion = 16;

    /// <summary>Numbers of the models that the fighter wears; 0 for none. A hat brings the hair below it.</summary>
    public int Hair = 3, Face = 1, Clothes = 5, Arm = 17, Cloak, Hat;

    /// <summary>The second of the motion in which he stands still; below 0 he goes on.</summary>
    public float Moment = -1;

    public SceneObject? Effect;

    /// <summary>What shines on the weapon all the time.</summary>
    public SceneObject? Glow;

    /// <summary>Seconds from one showing to the next.</summary>
    public float Every = 3;

    SceneObject? person, shown;
    string Clip => $"A_{Motion:D3}.anim";

    protected override void FirstRun()
    {
        if (MeadowWalker.FindGround(Object.Position, out var ground)) Object.Position = ground;
        person = Load(0, 0)?.Copy(Object);
        if (person is null) return;
        var skeleton = new Skeleton(person);
        var weapon = FirstWeapon + Weapon - 1;
        foreach (var (part, model) in new[]
        {
            (HairPart, Hat == 0 ? Hair : 0), (HatPart, Hat), (FacePart, Face), (BodyPart, Clothes), (LegsPart, Clothes), (weapon, Arm),
            (CloakPart, Cloak),
        })
        {
            if (model == 0 || Load(part, model)?.Copy(person) is not { } piece) continue;
            if (part == FacePart) Limb.MatchBeard(piece, Hair);
            if (part == weapon) Shine(piece);
            Limb.Bind(piece, skeleton);
        }
        if (Resources.Load<MotionClip>($"c_{Tribe:D3}_{Gender:D3}_motion/{Clip}") is { } motion)
            person.GetOrAdd<ClipPlayer>().Add(motion, Clip);
        Play();
    }

    /// <summary>Shows the weapon's glow. The weapon knows where on its bone it glows, the skeleton has the bone.</summary>
    void Shine(SceneObject weapon)
    {
        var point = Tribe == 2 && Weapon > 1 ? 3 : Tribe != 2 && Weapon == 3 ? 2 : 1;
        if (weapon.Find("Glow 1") is not { } place || person!.Find($"Glow {point}") is not { } hand) return;
        hand.SetLocal(place.LocalPosition, place.LocalRotation, place.LocalScale);
        Glow?.Copy(hand);
    }

    void Play()
    {
        if (person?.Get<ClipPlayer>() is { } player)
        {
            player.Play(Clip);
            if (Moment >= 0 && player[Clip] is { } state) (state.Time, state.Speed) = (Moment, 0);
        }
        shown?.Destroy();
        shown = Effect?.Copy(Object);
        CallAfter(Every, Play);
    }

    SceneObject? Load(int part, int model) =>
        Resources.Load<SceneObject>($"c_{Tribe:D3}_{Gender:D3}_skin/C_{Tribe:D3}_{Gender:D3}_{part:D3}_{model:D3}.prefab");
}
