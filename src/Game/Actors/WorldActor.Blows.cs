namespace Vantor.Game;

/// <summary>How a body shows that it strikes or is struck.</summary>
public abstract partial class WorldActor
{
    /// <summary>What moves the body, and what is seen of it. Things that lie about have neither.</summary>
    protected virtual (ClipPlayer? Motions, SceneObject? Skin) Body => default;

    /// <summary>The chest of the model that is worn, found once, as frames ask for it.</summary>
    (ClipPlayer? Body, SceneObject? Bone) chest;

    /// <summary>The place where the body is seen just now, wherever its motion has led it.</summary>
    public Vector3 Breast
    {
        get
        {
            const float share = 0.6f;                                    // of the height
            if (Body.Motions is { IsDestroyed: false } motions && chest.Body != motions)
                chest = (motions, motions.Object.Find("Chest") ?? motions.Object.Find("Trunk"));
            return chest.Bone.Exists() ? chest.Bone.Position : Object.Position + Vector3.UnitY * (share * ObjectHeight);
        }
    }

    /// <summary>The place where blows meet the body, not higher than a man reaches with his blade.</summary>
    public Vector3 Heart
    {
        get
        {
            const float man = 1.6f, ofGiant = 0.4f;                      // metres; of the height
            var breast = Breast;
            return breast with { Y = Math.Min(breast.Y, Object.Position.Y + Math.Max(man, ofGiant * ObjectHeight)) };
        }
    }

    /// <summary>Whether the body sits on an animal, from which no blow moves it.</summary>
    protected virtual bool IsSeated => false;

    /// <summary>Bends the body away from a blow. Giants bend less, but where a man slides by a foot, they stagger by a whole step.</summary>
    /// <param name="force">1 is a plain blow.</param>
    public virtual void GiveWay(Vector3 way, float force)
    {
        const float man = 1.8f;                                          // metres
        var size = Math.Max(1, ObjectHeight / man);
        var share = 1 / MathF.Cbrt(size);
        if (Body is ({ IsDestroyed: false } motions, var skin))
            Object.GetOrAdd<Recoil>().Take(motions, skin, way, force * share, MathF.Sqrt(size), IsSeated);
    }

    /// <summary>Stops the body for some seconds, as a blade does in what it meets.</summary>
    public void Halt(float seconds)
    {
        if (Body.Motions is { IsDestroyed: false } motions) Object.GetOrAdd<Recoil>().Halt(motions, seconds);
    }

    /// <summary>Lights up the body for an instant: who has struck stands out among the others.</summary>
    public void Shine()
    {
        if (Body is ({ IsDestroyed: false } motions, var skin)) Object.GetOrAdd<Recoil>().Shine(motions, skin);
    }

    const float Giant = 2.4f;                                            // metres; nobody throws him

    /// <summary>How high the hips were when the body began to fall, over the ground; 0 once it has come down.</summary>
    float hipsOfFaller;

    /// <summary>Moves a dying body. To be called in each frame.</summary>
    protected void WatchFall()
    {
        if (ObjectHeight < Giant && Object.TryGet<Recoil>(out var recoil)) recoil.Fell();
        WatchLanding(mTimeForMotion, isDead: true);
    }

    /// <summary>Shows where a body that was thrown comes down: dust flies or water splashes. To be called in each frame.</summary>
    /// <param name="flying">Seconds since it was.</param>
    protected void WatchLanding(float flying, bool isDead = false)
    {
        const float beginning = 0.15f, end = 2, lies = 0.45f;            // seconds; share of the height that is left
        if (Body.Motions is not { IsDestroyed: false } motions) return;
        if (ObjectHeight < Giant) Object.GetOrAdd<Recoil>().Throw(motions, isDead);
        if (flying > end || hipsOfFaller == 0 && flying > beginning) return;
        if ((motions.Object.Find("Bip01") ?? motions.Object.Find("Trunk")) is not { } hips) return;
        var (x, y, z) = (hips.Position.X, Object.Position.Y, hips.Position.Z);
        var ground = new Vector3(x, S04_UTILITY_OBJECT.Instance.GET_Y_COORD_FOR_ANIMAL(x, y, z), z);
        var height = hips.Position.Y - ground.Y;
        if (flying <= beginning) hipsOfFaller = height;
        else if (height < lies * hipsOfFaller)
        {
            hipsOfFaller = 0;
            var isWater = S04_UTILITY_OBJECT.Instance.IsCurrCheckOnWater(ground, ObjectHeight);
            ShowDust(isWater ? "FallWater" : "BodyFalls", ground with { Y = S04_UTILITY_OBJECT.Instance.GET_Y_COORD(x, ground.Y, z) });
        }
    }

    /// <summary>Shows dust around the body, as wide as that is.</summary>
    /// <param name="place">Where the body is, if its motion has led it away from where it stands.</param>
    /// <param name="way">Over the ground, where it flies to one side only.</param>
    public void ShowDust(string name, Vector3? place = null, Vector3 way = default)
    {
        const float secondsSeen = 2, man = 0.4f;                         // the latter in metres around a man
        if (DistanceToPlayerSquared >= EarshotSquared || AssetLoad.CreateOwnEffect(name) is not { } dust) return;
        dust.SetLocal(place ?? Object.Position, way == default ? Quaternion.Identity : Geometry.Look(way),
            dust.LocalScale * Math.Clamp(ObjectRadius / man, 1, 3));
        dust.Destroy(secondsSeen);
    }
}
