namespace Vantor.Game;

/// <summary>A number or a sign that leaps off somebody in a fight. When it has vanished, the next one takes it.</summary>
public sealed partial class HudObject : Component
{
    const int Plain = 0, Critical = 1, Suffered = 2, Others = 3;             // the clips
    const int Shrinking = 0, Fading = 1;
    const float StartSize = 5, EndSize = 2, ShrinkSpeed = 5, RiseSpeed = 15;

    static readonly Color orange = Color.FromBytes(255, 196, 38), darkRed = Color.FromBytes(152, 3, 0), pale = Color.FromBytes(226, 214, 196);

    /// <summary>The colours around the letters, so that they can be read before bright and dark ground.</summary>
    static readonly Color ink = Color.FromBytes(38, 14, 8), blood = Color.FromBytes(150, 26, 12), paper = Color.FromBytes(255, 236, 214);

    public Label? dmgLabel;
    public Widget?[] battleEffectSprs = [];
    public ClipPlayer? HudAnimation;

    public bool isActive { get; private set; }

    int state = -1;                                              // of a sign; numbers have clips instead
    float shrinking, rising;                                     // how far the last step went: each goes further

    public void Initialize() => reset();

    void reset()
    {
        (isActive, state, shrinking, rising) = (false, -1, 0, 0);
        Object.SetLocal(Vector3.Zero, Quaternion.Identity, Vector3.One);
        Object.Hide();
    }

    public void SetActiveHudAction(int dmg, SceneObject ownerTransform, int type, int isCritical)
    {
        if (dmg == 0) return;
        var (color, edge, clip, above) = (type, isCritical) switch
        {
            (1, 1) => (Color.White, ink, Plain, 0.3f),
            (1, _) => (orange, blood, Critical, 0.4f),
            (2, _) => (pale, ink, Others, 0.4f),
            _ => (darkRed, paper, Suffered, 0.2f),
        };
        UtilitySetting.SET_LABEL(dmgLabel, $"{dmg}", color);
        dmgLabel?.EffectColor = edge;
        Show(ownerTransform, above, clip);
        if (type > 0) StandOver(ownerTransform);
        else StandBehind();
    }

    public void SetActiveHudExpAction(int exp, SceneObject ownerTransform)
    {
        UtilitySetting.SET_LABEL_FIXCOLOR(dmgLabel, VynStringTable.Get(10001, exp));     // "{0} experience"
        Show(ownerTransform, Chance.Between(0.05f, 0.1f), Plain);
        StandAside();
    }

    void Show(SceneObject owner, float above, int clip)
    {
        isActive = true;
        Measure(clip);
        Object.Position = UtilitySetting.Get2DUIPos(owner.Position) with { Z = 0 } + Vector3.UnitY * above;
        Object.Show();
        StartRoutine(FinishAnimation(clip));
    }

    /// <summary>Waits for the end of a clip. A label without clips vanishes at once.</summary>
    IEnumerator<Wait> FinishAnimation(int clip)
    {
        if (HudAnimation?.Clips.ElementAtOrDefault(clip) is { } motion)
        {
            HudAnimation.Play(motion.Name);
            yield return Wait.Seconds(motion.Length);
            HudAnimation.Stop();
        }
        reset();
    }

    /// <param name="type">3 for the first sign.</param>
    public void SetActiveBattleEffectAction(int type, SceneObject ownerTransform)
    {
        if (battleEffectSprs.Length == 0) return;
        for (var i = 0; i < battleEffectSprs.Length; i++) battleEffectSprs[i]?.Object.IsActive = i == type - 3;
        (isActive, state, shrinking, rising) = (true, Shrinking, 0, 0);
        Object.Position = UtilitySetting.Get2DUIPos(ownerTransform.Position) with { Z = 0 };
        Object.LocalScale = new(StartSize);
        Object.Show();
    }

    /// <summary>Shrinks a sign, which comes from near, faster and faster, and is gone a frame after it reached its size.</summary>
    protected override void Step()
    {
        if (!isActive || state < 0) return;
        rising += Clock.FrameTime * RiseSpeed * UtilitySetting.GLOBAL_DELTA_T;
        Object.LocalPosition += Vector3.UnitY * rising;
        if (state == Fading) reset();
        else if (Object.LocalScale.X <= EndSize) state = Fading;
        else
        {
            shrinking += Clock.FrameTime * ShrinkSpeed * UtilitySetting.GLOBAL_DELTA_T;
            Object.LocalScale = new(Object.LocalScale.X - shrinking, Object.LocalScale.Y - shrinking, 1);
        }
    }
}
