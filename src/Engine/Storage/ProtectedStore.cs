using System.Security.Cryptography;
using System.Text.Json;
using System.Xml;
using System.Xml.Linq;
using Microsoft.AspNetCore.DataProtection;

namespace Vantor.Engine;

/// <summary>
/// Secrets that the program remembers by name: passwords, purchase tokens. They are written at once and encrypted, with
/// keys that only the user can read. Their values never go into a log.
/// </summary>
public sealed class ProtectedStore
{
    const string FileName = "protected.json", KeyFolder = "keys";

    readonly DataFolder files;
    readonly Lazy<IDataProtector> protector;
    readonly Dictionary<string, string> unsaved = [];                    // what the disk refused lasts as long as the program
    Dictionary<string, string>? values;

    internal ProtectedStore(DataFolder files)
    {
        this.files = files;
        protector = new(MakeProtector);
    }

    /// <summary>The value, or nothing when there is none or it cannot be read.</summary>
    public string Get(string name)
    {
        if (unsaved.TryGetValue(name, out var refused)) return refused;
        try { return Values.TryGetValue(name, out var hidden) ? protector.Value.Unprotect(hidden) : ""; }
        catch (Exception e) when (IsExpected(e))
        {
            Log.Failure(e, $"Reading the protected value {name}");
            return "";
        }
    }

    /// <summary>Stores a value; an empty one clears the name.</summary>
    /// <returns>Whether it is on the disk.</returns>
    public bool Set(string name, string value)
    {
        unsaved.Remove(name);
        try
        {
            if (value != "") Values[name] = protector.Value.Protect(value);
            else if (!Values.Remove(name)) return true;
            files.Write(FileName, JsonSerializer.SerializeToUtf8Bytes(Values));
            return true;
        }
        catch (Exception e) when (IsExpected(e))
        {
            Log.Failure(e, $"Writing the protected value {name}");
            unsaved[name] = value;
            return false;
        }
    }

    public void Clear(string name) => Set(name, "");

    Dictionary<string, string> Values => values ??= Read();

    /// <exception cref="IOException">They cannot be read now. Whoever wrote others in their place would lose them.</exception>
    /// <exception cref="UnauthorizedAccessException">The same.</exception>
    Dictionary<string, string> Read()
    {
        var content = files.Read(FileName);
        try
        {
            var read = content is null ? [] : JsonSerializer.Deserialize<Dictionary<string, string?>>(content) ?? [];
            return read.Where(static entry => entry.Value is not null).ToDictionary(static entry => entry.Key, static entry => entry.Value!);
        }
        catch (JsonException e)
        {
            Log.Failure(e, "Reading the protected values; they are lost");
            return [];
        }
    }

    IDataProtector MakeProtector()
    {
        var keys = files.PathOf(KeyFolder);
        DataFolder.MakePrivate(keys);
        if (!OperatingSystem.IsWindows()) File.SetUnixFileMode(keys, DataFolder.OnlyTheUser);        // a backup may have lost that
        SetDamagedKeysAside(keys);
        return DataProtectionProvider.Create(new DirectoryInfo(keys), static builder =>
        {
            if (OperatingSystem.IsWindows()) builder.ProtectKeysWithDpapi();
        }).CreateProtector("Vantor");
    }

    /// <summary>Puts damaged keys aside: one of them would keep all others from being used. What it protected is lost; the rest goes on.</summary>
    static void SetDamagedKeysAside(string keys)
    {
        foreach (var file in Directory.GetFiles(keys, "*.xml"))
            try { XElement.Load(file); }
            catch (XmlException e)
            {
                Log.Failure(e, $"Reading the key {Path.GetFileName(file)}; secrets that it protected are lost");
                File.Move(file, file + ".damaged", overwrite: true);
            }
    }

    static bool IsExpected(Exception e) =>
        e is CryptographicException or JsonException or IOException or UnauthorizedAccessException;
}
