namespace Vantor.Game;

/// <summary>A button that opens the running scene anew, so that its effects play from their beginning.</summary>
public sealed class Button_EffectPlay : Component
{
    /// <summary>The scene that was opened anew.</summary>
    public string nowScene = "";

    protected override void DrawOverlay()
    {
        if (!Overlay.Button(new(20, 40, 80, 20), " Play")) return;
        nowScene = Scenes.Current.Name;
        Scenes.Load(nowScene);
    }
}
