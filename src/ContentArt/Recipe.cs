namespace Vantor.ContentArt;

/// <summary>
/// A group of content that is made together. Deriving from this class is enough to take part in the build.
/// </summary>
public abstract class Recipe
{
    /// <summary>Ends the name of a source that is a folder without those in it.</summary>
    public const string Alone = "*";

    public string Name => GetType().Name;

    /// <summary>
    /// Files and folders, relative to the repository, whose change makes the group anew: the C# code that draws it
    /// as well as the data it reads.
    /// </summary>
    public abstract IEnumerable<string> Sources { get; }

    /// <summary>Recipes that must be finished first because this one reads what they made.</summary>
    public virtual IEnumerable<Type> Needs => [];

    /// <summary>Whether it comes after all others, since it reads or checks what any of them made.</summary>
    public virtual bool IsLast => false;

    public abstract void Make(ContentOutput output);
}
