namespace Vantor.Game;

/// <summary>
/// What is seen of a blow on a body, for an instant: the body halts, flares up, gives way and swings back. What it does goes on below that; no rule
/// knows of it.
/// </summary>
public sealed partial class Recoil : Component
{
    /// <summary>
    /// The spring that holds the body upright: how strongly, and how soon it calms. The body is still again after two thirds of a second.
    /// </summary>
    const float Stiffness = 100, Damping = 11;

    const float Impulse = 26, Stillness = 0.01f, LongestStep = 1 / 30f, LongestFrame = 0.25f;

    /// <summary>The spring that leads a body back to its place when a blow has made it stagger. It never goes beyond.</summary>
    const float WayBack = 42, Braking = 13;

    const float Shove = 8.5f;                                            // metres per second; a blow of double force shoves four times as much
    const float HaltPace = 0.05f, PaceAfterwards = 2;                    // shares of the motion's pace: it makes up for the halt

    /// <summary>
    /// The share of a blow that may be left in the body when it takes another that is no harder. If all were added up, whoever is struck without a
    /// pause would stay bent, with his arms spread.
    /// </summary>
    const float StillReeling = 0.3f;

    const float MostLean = 1.7f, MostAside = 1.3f;                             // many blows at once bend a body little more than a heavy one
    const float FarthestHeld = 3;                                        // metres; beyond that he was brought elsewhere

    /// <summary>
    /// How bright the flare is at most and at least, and how fast it fades once the blade lets go: the body is seen by it until it lies, or has
    /// caught itself.
    /// </summary>
    const float Brightest = 0.8f, Dimmest = 0.03f, FlareFading = 1.8f;

    const float Tip = 17;                                                // degrees by which the whole body tips over its heels under a plain blow

    /// <summary>
    /// Degrees by which each bone leans, turns its struck side away, and lags behind while the body is thrown back, on top of those
    /// below it.
    /// </summary>
    static readonly (string Bone, float Lean, float Turn, float Lag)[] spine = [("Spine", 13, 8, 0), ("Chest", 14, 16, 4),
        ("Head", 20, 14, 26)];

    /// <summary>Bones that move with a blow. Those of the legs are people's; animals keep their feet on the ground.</summary>
    static readonly string[] roots = ["Bip01", "Trunk"], arms = ["L UpperArm", "R UpperArm"],
        legs = ["L Thigh", "L Calf", "R Thigh", "R Calf"];

    readonly List<Renderer> skins = [];
    readonly Bend[] bends = new Bend[spine.Length], flung = new Bend[arms.Length], stepping = new Bend[legs.Length];
    Bend root;
    ClipPlayer? motions;
    Vector3 lean, swing;                                                 // over the ground; 1 is a plain blow
    Vector3 aside, shove;                                                // metres, and metres per second
    float halt, lag, flare, step = 1;
    float side = 1;                                                      // blades come from one side and then from the other
    bool isSeated;

    /// <summary>
    /// The place where the body was struck, and the way back to it: there the blade holds the body, whatever its motion is, and then lets it go all
    /// the faster.
    /// </summary>
    Vector3 struckAt, held;

    /// <summary>Shows a blow that has struck the body.</summary>
    /// <param name="way">That of the blow, one metre long.</param>
    /// <param name="force">1 is a plain blow.</param>
    /// <param name="step">How far it staggers, compared with a man. It takes as much longer.</param>
    /// <param name="isSeated">Whether its hips stay in a saddle.</param>
    public void Take(ClipPlayer body, SceneObject? skin, Vector3 way, float force, float step = 1, bool isSeated = false)
    {
        (this.step, this.isSeated) = (step, isSeated);
        Sway(body, way, force);
        (lastWay, lastForce, struckAt) = (way, force, Object.Position);
        Light(skin, Math.Min(Brightest, 0.7f * force));
    }

    /// <summary>Bends the body and makes it stagger, as in the wind of a blow that went to somebody else.</summary>
    public void Sway(ClipPlayer body, Vector3 way, float force)
    {
        Find(body);
        if (force <= lastForce && (lean + swing / Impulse).Length() > StillReeling * force) return;
        side = -side;
        swing = AtMost(MostLean * Impulse, swing + (way + 0.8f * side * Vector3.Cross(way, Vector3.UnitY)) * (Impulse * force));
        shove = AtMost(3 * Shove, shove + way * (Shove * force * force));
    }

    static Vector3 AtMost(float length, Vector3 way) => way.Length() > length ? way.Normalized() * length : way;

    /// <summary>Lights up the body, and nothing more.</summary>
    public void Shine(ClipPlayer body, SceneObject? skin)
    {
        const float glow = 0.2f;
        Find(body);
        Light(skin, glow);
    }

    void Light(SceneObject? skin, float brightness)
    {
        skins.Clear();
        foreach (var renderer in skin?.GetAllBelow<SkinnedRenderer>() ?? []) skins.Add(renderer);
        flare = Math.Max(flare, brightness);
    }

    /// <summary>Stops the motion for some seconds.</summary>
    public void Halt(ClipPlayer body, float seconds)
    {
        Find(body);
        halt = seconds;
    }

    void Find(ClipPlayer body)
    {
        IsEnabled = true;
        if (motions == body) return;
        Release();
        motions = body;
        root.Bone = FindBone(roots[0]) ?? FindBone(roots[1]);
        for (var i = 0; i < spine.Length; i++) bends[i].Bone = FindBone(spine[i].Bone);
        for (var i = 0; i < arms.Length; i++) flung[i].Bone = FindBone(arms[i]);
        for (var i = 0; i < legs.Length; i++) stepping[i].Bone = FindBone(legs[i]);
        FindLimbs(body.Object);

        SceneObject? FindBone(string name) => body.Object.Find(name);
    }

    /// <summary>Bends the body after the clips have posed it, before it is drawn.</summary>
    protected override void LateStep()
    {
        if (!motions.Exists())
        {
            IsEnabled = false;
            return;
        }
        var isHalted = halt > 0 && struckAt != default && Vector3.Distance(struckAt, Object.Position) < FarthestHeld;
        var seconds = Math.Min(Clock.FrameTime, LongestFrame);
        KeepTime(seconds);
        Straighten();
        if (isHalted) held = struckAt - Object.Position;
        else LetGo(seconds);
        for (var left = seconds; left > 0; left -= LongestStep) Move(Math.Min(left, LongestStep) / step, isHalted);
        BendBody(isHalted, seconds);
        SwingLimbs(seconds);
        FadeLight(seconds);
        if (halt <= 0 && lag <= 0 && flare <= 0 && lean == default && aside == default && held == default && !Falls(seconds)
            && thrown <= 0) IsEnabled = false;
    }

    void KeepTime(float seconds)
    {
        if (halt > 0)
        {
            halt -= seconds;
            lag += seconds * (1 - HaltPace);
            motions!.Pace = HaltPace;
            return;
        }
        if (lag > 0) lag -= seconds * (PaceAfterwards - 1);
        motions!.Pace = lag > 0 ? PaceAfterwards : 1;
    }

    void LetGo(float seconds)
    {
        const float pace = 9;                                            // how much of the way the body makes up for in a second
        struckAt = default;
        held = held.Length() < 0.01f ? default : held * Math.Max(0, 1 - pace * seconds);
        Fly(seconds);
    }

    /// <summary>Moves the springs in short steps, which they need, however long a frame takes.</summary>
    void Move(float seconds, bool isHalted)
    {
        swing -= (lean * Stiffness + swing * Damping) * seconds;
        lean = AtMost(MostLean, lean + swing * seconds);
        if (lean.Length() < Stillness && swing.Length() < 1) lean = swing = default;
        if (isHalted) return;
        shove -= (aside * WayBack + shove * Braking) * seconds;
        aside = AtMost(MostAside, aside + shove * seconds);
        if (aside.Length() < 0.005f && shove.Length() < 0.05f) aside = shove = default;
    }

    void BendBody(bool isHalted, float seconds)
    {
        const float trembling = 0.035f;                                  // metres
        var tip = Lean.Turn(lean * (Tip * step));
        if (root.Bone.Exists() && !isSeated)
        {
            var fromHeels = Vector3.UnitY * (root.Bone.Position.Y - Object.Position.Y);   // they are below him, wherever a motion has led him
            var tipped = tip.Rotate(fromHeels) - fromHeels;
            var push = tipped + held + (isHalted ? lastWay * Chance.Between(-trembling, trembling) : aside * step + FallenWay);
            var (down, along) = LayDown(root.Bone.Position + push, seconds);
            if (isHalted) root.Apply(push + down, along * tip);
            else if (lean != default || aside != default || held != default || fall != default || thrown > 0)
                root.Apply(push + down, along * FallenTurn * tip);
        }
        if (lean == default) return;
        var size = lean.Length();
        for (var i = 0; i < spine.Length; i++)
            bends[i].Apply(Vector3.Zero, Lean.Turn(lean * spine[i].Lean - swing * (spine[i].Lag / Impulse))
                * Geometry.About(Vector3.UnitY, side * size * spine[i].Turn));
        FlingArms(size);
        if (!isSeated) StepBack();
    }

    /// <summary>Moves the foot on the struck side back, with which whoever is struck from the front catches himself.</summary>
    void StepBack()
    {
        const float thigh = 20, knee = 44;                               // degrees
        var ahead = Vector3.Transform(Vector3.UnitZ, Object.Rotation);
        var back = Math.Clamp(-Vector3.Dot(ahead, lean), 0, 1);
        var leg = side > 0 ? 0 : 2;
        if (back == 0 || !stepping[leg + 1].Bone.Exists()) return;
        stepping[leg].Apply(Vector3.Zero, Lean.Turn(ahead * (thigh * back)));
        stepping[leg + 1].Apply(Vector3.Zero, Lean.Turn(ahead * (knee * back)));
    }

    /// <summary>Throws up the arms of somebody who loses his balance.</summary>
    void FlingArms(float size)
    {
        const float high = 30;                                           // degrees
        foreach (ref var arm in flung.AsSpan())
        {
            if (!arm.Bone.Exists() || !root.Bone.Exists()) continue;
            var outwards = ((arm.Bone.Position - root.Bone.Position) with { Y = 0 }).Normalized();
            arm.Apply(Vector3.Zero, Geometry.About(Vector3.Cross(outwards, Vector3.UnitY), high * size));
        }
    }

    /// <summary>Straightens what was bent, the last first.</summary>
    void Straighten()
    {
        foreach (ref var bone in lower.AsSpan()) bone.Straighten();
        foreach (ref var bone in upper.AsSpan()) bone.Straighten();
        root.Straighten();
        foreach (ref var arm in flung.AsSpan()) arm.Straighten();
        foreach (ref var bone in stepping.AsSpan()) bone.Straighten();
        foreach (ref var bend in bends.AsSpan()) bend.Straighten();
    }

    void FadeLight(float seconds)
    {
        foreach (var skin in skins) skin.Flare = flare;
        if (halt <= 0) flare = flare < Dimmest ? 0 : flare * MathF.Exp(-FlareFading * seconds);
    }

    /// <summary>Leaves the body as it was for whoever gets it next.</summary>
    void Release()
    {
        if (motions.Exists()) motions.Pace = 1;
        foreach (var skin in skins) skin.Flare = 0;
        Straighten();
        skins.Clear();
        thrown = 0;
        (motions, halt, lag, flare, lean, swing, aside, shove, held, struckAt, fall) =
            (null, 0, 0, 0, default, default, default, default, default, default, default);
    }

    protected override void Disabled() => Release();
}
