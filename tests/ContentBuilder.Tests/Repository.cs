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
}
