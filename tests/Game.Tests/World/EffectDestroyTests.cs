/*
 * An effect with a particle system of its own and a longer one below it is timed until
 * EffectDestroy removes both, with a lifetime given or taken from the particles.
 */
namespace Vantor.Game.Tests;

public sealed class EffectDestroyTests : IDisposable
{
    readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    [Theory]
    [InlineData(0, 0.8f)]                     // as long as the longest particle system
    [InlineData(0.5f, 0.5f)]
    public void An_effect_that_has_played_is_missing_to_its_holder(float lifetime, float lasts)
    {
        var effect = new SceneObject("Landing");
        effect.Add<ParticleSystem>().Duration = 0.3f;
        var smoke = new SceneObject("smoke");
        smoke.SetParent(effect);
        smoke.Add<ParticleSystem>().Duration = 0.8f;
        effect.Add<EffectDestroy>().Lifttime = lifetime;

        Pass(lasts - 0.1f);
        Assert.True(effect.Exists());
        // Starts the time anew: for 0.8 s the effect has lived 1.4 s at the next check, and goes
        // 0.9 s after this call.
        effect.Get<EffectDestroy>()!.ResetDestroy();
        Pass(lasts - 0.1f);
        Assert.True(effect.Exists());
        Pass(0.2f);
        Assert.False(effect.Exists());
        Assert.True(smoke.IsDestroyed);
    }

    /// <summary>
    /// Rounded, because a product just below a whole number would otherwise lose a frame.
    /// </summary>
    void Pass(float seconds) => host.Step((int)MathF.Round(seconds * FrameClock.FramesPerSecond));
}
