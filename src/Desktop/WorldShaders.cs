namespace Vantor.Desktop;

/// <summary>The shader programs that were needed so far.</summary>
sealed class WorldShaders : IDisposable
{
    readonly Dictionary<(string, string, string), WorldShader> programs = [];

    /// <param name="options">Words, with spaces between them, that the files ask for with #ifdef.</param>
    public WorldShader Get(string vertexFile, string fragmentFile, string options = "")
    {
        var key = (vertexFile, fragmentFile, options);
        return programs.TryGetValue(key, out var program) ? program : programs[key] = new(vertexFile, fragmentFile, options);
    }

    public void Dispose()
    {
        foreach (var program in programs.Values) program.Dispose();
        programs.Clear();
    }
}
