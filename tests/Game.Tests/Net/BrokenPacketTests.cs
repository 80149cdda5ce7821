/*
 * Makes a decoder for each message in Protocol and feeds it packets cut from random noise. For and
 * Make turn a message type into a Decoder, and the test picks one at random, spoils a packet and
 * measures what reading it costs. InvalidDataException is the one accepted refusal, while another
 * exception or too much memory fails the test.
 */
using System.Reflection;

namespace Vantor.Game.Tests;

/// <summary>Whatever a server or a client sends, reading it ends well or with the one exception that says it is wrong.</summary>
public sealed class BrokenPacketTests
{
    delegate void Decoder(ReadOnlySpan<byte> fields);

    static readonly (Type Message, int Size, Decoder Read)[] decoders =
    [
        .. Protocol.Requests.Select(static request => (request.Message, request.Size, For(request.Message, Encodings.Utf8))),
        .. Protocol.Replies.Select(static reply => (reply.Message, reply.Size, For(reply.Message, Encodings.Korean))),
    ];

    /// <summary>
    /// The message types are known only at run time, so the generic Make is closed over each by
    /// reflection.
    /// </summary>
    static Decoder For(Type message, System.Text.Encoding encoding) =>
        (Decoder)typeof(BrokenPacketTests).GetMethod(nameof(Make), BindingFlags.NonPublic | BindingFlags.Static)!
            .MakeGenericMethod(message).Invoke(null, [encoding])!;

    static Decoder Make<T>(System.Text.Encoding encoding) where T : struct, IRecord
    {
        // One message is made per decoder and read into again for each packet, so making it is not
        // part of the measured cost.
        var message = new T();
        message.Initialize();
        return fields =>
        {
            var packet = new PacketReader(fields, encoding);
            message.Read(ref packet);
        };
    }

    /// <summary>Reads 100,000 packets, or as many as the variable says.</summary>
    [Fact]
    public void Random_cut_and_changed_packets_are_read_or_refused()
    {
        const int longest = 131_072, most = 64;
        var count = int.TryParse(Environment.GetEnvironmentVariable("VANTOR_BROKEN_PACKETS"), out var wanted) ? wanted : 100_000;
        // The fixed seed brings the same packets on each run with the same count.
        var random = new Random(1);
        // Twice the longest size, so that a slice may start anywhere in the first half and still
        // fit.
        var noise = new byte[longest * 2];
        random.NextBytes(noise);
        var (read, refused) = (0, 0);
        for (var i = 0; i < count; i++)
        {
            var (message, size, decode) = decoders[random.Next(decoders.Length)];
            // About one packet in four is cut to a random length, which may be 0 or the full size.
            var length = random.Next(4) == 0 ? random.Next(size + 1) : size;
            var packet = noise.AsSpan(random.Next(longest), length);
            packet[..Math.Min(length, random.Next(most))].Clear();                 // empty texts, small numbers
            // The slice is a view of the noise, so these changes stay in it for later packets.
            for (var change = random.Next(8); change > 0 && length > 0; change--) packet[random.Next(length)] = (byte)random.Next(256);

            // The limit grows with the packet: 100 bytes may cost less than 5,696.
            var (limit, allocated) = (4096 + 16 * length, Cost(packet));
            if (allocated >= limit) allocated = Cost(packet);                      // the first time a message also makes what lasts
            Assert.True(allocated < limit, $"{message.Name} of {length} bytes took {allocated}");

            long Cost(ReadOnlySpan<byte> packet)
            {
                var before = GC.GetAllocatedBytesForCurrentThread();
                try
                {
                    decode(packet);
                    read++;
                }
                catch (InvalidDataException) { refused++; }
                catch (Exception e) { Assert.Fail($"{message.Name} of {length} bytes: {e}"); }
                return GC.GetAllocatedBytesForCurrentThread() - before;
            }
        }
        // Shows that both outcomes really occurred. A very small count from the variable fails
        // here.
        Assert.True(read > 1000 && refused > 100, $"{read} were read, {refused} refused");
    }
}
