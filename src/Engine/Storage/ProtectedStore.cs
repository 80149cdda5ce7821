using System.Security.Cryptography;
using System.Text.Json;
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
    Dictionary<string, string>? values;

    internal ProtectedStore(DataFolder files)
    {
        this.files = files;
        protector = new(MakeProtector);
    }

    /// <summary>The value, or nothing when there is none or it cannot be read.</summary>
    public string Get(string name)
    {
        if (!Values.TryGetValue(name, out var hidden)) return "";
        try { return protector.Value.Unprotect(hidden); }
        catch (Exception e) when (IsExpected(e))
        {
            Log.Failure(e, $"Reading the protected value {name}");
            return "";
        }
    }

    /// <summary>Stores a value; an empty one clears the name.</summary>
    public void Set(string name, string value)
    {
        try
        {
            if (value != "") Values[name] = protector.Value.Protect(value);
            else if (!Values.Remove(name)) return;
            files.Write(FileName, JsonSerializer.SerializeToUtf8Bytes(Values));
        }
        catch (Exception e) when (IsExpected(e)) { Log.Failure(e, $"Writing the protected value {name}"); }
    }

    public void Clear(string name) => Set(name, "");

    Dictionary<string, string> Values => values ??= Read();

    Dictionary<string, string> Read()
    {
        try
        {
            var content = files.Read(FileName);
            return content is null ? [] : JsonSerializer.Deserialize<Dictionary<string, string>>(content) ?? [];
        }
        catch (Exception e) when (IsExpected(e))
        {
            Log.Failure(e, "Reading the protected values; they are lost");
            return [];
        }
    }

    IDataProtector MakeProtector()
    {
        var keys = files.PathOf(KeyFolder);
        if (OperatingSystem.IsWindows()) Directory.CreateDirectory(keys);
        else
        {
            const UnixFileMode onlyTheUser = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;
            Directory.CreateDirectory(keys, onlyTheUser);
            File.SetUnixFileMode(keys, onlyTheUser);
        }
        return DataProtectionProvider.Create(new DirectoryInfo(keys), static builder =>
        {
            if (OperatingSystem.IsWindows()) builder.ProtectKeysWithDpapi();
        }).CreateProtector("Vantor");
    }

    static bool IsExpected(Exception e) =>
        e is CryptographicException or JsonException or IOException or UnauthorizedAccessException;
}
