/*
 * Places points on the character's values page, saves them and takes them back, comparing the
 * page's labels with the client's avatar and with the request the server received. The constructor
 * opens the page and leaves it ready; Touch presses a widget and steps a frame, so that the labels
 * are current when Number reads them. Points are merely pending until they are saved, which is why
 * the tests look at the temporary value and the saved one separately.
 */
using System.Globalization;

namespace Vantor.Game.Tests;

/// <summary>A character of level 30 has 87 points to place.</summary>
public sealed class ValuesPageTests : IDisposable
{
    const int NoPoints = 100382, BeginsAnew = 601005;

    /// <summary>
    /// Field initializers run before the constructor's body, so the game exists when Open is
    /// called.
    /// </summary>
    readonly TestGame game = TestGame.InTown(says: "//level 30");

    public ValuesPageTests() => Open();

    public void Dispose() => game.Dispose();

    static UIStat Page => UIController.Screen<UICharacterPanel>()!.Stat!;

    static ref G_AVATAR_INFO Own => ref UtilitySetting.CurrentAvatar;

    void Open()
    {
        UIController.Open<UICharacterPanel>("UICharacter")!.TurnTo(1);
        game.Step();
    }

    /// <summary>
    /// Strips brackets and plus signs from the ends and accepts thousands separators: "(+1,250)"
    /// gives 1250. A space or a minus sign would throw.
    /// </summary>
    static int Number(Label? label) => int.Parse(label!.Text.Trim('(', ')', '+'), NumberStyles.AllowThousands, CultureInfo.InvariantCulture);

    void Touch(Component? widget) => Touch(widget!.Object);

    void Touch(SceneObject? widget)
    {
        game.Press(widget!);
        game.Step();
    }

    void PlaceVitality() => Touch(Page.Icon_Plus_Vitality!.Parent);

    [Fact]
    public void What_the_previews_promise_is_there_when_points_are_saved_and_they_can_be_had_back()
    {
        Assert.Equal(87, Number(Page.LBStatPoint));
        // Two presses bring the step to 50 points for each touch of a plus button.
        for (var i = 0; i < 2; i++) Touch(Page.LBStatAddPoint!.Object.Parent);
        Assert.Equal(" +50", Page.LBStatAddPoint!.Text);
        PlaceVitality();
        PlaceVitality();                                                 // the 37 that are left
        // The first touch places 50, the second the remaining 37. Vitality starts at 10, so it
        // shows 97, with 87 of them pending.
        Assert.Equal((97, 87, 0), (Number(Page.LBVitality), Number(Page.LBTempVitality), Number(Page.LBStatPoint)));
        PlaceVitality();
        game.Reads(VynStringTable.Get(NoPoints));

        // Minus takes back a whole step of 50 and leaves 37 pending. The plus and minus on the
        // next value cancel out, so 50 points are free.
        Touch(Page.Btn_Minus_Vitality);
        Touch(Page.Icon_Plus_Stregh!.Parent);
        Touch(Page.Btn_Minus_Stregh);
        Assert.Equal((37, 50), (Number(Page.LBTempVitality), Number(Page.LBStatPoint)));

        // Read before saving, while the preview is still shown; afterwards the real value has to
        // equal their sum.
        var (life, gain) = (Number(Page.LBStaminaValue), Number(Page.PreviewNext_VITALITY_Value));
        Assert.True(gain > 0);
        Touch(Page.SaveBtnCollider);
        // 10 and the 37 saved. The wait is on the client's avatar, which changes once the server
        // has answered.
        game.StepUntil(static () => Own.mVitality == 47);
        game.Step(2);
        Assert.Equal((life + gain, 50, 47), (Number(Page.LBStaminaValue), Number(Page.LBStatPoint), Number(Page.LBVitality)));
        Assert.False(Page.PreviewNext_VITALITY_Value!.Object.IsActive);

        game.Press(BeginsAnew);
        game.Press("OK");
        game.StepUntil(static () => Own.mVitality == 10);
        Assert.Equal((life, 87), (Number(Page.LBStaminaValue), Number(Page.LBStatPoint)));
    }

    [Fact]
    public void A_refused_request_leaves_the_button_that_saves()
    {
        PlaceVitality();
        // The page was opened with 87 points and still offers them, so the request goes out and is
        // refused by the server.
        game.Server.Player.Info.mStatPoint = 0;                          // the server knows better
        Touch(Page.SaveBtnCollider);
        game.Step(2);
        Assert.Equal(1, game.Server.LastRequest<UseStatPointRequest>().Vitality);
        Assert.True(Page.SaveBtnCollider!.Object.IsActive);
        // The pending point stays too, so the player sees what was not saved.
        Assert.Equal(1, Number(Page.LBTempVitality));
    }

    [Fact]
    public void Names_are_shown_as_they_are_written_and_buffs_stand_beside_their_value()
    {
        const int attack = 1;
        (Own.mGuildName, Own.mGuildMemberCallName) = ("[FF0000]Red", "[b]Bold");
        // Buffs are kept apart from Own, on the player's object. UpDataStatData has to be called
        // after each change, since the labels do not follow by themselves.
        var buffs = TestGame.Player.AvatarInfo.mSkillBuffInfo;
        (buffs[attack, 0], buffs[attack, 1]) = (50, 30);
        Page.UpDataStatData();
        game.Reads("[FF0000]Red");
        game.Reads("[b]Bold");
        // Expects a value with its bonus in brackets, such as "1,234 (+56)". When the second
        // number of the buff is 0, the bonus must disappear although the first is still 50.
        Assert.Matches(@"^[\d,]+ \(\+[\d,]+\)$", Page.LBAttackValue!.Text);
        (buffs[attack, 0], buffs[attack, 1]) = (50, 0);
        Page.UpDataStatData();
        Assert.DoesNotContain('+', Page.LBAttackValue.Text);
    }
}
