namespace Vantor.ContentArt;

/// <summary>
/// A group of content that is made together. Deriving from this class is enough to take part in the build.
/// </summary>
public abstract class Recipe
{
    /// <summary>The end of a source's name for a folder without its subfolders.</summary>
    public const string Alone = "*";

    public string Name => GetType().Name;

    /// <summary>
    /// Files and folders, relative to the repository, whose change makes the group anew: the C# code that draws it, and the data that it reads.
    /// </summary>
    public abstract IEnumerable<string> Sources { get; }

    /// <summary>Recipes that must be finished first because this one reads their files.</summary>
    public virtual IEnumerable<Type> Needs => [];

    /// <summary>Whether the recipe comes after all others, since it reads or checks files of any of them.</summary>
    public virtual bool IsLast => false;

    public abstract void Make(ContentOutput output);
}
