namespace Vantor.Engine;

/// <summary>Ends the program with the Escape key, in scenes that have no other use for it.</summary>
public sealed class QuitOnEscape : Component
{
    protected override void Step()
    {
        if (Input.WasKeyPressed(Key.Escape)) App.Quit();
    }
}
