/*
 * Follows a character at the title: made, renamed, given new looks, deleted and sent into the
 * world. WithCharacter begins at the selection with one already made, while AtCreation signs in a
 * new player who has none. Tests press buttons by their text or call the panels directly, step
 * until the next panel is shown, and then compare its state with UtilitySetting.CurrentAvatar or
 * with the models on display. Several of them measure what the camera shows, with distances in
 * metres.
 */
using Vantor.PracticeServer;
using static Vantor.Game.Tests.TestGame;

namespace Vantor.Game.Tests;

public sealed class CharacterTests
{
    const int Play = 100105, Delete = 100101;

    [Fact]
    public void Characters_of_all_kinds_are_made_and_one_leaves_for_the_world()
    {
        using var game = WithCharacter();
        var names = new[] { "Hyang", "Cheol", "Nari", "Mok", "Seo" };
        for (var i = 0; i < names.Length; i++)
        {
            Scenes.Find<CHARSELECTPanelUI>()!.OnClickCharacterCreate();
            game.StepUntil(IsShown<CHARCREATEPanelUI>);
            game.Reads("Keepers of oaths");                              // of the first tribe, whoever was made before
            // For i from 0 to 4 the tribes are 0, 1, 1, 2, 2, with women at 0, 2 and 4. That gives
            // a woman of tribe 0 and both kinds of tribes 1 and 2; with the character that was
            // there before, the six pairs counted below are complete.
            game.CreateCharacter(tribe: (i + 1) / 2, names[i], isWoman: i % 2 == 0);
        }
        Assert.Equal(6, S01_GLOBAL_OBJECT.Instance.mG_AVATAR_INFO.Select(static avatar => (avatar.mTribe[0], avatar.mGender)).Distinct().Count());
        Assert.NotNull(CHARMODELManager.Instance.mCharSkeleton);

        game.Press(Play);
        game.StepUntil(static () => Scenes.Current.Name == "M06_LOADING");
        Assert.Equal(3, S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER);         // the home of the last one's tribe
    }

    [Theory]
    [InlineData("", 100084)]
    [InlineData("a", 100109)]
    [InlineData("abcdefghijkl", 100110)]
    [InlineData("two words", 100108)]
    [InlineData("Baram", 100093)]
    public void A_name_that_cannot_be_had_says_why_each_time(string name, int text)
    {
        using var game = WithCharacter();
        Scenes.Find<CHARSELECTPanelUI>()!.OnClickCharacterCreate();
        game.StepUntil(IsShown<CHARCREATEPanelUI>);
        game.CreateCharacter(tribe: 0, name);
        Assert.Equal(VynStringTable.Get(text), Message);
        // Long enough for the first message to go. The second press must bring the same one again,
        // so a refusal may neither block the button nor be shown only once.
        game.Step(40);
        game.Press(100086);
        game.StepUntil(static () => Message != "");
        Assert.Equal(VynStringTable.Get(text), Message);
    }

    /// <summary>A new player signs in and is asked for his people.</summary>
    static TestGame AtCreation()
    {
        var game = AtTitle();
        game.SignIn("Baram");
        game.EnterServer();
        // An account without characters is led to the creation by itself; no button is pressed for
        // it.
        game.StepUntil(IsShown<CHARCREATEPanelUI>);
        return game;
    }

    static void ChooseLooks(TestGame game)
    {
        game.Press(100086);
        game.StepUntil(static () => Scenes.Find<CharCustomizing>() is not null);
    }

    [Fact]
    public void The_window_that_explains_names_takes_one_and_keeps_the_looks()
    {
        using var game = AtCreation();
        ChooseLooks(game);
        // Chosen before the window of names is opened, left and opened again. The third preset
        // must still be there as mFace 3 when the character is made from that window.
        Scenes.Find<CharPreset>()!.OnClickSelect_FACE_Preset_Num3();
        game.Press("?");
        game.Press(100085);
        game.Press("?");
        Scenes.Find<CharNickName>()!.InputUserNickName!.Value = "Baram";
        game.Press("Create");
        game.StepUntil(IsShown<CHARSELECTPanelUI>);
        Assert.Equal(("Baram", 3), (UtilitySetting.CurrentAvatar.mAvatarName, UtilitySetting.CurrentAvatar.mFace));
    }

    /// <summary>Metres from the middle of the view, as far as the player can tell.</summary>
    static float FromMiddleOfView(SceneObject seen)
    {
        var eye = Camera.Main!.Object;
        var way = seen.Position - eye.Position;
        var ahead = eye.Rotation.Rotate(Vector3.UnitZ);
        // With "ahead" of length 1, the cross product's length is the distance from the line of
        // sight: for way (3, 0, 4) and ahead (0, 0, 1) it is 3. It would be the same for a point
        // behind the camera, so the dot product, here 4, must be positive; otherwise the answer is
        // infinity.
        return Vector3.Dot(way, ahead) > 0 ? Vector3.Cross(way, ahead).Length() : float.PositiveInfinity;
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_makes_a_character_can_look_it_in_the_face(bool isWoman)
    {
        using var game = AtCreation();
        game.Press(Scenes.Find<TribeSelect>()!.TribeBtnUI[0]!.TribeIconSpr!.Object);
        ChooseLooks(game);
        if (isWoman) Scenes.Find<CharCustomizing>()!.OnClickGenderFeMale();
        game.Step(30);
        var head = TitleController.Instance!.Character_Root!.Find("Head")!;
        var before = FromMiddleOfView(head);
        // The pointer is laid in the middle before the wheel is turned, and each of the four turns
        // gets 15 steps to take effect.
        Input.MoveMouse(App.ScreenSize / 2);
        for (var i = 0; i < 4; i++)
        {
            Input.TurnWheel(1);
            game.Step(15);
        }
        // The head must be off the middle at first, or the second check would pass even if the
        // wheel moved nothing.
        Assert.InRange(before, 0.2f, 1);
        Assert.InRange(FromMiddleOfView(head), 0, 0.15f);
    }

    [Fact]
    public void A_new_face_is_shown_from_near_and_a_new_weapon_from_afar()
    {
        using var game = AtCreation();
        ChooseLooks(game);
        var presets = Scenes.Find<CharPreset>()!;
        foreach (var gender in (int[])[0, 1])
        {
            presets.SetPresets(tribe: 0, gender);
            presets.OnClickSelect_FACE_Preset_Num2();
            // Gives the camera time to travel. In the second round it starts from the distance of
            // the weapon, so the nearness of a face is reached from both sides.
            game.Step(60);
            Assert.InRange(FromCamera(), 1.3f, 1.7f);               // head and shoulders
            presets.OnClickSelect_WEAPON_Preset_Num1();
            game.Step(60);
            Assert.InRange(FromCamera(), 2.6f, 4);
        }

        static float FromCamera() => Vector3.Distance(Camera.Main!.Object.Position, TitleController.Instance!.Character_Root!.Find("Head")!.Position);
    }

    [Fact]
    public void A_scroll_from_the_world_brings_a_new_name_and_another_a_new_look()
    {
        const int nameScroll = 1117, lookScroll = 1116;
        using var game = WithCharacter();
        Return(nameScroll, step: 2);
        game.StepUntil(IsShown<CHARRENAMEPanelUI>);
        game.Step(2);
        // The model must stand in view while its name is changed: the chest lies less than 0.8 m
        // from the middle.
        Assert.InRange(FromMiddleOfView(CHARMODELManager.Instance.mCharSkeleton!.Object.Find("Chest")!), 0, 0.8f);
        Scenes.Find<CHARRENAMEPanelUI>()!.charChangeName!.Value = "Dalnim";
        game.Press(100086);
        game.StepUntil(static () => Scenes.Current.Name == "M06_LOADING");

        Return(lookScroll, step: 3);
        game.StepUntil(IsShown<CHARLOOKCHANGEPanelUI>);
        Assert.Equal("Dalnim", UtilitySetting.CurrentAvatar.mAvatarName);
        var panel = Scenes.Find<CHARLOOKCHANGEPanelUI>()!;
        game.Press(100086);
        Assert.Equal(VynStringTable.Get(10360), Message);                // nothing changed yet
        // Counted from zero, so this is the third head, which the selection later shows as mFace
        // 3.
        game.Press(panel.headBtns[2]!.Object);
        game.Press(100086);
        game.StepUntil(static () => Scenes.Current.Name == "M06_LOADING");

        // Goes back to the selection only to see that the name and the face were both kept.
        Return(lookScroll, step: 1);
        game.StepUntil(IsShown<CHARSELECTPanelUI>);
        Assert.Equal(("Dalnim", 3), (UtilitySetting.CurrentAvatar.mAvatarName, UtilitySetting.CurrentAvatar.mFace));

        void Return(int item, int step)
        {
            // Lays the scroll straight into the server's record, since the character has to own
            // one for the change. The step then decides what the title opens: 1 the selection, 2
            // the new name, 3 the new look.
            Items.Put(ref game.Server.Game.FindAccount("Baram", 0)!.Avatars[1].Info, Items.New(item));
            S01_GLOBAL_OBJECT.Instance.changeCharacterStep = step;
            game.OpenTitle();
        }
    }

    [Fact]
    public void The_world_has_a_way_back_to_the_characters_and_one_out()
    {
        using var game = WithCharacter();
        Preferences.Set(UIGuide.WasRead, 1);                                     // its pages would lie over the menu
        for (var i = 0; i < 2; i++)
        {
            game.Press(Play);
            game.StepUntil(static () => InGameManager.Instance?.Players[0] is { mValidState: true } && UIInGame.Instance is not null);
            game.PressHud("MainMenu");
            game.Press(i == 0 ? 602005 : 602006);                                // change character, log out
            // Logging out asks no question, so the second round skips the confirmation and the
            // loop ends there.
            if (i != 0) continue;
            game.Press(600003);                                              // yes
            game.StepUntil(IsShown<CHARSELECTPanelUI>);
        }
        game.StepUntil(IsShown<LOGINPanelUI>);
        // The sign-in must be forgotten as well, or the title could take the same player in again.
        Assert.Null(S01_GLOBAL_OBJECT.Instance.SocialID);
    }

    [Fact]
    public void A_deletion_can_be_taken_back()
    {
        using var game = WithCharacter();
        game.Press(Delete);
        game.Press(UIController.Instance!.Object.GetBelow<UIPopUpCommon>()!.OKBtn);
        game.StepUntil(static () => UtilitySetting.CurrentAvatar.mDeleteTime != 0);
        var panel = Scenes.Find<CHARSELECTPanelUI>()!;
        // A character about to be deleted cannot be played: the button to connect gives way to the
        // one that takes the deletion back.
        Assert.Equal((false, true), (panel.Obj_ConnectButton!.IsActive, panel.Obj_DeletecancelButton!.IsActive));

        game.Press(panel.Obj_DeletecancelButton);
        game.StepUntil(static () => UtilitySetting.CurrentAvatar.mDeleteTime == 0);
        Assert.True(panel.Obj_ConnectButton.IsActive);
    }

    [Fact]
    public void A_server_that_keeps_silent_leaves_all_buttons_usable()
    {
        using var game = WithCharacter();
        // One end of a pair whose other end is read by nobody. Requests leave without an error and
        // no answer comes, so only the client's own patience can free the buttons.
        S02_NETWORK_OBJECT.Instance.mSocket = MemoryConnection.Pair().Item1;
        var selection = Scenes.Find<CHARSELECTPanelUI>()!;
        game.Press(Play);
        Assert.True(selection.Obj_Block!.IsActive);
        game.StepUntil(() => !selection.Obj_Block.IsActive);

        game.Step(130);                                                  // until the message is gone
        selection.OnClickCharacterCreate();
        game.CreateCharacter(tribe: 1, "Mirae");                         // waits for the next one
        Assert.True(Scenes.Find<CHARCREATEPanelUI>()!.ConfirmBtnCollider!.IsEnabled);
    }

    [Fact]
    public void Impatient_fingers_make_no_character_unseen_and_lose_none()
    {
        using var game = WithCharacter();
        Scenes.Find<CHARSELECTPanelUI>()!.OnClickCharacterCreate();
        game.Step(2);
        // After two steps the creation can be called but is not yet settled before the player's
        // eyes. Both confirmations must come to nothing; the single request counted below is from
        // the character that WithCharacter made.
        var creation = Scenes.Find<CHARCREATEPanelUI>()!;
        creation.OnClickConfirm();
        creation.OnClickConfirm();
        game.Step(20);
        Assert.Single(game.Server.Requests<CreateAvatarRequest>());      // the first character's

        creation.CharCustomizing!.InputUserNickName!.Value = "Mirae";
        creation.OnClickConfirm();
        // Goes back twice before the answer can come. The character is made all the same, and the
        // selection must show it.
        creation.OnClickBackBtn();
        creation.OnClickBackBtn();
        game.Step(5);
        Assert.Equal("Mirae", Scenes.Find<CHARSELECTPanelUI>()!.CharNameLabel!.Text);
    }

    [Fact]
    public void A_pet_and_a_castle_costume_come_on_request_and_go_with_their_character()
    {
        using var game = WithCharacter();
        var (models, avatar) = (CHARMODELManager.Instance, UtilitySetting.CurrentAvatar);
        // Without a pet and without the costume's state there is nothing to load, and null is the
        // answer rather than an error.
        Assert.Null(models.LoadPet(ref avatar));
        Assert.Null(models.LoadSiegeCostume(ref avatar));

        avatar.mCastleCostumeState = 1;
        var (pet, costume) = (models.LoadPet(1, 1), models.LoadSiegeCostume(ref avatar));
        Assert.Equal(models.modelPos + new Vector3(0.5f, 2, -0.47f), pet!.LocalPosition);
        Assert.NotNull(costume);

        models.ClearCharModel();
        // The models are gone only after a step, so the check may not come straight after
        // ClearCharModel.
        game.Step();
        Assert.True(pet.IsDestroyed && costume.IsDestroyed);
    }

    [Fact]
    public void An_improved_weapon_glows_in_its_colour_also_in_the_choice()
    {
        using var game = WithCharacter();
        UtilitySetting.CurrentAvatar.mEquipInfo[5].mImprove = 40;
        // Choosing the character again builds its model anew, now with the improved weapon.
        Scenes.Find<CHARSELECTPanelUI>()!.OnClickCharacterChange(0);
        var red = CHARMODELManager.Instance.mCharSkeleton!.Object.GetBelow<EnhanceMaterials>()!.UpperMat[0]!.StartColor;
        // Red must be more than twice each of the others: (1, 0.3, 0.3) passes, (1, 0.6, 0.3) does
        // not, as 1 is less than 1.2.
        Assert.True(red.R > 2 * red.G && red.R > 2 * red.B, $"{red}");
    }
}
