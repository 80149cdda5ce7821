/*
 * Runs the game on bundles stripped of what only the own content has, and checks that nothing is
 * missing or out of place. PlainContent is a class fixture, so its folder is made once and shared
 * by the tests here, while each test starts a game of its own. Most open a screen by chat commands
 * and presses, let some frames pass and call LooksWhole; the test of section measures builds its
 * object by hand and needs no content.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>A content server whose content others have made, who know nothing of what only our own has.</summary>
public sealed class OthersContentTests(PlainContent content) : IClassFixture<PlainContent>
{
    const int Robber = 3, Cloak = 8001, Hat = 4027, Potion = 23;

    /// <summary>Whatever is seen has its words and pictures, and nobody complains about what our own content adds.</summary>
    static void LooksWhole(TestGame game)
    {
        game.ReadsNot("_!S");
        // Only sprites on view count, and those without a name are left out, as they ask for no
        // picture.
        var icons = Scenes.Current.Roots.SelectMany(static root => root.GetAllBelow<Sprite>(includeHidden: false)).Where(static icon => icon.SpriteName is { Length: > 0 });
        // A sprite without an atlas yields null here, which fails the assertion just as a missing
        // picture does.
        Assert.All(icons, static icon => Assert.True(icon.Atlas?.Has(icon.SpriteName), $"{icon.Object}: {icon.SpriteName}"));
        Assert.Empty(game.Complaints);
    }

    [Fact]
    public void Robbers_fight_on_between_their_blows()
    {
        using var game = TestGame.InTown(says: $"//level 20; //monsters 3 {Robber}", content: content.Resources);
        // Waits for the first wound, so that the frames counted below belong to a fight and not to
        // the approach.
        game.StepUntil(static () => TestGame.Player.AvatarInfo.mLifeInfo[1] < TestGame.Player.AvatarInfo.mLifeInfo[0]);
        var (most, still) = (0, new Dictionary<EnemyActor, int>());                     // frames
        for (var frame = 0; frame < 300; frame++)
        {
            game.Step();
            // Counts for each robber the frames in a row without a playing clip: playing, still,
            // still, playing gives 0, 1, 2, 0 and a maximum of 2. Robbers that are dead or not
            // valid are passed over.
            foreach (var robber in InGameManager.Instance!.Enemys)
                if (robber is { mValidState: true, IsAlive: true })
                    most = Math.Max(most, still[robber] = robber.Object.GetBelow<ClipPlayer>()!.IsPlaying()
                        ? 0 : still.GetValueOrDefault(robber) + 1);
        }
        // Without a living robber the maximum would stay 0 and the range below would hold without
        // having tested anything.
        Assert.NotEmpty(still);
        Assert.InRange(most, 0, 2);
        LooksWhole(game);
    }

    [Fact]
    public void Things_in_the_bag_have_their_icons_and_one_section_of_their_details_below_the_other()
    {
        using var game = TestGame.InTown(says: $"//item {Cloak}; //item {Hat}; //item {Potion}", tribe: 2, content: content.Resources);
        game.PressHud("Bag");
        game.Step(2);
        LooksWhole(game);
        // Pressing the potion's cell opens the details whose sections are measured below.
        game.Press(game.Screen<UIInven>().Object.GetAllBelow<UIInvenItem>().First(static cell => cell.GetCurrItemIndex == Potion).Object);
        game.Step(2);
        LooksWhole(game);
        // The lower edge of the section before, with Y falling downwards. A section at 0 with an
        // offset of 80 moves it to -80, and the next one must start at -80 or lower, or the two
        // would overlap.
        var bottom = 0f;
        foreach (var section in UIController.Screen<UICharacterPanel>()!.Equipment!.equipmentItemInfo!.ItemDataListRoot!.Children)
        {
            // Hidden sections take no room and may keep any position.
            if (!section.IsActive) continue;
            Assert.InRange(section.LocalPosition.Y, float.NegativeInfinity, bottom);
            bottom = section.LocalPosition.Y - section.Get<ItemInfoSlot>()!.DeltaOffset;
        }
        Assert.InRange(bottom, -1000, -200);                                            // what it does, and its description
    }

    [Theory]
    [InlineData(2601)]
    [InlineData(2607)]                                                                  // is made in another measure
    public void Whoever_hatches_an_animal_sees_all_of_it(int animal)
    {
        using var game = TestGame.InTown(content: content.Resources);
        var hatching = UIController.Make<UISoulAnimalEffect>("UI_Pet_effect")!;
        hatching.Set_ObtainedSoulAnimal(new() { mIndex = animal });
        hatching.ActivateUI();
        hatching.OnClickSkip();
        game.Step(2);
        // The bounds are in world units, so a model made in another measure must come out at a
        // height within the same range as the others.
        var body = hatching._resultObjs!.GetBelow<SkinnedRenderer>()!.WorldBounds;
        Assert.InRange(body.Max.Y - body.Min.Y, 0.2f, 2);                               // from a tenth of the window to all of it
        LooksWhole(game);
    }

    [Fact]
    public void Whoever_may_not_write_the_notice_of_his_guild_reads_it()
    {
        const string notice = "Lanterns burn on the bridge";
        using var game = TestGame.InTown(says: "//level 60; //join Ironlotus", content: content.Resources);
        // Written straight into the guild's record before the window opens, as the member himself
        // may only read it.
        S01_GLOBAL_OBJECT.Instance.mG_GUILD_INFO.mNotice = notice;
        game.PressHud("MainMenu");
        game.Press(UIInGame.Instance!.Mainmenu!.Object.Find("Guild"));
        game.Reads(notice);
    }

    [Theory]
    [InlineData(ItemInfoSlot.AdditionalAbilities, 195, 140, 140)]
    [InlineData(ItemInfoSlot.RefiningAbilities, 80, 150, 191)]
    [InlineData(ItemInfoSlot.UseEffects, 95, 140, 188)]
    [InlineData(ItemInfoSlot.Descriptions, 170, 140, 152)]
    public void A_section_that_others_drew_keeps_their_measures(int kind, int height, int rowsAt, int middle)
    {
        using var game = new TestGame();
        // Has just a ground, a collider and a root for rows, so SetData must manage with these
        // parts alone.
        var section = new SceneObject("Section").Add<ItemInfoSlot>();
        (section.InfoSlotBG, section.Bcollider, section.LabelRoot) =
            (new SceneObject("Ground").Add<Sprite>(), section.Object.Add<BoxCollider>(), new SceneObject("Rows"));
        section.SetData(kind);
        // The height is expected twice: the drawn ground and the offset by which the next section
        // is moved down have to agree.
        Assert.Equal((height, height, rowsAt, middle),
            (section.DeltaOffset, section.InfoSlotBG.Height, section.LabelRoot.LocalPosition.Y, section.Bcollider.Center.Y));
    }

    [Fact]
    public void The_market_and_the_creation_of_a_character_have_all_that_they_need()
    {
        // The block ends this game before the title's begins, since both work with the same static
        // scenes and screens.
        using (var game = TestGame.InTown(says: "//gold 100", content: content.Resources))
        {
            game.PressHud("MainMenu");
            game.Press(100119);
            game.Step(30);
            game.Reads("1/");
            LooksWhole(game);
        }
        using var title = TestGame.AtTitle(content: content.Resources);
        title.SignIn("Baram");
        title.EnterServer();
        // The panel must be on show before the character can be made in it.
        title.StepUntil(TestGame.IsShown<CHARCREATEPanelUI>);
        title.CreateCharacter(tribe: 1, "Baram");
        LooksWhole(title);
    }
}
