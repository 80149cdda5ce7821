namespace Vantor.Desktop;

/// <summary>The shader programs that were needed so far.</summary>
/// <param name="isFine">Whether there is time for what surfaces show from near: they are made with the word FINE.</param>
sealed class WorldShaders(bool isFine) : IDisposable
{
    readonly Dictionary<(string, string, string), WorldShader> programs = [];

    /// <param name="options">Words, with spaces between them, that the files ask for with #ifdef.</param>
    public WorldShader Get(string vertexFile, string fragmentFile, string options = "")
    {
        var key = (vertexFile, fragmentFile, options);
        return programs.TryGetValue(key, out var program) ? program
            : programs[key] = new(vertexFile, fragmentFile, isFine ? options + " FINE" : options);
    }

    public void Dispose()
    {
        foreach (var program in programs.Values) program.Dispose();
        programs.Clear();
    }
}
