namespace Vantor.Game;

/// <summary>
/// Monsters and townspeople. Each kind has one model with motions of its own, and some have a plate over the head.
/// </summary>
public abstract class CreatureActor : WorldActor
{
    /// <summary>The model that is shown, if it has one.</summary>
    protected SceneObject? mObject;

    protected ClipPlayer? mAnim;
    protected Renderer[] mRenderers = [];

    public MonsterUIInfo? mUIInfo;

    protected override (ClipPlayer? Motions, SceneObject? Skin) Body => (mAnim, mObject);

    /// <summary>Motions that the model does not have. Without this, they would be searched for again and again.</summary>
    readonly HashSet<(int Model, int Motion)> missing = [];

    /// <summary>Shows a model. While nobody sees it, its motions cost nothing.</summary>
    protected void Wear(SceneObject model)
    {
        mObject = model;
        VynGlue.AttachChild(model, Object);
        mAnim = model.GetOrAdd<ClipPlayer>();
        mAnim.PosesOnlyWhenSeen = true;
        mRenderers = RenderersOf(model);
    }

    /// <summary>The renderers of everything solid. Glows throw no shadow.</summary>
    protected Renderer[] RenderersOf(SceneObject model)
    {
        Renderer[] solid = [.. model.GetAllBelow<Renderer>().Where(static renderer => renderer is not QuadRenderer)];
        foreach (var renderer in solid) (renderer.CastsShadow, renderer.ReceivesShadow) = (mShadowHideFlag == 0, false);
        return solid;
    }

    protected override void CastShadows(bool casts)
    {
        foreach (var renderer in mRenderers) renderer.CastsShadow = casts;
    }

    /// <summary>Begins the motion of the present action.</summary>
    /// <param name="load">Finds a clip by the numbers of model and motion.</param>
    protected void PlayMotion(bool isFading, int model, Func<int, int, MotionClip?> load)
    {
        StartClock();
        if (mAnim.Exists()) mTotalMotionTimeLength = Play(mAnim, isFading, model, ActionInfo.mIndex, load);
    }

    /// <param name="easing">Seconds in which the last pose gives way when it does not fade.</param>
    /// <returns>Its length in seconds; 0 when there is no such motion.</returns>
    protected float Play(ClipPlayer player, bool isFading, int model, int motion, Func<int, int, MotionClip?> load, float easing = 0)
    {
        var (length, name) = (LengthOf(player, model, motion, load), MotionToString(motion));
        if (!player.Has(name)) return 0;
        if (isFading) player.CrossFade(name);
        else player.Continue(name, easing);
        return length;
    }

    /// <returns>Its length in seconds; 0 when there is no such motion.</returns>
    protected float LengthOf(ClipPlayer player, int model, int motion, Func<int, int, MotionClip?> load)
    {
        var name = MotionToString(motion);
        if (Learn(player, model, motion, load)) return player.LengthOf(name);
        Log.Warning($"{GetType().Name}.PLAY_MOTION> Failed to {load.Method.Name}({name})!!");
        return 0;
    }

    /// <summary>Learns a motion, as models do when they first need it.</summary>
    /// <returns>Whether there is one.</returns>
    protected bool Learn(ClipPlayer player, int model, int motion, Func<int, int, MotionClip?> load)
    {
        var name = MotionToString(motion);
        if (player.Has(name)) return true;
        if (missing.Contains((model, motion))) return false;
        if (load(model, motion) is not { } clip)
        {
            missing.Add((model, motion));
            return false;
        }
        player.Add(clip, name);
        return true;
    }

    /// <summary>Hangs up a plate without anything on it.</summary>
    protected void MakePlate()
    {
        mUIInfo = AssetLoad.CreateUIPrefabLoad("MonsterHP")?.Get<MonsterUIInfo>();
        if (mUIInfo is null) return;
        VynGlue.AttachChild(mUIInfo.Object, UIController.Instance?.MonsterUIInfo);
        mUIInfo.Obj_GuildIcon?.Hide();
    }

    protected void DestroyPlate()
    {
        mUIInfo.OrNull()?.Object.SafeDestroy();
        mUIInfo = null;
    }
}
