namespace Vantor.Game;

/// <summary>Hides a button of the main menu until there is the window that it opens.</summary>
public sealed class MenuEntry : Component
{
    /// <summary>The window's layout.</summary>
    public string Opens = "";

    public bool LeadsSomewhere => AssetLoad.HasUIPrefab(Opens);
}
