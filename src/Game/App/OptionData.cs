using System.Reflection;
using System.Text.Json;

namespace Vantor.Game;

/// <summary>Keeps the player's options in a file of one line.</summary>
public sealed class OptionData
{
    const string File = "Data/OptionSetting.json";

    static readonly JsonSerializerOptions format = new() { IncludeFields = true };
    static OptionData? latest;

    public OptionData()
    {
        latest = this;
        if (LoadOptionSettingData() is { } loaded)
        {
            OptionSetting = loaded;
            return;
        }
        OptionSetting = new();
        SaveOptionSettingData();
    }

    /// <summary>The options that were read last; the patch scene reads them anew each time it starts.</summary>
    public static OptionData Instance => latest ?? new();

    public Options OptionSetting { get; }

    /// <summary>The stored options, or null when there are none. What is missing or unreadable keeps its default.</summary>
    static Options? LoadOptionSettingData()
    {
        try
        {
            var text = Files.ReadText(File);
            if (string.IsNullOrWhiteSpace(text)) return null;
            using var stored = JsonDocument.Parse(text);
            return stored.RootElement.ValueKind == JsonValueKind.Object ? Read(stored.RootElement) : null;
        }
        // the last: half a character
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or JsonException or InvalidOperationException)
        {
            Log.Failure(e, "Reading the options");
            return e is IOException or UnauthorizedAccessException ? new() : null;      // what cannot be read now may still be whole
        }
    }

    static Options Read(JsonElement stored)
    {
        var options = new Options();
        foreach (var field in typeof(Options).GetFields(BindingFlags.Public | BindingFlags.Instance))
            if (stored.TryGetProperty(field.Name, out var value) && Read(value, field.FieldType) is { } read and not int[] { Length: not 4 })
                field.SetValue(options, read);
        return options;
    }

    static object? Read(JsonElement value, Type type)
    {
        try { return value.Deserialize(type); }
        catch (JsonException) { return null; }
    }

    public void SaveOptionSettingData()
    {
        try { Files.WriteText(File, JsonSerializer.Serialize(OptionSetting, format) + "\n"); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Log.Failure(e, "Saving the options"); }
    }
}
