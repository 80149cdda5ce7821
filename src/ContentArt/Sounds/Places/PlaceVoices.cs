/*
 * Makes the sounds of places as waves that can repeat without an audible seam. PlaceSounds
 * collects the public methods by reflection and calls them by the names in its table, so renaming
 * one breaks its rows, an overload breaks the lookup, and each must take just a Random and return
 * a PlaceVoice. Most methods scatter short events over a wave of fixed length and call Loop last;
 * steady noise comes from Endless, which is looped already. Every draw from the shared Random
 * shifts the later ones, so adding or reordering draws changes the sound that a seed gives.
 */
namespace Vantor.ContentArt.Sounds;

/// <summary>Wind, water, animals and people as endless sounds, whose end runs into their beginning.</summary>
static class PlaceVoices
{
    // ---- water ----

    public static PlaceVoice River(Random chance) => new(Bubbles(Endless(18, chance, static (wave, drift) => wave
        .BandPass(time => 620 + 260 * drift(time), 0.5f)), 150, chance), 0, IsAround: true);

    /// <summary>
    /// Both layers last 11 seconds, so they repeat together. Only the low one wavers, between 0.85
    /// and 1 of its strength; the bright one stays even.
    /// </summary>
    public static PlaceVoice Fall(Random chance) => new(new Wave()
        .With(0, Endless(11, chance, static (wave, drift) => wave.LowPass(900).Shape(time => 0.85f + 0.15f * drift(time))))
        .With(-4, Endless(11, chance, static (wave, _) => wave.BandPass(2600, 0.5f))), 3);

    /// <summary>Small waves that reach the reeds.</summary>
    public static PlaceVoice Shore(Random chance)
    {
        const float seconds = 21;
        var wave = new Wave(seconds);
        // Waves follow each other after 1.7 to 3.3 seconds. Each sinks from 900 to 388 hertz over
        // its 1.6 seconds, and its drops begin at 0.6, where the swell peaks. The drops keep their
        // own volume, whatever the wave's is.
        for (var at = 0f; at < seconds - 1.5f; at += 1.7f + 1.6f * chance.NextSingle())
            wave.Add(Wave.Noise(1.6f, chance).BandPass(static time => 900 - 320 * time, 0.7f).Swell(0.6f, 1.8f), at,
                0.4f + 0.6f * chance.NextSingle())
                .Add(Noises.Drops(0.8f, 9, chance), at + 0.6f, 0.18f);
        return new(wave.Loop(seconds), -1, IsAround: true);
    }

    public static PlaceVoice Surf(Random chance)
    {
        const float seconds = 27;
        var wave = new Wave(seconds);
        // Four waves of 8 seconds start about 6.4 apart, so each begins before the one before it
        // has faded. The two halves of the filter meet at 1160 hertz after 3 seconds, about when
        // the swell peaks; a different value there would be heard as a jump. The last wave can end
        // at 28.2 seconds, beyond the 27, which is left to Loop.
        for (var i = 0; i < 4; i++)
            wave.Add(Wave.Noise(8, chance).BandPass(static time => time < 3 ? 260 + 300 * time : 1160 + 500 * (time - 3), 0.6f)
                .Swell(2.9f, 1.9f), i * 6.4f + chance.NextSingle(), 0.7f + 0.3f * chance.NextSingle());
        return new(wave.Loop(seconds), 0, IsAround: true);
    }

    // ---- air ----

    /// <summary>Leaves in a light wind.</summary>
    public static PlaceVoice Breeze(Random chance) => new(new Wave()
        .With(0, Endless(29, chance, static (wave, drift) => wave.BandPass(time => 300 + 260 * drift(time), 0.8f)
            .Shape(time => 0.25f + 0.75f * drift(time))))
        .With(-5, Endless(29, chance, static (wave, drift) => wave.BandPass(3400, 0.6f).Shape(time => MathF.Pow(drift(time), 2)))), -6,
        IsAround: true);

    /// <summary>Wind between rocks, with a tone now and then.</summary>
    public static PlaceVoice Gorge(Random chance) => new(new Wave()
        .With(0, Endless(31, chance, static (wave, drift) => wave.BandPass(time => 170 + 240 * drift(time), 1)
            .Shape(time => 0.3f + 0.7f * drift(time))))
        .With(-6, Endless(31, chance, static (wave, drift) => wave.BandPass(time => 430 + 330 * drift(time), 14)
            .Shape(time => MathF.Pow(drift(time), 2)))), -4, IsAround: true);

    /// <summary>Drops in a cave, far apart, and its low hum.</summary>
    public static PlaceVoice Cave(Random chance)
    {
        const float seconds = 26;
        var drops = new Wave(seconds);
        // Each drop falls at random within its own fifteenth of the time, about 1.7 seconds, so
        // drops stay irregular without leaving a long silence.
        for (var i = 0; i < 15; i++)
            drops.Add(Noises.Drops(0.12f, 1, chance).Add(Struck.Glass.Hit(900 + 900 * chance.NextSingle(), 0.08f), volume: 0.2f),
                seconds * (i + chance.NextSingle()) / 15, 0.3f + 0.7f * chance.NextSingle());
        // The echo is added before Loop, so that it is part of what runs from the end into the
        // beginning. The hum has the same length as the drops, which keeps the two layers in step.
        return new(new Wave().With(0, Hall.Cave.Around(drops, 0.9f).Loop(seconds))
            .With(-5, Endless(seconds, chance, static (wave, _) => wave.LowPass(190))), -2, IsAround: true);
    }

    public static PlaceVoice Chimes(Random chance)
    {
        const float seconds = 23;
        var wave = new Wave(seconds);
        // Squaring favours short gaps: half of them are below a second, while the longest reach
        // 3.5. This gives clusters of strokes with pauses between them.
        for (var at = 0.5f; at < seconds; at += 0.12f + 3.4f * MathF.Pow(chance.NextSingle(), 2))
            wave.Add(Struck.Chime.Hit(880 * GameSounds.Scale(chance.Next(6)), 2.2f), at, 0.2f + 0.8f * chance.NextSingle());
        return new(Hall.Yard.Around(wave, 0.4f).Loop(seconds), -6, IsAround: true);
    }

    // ---- animals ----

    /// <summary>Three kinds of songbirds that answer each other.</summary>
    public static PlaceVoice Birds(Random chance)
    {
        const float seconds = 33;
        var wave = new Wave(seconds);
        for (var at = 0.4f; at < seconds - 1; at += 0.5f + 2.6f * chance.NextSingle())
            wave.Add(Song(chance.Next(3)), at, 0.15f + 0.85f * chance.NextSingle());
        return new(Hall.Valley.Around(wave, 0.25f).Loop(seconds), -1, IsAround: true);

        // Draws from the same Random as the loop above, so a change to one kind of song also
        // changes the birds that follow.
        Wave Song(int kind)
        {
            var song = new Wave();
            // The ranges of the three kinds do not overlap: they start at 2700, 3600 and 4500
            // hertz and are 300 wide. A trill has 9 notes, the others 3 to 5.
            var (high, notes) = (2700 + 900 * kind + 300 * chance.NextSingle(), kind == 1 ? 9 : 3 + chance.Next(3));
            for (var i = 0; i < notes; i++)
            {
                var (from, to) = kind switch
                {
                    0 => (high * (1 + 0.12f * (i % 2)), high * (0.86f + 0.12f * (i % 2))),           // two notes, to and fro
                    1 => (high, high * 1.12f),                                                       // a trill
                    _ => (high * (0.8f + 0.4f * chance.NextSingle()), high * (0.8f + 0.4f * chance.NextSingle())),
                };
                var length = kind == 1 ? 0.045f : 0.09f + 0.07f * chance.NextSingle();
                song.Add(Whistle(from, to, length), i * (length + (kind == 1 ? 0.02f : 0.05f)), 0.7f + 0.3f * chance.NextSingle());
            }
            return song;
        }
    }

    public static PlaceVoice Crickets(Random chance)
    {
        const float seconds = 14;
        var wave = new Wave(seconds);
        for (var i = 0; i < 7; i++)
        {
            // Drawn once for each cricket, so it keeps its tone, pace and distance throughout.
            var (tone, chirps, volume) = (3700 + 1300 * chance.NextSingle(), 17 + chance.Next(14), 0.15f + 0.85f * chance.NextSingle());
            // A whole number of chirps, 17 to 30, is spread over the loop, so the rhythm goes on
            // across the seam: 28 chirps come every 0.5 seconds. Each has three pulses that grow
            // from 0.6 to 1 of the cricket's volume.
            for (var chirp = 0; chirp < chirps; chirp++)
                for (var pulse = 0; pulse < 3; pulse++)
                    wave.Add(Whistle(tone, tone * 0.985f, 0.017f),
                        seconds * (chirp + 0.07f * chance.NextSingle()) / chirps + pulse * 0.027f, volume * (0.6f + 0.2f * pulse));
        }
        return new(wave.Loop(seconds), -5, IsAround: true);
    }

    public static PlaceVoice Frogs(Random chance)
    {
        const float seconds = 19;
        var wave = new Wave(seconds);
        for (var frog = 0; frog < 6; frog++)
        {
            var (pitch, volume) = (130 + 110 * chance.NextSingle(), 0.2f + 0.8f * chance.NextSingle());
            // Croaks follow after 0.55 to 0.65 seconds, but one time in four the frog may pause
            // for up to 4.55.
            for (var at = 3 * chance.NextSingle(); at < seconds; at += 0.55f
                + (chance.Next(4) == 0 ? 4 * chance.NextSingle() : 0.1f * chance.NextSingle()))
                wave.Add(Noises.Throat(0.19f, part => pitch * (1 + 0.3f * part), part => pitch * 6 + 300 * part, 0.35f, chance)
                    .Swell(0.07f, 0.8f), at, volume);
        }
        // The croaks' own pitch stays below 312 hertz even at its highest, so this filter weakens
        // it and leaves mostly the overtones.
        return new(Hall.Yard.Around(wave.HighPass(420), 0.2f).Loop(seconds), -2, IsAround: true);
    }

    public static PlaceVoice Owl(Random chance)
    {
        const float seconds = 37;
        var wave = new Wave(seconds);
        // Each call is three hoots, long, short and long, and takes 1.95 seconds. The higher call
        // at 21 seconds is played at 0.4 of the volume, like an answer from further away. The last
        // call ends at about 33, which leaves 4 seconds for its echo before the loop closes.
        foreach (var (at, pitch) in new[] { (4f, 372f), (15, 372), (21, 430), (31, 372) })
            foreach (var (later, length) in new[] { (0f, 0.42f), (0.95f, 0.16f), (1.2f, 0.75f) })
                wave.Add(Whistle(pitch * 0.97f, pitch, length)
                    .Add(Wave.Noise(length, chance).BandPass(pitch, 6).Swell(length / 2, 1), volume: 0.3f), at + later, pitch > 400 ? 0.4f : 1);
        return new(Hall.Valley.Around(wave, 0.35f).Loop(seconds), -3);
    }

    public static PlaceVoice Hens(Random chance)
    {
        const float seconds = 13;
        var wave = new Wave(seconds);
        // The cube makes most gaps short: half are below 0.35 seconds and the longest reach 1.66,
        // so the clucks come in bursts.
        for (var at = 0.2f; at < seconds; at += 0.16f + 1.5f * MathF.Pow(chance.NextSingle(), 3))
            wave.Add(Noises.Throat(0.09f, static part => 420 + 190 * MathF.Sin(MathF.PI * part), static part => 1150 + 300 * part, 0.4f,
                chance).Swell(0.03f, 0.8f), at, 0.3f + 0.7f * chance.NextSingle());
        return new(wave.Loop(seconds), -3);
    }

    // ---- people ----

    /// <summary>A market: many voices that nobody understands, goods, and somebody who calls.</summary>
    public static PlaceVoice Market(Random chance)
    {
        const float seconds = 28;
        // Kept apart until the end, because the filters below are meant for the voices and would
        // dull the goods.
        var (crowd, trade) = (new Wave(seconds), new Wave(seconds));
        for (var person = 0; person < 9; person++)
        {
            // Even numbers get low voices of 115 to 145 hertz, odd ones high voices of 195 to 245.
            var pitch = person % 2 == 0 ? 115 + 30 * chance.NextSingle() : 195 + 50 * chance.NextSingle();
            // The inner loop moves the same time on with each syllable, so the pause of 0.6 to 3.6
            // seconds counts from the end of a phrase. A phrase that has begun is finished even if
            // it passes the end of the wave.
            for (var at = 4 * chance.NextSingle(); at < seconds; at += 0.6f + 3 * chance.NextSingle())
                for (var syllables = 3 + chance.Next(7); syllables > 0; syllables--, at += 0.15f + 0.07f * chance.NextSingle())
                    crowd.Add(Syllable(pitch * (0.92f + 0.2f * chance.NextSingle()), 0.13f + 0.07f * chance.NextSingle(), chance), at,
                        0.3f + 0.7f * chance.NextSingle());
        }
        // The caller's four syllables have 210, 255, 300 and again 210 hertz, the last one held. A
        // volume of 1.5 lifts them above the crowd, whose syllables reach 1 at most.
        foreach (var at in new[] { 5.2f, 17.6f })
            for (var i = 0; i < 4; i++) crowd.Add(Syllable(210 + 45 * (i % 3), i == 3 ? 0.6f : 0.24f, chance), at + 0.3f * i, 1.5f);
        for (var at = 0.8f; at < seconds; at += 0.7f + 2.4f * chance.NextSingle())
            trade.Add(chance.Next(4) switch
            {
                0 => GameSounds.Coins(0.9f, chance).Times(0.4f), 1 => GameSounds.Jar(0.7f, chance), 2 => GameSounds.Box(1, chance), _ =>
                    GameSounds.Cloth(0.9f, chance),
            }, at, 0.2f + 0.4f * chance.NextSingle());
        return new(Hall.Yard.Around(new Wave().With(0, crowd.LowPass(2400).HighPass(320)).With(-3, trade), 0.3f).Loop(seconds), 0, IsAround: true);
    }

    /// <summary>A smith's blows: two light ones and a heavy one, again and again.</summary>
    public static PlaceVoice Smithy(Random chance)
    {
        const float seconds = 16;
        var wave = new Wave(seconds);
        // Four rounds of 4 seconds fill the 16 exactly, so the beat continues across the seam;
        // change the length and the rounds together. The sixth blow falls at 2.1 seconds, and the
        // rest of the round is a pause.
        for (var round = 0; round < 4; round++)
            for (var blow = 0; blow < 6; blow++)
            {
                var isHeavy = blow % 3 == 2;
                wave.Add(Struck.Blade.Hit((isHeavy ? 1010 : 1090) * (0.99f + 0.02f * chance.NextSingle()), isHeavy ? 0.8f : 0.35f)
                    .Add(Noises.Thud(130, 0.09f, chance), volume: 1.2f),
                    round * 4 + blow * 0.42f + 0.012f * chance.NextSingle(), isHeavy ? 1 : 0.5f);
            }
        return new(Hall.Yard.Around(wave, 0.25f).Loop(seconds), 2);
    }

    public static PlaceVoice Practice(Random chance)
    {
        const float seconds = 15;
        var wave = new Wave(seconds);
        for (var at = 0.4f; at < seconds - 1; at += 0.5f + 1.3f * chance.NextSingle())
        {
            wave.Add(Struck.Wood.Hit(520 + 140 * chance.NextSingle(), 0.1f), at, 0.6f + 0.4f * chance.NextSingle());
            // About every third blow comes with a shout that starts 0.1 seconds earlier. The first
            // blow is at 0.4, so the shout's time cannot become negative.
            if (chance.Next(3) == 0) wave.Add(GameSounds.Shout(1.2f + 0.5f * chance.NextSingle(), chance), at - 0.1f, 0.3f);
        }
        return new(Hall.Yard.Around(wave, 0.2f).Loop(seconds), 0);
    }

    public static PlaceVoice Fire(Random chance)
    {
        const float seconds = 12;
        var snaps = new Wave(seconds);
        // One burst of crackling begins in each ninth of the loop, so the fire never falls silent
        // for long.
        for (var i = 0; i < 9; i++) snaps.Add(Elements.Crackle(2, 12, chance), seconds * (i + chance.NextSingle()) / 9);
        // Multiplying the time speeds up the slow drift of Endless into a flicker: the factors 9
        // and 14 turn its slower wave of about 15 seconds into waves of 1.6 and 1 seconds.
        return new(new Wave().With(0,
            Endless(seconds, chance, static (wave, drift) => wave.BandPass(time => 210 + 160 * drift(time * 9), 0.6f)
                .Shape(time => 0.6f + 0.4f * drift(time * 14))))
            .With(-1, snaps.Loop(seconds)), 0);
    }

    // ---- what they are made of ----

    /// <summary>Noise whose end runs into its beginning.</summary>
    /// <param name="shape">Turns noise into wind or water, by a value between 0 and 1 that changes slowly and never the same way.</param>
    static Wave Endless(float seconds, Random chance, Func<Wave, Func<float, float>, Wave> shape)
    {
        const float seam = 2;
        var (first, second) = (MathF.Tau * chance.NextSingle(), MathF.Tau * chance.NextSingle());
        // The product lies between -1 and 1, so the drift lies between 0 and 1. Its random phases
        // make each layer waver differently.
        return shape(Wave.Noise(seconds + seam, chance), time => 0.5f + 0.5f * MathF.Sin(0.43f * time + first) * MathF.Cos(0.91f * time + second))
            .Shape(time => MathF.Sqrt(Math.Clamp(Math.Min(time, seconds + seam - time) / seam, 0, 1))).Loop(seconds);
    }

    /// <summary>
    /// The water must be looped already, as only the bubbles are looped here; they take over its
    /// length so that both layers repeat together.
    /// </summary>
    static Wave Bubbles(Wave water, int count, Random chance)
    {
        var (seconds, bubbles) = (water.Seconds, new Wave(water.Seconds));
        for (var i = 0; i < count; i++) bubbles.Add(Noises.Drops(0.3f, 5, chance), seconds * chance.NextSingle(), 0.2f + 0.8f * chance.NextSingle());
        return new Wave().With(0, water).With(-2, bubbles.Loop(seconds));
    }

    /// <summary>
    /// The phase is summed from sample to sample, so the tone glides without clicks. It relies on
    /// Wave.Of asking for the samples in order, and the remainder keeps the phase small enough for
    /// a float to stay exact.
    /// </summary>
    static Wave Whistle(float from, float to, float seconds)
    {
        var phase = 0f;
        return Wave.Of(seconds, time =>
            MathF.Sin(phase = (phase + MathF.Tau * (from + (to - from) * time / seconds) / Wave.Rate) % MathF.Tau)).Swell(seconds * 0.4f, 0.8f);
    }

    static Wave Syllable(float pitch, float seconds, Random chance)
    {
        // Drawn once, outside the function below, so that the mouth holds one vowel through the
        // syllable while the pitch rises by 8 percent and returns.
        var vowel = 380 + 420 * chance.NextSingle();
        return Noises.Throat(seconds, at => pitch * (1 + 0.08f * MathF.Sin(MathF.PI * at)), _ => vowel, 0.25f, chance).Swell(seconds * 0.35f, 0.8f);
    }
}
