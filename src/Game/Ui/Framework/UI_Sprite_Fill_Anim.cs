namespace Vantor.Game;

/// <summary>Lets a clip fill a sprite: the clip moves <see cref="Amount"/>.</summary>
public sealed class UI_Sprite_Fill_Anim : Component
{
    public Sprite? sp;

    /// <summary>The part of the sprite that is seen, from 0 to 1.</summary>
    public float Amount;

    protected override void Created() => sp = Object.Get<Sprite>();

    protected override void Step() => sp?.FillAmount = Amount;
}
