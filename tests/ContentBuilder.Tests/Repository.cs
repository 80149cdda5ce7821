namespace Vantor.ContentBuilder.Tests;

/// <summary>Where the game's own content lies, for tests that look at all of it.</summary>
static class Repository
{
    public static string Folder
    {
        get
        {
            var folder = AppContext.BaseDirectory;
            while (!File.Exists(Path.Combine(folder, "Vantor.slnx"))) folder = Path.GetDirectoryName(folder)!;
            return folder;
        }
    }

    /// <summary>What the content build made for the program to begin with.</summary>
    public static string BuiltResources
    {
        get
        {
            var file = Path.Combine(Environment.GetEnvironmentVariable("VANTOR_CONTENT") ?? Path.Combine(Folder,
                "artifacts/content/bundles"), "resources");
            return File.Exists(file) ? file : throw new FileNotFoundException("The content was not built: run ./test");
        }
    }
}
