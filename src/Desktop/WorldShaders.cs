namespace Vantor.Desktop;

/// <summary>The shader programs that were needed so far.</summary>
sealed class WorldShaders : IDisposable
{
    readonly Dictionary<(string, string, string, bool), WorldShader> programs = [];

    /// <param name="hasHoles">Leaves out what the texture does not cover.</param>
    public WorldShader Get(string vertexFile, string fragmentFile, string option = "", bool hasHoles = false)
    {
        var key = (vertexFile, fragmentFile, option, hasHoles);
        if (programs.TryGetValue(key, out var program)) return program;
        return programs[key] = new(vertexFile, fragmentFile, option, hasHoles ? "HOLES" : "");
    }

    public void Dispose()
    {
        foreach (var program in programs.Values) program.Dispose();
        programs.Clear();
    }
}
