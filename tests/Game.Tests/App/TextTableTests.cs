/*
 * Checks how string tables are parsed, formatted, searched and chosen by language. VynStringTable
 * and UtilitySetting hold static state, so each test first writes the entries it reads, through
 * Load, Set or VynLocalization.Initialize. The two tests about languages start a second TestHost
 * on a resources bundle that they have written into the data folder of the first.
 */
namespace Vantor.Game.Tests;

public sealed class TextTableTests : IDisposable
{
    readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    [Theory]
    [InlineData("12,\"Hello, world\"", 12, "Hello, world")]
    [InlineData(" 13 , two\\nlines \r", 13, "two\nlines")]
    [InlineData("14,old\n14,new", 14, "new")]
    [InlineData("x7,letters\n15,goes on", 15, "goes on")]
    [InlineData(",no number\nno comma", 999999, "999999_!S")]
    [InlineData("", 0, "InvalidID - 0")]
    [InlineData("0,refused", -5, "InvalidID - -5")]
    public void A_line_is_a_number_and_a_text(string lines, int id, string text)
    {
        // The three lines in front yield no entry and must not stop the loading, just as x7 is
        // passed over and 15 still arrives. A missing 999999 is shown as 999999_!S, but 0 and -5
        // as InvalidID.
        VynStringTable.Load(new($",skipped\nno comma either\nid,text\n{lines}"));
        Assert.Equal(text, VynStringTable.Get(id));
    }

    [Theory]
    [InlineData("{0} of {1:n0}", "1.234568 of 12,000")]
    [InlineData("100 % {off}", "100 % {off}")]
    [InlineData("{0} {1} {2}", "{0} {1} {2}")]
    public void A_pattern_that_does_not_fit_its_values_is_shown_as_it_stands(string pattern, string shown)
    {
        VynStringTable.Set(1, pattern);
        // Two values are passed, so {2} asks for a missing third and the whole pattern comes back
        // unformatted. The float keeps seven digits: 1.234568.
        Assert.Equal(shown, VynStringTable.Get(1, 1.23456789f, 12000));
    }

    [Fact]
    public void A_text_names_the_character_and_is_found_by_its_words()
    {
        VynStringTable.Set(5, "Welcome, [UserName]! [UserName]?");
        UtilitySetting.CurrentAvatar.mAvatarName = "Baram";
        Assert.Equal("Welcome, Baram! Baram?", VynStringTable.GetNicknameReplaceString(5));
        Assert.Equal((5, 0), (VynStringTable.GetKey("Welcome, [UserName]! [UserName]?"), VynStringTable.GetKey("Welcome")));
    }

    [Fact]
    public void The_program_keeps_its_own_words_where_the_content_is_by_others()
    {
        File.WriteAllBytes(Path.Combine(host.DataFolder, "resources"), TestBundle.Pack(
            ("Localization/StringTable/def_str_table_eng.txt", "id,text\n12,mine\n13,mine\n604003,Sell\n610001,Sword")));
        using var game = new TestHost(Path.Combine(host.DataFolder, "resources"));
        new OptionData().OptionSetting.SetLangugae(10);
        S01_GLOBAL_OBJECT.Instance.New_AssetBundles["stringtable"] =
            Bundle.Open("stringtable", TestBundle.Pack(("str_table_eng.csv", "id,text\n12,theirs")));
        VynLocalization.Initialize();
        VynLocalization.RESetup();
        // Id 12 is in both tables and theirs wins. 13 is lost although their table lacks it,
        // 604003 survives from the program's own table, and 610001 does not.
        Assert.Equal(["theirs", "13_!S", "Sell", "610001_!S"], new[] { 12, 13, 604003, 610001 }.Select(static id => VynStringTable.Get(id)));
    }

    [Fact]
    public void Texts_come_in_the_chosen_language_else_in_English()
    {
        File.WriteAllBytes(Path.Combine(host.DataFolder, "resources"), TestBundle.Pack(
            ("Localization/StringTable/def_str_table_kor.txt", "id,text\n1,가"),
            ("Localization/StringTable/def_str_table_eng.txt", "id,text\n1,a\n2,b")));
        using var game = new TestHost(Path.Combine(host.DataFolder, "resources"));
        var options = new OptionData().OptionSetting;

        Assert.Equal("가", Text(23));
        Assert.Equal("a", Text(10));
        Assert.Equal("a", Text(30));                                 // no Russian file
        Assert.Equal("가", Text(12));                                 // a language that the game does not speak

        // Loads the table anew at each call. The last call follows two English results, so its
        // Korean text cannot be a leftover.
        string Text(int language)
        {
            options.SetLangugae(language);
            VynLocalization.Initialize();
            return VynStringTable.Get(1);
        }
    }
}
