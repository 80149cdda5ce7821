/*
 * Plays a session in town, opens the options through the HUD and presses their rows, then looks
 * for the effect in the running world, in the stored options and in what the practice server keeps
 * or receives. Open, Touch, Close and Say are the steps the tests are built from; Say sends chat
 * commands that bring monsters, items, guilds or questions. Several tests replace the game field
 * with a session that follows the former one, to prove that a setting outlives it. Dispose
 * therefore ends whichever session is current.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>The player touches every switch of the options once, and it does what it says.</summary>
public sealed class OptionsTests : IDisposable
{
    TestGame game = TestGame.InTown(says: "//level 30");

    public void Dispose() => game.Dispose();

    static UIOption Window => UIController.Screen<UIOption>()!;

    /// <summary>
    /// Builds a new OptionData at each read, so the tests compare what a fresh reader gets and not
    /// the instance the window works with.
    /// </summary>
    static Options Stored => new OptionData().OptionSetting;

    /// <summary>
    /// Returned by reference, so each use sees the present state of the avatar and not a copy taken
    /// earlier.
    /// </summary>
    static ref G_AVATAR_INFO Own => ref UtilitySetting.CurrentAvatar;

    /// <summary>
    /// Expects the HUD to be in reach. A test that stands in the menu already has to press
    /// "Options" itself.
    /// </summary>
    void Open(string tab)
    {
        game.PressHud("MainMenu");
        game.Press("Options");
        game.Press(tab);
    }

    /// <summary>
    /// Presses the switch of the row with this object name, which flips whatever state it has: a
    /// second touch brings the first state back. The two frames let the change reach the world
    /// before a test looks.
    /// </summary>
    void Touch(string row)
    {
        game.Press(Window.Object.Find(row)!.Get<OptionRow>()!.Switch!.Object);
        game.Step(2);
    }

    void Close() => game.Press(UIInGame.Instance!.Mainmenu!.TopMenuUI!.backBtn);

    /// <summary>
    /// T_CHAT may not take the line at once, so it is tried until it returns true. The three frames
    /// after it leave time for the command to work.
    /// </summary>
    void Say(string line)
    {
        game.StepUntil(() => S02_NETWORK_OBJECT.Instance.T_CHAT(1, line, ""));
        game.Step(3);
    }

    /// <summary>
    /// Covers the carriers of interface sounds; the music has its own source and is checked apart
    /// from them.
    /// </summary>
    static bool IsAnythingHeard => S01_GLOBAL_OBJECT.Instance.mUI_SOUND.Any(static carrier => carrier.Get<SoundSource>()!.IsPlaying);

    static bool IsWeatherSeen => InGameManager.Instance!.MapObject!.Object.GetAllBelow<ParticleSystem>()
        .Any(static drift => drift.IsEnabled && drift.Object.Name.Contains("Petals"));

    [Fact]
    public void What_is_seen_and_heard_follows_at_once_and_stays()
    {
        Say("//monsters 1");
        // The pattern passes over empty places in the list as well as monsters that are not valid
        // yet.
        game.StepUntil(static () => InGameManager.Instance!.Enemys.Any(static one => one is { mValidState: true }));
        var monster = InGameManager.Instance!.Enemys.First(static one => one is { mValidState: true })!;
        Open("Sight and sound");
        var music = S01_GLOBAL_OBJECT.Instance.mBGM_SOUND.Get<SoundSource>()!;
        Assert.True(music.IsPlaying && IsWeatherSeen);
        // Makes sure that shadows are there to begin with; without this the check after the switch
        // would prove nothing.
        Assert.Contains(monster.Object.GetAllBelow<Renderer>(), static part => part.CastsShadow);

        // Seven rows are switched off, but six values are compared below. "Enviroment" is judged
        // by the petals, both at once and in the next session.
        foreach (var row in new[] { "Shadow", "Effect", "Enviroment", "BattleHud", "BattleExp", "Bgm", "EffectSound" }) Touch(row);
        Assert.DoesNotContain(monster.Object.GetAllBelow<Renderer>(), static part => part.CastsShadow);
        Assert.False(IsWeatherSeen);
        Assert.False(music.IsPlaying);
        game.Reads("Damage: off");
        game.StepUntil(static () => !IsAnythingHeard);                   // what had begun before
        // Changing the tab is a press like any other, and now it must stay silent.
        game.Press("Company");
        Assert.False(IsAnythingHeard);
        Assert.Equal((0, 0, 0, 0, 0, 0),
            (Stored.EnableShadow, Stored.EnableEffect, Stored.BattleHudEffect, Stored.BattleExpEffect,
                Stored.EnableBgmSound, Stored.EnableEffectSound));

        // Nothing is touched between this start and the two checks, so weather and music can be
        // off only because the choice was kept.
        game = TestGame.InTown(after: game);
        Assert.False(IsWeatherSeen);
        Assert.False(S01_GLOBAL_OBJECT.Instance.mBGM_SOUND.Get<SoundSource>()!.IsPlaying);
        Open("Sight and sound");
        game.Reads("Experience: off");
        // Switching the music on must start it in the running scene, without a new start.
        Touch("Bgm");
        Assert.True(S01_GLOBAL_OBJECT.Instance.mBGM_SOUND.Get<SoundSource>()!.IsPlaying);
    }

    [Fact]
    public void Effects_of_others_damage_and_experience_can_be_switched_off()
    {
        var world = InGameManager.Instance!;
        // The first fight is the control: all three must be seen while the switches are on, or
        // their absence later means nothing.
        Assert.Equal((true, true, true), Fight());
        Open("Sight and sound");
        foreach (var row in new[] { "Effect", "BattleHud", "BattleExp" }) Touch(row);
        Close();
        Assert.Equal((false, false, false), Fight());

        (bool Effect, bool Damage, bool Experience) Fight()
        {
            const int bleeding = 9;
            // Waits until no such effect is left over from the fight before, which would otherwise
            // be counted as this one.
            game.StepUntil(() => !world.Effects.Any(static effect => effect is { mValidState: true, mSortValue_1: bleeding }));
            // The first place is passed over, since the switch concerns the effects of others.
            var other = world.Players.Skip(1).First(static player => player is { mValidState: true })!;
            world.CREATE_EFFECT_OBJECT(bleeding, 1, other.ClientIndex, other.Sort, other.ObjectIndex, other.UniqueNumber, other.ActionInfo, 5, true);
            // Read without a step in between, so the effect cannot have run out before it is
            // looked for.
            var isSeen = world.Effects.Any(static effect => effect is { mValidState: true, mSortValue_1: bleeding });

            var (damage, experience, before) = (false, false, Own.mExperience);
            Say("//monsters 1 1");
            world.mAUTO_COMBAT_STATE = true;
            game.StepUntil(() =>
            {
                // The numbers are visible for a short time, so each look is added to the result
                // instead of checking once at the end. The fight is over when the experience
                // changes.
                damage |= world.BattleHitHuds.Concat(world.BattleDmgHuds).Any(static number => number is { isActive: true });
                return Own.mExperience != before;
            });
            world.mAUTO_COMBAT_STATE = false;
            // The number for experience may appear after the value has changed, so thirty more
            // frames are watched with the hunting switched off.
            for (var i = 0; i < 30; i++)
            {
                game.Step();
                experience |= world.BattleExpHuds.Any(static number => number is { isActive: true });
            }
            return (isSeen, damage, experience);
        }
    }

    [Theory]
    [InlineData("PvpJoin", "duel")]
    [InlineData("TradeJoin", "trade")]
    [InlineData("FriendJoin", "friend")]
    [InlineData("PartyJoin", "party")]
    [InlineData("JoinRequest", "party")]
    public void Nobody_asks_what_the_player_does_not_want_to_be_asked(string row, string wish)
    {
        Open("Company");
        Touch(row);
        game = TestGame.InTown(after: game);                             // the server has kept it
        Say($"//ask {wish}");
        // Looks at the server's side: no question may have been opened there.
        Assert.Null(game.Server.Player.Self.Meeting);

        Open("Company");
        Touch(row);
        Close();
        // The same command must work once the row is switched back, which proves that the silence
        // before came from the option and not from a command that does nothing.
        Say($"//ask {wish}");
        Assert.IsType<Question>(game.Server.Player.Self.Meeting);
    }

    [Fact]
    public void Flags_of_guilds_can_be_hidden()
    {
        Say("//guild 3");
        // The flag is seen first and then has to vanish, so a flag that never appeared cannot
        // pass.
        var flag = TestGame.Player.mUIInfo!.Obj_GuildIcon!;
        game.StepUntil(() => flag.IsActive);
        Open("Company");
        Touch("GuildFlag");
        game.StepUntil(() => !flag.IsActive);
    }

    [Fact]
    public void The_guild_calls_nobody_who_does_not_want_to_be_called()
    {
        const string call = "//summon 4";
        Open("Company");
        Touch("GuildJoin");
        Close();
        Say(call);
        game.Reads("Baram does not want to be called");
        // The refusal is told in words, and no popup may ask the player as well.
        Assert.False(UIController.Instance!.IsActiveCommunityResponsePopup());
        game.Press("Options");                                           // the way back led to the menu
        game.Press("Company");
        Touch("GuildJoin");
        Close();
        Say(call);
        Assert.True(UIController.Instance.IsActiveCommunityResponsePopup());
    }

    [Fact]
    public void Whispers_costume_and_cape_have_their_switches()
    {
        Open("Company");
        Touch("WisperJoin");
        Touch("Costume");
        Touch("Cape");
        game.Step(5);

        game = TestGame.InTown(after: game);
        // Read in a new session, so all three values have survived the end of the one in which
        // they were touched.
        Assert.Equal((Options.RefuseWhispers, 0, 1), (Own.mCommunityOptionInfo[0], Own.mCostumeViewState, Own.mCapeViewState));
        game.Server.Whisper("Hana", "Are you there?");
        // The client answers the whisper itself with a refusal that names the sender; the server's
        // list of requests shows that it was sent.
        game.StepUntil(() => game.Server.Requests<ChatRequest>().Any(static line => line is { Type: ChatType.WhisperRefused, Target: "Hana" }));
    }

    [Fact]
    public void The_hunter_uses_the_skill_that_was_chosen_for_him()
    {
        // One index serves for the slot's marker, its icon and its entry in mAutoHuntInfo.
        const int forMany = 1;
        Say("//skills");
        Open("Automatic hunting");
        var page = Window.Object.Find("HuntingPage")!.Get<AutoHuntingOptionSetting>()!;
        // The marker itself is not the button; its parent takes the press.
        game.Press(page.SkillSelectedSprs[forMany]!.Object.Parent);
        game.Step(2);
        var row = page.UiOptionSkillList!.Object.GetAllBelow<UISkillItem_New>().First(static one => one.Object.IsActiveInTree);
        // Remembered before the press, because choosing a skill closes the list.
        var skill = row.CurrSkillIndex;
        game.Press(row.RegistrationBtn);
        game.StepUntil(() => Own.mAutoHuntInfo[forMany] == skill);
        game.Step(2);
        Assert.Equal((false, UtilitySetting.IconOfSkill(skill)),
            (page.UiOptionSkillList.Object.IsActive, page.ReservationSkillSprs[forMany]!.SpriteName));
        game.Press("2");
        game.Press("Plain");
        // Fixes the last five entries and leaves those before them open.
        game.StepUntil(static () => Own.mAutoHuntInfo is [.., 2, 2, 1, 1, 1]);

        game = TestGame.InTown(after: game);
        Say("//monsters 20");
        game.StepUntil(static () => InGameManager.Instance!.Enemys.Any(static one => one is { mValidState: true }));
        InGameManager.Instance!.mAUTO_COMBAT_STATE = true;
        game.StepUntil(() =>
        {
            // Healing at every look keeps the hunter alive among twenty monsters until the chosen
            // skill has had its turn.
            game.Server.Player.Heal();
            return game.Server.Requests<HitRequest>().Any(hit => hit.HitSkill == skill);
        });
    }

    [Fact]
    public void The_window_opens_on_its_first_page_and_knows_the_weapon_that_was_taken_up_meanwhile()
    {
        const int sabre = 14001, forOne = 0;
        Open("Automatic hunting");
        var page = Window.Object.Find("HuntingPage")!.Get<AutoHuntingOptionSetting>()!;
        var icon = page.ReservationSkillSprs[forOne]!;
        // The slot must hold a skill at first, or an empty icon later would say nothing about the
        // change of weapon.
        Assert.NotEqual("", icon.SpriteName);
        Close();
        Say($"//item {sabre}");
        // The item has to arrive in the bag before it can be equipped; the index is below zero
        // until then.
        game.StepUntil(static () => UtilitySetting.Get_InventoryInfoSlotIndex(sabre) >= 0);
        S02_NETWORK_OBJECT.Instance.T_INVENTORY_TO_EQUIP(UtilitySetting.Get_InventoryInfoSlotIndex(sabre), EquipSlot.Weapon);
        game.StepUntil(static () => Own.mWeapon == 2);
        game.Step(5);
        // Checked before the window is opened again, so the page has to notice the new weapon
        // while it is closed.
        Assert.Equal("", icon.SpriteName);

        UIController.Open<UIOption>("UIOption");
        game.Step(2);
        // This text stands on the first page, although the hunting page was the last one open.
        game.Reads("People, monsters and trees cast shadows.");
    }

    [Fact]
    public void A_guest_can_link_his_account_and_nobody_reads_his_key()
    {
        const string key = "guest-81f27a3c";
        var global = S01_GLOBAL_OBJECT.Instance;
        (global.mGuest, global.SocialID) = (true, key);
        Open("Account");
        // The last four characters of the key are shown behind an ellipsis: "guest-81f27a3c"
        // becomes "…7a3c".
        game.Reads("…7a3c");
        game.ReadsNot(key);
        game.Press("Help desk");
        // Single also proves that one press opened exactly one page.
        Assert.DoesNotContain(key, game.Opened.Single());

        game.Press("Link an account");
        game.Step(2);
        // Going back must leave the button usable, so the popup is opened a second time.
        Scenes.Find<UIAccountLinkPopup>()!.OnClickBackButton();
        game.Step(2);
        game.Press("Link an account");
        game.Step(2);
        Assert.True(Scenes.Find<UIAccountLinkPopup>()!.Object.IsActiveInTree);
        game.Server.Tell(new LinkAnswer { SocialID = "linked", Email = "baram@vantor.example" });
        game.StepUntil(static () => !S01_GLOBAL_OBJECT.Instance.mGuest);
        game.Step(2);
        Assert.False(Window.Object.Find("AccountLinkButtonObj")!.IsActive);
    }

    [Theory]
    [InlineData("")]
    [InlineData("<script>draw()</script>")]
    public void Whoever_cannot_read_a_page_in_the_game_opens_it_in_the_browser(string page)
    {
        // With an empty page no file is written and the address leads to nothing. The other case
        // is delivered but holds only a script, so there is no text to read.
        if (page != "") File.WriteAllText(Path.Combine(game.DataFolder, "page"), page);
        using var server = new ContentServer(game.DataFolder, new());
        var address = server.Address + "page";
        S00_APP_DEF.Settings = S00_APP_DEF.Settings with { CommunityPage = address };
        Open("Account");
        game.Press("Community");
        game.StepUntil(static () => Scenes.Find<WebViewBG>()?.Page?.Text == VynStringTable.Get(600017));
        game.Press("Open in the browser");
        Assert.Equal(address, game.Opened.Single());
        // Escape is held for two frames and must close the page alone; the same key may not go on
        // to ask whether to quit.
        Input.SetKey(Key.Escape, isDown: true);
        game.Step(2);
        Input.SetKey(Key.Escape, isDown: false);
        Assert.Null(Scenes.Find<WebViewBG>());
        Assert.Null(Scenes.Find<UIPopupQuit>());
    }

    [Theory]
    [InlineData("vantor", "The coupon’s gift is in your bag.", 70)]
    [InlineData("used", "This coupon was used already.", 20)]
    [InlineData("old", "This coupon has run out.", 20)]
    [InlineData("full", "Your bag is full.", 20)]
    [InlineData("something", "There is no such coupon.", 20)]
    public void A_coupon_is_answered(string code, string answer, int potions)
    {
        Open("Account");
        game.Press("Type its code");
        game.Type(code);
        game.Press("Confirm");
        game.Reads(answer);
        // The bag starts with 20 potions, so the good code adds 50 and the others add none.
        Assert.Equal(potions, UtilitySetting.Get_inventoryItemTotalAmount(Own.mItemHotkeyInfo[0]));
        // This press dismisses the answer. Five frames later the amount must be the same, so the
        // code was not redeemed a second time.
        game.Press("Confirm");
        game.Step(5);
        Assert.Equal(potions, UtilitySetting.Get_inventoryItemTotalAmount(Own.mItemHotkeyInfo[0]));
    }

    [Fact]
    public void Signing_out_asks_first_and_leads_to_the_form_without_a_word_about_a_lost_connection()
    {
        Preferences.Set(PlatformLogin.StoredGuest, "guest-1234");
        Open("Account");
        game.Press("Sign out");
        game.Reads("Do you want to sign out of your account?");
        game.Press("OK");
        game.StepUntil(static () => Scenes.Current.Name == "M02_LOGIN" && TestGame.IsShown<LOGINPanelUI>());
        // Leaves half a minute's worth of chances in frames, not one: a popup about the lost
        // connection could come late.
        game.Step(30);
        Assert.Null(Scenes.Find<UIPopUpCommon>());
        // Signing out clears the account in memory but keeps the stored guest, who can come back
        // to it.
        Assert.Equal(("guest-1234", null), (Preferences.GetText(PlatformLogin.StoredGuest), S01_GLOBAL_OBJECT.Instance.SocialID));
    }
}
