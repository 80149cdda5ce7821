/*
 * Plays sign-in, server choice, character creation and selection, and the QuickStart way that
 * skips the title. A test starts as far along as it needs: with a bare TestGame, AtTitle,
 * WithCharacter or InTown, and its using declaration ends the game. Input goes through the forms
 * and buttons, frames are stepped until an answer arrives, and the outcome is read from Message,
 * from the panels in the scene or from the stored preferences. The last tests check how web pages
 * and identity tokens are read.
 */
using Vantor.PracticeServer;
using static Vantor.Game.Tests.TestGame;

namespace Vantor.Game.Tests;

public sealed class TitleTests
{
    [Fact]
    public void A_new_account_comes_to_creation_and_an_old_one_to_its_characters()
    {
        using var game = AtTitle();
        game.SignIn("mirae");
        Assert.True(IsShown<TitleServerSelect>());                       // nobody knows yet where he plays
        Assert.Equal(4, Scenes.Find<TitleServerSelect>()!.ServerInfoUI.Count(static row => row!.Object.IsActive));      // no frame without a server
        game.EnterServer();
        game.StepUntil(IsShown<CHARCREATEPanelUI>);
        game.CreateCharacter(tribe: 1, "Mirae", isWoman: true);
        // The stored avatar counts from one where the form counts from zero: tribe 1 becomes 2,
        // and a woman, index 1 in the form, becomes 2.
        Assert.Equal((2, 2), (UtilitySetting.CurrentAvatar.mTribe[0], UtilitySetting.CurrentAvatar.mGender));

        // Back at the title the account name is filled in already. The server is known as well, so
        // the choice is skipped and the existing character leads to the selection panel.
        game.OpenTitle();
        Assert.Equal("mirae", Scenes.Find<AccountLogin>()!.IdInput!.Value);
        game.SignIn("mirae");
        Assert.False(IsShown<TitleServerSelect>());
        game.EnterServer();
        game.StepUntil(IsShown<CHARSELECTPanelUI>);
        Assert.Equal("Mirae", Scenes.Find<CHARSELECTPanelUI>()!.CharNameLabel!.Text);

        // A component that is missing counts as not shown, just like one whose object is inactive
        // in the tree.
        static bool IsShown<T>() where T : Component => Scenes.Find<T>() is { Object.IsActiveInTree: true };
    }

    [Fact]
    public void The_notice_about_the_level_event_leaves_the_heading_free_in_every_language()
    {
        using var game = WithCharacter();
        var panel = Scenes.Find<CHARSELECTPanelUI>()!;
        // Found by its text, so this has to happen before the loop changes the language. Single
        // also fails if a second label carries the same words.
        var heading = panel.Object.GetAllBelow<Label>().Single(static label => label.Text == VynStringTable.Get(100296));
        var notice = panel.levelEventLabel!.Object.Parent!;
        foreach (var language in (int[])[10, 23, 30, 37, 41])
        {
            OptionData.Instance.OptionSetting.Language = language;
            VynLocalization.RESetup();
            // The heading is given its text again by hand, since the new language must be in it
            // before its lines are measured.
            heading.Text = VynStringTable.Get(100296);
            // Positions are counted from the middle of the label and the text starts at its left
            // edge. With a label 200 wide and a text 120 wide, the text ends at 120 - 100 = 20
            // right of the middle. The notice begins half its width left of its own middle.
            var end = heading.Object.ToWorld(new(heading.Lines.Width - heading.Width / 2f, 0, 0)).X;
            Assert.True(end < notice.ToWorld(new(notice.Get<Widget>()!.Width / -2f, 0, 0)).X, heading.Text);
        }
    }

    [Fact]
    public void Each_refusal_can_be_read_for_four_seconds()
    {
        using var game = AtTitle();
        var form = Scenes.Find<AccountLogin>()!;
        // An empty account is refused with 100005, an account without a password with 100006. The
        // repeated entry proves that the same message gets its full time again and does not run
        // out with the earlier one.
        foreach (var (account, refusal) in new[] { ("", 100005), ("Baram", 100006), ("Baram", 100006) })          // another one, and the same again
        {
            (form.IdInput!.Value, form.PwInput!.Value) = (account, "");
            form.OnClickAccountLogin();
            // One frame short of four seconds the message must still stand. The two frames after
            // the loop carry the last one past its end.
            game.Step(4 * FrameClock.FramesPerSecond - 1);
            Assert.Equal(VynStringTable.Get(refusal), Message);
        }
        game.Step(2);
        Assert.Equal("", Message);
    }

    [Fact]
    public void Name_and_looks_outlive_the_preview_but_not_the_character()
    {
        using var game = WithCharacter("Hana");
        Scenes.Find<CHARSELECTPanelUI>()!.OnClickCharacterCreate();
        ChooseTribe();
        Assert.Equal("", Name.Value);

        Name.Select();
        game.Type("Dal");
        Scenes.Find<CharCustomizing>()!.OnClickGenderFeMale();
        Looks.OnClickSelect_HAIR_Preset_Num6();
        Looks.OnClickSelect_FACE_Preset_Num2();
        Looks.OnClickSelect_WEAPON_Preset_Num2();
        game.Press(100079);                                              // the preview
        // The first step back leaves the preview and keeps the entries. The second leaves the
        // creation, so choosing a tribe again starts with an empty name and the first looks.
        GoBack();
        // Hair and face keep the number of their preset, but weapon preset 2 is index 3.
        Assert.Equal(("Dal", 1, 6, 2, 3),
            (Name.Value, Looks.CurrSelectGenderIndex, Looks.CurrSelectHairIndex, Looks.CurrSelectFaceIndex, Looks.CurrSelectWeaponIndex));
        GoBack();
        ChooseTribe();
        Assert.Equal(("", 0, 1), (Name.Value, Looks.CurrSelectGenderIndex, Looks.CurrSelectHairIndex));

        // Waits for the name field, because the lines that follow read and fill it.
        void ChooseTribe()
        {
            game.Press(100086);
            game.StepUntil(static () => Name.Object.IsActiveInTree);
        }

        // Gives the panels a second of frames to change before anything is read from them.
        void GoBack()
        {
            Scenes.Find<CHARCREATEPanelUI>()!.OnClickBackBtn();
            game.Step(FrameClock.FramesPerSecond);
        }
    }

    /// <summary>
    /// Looked up at each use, so it follows the panel that is in the scene at that moment.
    /// </summary>
    static CharPreset Looks => Scenes.Find<CHARCREATEPanelUI>()!.CharCustomizing!.CharPreset!;

    static TextInput Name => Scenes.Find<CHARCREATEPanelUI>()!.CharCustomizing!.InputUserNickName!;

    [Fact]
    public void Who_presses_play_stands_in_his_town_among_others()
    {
        using var game = WithCharacter("Mirae");
        game.Press(100105);
        // There is no manager until the town is loaded, hence the null check. The sixty frames
        // after it leave time for the other players to appear.
        game.StepUntil(static () => InGameManager.Instance?.Players[0] is { mValidState: true });
        game.Step(60);
        Assert.Equal("Mirae", TestGame.Player.AvatarInfo.mAvatarName);
        Assert.InRange(InGameManager.Instance!.Players.Count(static player => player!.mValidState), 10, 40);
        Assert.Empty(game.Complaints);
    }

    [Fact]
    public void The_short_way_leaves_the_title_out_and_ends_with_words()
    {
        using var game = InTown(says: "//level 30; Hello");
        // The level proves that the command was carried out, and the last chat line that the plain
        // words were sent after it.
        Assert.Equal(("Hello", 30), (game.Server.LastRequest<ChatRequest>().Line, game.Server.Player.Info.mLevel));
    }

    /// <summary>
    /// Rows without a locate value go straight to the practice server, the others have to ask an
    /// address that leads nowhere. An account called result-3 makes the server refuse the password.
    /// </summary>
    [Theory]
    [InlineData("result-3", 100033)]                                     // the password is wrong
    [InlineData("no name", 100091)]                                      // of a character, though one of an account
    [InlineData("Baram", 100012, LoginMood.Silent)]
    [InlineData("Baram", 100011, LoginMood.Open, "nowhere")]
    [InlineData("result-3", 100033, LoginMood.Open, null, true)]
    [InlineData("Baram", 100011, LoginMood.Open, "nowhere", true)]
    public void Where_the_short_way_ends_the_player_reads_why_and_can_sign_in(string name, int text, LoginMood mood = default, string? locate = null,
        bool hasOwnPassword = false)
    {
        using var game = new TestGame();
        // This game has not passed through the patch scene, so the data is loaded by hand before
        // anything uses it.
        S05_PATCH_LOGIC.LoadData();
        game.Serve(new() { Login = mood });
        S00_APP_DEF.Settings = new() { Locate = locate ?? "" };
        // The stored password belongs to the stored account. With "another" stored, "secret" must
        // not turn up for this name.
        Preferences.Set(LOGINPanelUI.StoredId, hasOwnPassword ? name : "another");
        Secrets.Set(LOGINPanelUI.StoredPassword, "secret");
        QuickStart.Begin(name, server: locate is null ? (GameServer.Address, GameServer.LoginPort) : null);
        game.StepUntil(static () => Message != "");
        var form = Scenes.Find<AccountLogin>()!;
        Assert.Equal((VynStringTable.Get(text), name), (Message, form.IdInput!.Value));
        // A password of his own stays in the form even after a refusal. Without one the name
        // itself serves as password, as for Baram, and the field is empty once result-3 has been
        // refused.
        Assert.Equal(hasOwnPassword ? "secret" : name == "result-3" ? "" : name, form.PwInput!.Value);
        Assert.Null(Scenes.Find<QuickStart>());                          // films and presses wait for its end
    }

    [Theory]
    [InlineData("result-1", 100031)]
    [InlineData("result-3", 100033)]
    [InlineData("result-7", 100037)]
    [InlineData("result-12", 100041)]
    [InlineData("result-13", 12225)]
    public void Each_refusal_of_a_login_says_why_and_leaves_a_way_on(string account, int text)
    {
        // The account name tells the practice server which result to answer with.
        using var game = AtTitle();
        game.SignIn(account);
        game.EnterServer();
        game.StepUntil(static () => Message != "");
        Assert.Equal(VynStringTable.Get(text), Message);

        game.Step(60);
        // After the refusal a different account must still get through to the creation panel.
        game.Press(600126);                                              // another account
        game.SignIn("another");
        game.EnterServer();
        game.StepUntil(TestGame.IsShown<CHARCREATEPanelUI>);
    }

    [Theory]
    [InlineData(LocateMood.Closed, 100013)]
    [InlineData(LocateMood.Outdated, 100014)]
    [InlineData(LocateMood.Empty, 100015)]
    public void Without_servers_the_form_says_why_and_takes_another_try(LocateMood mood, int text)
    {
        using var game = AtTitle(new() { Locate = mood });
        game.SignIn("mirae");
        Assert.Equal(VynStringTable.Get(text), Message);
        // The failed try must leave the button usable and store no account name.
        Assert.True(Scenes.Find<AccountLogin>()!.LoginButton!.IsEnabled);
        Assert.Equal("", Preferences.GetText(LOGINPanelUI.StoredId));    // nobody signed in
    }

    [Fact]
    public void A_server_that_dies_or_keeps_silent_leaves_the_button_usable()
    {
        using var game = AtTitle(new() { Login = LoginMood.Silent });
        game.SignIn("mirae");
        Scenes.Find<TitleServerSelect>()!.ServerInfoUI[0]!.OnClickServerSelect();
        game.Press(600111);
        // The button is locked 30 frames after the press and free again at 150, so the silent try
        // is given up somewhere between.
        game.Step(30);
        Assert.False(Scenes.Find<TITLEPanelUI>()!.connectBtnCollider!.IsEnabled);
        game.Step(120);
        Assert.True(Scenes.Find<TITLEPanelUI>()!.connectBtnCollider!.IsEnabled);

        game.Press(600111);
        game.Step(10);
        // The second try loses its server after ten frames. This time the player gets a message.
        game.Server.Kill();
        game.StepUntil(static () => Message != "");
        Assert.Equal(VynStringTable.Get(100012), Message);
    }

    [Fact]
    public void An_answer_that_comes_while_the_player_tries_again_counts_and_the_button_works_later()
    {
        using var game = AtTitle();
        game.SignIn("mirae");
        // The test keeps the server end of the pair, so the first try stays unanswered until the
        // test itself replies.
        var (client, server) = MemoryConnection.Pair();
        S02_NETWORK_OBJECT.Instance.Inside = (_, _) => client;
        game.EnterServer();

        S02_NETWORK_OBJECT.Instance.Inside = null;                       // the second try goes over a network, which takes a while
        var answer = new PacketWriter(Encodings.Korean);
        // An answer with no character filled in, which leads to the creation panel. It is sent
        // over the first connection before the second try begins, and it must still count.
        answer.Reply(new LoginAnswer { Avatars = new G_AVATAR_INFO[S01_GLOBAL_OBJECT.Instance.MAX_CHARACTER_SLOT_SIZE] });
        server.Send(answer.Written);
        Scenes.Find<TITLEPanelUI>()!.OnServerConnect();
        game.StepUntil(TestGame.IsShown<CHARCREATEPanelUI>);

        // With an ordinary server in place, going back and entering again shows that the two
        // overlapping tries did not leave the button locked.
        game.Serve(new());
        Scenes.Find<CHARCREATEPanelUI>()!.OnClickBackBtn();
        game.EnterServer();
        game.StepUntil(TestGame.IsShown<CHARCREATEPanelUI>);
    }

    [Theory]
    [InlineData(3)]
    [InlineData(9)]
    public void An_account_has_as_many_characters_as_the_tables_say(int slots)
    {
        using var game = AtTitle();
        // Changed before the sign-in, so that the avatar list made during the login takes its
        // length from it.
        S03_DATA_OBJECT.Instance.GET_CONTENTS_DATA(S14_CONTENTS_KEY.CONTENTS_KEY_24).mScales[0] = slots;
        game.SignIn("mirae");
        game.EnterServer();
        game.StepUntil(TestGame.IsShown<CHARCREATEPanelUI>);
        Assert.Equal(slots, S01_GLOBAL_OBJECT.Instance.mG_AVATAR_INFO.Length);
    }

    [Fact]
    public void A_guest_on_a_phone_is_remembered()
    {
        using var game = new TestGame();
        // Set before the title opens, so that the title is built as on a phone.
        Input.IsPhone = true;
        S05_PATCH_LOGIC.LoadData();
        game.OpenTitle();
        game.Press(600108);                                              // play as a guest
        game.Press(UIController.Instance!.Object.GetBelow<UIPopUpCommon>()!.OKBtn);
        Assert.Equal(36, Preferences.GetText(PlatformLogin.StoredGuest).Length);
        Assert.Equal((true, GlobalEnumList.E_LOGIN_TYPE.E_GUEST), (S01_GLOBAL_OBJECT.Instance.mGuest, S01_GLOBAL_OBJECT.Instance.mLoginType));
    }

    [Fact]
    public void The_help_desk_learns_who_asks()
    {
        using var game = new TestGame();
        // The name needs escaping: a bare & would end the parameter early. It becomes %26, the
        // space %20, and the Korean letters their UTF-8 bytes.
        UtilitySetting.CurrentAvatar.mAvatarName = "A&B 무명";
        new SceneObject("Help").Add<WebView>();
        game.Step(2);
        Assert.Contains("?n=vantor&user_app_id=&user_nickname=A%26B%20%EB%AC%B4%EB%AA%85&", Assert.Single(game.Opened));
    }

    /// <summary>
    /// Head and script vanish with their contents, a line break inside a text becomes a space, a
    /// list item starts a new line and &amp;amp; turns into &amp;. A &lt; that opens no tag stays,
    /// and a script that is never closed keeps its text.
    /// </summary>
    [Theory]
    [InlineData("<head><title>No</title></head><p>Two\n  words</p><li>One &amp; <b>all</b><script>no()</script>", "Two words\nOne & all")]
    [InlineData("a < b", "a < b")]
    [InlineData("<script>never ends", "never ends")]
    public void A_page_is_read_without_its_marks(string page, string words) => Assert.Equal(words, WebViewBG.WordsOf(page));

    /// <summary>
    /// The subject comes from the middle one of the parts between the dots. The second token uses _
    /// and -, which only the URL form of Base64 has. A part that cannot be read gives an empty
    /// subject and no exception.
    /// </summary>
    [Theory]
    [InlineData("e30.eyJzdWIiOiJcdTAwZmYtXHUwMGZiIn0.x", "ÿ-û")]
    [InlineData("e30.eyJzdWIiOiI_Pz8-In0.x", "???>")]
    [InlineData("e30.eyJ", "")]
    [InlineData("e30.!!.x", "")]
    public void An_identity_token_names_its_subject_or_nobody(string token, string subject)
    {
        using var game = new TestGame();
        Assert.Equal(subject, SocialManager.SubjectOf(token));
    }
}
