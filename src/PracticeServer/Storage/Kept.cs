using System.Reflection;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Vantor.PracticeServer;

/// <summary>
/// Something that outlives the program. Each public field is kept, by its name, so a new one needs nothing but its declaration:
/// in a world that was kept without it, it is as in a new object, and an earlier version hands on what it does not know.
/// </summary>
abstract class Kept
{
    static readonly JsonSerializerOptions format = new()
    {
        IncludeFields = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        Converters = { new GridConverter(), new FloatConverter() },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { ChooseFields } },
    };

    [JsonExtensionData] public Dictionary<string, JsonElement>? OfLaterVersions;

    public string Write() => JsonSerializer.Serialize(this, GetType(), format);

    /// <exception cref="JsonException">The text is damaged.</exception>
    public static T Read<T>(string text) where T : Kept =>
        JsonSerializer.Deserialize<T>(text, format) ?? throw new JsonException("There is nothing");

    /// <summary>Chooses what is written of a record. It is as long as it is declared, whatever was kept, and its empty fields take no room.</summary>
    static void ChooseFields(JsonTypeInfo type)
    {
        if (type.Kind != JsonTypeInfoKind.Object) return;
        var isRecord = type.Type.IsAssignableTo(typeof(IRecord));
        if (isRecord) type.CreateObject = () => Prepared(type.Type);
        for (var i = type.Properties.Count - 1; i >= 0; i--)
        {
            var property = type.Properties[i];
            if (property.AttributeProvider is not FieldInfo field) type.Properties.RemoveAt(i);
            else if (isRecord)
            {
                property.ShouldSerialize = static (_, value) => !IsEmpty(value);
                if (field.FieldType.IsArray) property.Set = (record, value) => Fill((Array)field.GetValue(record)!, (Array)value!);
            }
        }
    }

    static IRecord Prepared(Type type)
    {
        var record = (IRecord)Activator.CreateInstance(type)!;
        record.Initialize();
        return record;
    }

    static bool IsEmpty(object? value) => value switch
    {
        null or 0 or 0f or "" => true,
        int[] numbers => !numbers.AsSpan().ContainsAnyExcept(0),
        string[] texts => !texts.AsSpan().ContainsAnyExcept(""),
        _ => false,
    };

    static void Fill(Array field, Array kept)
    {
        if (field.Rank == 1) Array.Copy(kept, field, Math.Min(kept.Length, field.Length));
        else
            for (var row = 0; row < Math.Min(kept.GetLength(0), field.GetLength(0)); row++)
                for (var column = 0; column < Math.Min(kept.GetLength(1), field.GetLength(1)); column++)
                    field.SetValue(kept.GetValue(row, column), row, column);
    }

    /// <summary>Writes tables of numbers, row by row.</summary>
    sealed class GridConverter : JsonConverter<int[,]>
    {
        public override int[,] Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            var rows = JsonSerializer.Deserialize<int[][]>(ref reader, options) ?? [];
            var grid = new int[rows.Length, rows.Length == 0 ? 0 : rows.Max(static row => row.Length)];
            for (var i = 0; i < rows.Length; i++)
                for (var j = 0; j < rows[i].Length; j++) grid[i, j] = rows[i][j];
            return grid;
        }

        public override void Write(Utf8JsonWriter writer, int[,] grid, JsonSerializerOptions options)
        {
            writer.WriteStartArray();
            for (var i = 0; i < grid.GetLength(0); i++)
            {
                writer.WriteStartArray();
                for (var j = 0; j < grid.GetLength(1); j++) writer.WriteNumberValue(grid[i, j]);
                writer.WriteEndArray();
            }
            writer.WriteEndArray();
        }
    }

    /// <summary>Writes fractions. What is no finite number becomes 0, as in packets: it cannot be written, and would spread.</summary>
    sealed class FloatConverter : JsonConverter<float>
    {
        public override float Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.GetSingle();

        public override void Write(Utf8JsonWriter writer, float value, JsonSerializerOptions options) =>
            writer.WriteNumberValue(float.IsFinite(value) ? value : 0);
    }
}
