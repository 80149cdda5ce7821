namespace Vantor.Game;

/// <summary>A place for an effect of the world: a glow, a blow's stroke, a ring on the ground.</summary>
public sealed partial class EffectObject : Component
{
    public bool mValidState;

    public bool Initialize()
    {
        mValidState = false;
        return true;
    }

    public void Logic(float tTime) { }

    public void Off() => mValidState = false;
}
