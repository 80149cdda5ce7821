namespace Vantor.Game;

/// <summary>One page of a screen, on an object of its own.</summary>
public abstract class UIObjContents : Component
{
    /// <summary>The page's place in its screen.</summary>
    public int CurrContentsIndex { get; set; }

    public SceneObject? CurrContentsObj { get; set; }

    public void Initialize(int index, SceneObject? obj)
    {
        CurrContentsIndex = index;
        CurrContentsObj = obj ?? CurrContentsObj;
        InitializeContents();
    }

    /// <summary>Builds the page. It begins hidden.</summary>
    public virtual void InitializeContents() => reset();

    public virtual void DeInitializeContents() => reset();

    /// <summary>Brings the page up to date.</summary>
    /// <param name="type">What changed, as the page's screen counts it.</param>
    public virtual void Reset(int type) { }

    public void setActive(bool isActive) => Object.IsActive = isActive;

    public void SetActiveContents(bool isActive) => setActive(isActive);

    public bool IsActiveContents() => Object.IsActive;

    public void reset() => setActive(false);
}
