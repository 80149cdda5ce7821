/*
 * Damages models, pictures and packed files on purpose and checks that loading them ends with null
 * or a usable asset. The damaged bytes are packed with TestBundle.Pack, opened as a bundle and
 * loaded by name. The test of models counts host.Complaints exactly, while the one that flips bits
 * in a picture only needs some, because not each flip has to spoil the file.
 */
using System.Buffers.Binary;
using SkiaSharp;

namespace Vantor.Engine.Tests;

/// <summary>Whatever is wrong with an asset, the program misses it, says so once and goes on.</summary>
public sealed class DamageTests : IDisposable
{
    readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    /// <summary>A model's file: its description, and one buffer with 32 zeros, the indexes 0, 1, 2 and the index 7.</summary>
    static byte[] Model(string parts)
    {
        // The indexes are 16-bit numbers from byte 32 on. The accessor at 32 reads 0, 1, 2 and the
        // one at 34 reads 1, 2, 7, where 7 points beyond the three corners.
        var buffer = new byte[40];
        (buffer[34], buffer[36], buffer[38]) = (1, 2, 7);
        var text = $$"""
            {"asset":{"version":"2.0"},"buffers":[{"byteLength":40,"uri":"data:application/octet-stream;base64,{{Convert.ToBase64String(buffer)}}"}],
            "bufferViews":[{"buffer":0,"byteLength":40}],"accessors":[{"bufferView":0,"componentType":5126,"count":3,"type":"VEC3","max":[0,0,0],"min":[0,0,0]},
            {"bufferView":0,"byteOffset":32,"componentType":5123,"count":3,"type":"SCALAR"},{"bufferView":0,"byteOffset":34,"componentType":5123,"count":3,"type":"SCALAR"},
            {"bufferView":0,"componentType":5126,"count":1,"type":"SCALAR","max":[0],"min":[0]}],"scene":0,"scenes":[{"nodes":[0]}],{{parts}}}
            """;
        // A binary glTF wants chunks in multiples of four bytes, with spaces after the JSON: 10
        // characters become 13 / 4 * 4 = 12. Counting characters as bytes works only while the
        // text is ASCII.
        text = text.PadRight((text.Length + 3) / 4 * 4);
        // 12 bytes of file header and 8 of chunk header come before the text.
        var file = new byte[20 + text.Length];
        "glTF"u8.CopyTo(file);
        "JSON"u8.CopyTo(file.AsSpan(16));
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(4), 2);
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(8), file.Length);
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(12), text.Length);
        Encodings.Utf8.GetBytes(text, file.AsSpan(20));
        return file;
    }

    /// <summary>
    /// After the sound model come an index out of range, a mesh that names itself as its simpler
    /// form, a node that is its own child, and two nodes that are each other's child. The last pair
    /// is not in the scene and is named only by the animation.
    /// </summary>
    [Theory]
    [InlineData(true, """ "nodes":[{"mesh":0}],"meshes":[{"primitives":[{"attributes":{"POSITION":0},"indices":1}]}] """)]
    [InlineData(false, """ "nodes":[{"mesh":0}],"meshes":[{"primitives":[{"attributes":{"POSITION":0},"indices":2}]}] """)]
    [InlineData(false, """ "nodes":[{"mesh":0}],"meshes":[{"extras":{"simpler":0,"tolerance":1},"primitives":[{"attributes":{"POSITION":0},"indices":1}]}] """)]
    [InlineData(false, """ "nodes":[{"children":[0]}] """)]
    [InlineData(false, """ "nodes":[{},{"children":[2]},{"children":[1]}],"animations":[{"channels":[{"sampler":0,"target":{"node":1,"path":"translation"}}],"samplers":[{"input":3,"output":0}]}] """)]
    public void A_model_that_would_never_end_or_points_beyond_itself_is_missing(bool isSound, string parts)
    {
        using var bundle = Bundle.Open("test", TestBundle.Pack(("Rock.prefab.glb", Model(parts))));
        Assert.Equal(isSound, bundle.Load<SceneObject>("Rock.prefab") is not null);
        Assert.Equal(isSound ? 0 : 1, host.Complaints.Count);
    }

    [Fact]
    public void A_picture_with_a_flipped_bit_is_drawn_as_nothing()
    {
        using var bitmap = new SKBitmap(30, 20);
        bitmap.Erase(SKColors.Red);
        var file = bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray();
        for (var i = 0; i < file.Length; i++)
        {
            var damaged = file.ToArray();
            damaged[i] ^= 16;
            using var bundle = Bundle.Open("test", TestBundle.Pack(("Rock.png", damaged)));
            // A flip may change the size that the picture claims, so the pixels are measured
            // against the loaded size and not against 30 by 20.
            if (bundle.Load<Texture>("Rock.png") is { } texture) Assert.Equal(texture.Width * texture.Height * 4, texture.Pixels.Length);
        }
        Assert.NotEmpty(host.Complaints);
    }

    [Fact]
    public void What_was_damaged_in_its_bundle_is_missing()
    {
        var bundle = TestBundle.Pack(("a.txt", new string('a', 10)), ("b.txt", "whole"));
        using (var read = Bundle.Open("test", bundle)) Assert.NotNull(read.Load<TextFile>("a.txt"));
        // The name is five bytes long, so this flips a bit in the second byte after its first
        // occurrence and leaves b.txt alone.
        bundle[bundle.AsSpan().IndexOf("a.txt"u8) + 6] ^= 8;
        using var damaged = Bundle.Open("test", bundle);
        Assert.Null(damaged.Load<TextFile>("a.txt"));
        Assert.Equal("whole", damaged.Load<TextFile>("b.txt")!.Text);
    }
}
