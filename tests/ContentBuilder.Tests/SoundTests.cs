/*
 * Renders sounds and scores in memory and checks the samples, notes and error messages that come
 * out. Scores are given as lines of text, turned into notes by Score.Read, played by Ensemble and
 * packed by VorbisFile, so a test can stop at whichever stage it is about. Only the loudness test
 * reads the repository, for the sound table and the fighters' sounds.
 */
using Vantor.ContentArt.Sounds;
using Vantor.Engine;

namespace Vantor.ContentBuilder.Tests;

public sealed class SoundTests
{
    [Fact]
    public void Sounds_are_equally_loud_and_neither_clip_nor_click()
    {
        var table = SoundTable.Read(File.ReadLines(Path.Combine(Repository.Folder, SoundTable.Table)));
        // Only the fighters' sounds are thinned out, to numbers 0, 6, 12 and so on; the table is
        // checked whole. Finish runs in parallel because rendering is the slow part.
        Assert.All(table.Concat(FighterSounds.All(Repository.Folder).Where(static (_, i) => i % 6 == 0)).AsParallel()
            .Select(static sound => (sound, sound.Finish())), static made =>
        {
            var (sound, wave) = made;
            Assert.Equal(NamedSound.Level + sound.Volume, Loudness.OfLoudestMoment(wave), 1f);
            Assert.InRange(wave.Peak, 0, Loudness.Ceiling + 0.001f);
            // A wave that starts or ends away from zero is heard as a click.
            Assert.InRange(Math.Abs(wave.Samples[0]) + Math.Abs(wave.Samples[^1]), 0, 0.001f);
        });
    }

    [Fact]
    public void Music_begins_again_without_a_seam()
    {
        // Two bars of 2 beats are 4 beats, which at 120 a minute last the 2 seconds expected
        // below.
        var score = Score.Read("score", ["Tempo 120", "Beats 2", "flute | A4:2 | -:1 E5 |", "zither | ^D4 A3 | D3~A3~D4:2 |"]);
        var (left, right) = Ensemble.Play(score, "score");

        Assert.Equal(2, left.Seconds, 0.001f);
        Assert.Equal(2, new SoundClip(VorbisFile.Write(left, right)).Length, 0.001f);
        var steps = left.Samples.Zip(left.Samples.Skip(1), static (one, next) => Math.Abs(next - one));
        // The jump from the last sample back to the first may be half the largest step inside the
        // music. The lower bound rules out ends that are both silent.
        Assert.InRange(Math.Abs(left.Samples[0] - left.Samples[^1]), 0.00001f, steps.Max() / 2);
    }

    [Fact]
    public void A_score_is_played_as_it_is_written()
    {
        // Two lasts 4 seconds, One 8 and Two again 4, which makes 16. The last time is 12
        // semitones higher, so 440 becomes 880. The scale has five notes, so step 6 of the figure
        // from G3 (196) is G4 (392).
        var score = Score.Read("score", [
            "Tempo 60", "Beats 4", "Scale C D E G A", "Figure up 1 2 - 6",
            "Section One", "flute | mf A4:4 | % |", "drum | A2:4 |",
            "Section Two", "flute | p < A4 A4 A4 A4 f |", "zither | up@G3 |",
            "Play Two One Two+12"]);

        Assert.Equal(16, score.Seconds);
        Assert.Equal("0 1 2 3 4 8 12 13 14 15", Each("flute", static note => note.At));
        Assert.Equal("440 440 440 440 440 440 880 880 880 880", Each("flute", static note => note.Frequency));
        Assert.Equal("4 8", Each("drum", static note => note.At));
        Assert.Equal("196 220 392 392 440 784", Each("zither", static note => note.Frequency));
        var volumes = score.Parts[0].Notes.Take(4).Select(static note => note.Volume).ToArray();
        // Equal volumes would pass here, so the next line asks for a real rise.
        Assert.Equal(volumes.Order(), volumes);
        Assert.True(volumes[3] > volumes[0]);

        string Each(string instrument, Func<Note, float> value) =>
            string.Join(' ', score.Parts.Single(part => part.Instrument == instrument).Notes.Select(note => MathF.Round(value(note))));
    }

    [Fact]
    public void A_damaged_sound_is_partly_silent_or_missing()
    {
        var (left, right) = Ensemble.Play(Score.Read("score", ["Tempo 120", "Beats 2", "flute | A4:2 |"]), "score");
        var file = VorbisFile.Write(left, right);
        // Room for three seconds in two channels. The piece lasts one second, so only a looping
        // stream can fill it.
        var samples = new float[3 * Wave.Rate * 2];
        Assert.Equal(2 * left.Samples.Length, Play(file, loops: false));
        Assert.Equal(samples.Length, Play(file, loops: true));

        for (var i = 0; i < 400; i++)
        {
            var damaged = file.ToArray();
            // Flips one bit in a fresh copy, at 400 places spread over the file: i = 10 flips bit
            // 2 a fortieth of the way in. Any exception but InvalidDataException fails the test.
            damaged[i * file.Length / 400] ^= (byte)(1 << i % 8);
            try { Assert.InRange(Play(damaged, loops: i % 2 == 0), 0, samples.Length); }
            catch (InvalidDataException) { }
        }

        int Play(byte[] file, bool loops)
        {
            using var stream = new SoundStream(new(file), loops);
            return stream.Read(samples);
        }
    }

    [Theory]
    [InlineData("flute | A4:2 | A4 |", "bar 2 has 1 beats, not 2")]
    [InlineData("flute | H4:2 |", "\"H4\"")]
    [InlineData("flute | A4:x |", "\"x\"")]
    public void A_slip_in_a_score_is_named(string line, string mistake) =>
        Assert.Contains($"line 2: {mistake}", Assert.Throws<ContentError>(() => Score.Read("score", ["Beats 2", line])).Message);
}
