namespace Vantor.Engine;

/// <summary>What the program can load before anything was downloaded.</summary>
public sealed class ResourceFolder(string? file)
{
    public string? File => file;

    public T? Load<T>(string path) where T : class => null;
}
