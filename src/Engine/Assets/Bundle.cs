using System.Collections.Concurrent;
using System.IO.Compression;
using System.IO.Hashing;
using System.Text;

namespace Vantor.Engine;

/// <summary>
/// A named set of assets in one zip archive. Opening it reads no asset. What was loaded is kept and shared until the
/// bundle is unloaded.
/// </summary>
/// <remarks>
/// An asset is asked for by its file's name; the last ending may be left out, as it often tells only the format:
/// "A_001.anim" finds the file "A_001.anim.glb", packed or not (<see cref="PackedFile"/>). Any thread may ask, for templates too; only
/// copies belong to the program's own.
/// </remarks>
public sealed class Bundle : IDisposable
{
    /// <summary>Bytes of the largest asset that is read, ten times what any takes; more would only be there to stop the program.</summary>
    const int LargestAsset = 64 * 1024 * 1024;

    static readonly ILookup<string, ZipArchiveEntry> none = Array.Empty<ZipArchiveEntry>().ToLookup(static file => file.FullName);

    readonly ZipArchive archive;
    readonly bool isForgiving;
    readonly ConcurrentDictionary<(Type Kind, string Name), object?> loaded = [];
    ILookup<string, ZipArchiveEntry>? files;

    /// <summary>What this thread is reading: a file that refers to itself finds nothing.</summary>
    [ThreadStatic] static HashSet<(ZipArchiveEntry File, AssetReader Reader)>? reading;

    /// <param name="isForgiving">Names match in any letter case and also without their own extension.</param>
    Bundle(string name, Stream content, bool isForgiving)
    {
        Name = name;
        this.isForgiving = isForgiving;
        archive = new(content, ZipArchiveMode.Read);
    }

    public string Name { get; }

    /// <exception cref="InvalidDataException">The file is no bundle.</exception>
    public static Bundle Open(string file) => Open(file, Path.GetFileName(file));

    /// <exception cref="InvalidDataException">The bytes are no bundle.</exception>
    public static Bundle Open(string name, byte[] content) => new(name, new MemoryStream(content), isForgiving: false);

    internal static Bundle Open(string file, string name, bool isForgiving = false)
    {
        var stream = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.Read | FileShare.Delete);
        try { return new(name, stream, isForgiving); }
        catch
        {
            stream.Dispose();
            throw;
        }
    }

    /// <summary>The asset of this name and kind, or null.</summary>
    public T? Load<T>(string name) where T : class => (T?)Load(typeof(T), name);

    /// <summary>Whether there is such an asset; it may still be damaged.</summary>
    public bool Has<T>(string name) where T : class => FileOf(typeof(T), name) is not null;

    public object? Load(Type kind, string name)
    {
        if (loaded.TryGetValue((kind, name), out var asset)) return asset;
        if (FileOf(kind, name) is not var (file, reader)) return null;
        asset = Load(file, reader);
        if (asset is not null) loaded[(kind, name)] = asset;
        return asset;
    }

    /// <summary>
    /// Reads several assets on other threads. Once that is done, <see cref="Load"/> finds them at once.
    /// </summary>
    public Pending<object> Prepare<T>(IEnumerable<string> names) where T : class
    {
        var files = names.Select(name => FileOf(typeof(T), name)).OfType<(ZipArchiveEntry Entry, AssetReader Reader)>().Distinct().ToList();
        return new(_ =>
        {
            Parallel.ForEach(files, file => Load(file.Entry, file.Reader));
            return Task.FromResult<object>(this);
        });
    }

    /// <summary>Closes the file and ends every template that came from it. Copies live on.</summary>
    public void Dispose()
    {
        foreach (var asset in loaded.Values) (asset as SceneObject)?.Destroy();
        loaded.Clear();
        files = none;
        archive.Dispose();
    }

    /// <summary>Reads a file once, whatever names it is asked by; when two threads begin at the same time, the first result counts.</summary>
    object? Load(ZipArchiveEntry file, AssetReader reader)
    {
        var key = (reader.Kind, file.FullName);
        if (loaded.TryGetValue(key, out var asset)) return asset;
        reading ??= [];
        if (!reading.Add((file, reader))) return null;
        try { return loaded.GetOrAdd(key, Read(file, reader)); }
        finally { reading.Remove((file, reader)); }
    }

    (ZipArchiveEntry Entry, AssetReader Reader)? FileOf(Type kind, string name)
    {
        foreach (var file in FilesCalled(name))
            if (AssetReader.For(PackedFile.NameOf(file.FullName), kind) is { } reader) return (file, reader);
        return null;
    }

    IEnumerable<ZipArchiveEntry> FilesCalled(string name)
    {
        if (files is null)
            lock (archive) files ??= ReadNames();
        return files[name];
    }

    /// <summary>The files of the archive by their names. One with a damaged list has none.</summary>
    ILookup<string, ZipArchiveEntry> ReadNames()
    {
        try { return ByName(archive.Entries, static file => PackedFile.NameOf(file.FullName), isForgiving); }
        catch (Exception e) when (e is IOException or InvalidDataException)
        {
            Log.Failure(e, $"The list of files in the bundle {Name}");
            return none;
        }
    }

    /// <summary>Files by every name that finds them; a full name counts before a shortened one.</summary>
    internal static ILookup<string, T> ByName<T>(IEnumerable<T> files, Func<T, string> nameOf, bool isForgiving)
    {
        var full = files.Select(file => (Name: nameOf(file), File: file)).ToList();
        var names = full.Concat(full.Select(Shorten));
        if (isForgiving) names = names.Concat(full.Select(Shorten).Select(Shorten));
        return names.ToLookup(static entry => entry.Name, static entry => entry.File,
            isForgiving ? StringComparer.OrdinalIgnoreCase : StringComparer.Ordinal);

        static (string Name, T File) Shorten((string Name, T File) entry) =>
            (AssetFile.WithoutEnding(entry.Name), entry.File);
    }

    /// <summary>Reads a file of the archive; one that cannot be read counts as missing.</summary>
    object? Read(ZipArchiveEntry file, AssetReader reader)
    {
        try
        {
            if (reader.Kind == typeof(Texture) && LinkOf(file) is { } common && archive.GetEntry(common) is null)
                return Resources.Load<Texture>(PackedFile.NameOf(common));           // one in memory for all bundles that have it
            return reader.Read(new(PackedFile.NameOf(file.FullName), ContentOf(file), this));
        }
        catch (Exception) when (Resources.IsClosed) { return null; }
        catch (Exception e)
        {
            Log.Failure(e, $"{file.FullName} in the bundle {Name}");
            return null;
        }
    }

    /// <summary>The bytes of a file, by its full name.</summary>
    internal byte[] ContentOf(string path) => ContentOf(FilesCalled(path).First());

    byte[] ContentOf(ZipArchiveEntry file)
    {
        if (LinkOf(file) is not { } other) return PackedFile.Unpack(file.FullName, Extract(file), LargestAsset);
        if (PackedFile.EndingOf(other) == PackedFile.Link) throw new InvalidDataException("It is a link to a link");
        return archive.GetEntry(other) is { } here ? ContentOf(here) : Resources.ContentOf(PackedFile.NameOf(other));
    }

    string? LinkOf(ZipArchiveEntry file) => PackedFile.EndingOf(file.FullName) == PackedFile.Link ? Encoding.UTF8.GetString(Extract(file)) : null;

    byte[] Extract(ZipArchiveEntry file)
    {
        if (file.Length > LargestAsset) throw new InvalidDataException($"It claims to have {file.Length:n0} bytes");
        var content = new byte[file.Length];
        lock (archive)
        {
            using var stream = file.Open();
            stream.ReadExactly(content);
        }
        if (Crc32.HashToUInt32(content) != file.Crc32) throw new InvalidDataException("It is damaged");
        return content;
    }
}
