namespace Vantor.Engine;

public enum CursorMode
{
    Shown,
    Hidden,

    /// <summary>Hidden and held in the window, so that the mouse can turn a view without end.</summary>
    Locked,
}
