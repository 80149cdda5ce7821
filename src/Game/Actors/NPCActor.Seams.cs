namespace Vantor.Game;

/// <summary>What the world asks of townspeople. Each member moves to the file of its subject then.</summary>
public sealed partial class NPCActor
{
    public bool IsRendererActive { get; private set; } = true;

    public void ActivateRenderer(bool on) => IsRendererActive = on;
    public void HitEffect() { }
    public void ShowNpcName(bool isShown) { }
    public bool Check_ShowRenderer() => false;
}
