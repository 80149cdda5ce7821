/*
 * Checks that a click on a language row asks first, then changes the saved option, the texts and
 * the data tables together and goes back to the title, and that a load that fails changes none of
 * them. The constructor saves English before it loads the tables, so that every test starts from a
 * known language. Spoken takes the three places in one tuple, to be compared before and after.
 */
namespace Vantor.Game.Tests;

public sealed class LanguageTests : IDisposable
{
    const int Korean = 23, English = 10;

    readonly TestGame game = new();
    readonly UILanguageCheckBox row;

    public LanguageTests()
    {
        var options = new OptionData();
        options.OptionSetting.Language = English;
        options.SaveOptionSettingData();
        S05_PATCH_LOGIC.LoadData();
        Scenes.Load("NOTICES");
        game.Step(2);
        row = new SceneObject("row").Add<UILanguageCheckBox>();
        row.Lang = Korean;
        // Tells the Korean row that English is current, so that a click on it is a real change.
        row.UpdateUI(English);
    }

    public void Dispose() => game.Dispose();

    /// <summary>The language of the file, of the texts and of the tables.</summary>
    static (int, string, string) Spoken() =>
        (new OptionData().OptionSetting.Language, VynStringTable.Get(600003), S03_DATA_OBJECT.Instance.GET_NAME_WITH_ITEM_DATA(2));

    [Fact]
    public void Another_language_is_asked_for_and_begins_the_title_anew()
    {
        var before = Spoken();
        row.OnClickChangeLanguageKR();
        game.Press(600004);                                          // cancel
        Assert.Equal(before, Spoken());

        // An automatic walk is begun here so that the test can see the return to the title end it.
        S01_GLOBAL_OBJECT.Instance.SET_AUTO_MOVE_INFO(true, 1, 2, 3, 4, 5, 6);
        row.OnClickChangeLanguageKR();
        game.Press(600003);                                          // OK
        game.Step();
        Assert.Equal(("M02_LOGIN", false, 1),
            (Scenes.Current.Name, S01_GLOBAL_OBJECT.Instance.mAUTO_MOVE_STATE, S01_GLOBAL_OBJECT.Instance.changeCharacterStep));
        Assert.Equal(("TITLE", true),
            (S01_GLOBAL_OBJECT.Instance.mBGM_SOUND.Get<SoundSource>()!.Clip?.Name,
                S01_GLOBAL_OBJECT.Instance.mBGM_SOUND.Get<SoundSource>()!.IsPlaying));
        var after = Spoken();
        Assert.Equal((Korean, "확인"), (after.Item1, after.Item2));
        Assert.NotEqual(before.Item3, after.Item3);
    }

    [Fact]
    public void A_language_that_cannot_be_loaded_leaves_everything_as_it_was()
    {
        var before = Spoken();
        // The offered table has letters in its second and third fields, and the load must fail on
        // it. The change is called without the question, so the popup checked below is the message
        // about the failure.
        TestTables.Offer(("LEVEL_INFO", "1,x,x\r\n"));
        row.ChangeLanguageKR();
        game.Step();
        Assert.Equal(before, Spoken());
        Assert.Equal(("NOTICES", VynStringTable.Get(600020)), (Scenes.Current.Name, UIController.Instance!.PopUpCommonMsg!.LBMsg!.Text));
    }

    [Fact]
    public void The_row_of_the_current_language_does_nothing()
    {
        row.UpdateUI(Korean);
        row.OnClickChangeLanguageKR();
        Assert.Null(Scenes.Find<UIPopUpCommon>());
    }
}
