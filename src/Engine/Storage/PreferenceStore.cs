using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vantor.Engine;

/// <summary>
/// Small values that the program remembers by name. They live in memory, so that writing one each frame costs nothing;
/// changes reach the disk every few seconds, when the player turns away and when the program ends.
/// </summary>
public sealed class PreferenceStore
{
    const string FileName = "preferences.json";
    const float SecondsBetweenWrites = 5;

    static readonly JsonSerializerOptions format = new()
    {
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        RespectNullableAnnotations = true,
    };

    /// <summary>The values by their names. A name stands in one of the three lists at most.</summary>
    sealed class Values
    {
        public Dictionary<string, int> Integers { get; init; } = [];
        public Dictionary<string, float> Numbers { get; init; } = [];
        public Dictionary<string, string> Texts { get; init; } = [];
    }

    readonly DataFolder files;
    readonly Values values;
    bool isUnreadable;                               // for now: what is there must not be written over
    Task writing = Task.CompletedTask;
    double lastWrite;
    volatile bool isChanged;

    internal PreferenceStore(DataFolder files)
    {
        this.files = files;
        values = Read();
    }

    public int GetInt(string name, int otherwise = 0) => values.Integers.GetValueOrDefault(name, otherwise);

    public float GetFloat(string name, float otherwise = 0) => values.Numbers.GetValueOrDefault(name, otherwise);

    public string GetText(string name, string otherwise = "") => values.Texts.GetValueOrDefault(name, otherwise);

    public void Set(string name, int value) => Set(values.Integers, name, value);

    public void Set(string name, float value) => Set(values.Numbers, name, value);

    public void Set(string name, string value) => Set(values.Texts, name, value);

    public bool Has(string name) =>
        values.Integers.ContainsKey(name) || values.Numbers.ContainsKey(name) || values.Texts.ContainsKey(name);

    public void Delete(string name)
    {
        if (values.Integers.Remove(name) | values.Numbers.Remove(name) | values.Texts.Remove(name)) isChanged = true;
    }

    /// <summary>Writes what changed and returns when it is on the disk.</summary>
    public void Save()
    {
        writing.Wait();
        if (isChanged) Write(TakeChanges());
    }

    /// <summary>Saves every few seconds, on another thread: the disk is slow. Called each frame.</summary>
    internal void SaveInIntervals()
    {
        if (!isChanged || !writing.IsCompleted || Clock.RealTime < lastWrite + SecondsBetweenWrites) return;
        lastWrite = Clock.RealTime;
        WriteInBackground(TakeChanges());
    }

    // A method of its own, or every frame would pay for the closure.
    void WriteInBackground(byte[] content) => PendingWork.Add(writing = Task.Run(() => Write(content)));

    void Set<T>(Dictionary<string, T> list, string name, T value)
    {
        if (list.TryGetValue(name, out var old) && EqualityComparer<T>.Default.Equals(old, value)) return;
        Delete(name);
        list[name] = value;
        isChanged = true;
    }

    Values Read()
    {
        try
        {
            var content = files.Read(FileName);
            var read = content is null ? new() : JsonSerializer.Deserialize<Values>(content, format) ?? new();
            foreach (var (name, text) in read.Texts)
                if (text is null) read.Texts.Remove(name);            // somebody wrote into the file by hand
            return read;
        }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException)
        {
            isUnreadable = e is not JsonException;
            Log.Failure(e, "Reading the preferences; they begin anew");
            return new();
        }
    }

    byte[] TakeChanges()
    {
        isChanged = false;
        return JsonSerializer.SerializeToUtf8Bytes(values, format);
    }

    void Write(byte[] content)
    {
        if (isUnreadable) return;
        try { files.Write(FileName, content); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            isChanged = true;
            Log.Failure(e, "Writing the preferences");
        }
    }
}
