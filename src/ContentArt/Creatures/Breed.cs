namespace Vantor.ContentArt.Creatures;

enum Feet
{
    Paws, Hooves, Cloven,

    /// <summary>The broad soft feet of a camel.</summary>
    Pads,
}

/// <summary>What grows along the crest of the neck. Breeds with long hair there are built like a horse.</summary>
enum Manes
{
    /// <summary>Hackles, bristles or flames that stand up.</summary>
    Bristles,

    /// <summary>Short locks that fall to both sides.</summary>
    Locks,

    Long,

    /// <summary>Long hair that blows over the neck even when nobody runs, while the tail hangs.</summary>
    Flying,

    /// <summary>Long hair in broad locks that always blows, for the horse of an army's leader.</summary>
    Streaming,
}

enum Growth { None, Antlers, Horn, DragonHorns, Tusks, Curved }

/// <summary>
/// The measures of a four-legged animal. Lengths are shares of its height at the withers, so that a breed can be had in
/// every size; a wolf is what they start from.
/// </summary>
sealed record Breed(string Name)
{
    /// <summary>Metres from the ground to the withers.</summary>
    public float Height = 0.85f;

    /// <summary>
    /// The scale of the model's top; the parts below are made smaller by as much. The screen of hatched animals sets that scale itself, to 300 or to
    /// 3000.
    /// </summary>
    public float Magnified = 1;

    /// <summary>How large the animal is against the one of its breed whose motions it shares; null if it has its own.</summary>
    public float? Size;

    /// <summary>The length from the shoulders to the hips, as a share of the height.</summary>
    public float Long = 0.76f;

    /// <summary>How deep the trunk is at the ribs and before the hind legs, and how wide against that.</summary>
    public float Chest = 0.46f, Loin = 0.32f, Girth = 0.74f;

    /// <summary>How high the muscle over the shoulders stands above the withers, or a camel's humps above its back.</summary>
    public float Hump;

    /// <summary>The height of the croup, as a share of that of the withers.</summary>
    public float Rump = 0.96f;

    /// <summary>Degrees that the neck rises over the horizon, and its radius at the root and behind the head.</summary>
    public float Neck = 0.32f, NeckRise = 36, NeckRoot = 0.190f, NeckEnd = 0.145f;

    /// <summary>The thickness of the legs against a wolf's, and the heights of wrists and hocks.</summary>
    public float Limb = 1, Wrist = 0.23f, Hock = 0.28f;

    public Feet Feet = Feet.Paws;

    /// <summary>How large the feet are against the legs.</summary>
    public float Foot = 1.15f;

    /// <summary>Degrees that the tail rises, and its radius at the root, the middle and the tip.</summary>
    public float Tail = 0.60f, TailRise = -50, TailRoot = 0.040f, TailMiddle = 0.085f, TailTip = 0.010f;

    public int Tails = 1;

    public float Head = 0.46f;
    public Face Face = new();
    public Ear Ear = new();
    public Coat Coat = new();
    public Growth Growth;

    /// <summary>How long tusks are against a young boar's.</summary>
    public float Tusk = 1;

    /// <summary>How large its antlers are; old stags have more points on them.</summary>
    public float Crown = 1;

    /// <summary>
    /// How long the hair on the cheeks is, around the neck, on its crest, at the tail's end, and wherever fur hangs loose.
    /// </summary>
    public float Whiskers, Mane, Crest, Tassel, Shag;

    /// <summary>How smoothly the pelt on trunk and legs lies, up to 1; at 0 it is a thick fleece.</summary>
    public float Sleek;

    /// <summary>How steeply the crest along the back stands up.</summary>
    public float Stands = 0.45f;

    public Manes Manes;

    /// <summary>Whether somebody rides and combs the animal: its mane and tail are full then. Those that graze afar have fewer locks.</summary>
    public bool IsGroomed { get; init; }

    public bool IsHorse => Manes >= Manes.Long;

    /// <summary>Whether it is an animal that people fight and never ride.</summary>
    public bool IsWild;

    /// <summary>The breed's young: more head and foot, less of everything else.</summary>
    public Breed Young => this with
    {
        Height = 0.50f, Long = Long * 0.86f, Chest = Chest * 1.16f, Loin = Loin * 1.24f, Limb = Limb * 1.25f,
            Head = Head * 1.46f,
        Neck = Neck * 0.82f, NeckEnd = NeckEnd * 1.2f, Tail = Tail * 0.85f, Mane = Mane * 0.6f, Shag = Shag * 0.7f,
        Face = Face with { Eye = Face.Eye * 1.35f, MuzzleRoot = Face.MuzzleRoot * 1.05f, Fangs = Face.Fangs * 0.5f },
    };
}

/// <summary>The measures of a head, as shares of its length.</summary>
sealed record Face
{
    public float Skull = 0.215f;

    /// <summary>How far the nose reaches; short faces end early.</summary>
    public float Reach = 1;

    /// <summary>The muzzle's height at its root and at the nose, and how wide it is against that.</summary>
    public float MuzzleRoot = 0.150f, MuzzleEnd = 0.088f, MuzzleWide = 0.95f;

    /// <summary>The place where the muzzle begins, counted from the back of the head.</summary>
    public float Stop = 0.50f;

    /// <summary>How far the nose lies below the skull's middle.</summary>
    public float Droop = 0.070f;

    /// <summary>How full the cheeks are.</summary>
    public float Cheeks = 0.155f;

    /// <summary>Degrees that the head looks down while at rest.</summary>
    public float Bow = 14;

    public float Eye = 0.050f;

    /// <summary>Whether the eyes are narrow as a hunter's, or round.</summary>
    public bool IsFierce = true;

    public float Nose = 0.046f;
    public bool IsDisc;

    /// <summary>The length of the fangs.</summary>
    public float Fangs = 0.07f;
}

/// <summary>
/// An ear's height and width as shares of the head's length, and degrees that it leans outwards and back.
/// </summary>
sealed record Ear(float High = 0.33f, float Wide = 0.22f, float Out = 12, float Back = 4, bool IsRound = false);
