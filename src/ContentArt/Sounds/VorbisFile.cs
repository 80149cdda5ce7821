using OggVorbisEncoder;

namespace Vantor.ContentArt.Sounds;

/// <summary>Packs sounds into Ogg Vorbis files.</summary>
static class VorbisFile
{
    /// <summary>The quality of files with one and with two channels, from 0 to 1. Below a half, those with one channel cannot be read.</summary>
    const float QualityOfOne = 0.5f, QualityOfTwo = 0.11f;

    const int Piece = 1024;

    /// <summary>Samples that the encoder keeps for itself before the first audible one.</summary>
    const int Lead = 1024;

    /// <param name="channels">One channel, or left and right of equal length.</param>
    public static byte[] Write(params ReadOnlySpan<Wave> channels)
    {
        var samples = new float[channels.Length][];
        for (var i = 0; i < samples.Length; i++) samples[i] = [.. End(channels[i].Samples), .. channels[i].Samples];

        var info = VorbisInfo.InitVariableBitRate(samples.Length, Wave.Rate, samples.Length == 1 ? QualityOfOne : QualityOfTwo);
        var pages = new OggStream(serialNumber: 1);
        using var file = new MemoryStream();
        pages.PacketIn(HeaderPacketBuilder.BuildInfoPacket(info));
        pages.PacketIn(HeaderPacketBuilder.BuildCommentsPacket(new Comments()));
        pages.PacketIn(HeaderPacketBuilder.BuildBooksPacket(info));
        Flush(isWhole: true);

        var encoder = ProcessingState.Create(info);
        for (var at = 0; at < samples[0].Length; at += Piece)
        {
            encoder.WriteData(samples, Math.Min(Piece, samples[0].Length - at), at);
            Drain();
        }
        encoder.WriteEndOfStream();
        Drain();
        Flush(isWhole: true);
        return file.ToArray();

        // The end is put before the beginning for the encoder, so that music repeats without a seam.
        static float[] End(float[] all) => all.Length >= Lead ? all[^Lead..] : [.. new float[Lead - all.Length], .. all];

        void Drain()
        {
            while (!pages.Finished && encoder.PacketOut(out var packet))
            {
                pages.PacketIn(packet);
                Flush(isWhole: false);
            }
        }

        void Flush(bool isWhole)
        {
            while (pages.PageOut(out var page, isWhole))
            {
                file.Write(page.Header);
                file.Write(page.Body);
            }
        }
    }
}
