namespace Vantor.Game;

/// <summary>Binds parts of a character to its skeleton. They are loaded with bones of their own, so that they can be shown alone.</summary>
public static class Limb
{
    /// <summary>Binds a part with all its levels of detail and throws away what it no longer needs.</summary>
    public static void Bind(SceneObject part, Skeleton skeleton)
    {
        part.Get<ClipPlayer>()?.Destroy();
        BindChildren(part, skeleton);
    }

    static void BindChildren(SceneObject part, Skeleton skeleton)
    {
        for (var i = part.Children.Count - 1; i >= 0; i--)
        {
            var child = part.Children[i];
            if (child.Get<SkinnedRenderer>() is not { } renderer)
            {
                child.SafeDestroy();
                continue;
            }
            skeleton.Bind(renderer);
            if (child.Get<VynActorLOD>() is not null) BindChildren(child, skeleton);
        }
    }

    /// <summary>Shows or hides the hair of a mask, for those who have neither their own nor a hat's.</summary>
    public static void ShowHair(SceneObject? mask, bool isShown)
    {
        foreach (var child in mask?.Children ?? [])
            if (child.Name.Contains("Hair", StringComparison.Ordinal)) child.IsActive = isShown;
    }

    /// <summary>Shows a face's beard in the colour of the hairdo.</summary>
    /// <param name="hair">Which hairdo, from 1.</param>
    public static void MatchBeard(SceneObject? face, int hair)
    {
        const string beard = "Beard ";
        foreach (var child in face?.Children ?? [])
            if (child.Name.StartsWith(beard, StringComparison.Ordinal)) child.IsActive = child.Name.AsSpan(beard.Length).SequenceEqual($"{hair}");
    }
}
