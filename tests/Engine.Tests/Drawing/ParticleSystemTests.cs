/*
 * Checks the life of a particle effect: how many particles are born, where they are and when the
 * effect is over. The tests share no state, as each gets a new host and a new system named sparks.
 * They set its fields, run frames through the host and read Count or WorldBounds, often with a
 * speed and size of zero so that the bounds show nothing but places of birth.
 */
namespace Vantor.Engine.Tests;

public sealed class ParticleSystemTests : IDisposable
{
    readonly TestHost host = new();
    readonly ParticleSystem sparks = new SceneObject("sparks").Add<ParticleSystem>();

    public void Dispose() => host.Dispose();

    [Fact]
    public void An_effect_plays_anew_at_each_showing_and_ends()
    {
        (sparks.Duration, sparks.IsLooping, sparks.Rate, sparks.Burst) = (0.5f, false, 0, 20);
        sparks.Life = new(0.4f, 0.4f);
        host.Step(2);
        Assert.Equal(20, sparks.Count);
        host.Step(20);
        Assert.Equal(0, sparks.Count);
        Assert.True(sparks.IsOver);

        sparks.Object.Hide();
        sparks.Object.Show();
        Assert.False(sparks.IsOver);
        host.Step();
        Assert.Equal(20, sparks.Count);
    }

    [Theory]
    [InlineData(30)]
    [InlineData(3)]
    public void As_many_are_born_in_short_frames_as_in_long_ones(int framesPerSecond)
    {
        (sparks.Rate, sparks.Duration, sparks.Life) = (50, 0.3f, new(10, 10));
        // The extra frame makes 61 / 30 = 2.03 s or 7 / 3 = 2.33 s, which at 50 a second is about
        // 102 or 117 births. With a life of 10 s none has died yet, and a long frame outlasts the
        // whole duration of 0.3 s.
        host.Step(framesPerSecond * 2 + 1, 1.0 / framesPerSecond);
        Assert.InRange(sparks.Count, 98, 118);
    }

    [Fact]
    public void Particles_that_stay_behind_are_left_along_the_way_and_the_others_come_along()
    {
        (sparks.Rate, sparks.Radius, sparks.Life, sparks.Speed, sparks.Size) = (300, 0, new(10, 10), default, default);
        foreach (var staysBehind in new[] { true, false })
        {
            sparks.StaysBehind = staysBehind;
            sparks.Object.Position = Vector3.Zero;
            sparks.Play();
            host.Step();
            sparks.Object.Position = new(4, 0, 0);
            host.Step();
            // Those that stay behind are spread along the 4 m moved within one frame, not heaped
            // at its two ends; the others sit together at x = 4.
            Assert.Equal(staysBehind ? 4 : 0, sparks.WorldBounds.Size.X, 0.5f);
            Assert.Equal(4, sparks.WorldBounds.Max.X, 0.5f);

            sparks.Object.Hide();
            sparks.Object.Show();
            sparks.Object.Position = new(-7, 0, 0);             // whoever shows an effect places it afterwards
            host.Step();
            Assert.Equal(0, sparks.WorldBounds.Size.X, 0.5f);
            Assert.Equal(-7, sparks.WorldBounds.Max.X, 0.5f);
        }
    }

    [Fact]
    public void What_flies_into_a_wall_sticks_there()
    {
        (sparks.Rate, sparks.Burst, sparks.Radius, sparks.Angle, sparks.Wall) = (0, 1, 0, 0, 3);
        (sparks.Life, sparks.Speed, sparks.Size) = (new(10, 10), new(20, 20), default);
        host.Step(30);
        Assert.Equal(3, sparks.WorldBounds.Max.Z, 0.01f);
    }

    [Fact]
    public void The_start_colour_keeps_its_bytes()
    {
        for (var alpha = 0; alpha < 256; alpha++)
        {
            sparks.StartColor = Color.FromBytes(255, 159, 107) with { A = alpha / 255f };
            // Red is the lowest byte and alpha the highest: 255, 159, 107 are FF, 9F, 6B and pack
            // to 6B9FFF. Alpha divided by 255 must round back to the same byte.
            Assert.Equal(0x6B9FFFu | (uint)alpha << 24, sparks.StartColor.Packed);
            Assert.Equal(Color.FromBytes(255, 159, 107, (byte)alpha), sparks.StartColor);
        }
    }
}
