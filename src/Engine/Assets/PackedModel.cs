using System.Buffers.Binary;
using System.IO.Compression;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text.Json.Nodes;

namespace Vantor.Engine;

/// <summary>
/// A glTF binary file that takes less room. Neighbours in a mesh resemble each other: so numbers are written as the difference from the one
/// before, first the low bytes of all of them, then the higher ones, which are mostly 0. That makes the file a third smaller than
/// compression alone.
/// </summary>
static class PackedModel
{
    const int Quality = 6, Window = 22;                          // of Brotli: more would take ten times as long for a few percent

    /// <summary>Numbers of the file that follow each other, such as the places of a mesh's corners.</summary>
    /// <param name="Start">Their first byte.</param>
    /// <param name="Components">How many belong together: 3 for a place.</param>
    /// <param name="Size">Bytes of a number.</param>
    /// <param name="Scale">What makes whole numbers of fractions; 0 for those that are whole.</param>
    readonly record struct Numbers(int Start, int Count, int Components, int Size, float Scale)
    {
        public int Length => Count * Components * Size;
    }

    public static byte[] Pack(ReadOnlySpan<byte> model)
    {
        var all = NumbersIn(model);
        var table = MemoryMarshal.AsBytes<Numbers>(all);
        var content = new byte[sizeof(int) + table.Length + model.Length];
        BinaryPrimitives.WriteInt32LittleEndian(content, all.Length);
        table.CopyTo(content.AsSpan(sizeof(int)));
        var split = content.AsSpan(sizeof(int) + table.Length);
        model.CopyTo(split);
        foreach (var numbers in all) Split(numbers, model.Slice(numbers.Start, numbers.Length), split.Slice(numbers.Start, numbers.Length));

        var file = new byte[sizeof(int) + BrotliEncoder.GetMaxCompressedLength(content.Length)];
        BinaryPrimitives.WriteInt32LittleEndian(file, content.Length);
        BrotliEncoder.TryCompress(content, file.AsSpan(sizeof(int)), out var length, Quality, Window);
        return file[..(sizeof(int) + length)];
    }

    /// <param name="largest">Bytes that it may have; more would only be there to stop the program.</param>
    /// <exception cref="InvalidDataException">It is damaged.</exception>
    public static byte[] Unpack(ReadOnlySpan<byte> file, int largest)
    {
        var length = BinaryPrimitives.ReadInt32LittleEndian(file);
        if ((uint)length > largest) throw new InvalidDataException($"It claims to have {length:n0} bytes");
        var content = new byte[length];
        if (!BrotliDecoder.TryDecompress(file[sizeof(int)..], content, out var written) || written != length)
            throw new InvalidDataException("It is damaged");

        var table = content.AsSpan(sizeof(int), BinaryPrimitives.ReadInt32LittleEndian(content) * Unsafe.SizeOf<Numbers>());
        var split = content.AsSpan(sizeof(int) + table.Length);
        var model = split.ToArray();
        foreach (var numbers in MemoryMarshal.Cast<byte, Numbers>(table))
            Join(numbers, split.Slice(numbers.Start, numbers.Length), model.AsSpan(numbers.Start, numbers.Length));
        return model;
    }

    static void Split(in Numbers numbers, ReadOnlySpan<byte> from, Span<byte> to)
    {
        for (var component = 0; component < numbers.Components; component++)
        {
            var (last, start) = (0, component * numbers.Size * numbers.Count);
            for (var i = 0; i < numbers.Count; i++)
            {
                var place = from[((i * numbers.Components + component) * numbers.Size)..];
                var number = numbers.Size == sizeof(ushort) ? MemoryMarshal.Read<ushort>(place)
                    : numbers.Scale == 0 ? MemoryMarshal.Read<int>(place) : (int)(MemoryMarshal.Read<float>(place) * numbers.Scale);
                var step = numbers.Size == sizeof(ushort) ? (short)(number - last) : number - last;
                step = step << 1 ^ step >> 31;                   // a small step back is a small number, too
                last = number;
                for (var part = 0; part < numbers.Size; part++) to[start + part * numbers.Count + i] = (byte)(step >> 8 * part);
            }
        }
    }

    static void Join(in Numbers numbers, ReadOnlySpan<byte> from, Span<byte> to)
    {
        for (var component = 0; component < numbers.Components; component++)
        {
            var (number, start) = (0, component * numbers.Size * numbers.Count);
            for (var i = 0; i < numbers.Count; i++)
            {
                var step = 0;
                for (var part = 0; part < numbers.Size; part++) step |= from[start + part * numbers.Count + i] << 8 * part;
                number += step >>> 1 ^ -(step & 1);
                var place = to[((i * numbers.Components + component) * numbers.Size)..];
                if (numbers.Size == sizeof(ushort)) MemoryMarshal.Write(place, (ushort)number);
                else if (numbers.Scale == 0) MemoryMarshal.Write(place, number);
                else MemoryMarshal.Write(place, number / numbers.Scale);
            }
        }
    }

    /// <summary>Whole numbers of more than a byte, and fractions that are rounded; the others would gain nothing.</summary>
    static Numbers[] NumbersIn(ReadOnlySpan<byte> model)
    {
        const int header = 20, shorts = 5123, integers = 5125, fractions = 5126;
        var text = BinaryPrimitives.ReadInt32LittleEndian(model[12..]);
        var json = JsonNode.Parse(model.Slice(header, text))!;
        var found = new List<Numbers>();
        foreach (var accessor in json["accessors"]?.AsArray() ?? [])
        {
            if ((int?)accessor!["bufferView"] is not { } index || json["bufferViews"]![index] is not { } view) continue;
            var kind = (int)accessor["componentType"]!;
            var numbers = new Numbers(
                header + text + 8 + ((int?)view["byteOffset"] ?? 0) + ((int?)accessor["byteOffset"] ?? 0),
                (int)accessor["count"]!,
                (string)accessor["type"]! switch { "VEC2" => 2, "VEC3" => 3, "VEC4" => 4, "MAT4" => 16, _ => 1 },
                kind == shorts ? sizeof(ushort) : sizeof(int),
                Scale: 0);
            if (kind is not (shorts or integers or fractions) || numbers.Start + numbers.Length > model.Length
                || view["byteStride"] is { } stride && (int)stride != numbers.Components * numbers.Size) continue;
            if (kind == fractions && (numbers = numbers with { Scale = ScaleOf(model.Slice(numbers.Start, numbers.Length)) }).Scale == 0) continue;
            found.Add(numbers);
        }

        return [.. found.DistinctBy(static numbers => numbers.Start)];           // the keys of a motion share their times
    }

    /// <returns>0 if they are not rounded.</returns>
    static float ScaleOf(ReadOnlySpan<byte> fractions)
    {
        const float finest = 1 << 16, largest = int.MaxValue / finest / 2;
        var scale = 1f;
        foreach (var fraction in MemoryMarshal.Cast<byte, float>(fractions))
        {
            if (!(MathF.Abs(fraction) < largest)) return 0;
            while (fraction * scale != MathF.Truncate(fraction * scale))
                if ((scale *= 2) > finest) return 0;
        }
        return scale;
    }
}
