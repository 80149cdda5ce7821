namespace Vantor.Game;

/// <summary>The sweep over a button whose skill was used: it is empty after a second, and then gone.</summary>
public sealed class UIBuffSkillEffector : Component
{
    Sprite? _sprBuffBgEffect;

    protected override void Created() => _sprBuffBgEffect = Object.Get<Sprite>();

    public void Initialze(bool isActive) => reset(isActive);

    void reset(bool isActive)
    {
        (_sprBuffBgEffect ??= Object.Get<Sprite>())?.FillAmount = 1;
        Object.IsActive = isActive;
    }

    protected override void Step()
    {
        if (_sprBuffBgEffect is not { } sweep) return;
        sweep.FillAmount -= Clock.FrameTime * UtilitySetting.GLOBAL_DELTA_T;
        if (sweep.FillAmount <= 0) reset(false);
    }
}
