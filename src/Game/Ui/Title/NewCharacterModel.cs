namespace Vantor.Game;

/// <summary>
/// The character that is being made. Each part moves by itself, all in the same time, so that one can be exchanged alone.
/// </summary>
/// <param name="owner">Waits for the end of motions.</param>
sealed class NewCharacterModel(Component owner)
{
    public enum Part { Hair, Face, Body, Legs, Weapon }

    /// <summary>Motions by their numbers. Each weapon has a guard, and a flourish with which it is drawn.</summary>
    public const int Idle = 2, ShowFace = 129;

    const int GuardBeforeFirst = 2, FlourishBeforeFirst = 125;

    /// <summary>Seconds in which the body finds its way from one motion into the next.</summary>
    const float Easing = 0.2f;

    readonly SceneObject?[] parts = new SceneObject?[5];
    int tribe, gender, present = Idle, next = Idle;

    /// <summary>The next motion begins at once: while bodies ease, new hair would not quite sit on an old head.</summary>
    bool hasNewHead;

    /// <summary>What a camera looks at.</summary>
    public SceneObject? Hair => parts[(int)Part.Hair];

    /// <param name="tribe">From 0.</param>
    /// <param name="gender">0 for a man.</param>
    public void Begin(int tribe, int gender)
    {
        Clear();
        (this.tribe, this.gender) = (tribe + 1, gender + 1);
    }

    public void Put(Part part, int number, int model)
    {
        PortraitModel.Remove(parts[(int)part]);
        var loaded = parts[(int)part] = AssetLoad.CreateCharacterSkinLoad(tribe, gender, number, model);
        if (loaded is null) return;
        loaded.Get<VynActorLOD>()?.InitLOD(0);
        if (TitleController.Instance?.Character_Root is { } stand) VynGlue.AttachChild(loaded, stand);
        else loaded.LocalPosition = CharacterScreenUI.Stand;
        Join(loaded);
        hasNewHead |= part is Part.Hair or Part.Face;
    }

    /// <summary>Brings a new part into the pose that the others are in.</summary>
    void Join(SceneObject part)
    {
        if (Array.Find(parts, other => other is not null && other != part)?.Get<ClipPlayer>()?[$"{present}"] is not { IsPlaying: true } shown) return;
        var player = part.GetOrAdd<ClipPlayer>();
        player.Add(shown.Clip);
        player.Play(shown.Name);
        player[shown.Name]!.Time = shown.Time;
        player.Sample();
    }

    /// <summary>Draws the weapon and stands ready with it.</summary>
    /// <param name="weapon">From 1.</param>
    public void Draw(int weapon) => Play(FlourishOf(weapon), GuardOf(weapon));

    /// <summary>How somebody draws and tries a weapon.</summary>
    public static int FlourishOf(int weapon) => FlourishBeforeFirst + weapon;

    /// <summary>How somebody stands ready with a weapon.</summary>
    public static int GuardOf(int weapon) => GuardBeforeFirst + weapon;

    /// <summary>Lets all parts begin a motion together. Another one takes over as it ends.</summary>
    public void Play(int motion, int then)
    {
        next = then;
        owner.CancelCalls(GoOn);
        owner.CallAfter(Show(motion), GoOn);
    }

    void GoOn() => Show(next);

    /// <returns>The motion's length in seconds; 0 when there is none.</returns>
    float Show(int motion)
    {
        var (name, length) = ($"{motion}", 0f);
        present = motion;
        foreach (var part in parts)
        {
            if (part?.GetOrAdd<ClipPlayer>() is not { } player) continue;
            var isNew = player.Clips.Count == 0;
            if (!player.Has(name) && AssetLoad.CharacterAnimationLoad(tribe, gender, motion, 0, 0) is { } clip) player.Add(clip, name);
            player.Continue(name, hasNewHead ? 0 : Easing);
            if (isNew || hasNewHead) player.Sample();
            length = Math.Max(length, player.LengthOf(name));
        }
        hasNewHead = false;
        return length;
    }

    public void Clear()
    {
        foreach (var part in parts) PortraitModel.Remove(part);
        Array.Clear(parts);
    }
}
