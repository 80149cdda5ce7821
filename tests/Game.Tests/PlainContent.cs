using System.IO.Compression;
using System.Text;
using System.Text.RegularExpressions;

namespace Vantor.Game.Tests;

/// <summary>
/// Content as others make it, who know by which names the program asks for things, and nothing of what our own art adds: several looks and ways
/// of a monster, motions between blows, marks on the ground, places for longer texts, and the words that stand there.
/// </summary>
public sealed partial class PlainContent : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("vantor-plain-").FullName;

    public PlainContent()
    {
        foreach (var bundle in new DirectoryInfo(TestGame.Content).EnumerateFiles())
            if (bundle.Name is "m003" or "common_effect" or "uiprefab" or "stringtable") MakePlain(bundle);
            else File.CreateSymbolicLink(Path.Combine(folder, bundle.Name), bundle.FullName);
        Resources = new(Path.Combine(folder, "resources"));
    }

    public ResourceFolder Resources { get; }

    void MakePlain(FileInfo bundle)
    {
        using var from = ZipFile.OpenRead(bundle.FullName);
        using var to = ZipFile.Open(Path.Combine(folder, bundle.Name), ZipArchiveMode.Create);
        foreach (var file in from.Entries.Where(static file => !OwnFile().IsMatch(file.FullName)))
        {
            using var read = file.Open();
            using var write = to.CreateEntry(file.FullName, CompressionLevel.NoCompression).Open();
            if (!file.Name.EndsWith(".prefab.xml", StringComparison.Ordinal) && !file.Name.EndsWith(".csv", StringComparison.Ordinal))
            {
                read.CopyTo(write);
                continue;
            }
            using var text = new StreamReader(read);
            write.Write(Encoding.UTF8.GetBytes(OwnLine().Replace(OwnPart().Replace(text.ReadToEnd(), " Name=\"Plain\""), "")));
        }
    }

    [GeneratedRegex("""
        ^A_\d+_\d+ | ^A_0(08|1\d) | ^M_\d+_(?!000)\d+_OBJECT | ^M_.*_(OBJECT|fx)_\d          # monsters
        | Blow | ^(Body|Feet|GiantStaggers|HoofFalls|KingAwakes|Fighter|Chosen|View\d)       # effects and landscapes
        """, RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex OwnFile();

    /// <summary>Parts of screens that no other layout has.</summary>
    [GeneratedRegex("""
        \sName="(InfoSlotText|RowLine\d*|Card|ButtonPlate|EmptyPlaces|EmptyList|EmptySign|NothingLabel|SellingCover|OrderMarks\d*
        |Lb_Empty|Lb_Each|LevelLabel|LandTexture|SpeechBand|SpeechGround|QuestNote|SignRow|WarLines|Badge
        |Sign|Board|Exits|ExceptionBand|WhisperTarget|LoginButton|Stand|Lb_Notice)"
        """, RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex OwnPart();

    /// <summary>Our own words, and icons of cloaks and hats in the colours of two peoples.</summary>
    [GeneratedRegex("""(?m)^60[0-9]{4},.*\n|<AtlasSprite Name="002_(082|083|222|223)[^>]*>""")]
    private static partial Regex OwnLine();

    /// <summary>The bundles stay open until the process ends, as no engine runs any more that could end what came from them.</summary>
    public void Dispose()
    {
        Directory.Delete(folder, recursive: true);
    }
}
