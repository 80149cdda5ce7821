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
catch (Exception e) when (Mistakes(e) is { Length: > 0 } mistakes)
{
    foreach (var mistake in mistakes) Console.Error.WriteLine(mistake);
    return 1;
}

// What the reader can mend. Everything else is the builder's own fault, and ends it with all that is known about it.
static string[] Mistakes(Exception e) => e switch
{
    AggregateException many => [.. many.InnerExceptions.SelectMany(Mistakes).Distinct()],
    ContentError => [e.Message],
    _ => FullDisk.IsReason(e) ? ["The disk is full, or this user's quota of it"] : [],
};
