using Vantor.ContentBuilder;
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

// Usage: ContentBuilder [REPOSITORY [OUTPUT [RECIPE...]]]
//        ContentBuilder --unpack BUNDLE FOLDER       lays a bundle's files there, models as plain glTF
//        ContentBuilder --preview                    explains itself
var repository = Path.GetFullPath(args.ElementAtOrDefault(0) ?? ".");
var output = Path.GetFullPath(args.ElementAtOrDefault(1) ?? Path.Combine(repository, "artifacts/content"));
var only = args.Length > 2 ? args[2..] : null;

try
{
    if (args is ["--preview", ..]) ModelPicture.Run(args.AsSpan(1));
    else if (args is ["--unpack", var bundle, var folder]) PackedFile.UnpackAll(bundle, folder);
    else new ContentBuild(repository, output, Recipes.All, ContentCache.OfUser, only).Run();
    return 0;
}
catch (Exception e) when (Mistakes(e) is { Count: > 0 } mistakes)
{
    foreach (var mistake in mistakes) Console.Error.WriteLine(mistake.Message);
    return 1;
}

// What the reader can mend. Everything else is the builder's own fault, and ends it with all that is known about it.
static List<Exception> Mistakes(Exception e)
{
    const int diskIsFull = 28, diskIsFullOnWindows = unchecked((int)0x80070070);
    return e switch
    {
        ContentError or IOException { HResult: diskIsFull or diskIsFullOnWindows } => [e],
        AggregateException many => [.. many.InnerExceptions.SelectMany(Mistakes)],
        _ => [],
    };
}
