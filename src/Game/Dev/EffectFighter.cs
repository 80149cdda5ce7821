namespace Vantor.Game;

/// <summary>A fighter who performs one motion again and again, with the effect that belongs to it.</summary>
public sealed class EffectFighter : Component
{
    const int Hair = 1, Face = 2, Body = 3, Legs = 4, FirstWeapon = 5;

    public int Tribe = 1, Weapon = 1, Motion = 16;
    public SceneObject? Effect;

    /// <summary>What shines on the weapon all the time.</summary>
    public SceneObject? Glow;

    /// <summary>Seconds from one showing to the next.</summary>
    public float Every = 3;

    SceneObject? person, shown;
    string Clip => $"A_{Motion:D3}.anim";

    protected override void FirstRun()
    {
        person = Load(0, 0)?.Copy(Object);
        if (person is null) return;
        var skeleton = new Skeleton(person);
        foreach (var (part, model) in new[] { (Hair, 3), (Face, 1), (Body, 5), (Legs, 5), (FirstWeapon + Weapon - 1, 17) })
        {
            if (Load(part, model)?.Copy(person) is not { } piece) continue;
            foreach (var renderer in piece.GetAllBelow<SkinnedRenderer>()) skeleton.Bind(renderer);
            if (part >= FirstWeapon) Shine(piece);
        }
        if (Resources.Load<MotionClip>($"c_{Tribe:D3}_001_motion/{Clip}") is { } motion) person.GetOrAdd<ClipPlayer>().Add(motion, Clip);
        Play();
    }

    /// <summary>The weapon knows where on its bone it glows, the skeleton has the bone.</summary>
    void Shine(SceneObject weapon)
    {
        var point = Tribe == 2 && Weapon > 1 ? 3 : Tribe != 2 && Weapon == 3 ? 2 : 1;
        if (weapon.Find("Glow 1") is not { } place || person!.Find($"Glow {point}") is not { } hand) return;
        hand.SetLocal(place.LocalPosition, place.LocalRotation, place.LocalScale);
        Glow?.Copy(hand);
    }

    void Play()
    {
        person?.Get<ClipPlayer>()?.Play(Clip);
        shown?.Destroy();
        shown = Effect?.Copy(Object);
        CallAfter(Every, Play);
    }

    SceneObject? Load(int part, int model) => Resources.Load<SceneObject>($"c_{Tribe:D3}_001_skin/C_{Tribe:D3}_001_{part:D3}_{model:D3}.prefab");
}
