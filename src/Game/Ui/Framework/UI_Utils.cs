using System.Buffers;
using System.Globalization;

namespace Vantor.Game;

/// <summary>Parts of screens that come with the program, and what a name that a player types consists of.</summary>
public static class UI_Utils
{
    /// <summary>The folders in which parts of screens lie.</summary>
    public static readonly string[] ResourcePath = ["Prefab/UI/", "Prefab/UI/Main/", "Prefab/UI/Sub/", "Prefab/UI/Temp/"];

    static readonly SearchValues<char> special = SearchValues.Create("~!@#$%^&*()=+|\\/:;?\"<>'");

    /// <summary>Whether a text has a letter of a writing without capitals, such as Korean or Chinese.</summary>
    public static bool IsContainKorLangauge(string text) =>
        text.Any(static letter => char.GetUnicodeCategory(letter) == UnicodeCategory.OtherLetter);

    /// <summary>Whether a text has a character that no name may have.</summary>
    public static bool CheckingSpecialText(string text) => text.AsSpan().ContainsAny(special);

    /// <summary>The first folder with some words in its name, such as "Main".</summary>
    public static string? ResourcePathCheck(string basePath) => Array.Find(ResourcePath, path => path.Contains(basePath, StringComparison.Ordinal));

    /// <returns>Null when there is no such part, or not with this component on its root.</returns>
    public static T? CreateUI<T>(string basePath, string name, SceneObject? parent = null) where T : Component
    {
        if (AssetLoad.LoadResource<SceneObject>(ResourcePathCheck(basePath) + name)?.Copy() is not { } part) return null;
        if (parent is not null) AttachUI(parent, part);
        return part.Get<T>();
    }

    public static void AttachUI(SceneObject parent, SceneObject child) => VynGlue.AttachChild(child, parent);

    /// <summary>The component of an object, which gets one if it has none.</summary>
    public static T UIGetComponent<T>(SceneObject obj) where T : Component, new() => obj.GetOrAdd<T>();

    public static string UIGetComponentName<T>(SceneObject? obj) where T : Component => obj?.Get<T>()?.GetType().Name ?? "Null Component";
}
