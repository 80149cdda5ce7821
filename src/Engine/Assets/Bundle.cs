using System.Collections.Concurrent;
using System.IO.Compression;
using System.IO.Hashing;

namespace Vantor.Engine;

/// <summary>
/// A named set of assets in one zip archive. Opening it reads no asset. What was loaded is kept and shared until the
/// bundle is unloaded.
/// </summary>
/// <remarks>
/// An asset is asked for by its file's name; the last ending may be left out, as it often tells only the format:
/// "A_001.anim" finds the file "A_001.anim.glb".
/// </remarks>
public sealed class Bundle : IDisposable
{
    /// <summary>Ten times what the largest one takes; more would only be there to stop the program.</summary>
    const int LargestAsset = 64 * 1024 * 1024;

    readonly ZipArchive archive;
    readonly bool isForgiving;
    readonly ConcurrentDictionary<(Type Kind, string Name), object?> loaded = [];
    ILookup<string, ZipArchiveEntry>? files;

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

    public object? Load(Type kind, string name)
    {
        if (!loaded.TryGetValue((kind, name), out var asset)) loaded[(kind, name)] = asset = Find(kind, name);
        return asset;
    }

    /// <summary>
    /// Reads several assets on other threads. Once that is done, <see cref="Load"/> finds them at once. Only for plain
    /// data such as clips: objects are made on the program's own thread.
    /// </summary>
    public Pending<object> Prepare<T>(IEnumerable<string> names) where T : Asset
    {
        var files = names.Select(name => FileOf(typeof(T), name)).OfType<(ZipArchiveEntry Entry, AssetReader Reader)>().Distinct().ToList();
        return new(_ =>
        {
            Parallel.ForEach(files, file => loaded.GetOrAdd((file.Reader.Kind, file.Entry.FullName), _ => Read(file.Entry, file.Reader)));
            return Task.FromResult<object>(this);
        });
    }

    /// <summary>Closes the file and ends every template that came from it. Copies live on.</summary>
    public void Dispose()
    {
        foreach (var asset in loaded.Values) (asset as SceneObject)?.Destroy();
        loaded.Clear();
        files = Array.Empty<ZipArchiveEntry>().ToLookup(static file => file.FullName);
        archive.Dispose();
    }

    /// <summary>A file is read once, whatever names it is asked by.</summary>
    object? Find(Type kind, string name)
    {
        if (FileOf(kind, name) is not { } file) return null;
        var key = (file.Reader.Kind, file.Entry.FullName);
        if (loaded.TryGetValue(key, out var asset)) return asset;
        loaded[key] = null;                       // a file that refers to itself finds nothing
        return loaded[key] = Read(file.Entry, file.Reader);
    }

    (ZipArchiveEntry Entry, AssetReader Reader)? FileOf(Type kind, string name)
    {
        files ??= ByName(archive.Entries, static file => file.FullName, isForgiving);
        foreach (var file in files[name])
            if (AssetReader.For(file.FullName, kind) is { } reader) return (file, reader);
        return null;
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

    /// <summary>An unreadable file counts as missing.</summary>
    object? Read(ZipArchiveEntry file, AssetReader reader)
    {
        try
        {
            if (file.Length > LargestAsset) throw new InvalidDataException($"It claims to have {file.Length:n0} bytes");
            var content = new byte[file.Length];
            lock (archive)
            {
                using var stream = file.Open();
                stream.ReadExactly(content);
            }
            if (Crc32.HashToUInt32(content) != file.Crc32) throw new InvalidDataException("It is damaged");
            return reader.Read(new(file.FullName, content, this));
        }
        catch (Exception e)
        {
            Log.Failure(e, $"{file.FullName} in the bundle {Name}");
            return null;
        }
    }
}
