namespace Vantor.Game;

/// <summary>The character that is being made. Each part moves by itself, all in the same time, so that one can be exchanged alone.</summary>
sealed class NewCharacterModel
{
    public enum Part { Hair, Face, Body, Legs, Weapon }

    public const int Idle = 2;

    readonly SceneObject?[] parts = new SceneObject?[5];
    int tribe, gender;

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
        parts[(int)part].SafeDestroy();
        var loaded = parts[(int)part] = AssetLoad.CreateCharacterSkinLoad(tribe, gender, number, model);
        if (loaded is null) return;
        loaded.Get<VynActorLOD>()?.InitLOD(0);
        if (TitleController.Instance?.Character_Root is { } stand) VynGlue.AttachChild(loaded, stand);
        else loaded.LocalPosition = CharacterScreenUI.Stand;
    }

    /// <summary>Lets all parts begin a motion together.</summary>
    /// <returns>Its length in seconds; 0 when there is none.</returns>
    public float Play(int motion)
    {
        var (name, length) = ($"{motion}", 0f);
        foreach (var part in parts)
        {
            if (part?.GetOrAdd<ClipPlayer>() is not { } player) continue;
            if (!player.Has(name) && AssetLoad.CharacterAnimationLoad(tribe, gender, motion, 0, 0) is { } clip) player.Add(clip, name);
            if (!player.Has(name)) continue;
            length = player.LengthOf(name);
            player.Play(name);
            if (motion != Idle) player.CrossFade($"{Idle}", length + 1);
        }
        return length;
    }

    public void Clear()
    {
        foreach (var part in parts) part.SafeDestroy();
        Array.Clear(parts);
    }
}
