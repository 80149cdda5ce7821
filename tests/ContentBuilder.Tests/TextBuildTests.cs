/*
 * Builds the game's texts from small CSV files in a temporary folder and reads the tables back
 * from the zipped bundles, or checks the message of a build that fails. The constructor writes a
 * valid English file, to which a test adds one more before it calls Build. The last test needs no
 * build: it asks UnnamedTexts which numbers neither code, layouts nor tables mention.
 */
using System.IO.Compression;

namespace Vantor.ContentBuilder.Tests;

public sealed class TextBuildTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("vantor-texts-").FullName;

    public TextBuildTests()
    {
        Directory.CreateDirectory(Path.Combine(folder, "src/ContentBuilder/Texts"));
        Write("content/texts/tea.eng.csv", "id,text\n# About tea\n7,{0} cups, please\n8, and sugar");
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Every_language_has_every_text_and_English_fills_the_gaps()
    {
        Write("content/texts/tea.kor.csv", "id,text\n7,{0}잔, 주세요");
        Build();
        Assert.Equal("id,text\n7,{0}잔, 주세요\n8,\" and sugar\"\n", Read("stringtable", "str_table_kor.csv"));
        // There is no Turkish file at all, so the whole table is English.
        Assert.Equal("id,text\n7,{0} cups, please\n8,\" and sugar\"\n", Read("resources", "Localization/StringTable/def_str_table_tur.csv"));
    }

    /// <summary>
    /// pot.eng.csv is read before tea.eng.csv, so a number in both is reported at tea, the later
    /// one.
    /// </summary>
    [Theory]
    [InlineData("content/texts/tea.kor.csv", "id,text\n9,홍차", "content/texts/tea.kor.csv, line 2: text 9 has no English")]
    [InlineData("content/texts/tea.kor.csv", "id,text\n7,한 잔", "content/texts/tea.kor.csv, line 2: text 7 takes other values than in English")]
    [InlineData("content/texts/pot.eng.csv", "id,text\n7,Pot",
        "content/texts/tea.eng.csv, line 3: text 7 stands in content/texts/pot.eng.csv, line 2 already")]
    [InlineData("content/texts/pot.eng.csv", "id,text\nPot", "content/texts/pot.eng.csv, line 2: \"Pot\" is no number, comma and text")]
    [InlineData("content/texts/pot.eng.csv", "id,text\n9,A \"pot\"",
        "content/texts/pot.eng.csv, line 2: the game drops double quotes; write “ and ”")]
    [InlineData("content/texts/pot.csv", "", "content/texts/pot.csv: the name ends in none of .kor.csv, .eng.csv, ")]
    public void A_mistake_fails_the_build(string file, string text, string mistake)
    {
        Write(file, text);
        Assert.StartsWith(mistake, Assert.Throws<ContentError>(Build).Message);
    }

    /// <summary>A series goes on from its first text, with gaps. Texts below were given, those above belong to tables.</summary>
    [Fact]
    public void Texts_that_nobody_names_are_found()
    {
        // Say(600001) names one text, so 600002 stays unnamed. FirstCup begins a series that
        // covers 600011, and the pots cover 600040 and 600041.
        Write("src/Game/Tea.cs", "Say(600001); const int FirstCup = 600010; new(\"pots\", 600040, 2);");
        Write("content/layouts/Tea.xml", "<Text Text=\"#{600020 + i}\"/>");
        Write("content/tables/TEA.csv", "1, Green tea, 600050");
        // A text file does not count as a mention, so 600030 is still reported.
        Write("content/texts/pot.kor.csv", "600030,pot");
        int[] texts = [599999, 600001, 600002, 600010, 600011, 600020, 600022, 600030, 600040, 600041, 600050, 610000];
        Assert.Equal([600002, 600030], UnnamedTexts.Among(folder, texts));
    }

    void Build()
    {
        // Takes the ContentError out of the AggregateException, as Assert.Throws accepts only the
        // exact type.
        try { new ContentBuild(folder, Path.Combine(folder, "out"), [new Texts()]).Run(); }
        catch (AggregateException e) { throw e.InnerException!; }
    }

    void Write(string file, string text)
    {
        var path = Path.Combine(folder, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }

    string Read(string bundle, string file)
    {
        using var zip = ZipFile.OpenRead(Path.Combine(folder, "out/bundles", bundle));
        using var reader = new StreamReader(zip.GetEntry(file)!.Open());
        return reader.ReadToEnd();
    }
}
