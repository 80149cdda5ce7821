/*
 * Builds the mesh of an animal from its breed and its rig. Shape adds lumps to a Clay, bone by
 * bone, and picks the build by kind: horse, camel, runner or the general beast that is shaped
 * here. Model needs that clay first, because hair, markings, ears and eyes are made from it; only
 * then does it turn the clay into skin, paint it, join the pieces and give them their surfaces.
 * Body measures are shares of the animal's height: Lump multiplies them by H, and Joint divides
 * rig positions by H to match.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Creatures;

sealed partial class Beast
{
    static readonly Surface glow = new("Gaze") { Shader = "Unlit" };

    float H => breed.Height;

    /// <summary>The whole animal. What grows on the body needs its triangles; the body gets the others.</summary>
    public MeshSketch Model(int triangles = 2800)
    {
        // The one clay serves both the skin and the parts that grow on it, so these fit the same
        // body.
        var clay = Shape();
        // These parts are made before the skin because their triangles are taken off its budget.
        // The horse's jaw gets a fortieth of the whole but at least 90: at 2800 triangles the
        // share would be 70, so it gets 90.
        var furred = Clad(Markings(clay).Add(IsHorse ? HorseEars(clay).Add(HorseJaw(Math.Max(triangles / 40, 90))) : IsRunner
            ? Ears(clay).Add(DeerJaw()) : Ears(clay).Add(Jaw()))).Add(Hair(clay)).Add(FurtherTails());
        // Wild animals get no eyes here, since Gaze gives theirs as a separate sketch; adding them
        // here too would double them.
        var bare = Bare((breed.IsWild ? new() : IsHorse ? HorseEyes(0.045f, new(0.106f, 0.037f, 0.391f)) : IsRunner
            ? HorseEyes(0.052f, new(0.112f, 0.040f, 0.376f)) : Eyes(clay)).Add(Nose(clay)).Add(Teeth(1)).Add(Teeth(-1)).Add(Horns())
            .Add(Claws()));
        // In rig units, like the points handed to the function below, which is why the limits
        // there are multiplied by H. That function favours the head, and the low parts of the legs
        // in wild beasts and horses.
        var head = Rig.Joint("Neck 2").Z;
        // The skin gets what the other parts leave, but no less than 1300. With 2800 asked and
        // 1700 used elsewhere only 1100 would remain, so 1300 are requested and the whole exceeds
        // the number asked for.
        var skin = clay.Skin(Math.Max(triangles - furred.TriangleCount - bare.TriangleCount, 1300),
            point => point.Z > head ? 2.4f : breed.IsWild && point.Y < 0.10f * H || IsHorse && point.Y < 0.42f * H ? 2 : 1)
            .Paint(corner => IsInMouth(corner) ? breed.Coat.Mouth : Fur(corner.Color, corner.Position, corner.Normal));
        // A second pass over the corners painted above. Paint changes the sketch in place, so its
        // result can be dropped.
        if (IsRunner) skin.Paint(corner => Sinewy(clay, corner).WithAlpha(1 - CoatGloss));
        var hide = HidePainter.SurfaceOf(breed.Coat.Hide);
        var cover = breed.IsWild ? hide.OnMonster(breed.Coat.Eye * new Color(0.4f, 0.4f, 0.4f)) : hide;
        // The cover goes on after joining, so one rule serves all parts: strands keep the surface
        // of TressPainter, and everything else gets the hide.
        var body = Clad(skin).Add(furred).Add(bare).Cover(surface => surface == TressPainter.Surface ? surface : cover);
        return breed.IsWild ? HidePainter.Gleam(body, breed.Coat.Hide) : body;
    }

    /// <summary>Eyes that shine, of those whom people fight.</summary>
    public MeshSketch Gaze() => breed.IsWild ? Eyes(Shape()).Cover(glow) : new();

    /// <summary>A small cloud for little spirits to ride on; without it they seem to hang in the air.</summary>
    public MeshSketch Cloud()
    {
        // The squash leaves width and length alone and takes the height down to 55 percent.
        var (white, flat) = (new Color(0.93f, 0.96f, 1), new Vector3(1, 0.55f, 1));
        var clay = new Clay(Rig) { Flow = 0.06f * H };
        // All four lumps hang on the rig's first bone, so the cloud moves as one piece. Their
        // places and sizes differ from left to right, which keeps it from looking symmetrical.
        Lump(clay, Rig.Name(0), white, new(0, -0.10f, 0.30f), 0.20f, new(0, -0.06f, -0.24f), 0.24f, flat);
        Lump(clay, Rig.Name(0), white, new(0.20f, -0.12f, 0.09f), 0.16f, new(0.17f, -0.11f, -0.25f), 0.17f, flat);
        Lump(clay, Rig.Name(0), white, new(-0.21f, -0.11f, 0.14f), 0.17f, new(-0.16f, -0.12f, -0.22f), 0.15f, flat);
        Lump(clay, Rig.Name(0), white, new(0.04f, -0.09f, -0.42f), 0.16f, new(-0.08f, 0.01f, -0.82f), 0.04f, flat);
        return Bare(clay.Skin(420)).Cover(HidePainter.SurfaceOf(breed.Coat.Hide));
    }

    /// <summary>The body's clay, without what grows on it.</summary>
    public Clay Shape()
    {
        var clay = new Clay(Rig) { Flow = 0.055f * H };
        // The order matters: a horse returns before Tail is called, while camels and runners get
        // their tail from the shared method and then their own body.
        if (IsHorse)
        {
            Horse(clay);
            return clay;
        }
        Tail(clay);
        if (IsCamel)
        {
            Camel(clay);
            return clay;
        }
        if (IsRunner)
        {
            Runner(clay);
            return clay;
        }
        Trunk(clay);
        ForeLeg(clay);
        HindLeg(clay);
        Skull(clay);
        return clay;
    }

    /// <summary>A lump of muscle in the measures of the breed.</summary>
    void Lump(Clay clay, string bone, Color color, Vector3 from, float radius, Vector3 to, float endRadius,
        Vector3? squash = null, float? flow = null) =>
        clay.Add(bone, color, from * H, radius * H, to * H, endRadius * H, squash, flow * H);

    /// <summary>
    /// Where a bone begins, as a share of the height. Lump multiplies by H again, so a joint at 0.6
    /// in an animal 1.2 high is 0.5 here and ends up at 0.6.
    /// </summary>
    Vector3 Joint(string bone) => Rig.Joint(bone) / H;

    /// <summary>
    /// Chest, spine and pelvis follow one another with nearly equal radii where they meet, so no
    /// step shows. Heights are measured down from the back: a chest of 0.5 gives a first lump
    /// centred at 0.75 with radius 0.23, reaching from 0.52 to 0.98.
    /// </summary>
    void Trunk(Clay clay)
    {
        var (coat, chest, loin) = (breed.Coat, breed.Chest, breed.Loin);
        var wide = new Vector3(breed.Girth, 1, 1);
        Lump(clay, "Chest", coat.Side, new(0, 1 - chest * 0.50f, shoulders * 0.80f), chest * 0.46f,
            new(0, 1.0f - chest * 0.52f, shoulders * 0.05f), chest * 0.48f, wide);
        Lump(clay, "Spine", coat.Side, new(0, 0.99f - chest * 0.50f, shoulders * 0.05f), chest * 0.46f,
            new(0, breed.Rump - loin * 0.52f, hips * 0.55f), loin * 0.50f, wide);
        Lump(clay, "Pelvis", coat.Side, new(0, breed.Rump - loin * 0.50f, hips * 0.55f), loin * 0.50f,
            new(0, breed.Rump - loin * 0.48f, hips * 1.02f), loin * 0.42f, wide);

        // Breeds without a hump skip this. With a hump of 0.1 the front end is centred at 0.90
        // with radius 0.20, so it rises to 1.10.
        if (breed.Hump > 0)
            Lump(clay, "Chest", coat.Back, new(0, 0.80f + breed.Hump, shoulders * 0.62f), 0.20f,
                new(0, 0.76f + breed.Hump * 0.5f, shoulders * -0.1f), 0.18f, new(0.80f, 1, 1), 0.12f);
        Lump(clay, "Chest", coat.Side, new(0, 1.14f - chest, shoulders + 0.015f), foreWide * 0.95f,
            new(0, 1.05f - chest, shoulders * 0.6f), foreWide * 0.9f);

        // Both halves of the neck use the mean of root and end radius at the middle joint, so they
        // meet without an edge: 0.20 and 0.10 give 0.15 there.
        var (neck, middle, head) = (Joint("Neck 1"), Joint("Neck 2"), Joint("Head"));
        Lump(clay, "Neck 1", coat.Side, neck, breed.NeckRoot, middle, (breed.NeckRoot + breed.NeckEnd) / 2,
            new(0.8f, 1, 1));
        Lump(clay, "Neck 2", coat.Side, middle, (breed.NeckRoot + breed.NeckEnd) / 2, head, breed.NeckEnd,
            new(0.85f, 1, 1));
    }

    void ForeLeg(Clay clay)
    {
        var (coat, limb) = (breed.Coat, breed.Limb);
        var (shoulder, arm, forearm, foot, toes) = (Joint("L Shoulder"), Joint("L Arm"), Joint("L Forearm"),
            Joint("L Fore Foot"), Joint("L Fore Toes"));
        // Left is positive X, so this moves the upper arm towards the trunk and a little back.
        var inwards = new Vector3(-0.02f, 0, -0.02f);

        // The blade lies flat on the ribs and shows its edge when the leg moves.
        Lump(clay, "L Shoulder", coat.Side, shoulder + new Vector3(0.01f, -0.03f, -0.05f), 0.075f * limb, arm + inwards,
            0.098f * limb, new(0.55f, 1, 1), 0.03f);
        Lump(clay, "L Arm", coat.Side, arm + inwards, 0.092f * limb, forearm + inwards * 0.5f, 0.082f * limb, new(0.72f, 1, 1), 0.035f);
        // The forearm is split at 55 percent of its length, so that the muscle tapers quickly
        // above and the lower part stays lean.
        Lump(clay, "L Forearm", coat.Side, forearm + new Vector3(0, 0, -0.008f), 0.070f * limb,
            Vector3.Lerp(forearm, foot, 0.55f), 0.047f * limb, flow: 0.03f);
        Lump(clay, "L Forearm", coat.Side, Vector3.Lerp(forearm, foot, 0.55f), 0.046f * limb, foot, 0.036f * limb, flow: 0.02f);
        Knuckle(clay, "L Fore Foot", foot + new Vector3(0, 0.004f, 0.008f));
        Lump(clay, "L Fore Foot", coat.Feet, foot, 0.035f * limb, toes, 0.033f * limb, flow: 0.02f);
        Toes(clay, "L Fore Toes", toes);
    }

    void HindLeg(Clay clay)
    {
        var (coat, limb) = (breed.Coat, breed.Limb);
        var (thigh, shank, foot, toes) = (Joint("L Thigh"), Joint("L Shank"), Joint("L Hind Foot"),
            Joint("L Hind Toes"));
        // The calf ends here, at 40 percent of the shank; the thin lump below it begins at the
        // same point.
        var calf = Vector3.Lerp(shank, foot, 0.40f);
        Lump(clay, "L Thigh", coat.Side, thigh + new Vector3(0, -0.05f, 0.015f), 0.145f * limb, shank + new Vector3(0, 0.03f, -0.045f),
            0.112f * limb, new(0.62f, 1, 1), 0.035f);
        Lump(clay, "L Shank", coat.Side, shank + new Vector3(0, 0.01f, -0.015f), 0.084f * limb, calf + new Vector3(0, 0, -0.012f),
            0.060f * limb, new(0.85f, 1, 1), 0.03f);
        Lump(clay, "L Shank", coat.Side, calf, 0.052f * limb, foot, 0.034f * limb, flow: 0.025f);
        // Set behind the joint, so that the heel juts out; the wrist of the foreleg is set forward
        // instead.
        Knuckle(clay, "L Hind Foot", foot + new Vector3(0, 0.012f, -0.014f));
        Lump(clay, "L Hind Foot", coat.Feet, foot, 0.035f * limb, toes, 0.032f * limb, flow: 0.02f);
        Toes(clay, "L Hind Toes", toes);
    }

    /// <summary>A joint of a leg where the bone shows: a wrist or a heel.</summary>
    void Knuckle(Clay clay, string bone, Vector3 at) =>
        Lump(clay, bone, breed.Coat.Feet, at, 0.042f * breed.Limb, at, 0.042f * breed.Limb, new(0.9f, 1.1f, 1), 0.018f);

    /// <summary>
    /// Feet other than paws get only a short stub that ends at 0.058 above the ground. A paw is
    /// flattened to rest on the ground: at its front the centre is 0.027 high and the radius 0.032
    /// times 0.85, also about 0.027, each times the size.
    /// </summary>
    void Toes(Clay clay, string bone, Vector3 toes)
    {
        var size = breed.Limb * breed.Foot;
        if (breed.Feet != Feet.Paws)
        {
            Lump(clay, bone, breed.Coat.Feet, toes, 0.033f * size, new(toes.X, 0.058f, toes.Z + 0.012f), 0.029f * size,
                flow: 0.015f);
            return;
        }
        Lump(clay, bone, breed.Coat.Feet, toes with { Y = 0.034f * size }, 0.038f * size,
            toes with { Y = 0.027f * size, Z = toes.Z + 0.048f * size }, 0.032f * size, new(1.15f, 0.85f, 1),
            flow: 0.015f);
        if (!breed.IsWild) return;
        // Four separate toes for wild beasts. The inner two reach 0.067 ahead and the outer two
        // 0.061, and the small flow keeps the gaps between them open.
        foreach (var side in new[] { -0.9f, -0.3f, 0.3f, 0.9f })
            Lump(clay, bone, breed.Coat.Feet, new(toes.X + side * 0.024f * size, 0.026f * size, toes.Z + 0.030f * size), 0.016f * size,
                new(toes.X + side * 0.032f * size, 0.017f * size, toes.Z + (0.070f - MathF.Abs(side) * 0.010f) * size), 0.015f * size, flow: 0.004f);
    }

    /// <summary>Further tails that fan out beside the first and swing with it.</summary>
    MeshSketch FurtherTails()
    {
        var tails = new MeshSketch();
        if (breed.Tails < 2) return tails;
        // A clay that holds nothing but the tail, so that it can be skinned once and copied.
        var clay = new Clay(Rig) { Flow = 0.055f * H };
        Tail(clay);
        var tail = Clad(clay.Skin(90).Paint(corner => Fur(corner.Color, corner.Position, corner.Normal)));
        var root = Rig.Joint("Tail 1");
        for (var i = 1; i < breed.Tails; i++)
        {
            // Tails alternate sides and move outwards in pairs: 1 and 2 are ring 1 on either side,
            // 3 and 4 are ring 2.
            var (side, ring) = (i % 2 == 0 ? 1 : -1, (i + 1) / 2);
            // The root is moved to the origin first, so that scaling and turning leave it in
            // place. Ring 2 is scaled to 0.9 and turned sideways by 54.
            tails.Add(tail.Copy().Move(-root).Scale(1 - ring * 0.05f).Turn(Vector3.UnitX, ring * 7)
                .Turn(Vector3.UnitY, side * ring * 27).Move(root));
        }
        return tails;
    }

    void Tail(Clay clay)
    {
        for (var i = 1; i <= 4; i++)
        {
            var from = Joint($"Tail {i}");
            // There is no fifth joint, so the last piece goes on from the fourth by the length and
            // direction of the third.
            var to = i < 4 ? Joint($"Tail {i + 1}") : from + (from - Joint("Tail 3"));
            Lump(clay, $"Tail {i}", i == 4 ? breed.Coat.Tip : breed.Coat.Side, from, Thick((i - 1) / 4f), to,
                Thick(i / 4f), flow: 0.03f);
        }
        // Runs from root to middle over the first half and from middle to tip over the second.
        // Neighbouring pieces ask for the same share where they meet: with root 0.08 and middle
        // 0.06, a share of 0.25 gives 0.07 to both.
        float Thick(float share) => share < 0.5f
            ? Geometry.Lerp(breed.TailRoot, breed.TailMiddle, share * 2) : Geometry.Lerp(breed.TailMiddle,
                breed.TailTip, share * 2 - 1);
    }
}
