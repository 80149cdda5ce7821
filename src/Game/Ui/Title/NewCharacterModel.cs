namespace Vantor.Game;

/// <summary>The character that is being made: one skeleton, on which each part can be exchanged alone.</summary>
sealed class NewCharacterModel
{
    public enum Part { Hair, Face, Body, Legs, Weapon }

    /// <summary>Seconds in which the body finds its way from one motion into the next.</summary>
    const float Easing = 0.2f;

    /// <summary>The size of great arts, which else would reach beyond the camera.</summary>
    const float NearCamera = 0.55f;

    readonly SceneObject?[] parts = new SceneObject?[5];
    PlayerCharSkeleton? skeleton;
    ClipPlayer? motions;
    SceneObject? art;                                            // what is seen of the skill that he shows
    int tribe, gender, hair;

    /// <param name="owner">Waits for the end of motions.</param>
    public NewCharacterModel(Component owner) => Demeanour = new(owner, Show);

    public Demeanour Demeanour { get; }

    /// <summary>The body that a camera looks at.</summary>
    public SceneObject? Body => skeleton?.Object;

    /// <param name="tribe">From 0.</param>
    /// <param name="gender">0 for a man.</param>
    public void Begin(int tribe, int gender)
    {
        Clear();
        (this.tribe, this.gender) = (tribe + 1, gender + 1);
        if (AssetLoad.CreateCharacterSkinLoad(this.tribe, this.gender, 0, 0) is not { } body) return;
        if (TitleController.Instance?.Character_Root is { } stand) VynGlue.AttachChild(body, stand);
        else body.LocalPosition = CharacterScreenUI.Stand;
        skeleton = body.GetOrAdd<PlayerCharSkeleton>();
        motions = body.GetOrAdd<ClipPlayer>();
    }

    public void Put(Part part, int number, int model)
    {
        PortraitModel.Remove(parts[(int)part]);
        var loaded = parts[(int)part] = skeleton is null ? null : AssetLoad.CreateCharacterSkinLoad(tribe, gender, number, model);
        if (loaded is null) return;
        loaded.Get<VynActorLOD>()?.InitLOD(0);
        skeleton!.Wear(loaded, tribe, number - (int)Part.Weapon);
        VynGlue.AttachChild(loaded, skeleton.Object);
        if (part is Part.Hair or Part.Face) PortraitModel.LightSoftly(loaded);
        if (part == Part.Hair) hair = model;
        loaded.Add<FreshLook>();
        Limb.MatchBeard(parts[(int)Part.Face], hair);
    }

    /// <summary>Lets wind and petals rise around whoever steps before the player, in the colour of his people.</summary>
    public void Welcome() => Surround(AssetLoad.CreateOwnEffect($"Chosen {tribe}"));

    /// <summary>Lets the dragon of his people wind around whoever has reached all that there is.</summary>
    public void Glorify() => Surround(AssetLoad.CreateCommonNameEffect($"PC_hi_Buff_A_03_{tribe - 1:D2}_01"));

    void Surround(SceneObject? effect, float size = 1)
    {
        if (Body is { } body && effect is not null) VynGlue.AttachChild(effect, body, Vector3.Zero, Quaternion.Identity, new(size));
    }

    /// <returns>The motion's length in seconds; 0 when there is none.</returns>
    float Show(int motion)
    {
        if (motions is null) return 0;
        var name = $"{motion}";
        var isFirst = !motions.IsPlaying();
        if (!motions.Has(name) && AssetLoad.CharacterAnimationLoad(tribe, gender, motion, 0, 0) is { } clip) motions.Add(clip, name);
        motions.Continue(name, Easing);
        if (isFirst) motions.Sample();
        art.SafeDestroy();
        var isFlourish = Demeanour.IsFlourish(motion);
        var effect = isFlourish ? motion : MotionEffects.GET_CHARACTER_MOTION_EFFECT(motion, skill: 0);
        art = effect > 0 ? AssetLoad.CreateCharacterEffectLoad(tribe, 1, effect, isVagabond: false) : null;
        Surround(art, isFlourish ? 1 : NearCamera);
        return motions.LengthOf(name);
    }

    public void Clear()
    {
        PortraitModel.Remove(Body);
        (skeleton, motions) = (null, null);
        Array.Clear(parts);
    }
}
