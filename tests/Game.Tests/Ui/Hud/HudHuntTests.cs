/*
 * The one button for hunting is tried in its different uses: held, it offers the way to becoming
 * an outlaw; tapped, it leads back to peace or switches hunting on and off. The tests go through
 * the popups it opens and read the mode and the hunting state from InGameManager.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>Hunting by itself.</summary>
public sealed class HudHuntTests : HudTest
{
    [Fact]
    public void Who_holds_the_button_for_hunting_becomes_an_outlaw_and_a_tap_leads_back()
    {
        var world = InGameManager.Instance!;
        game.Hold(Hud.AutoCombat!.Object, 1.5);
        Assert.False(world.mAUTO_COMBAT_STATE);
        game.Press(Hud.AutoCombat.Obj_Cao);
        game.Press(Scenes.Find<UIPopUpCommon>()!.OKBtn);
        game.StepUntil(() => world.pvpMode == InGameManager.PVPMODE.CAO);
        // While the player is an outlaw, this tap only restores peace and must not start the hunt.
        game.PressHud("AutoHunt");
        game.StepUntil(() => world.pvpMode == InGameManager.PVPMODE.PEACE);
        Assert.False(world.mAUTO_COMBAT_STATE);
    }

    [Fact]
    public void Who_hunts_automatically_for_the_first_time_can_have_it_explained()
    {
        game.PressHud("AutoHunt");
        game.Press(Scenes.Find<UIPopUpCommon>()!.OKBtn);
        // Pages 1 to 4 are read and turned; the fifth is left with another button.
        for (var page = 1; page < 5; page++)
        {
            game.Reads($"{page} / 5");
            game.Press(600927);                                                              // "Next"
        }
        game.Press(600931);
        game.Step();
        Assert.Null(Scenes.Find<UIAutoCombatTutorialPopup>());
        Hud.Mainmenu!.SetMenuClose();                                                        // it was opened to be explained

        // Hunting is still on from the first press, so one tap ends it and the next starts it
        // again, this time without the question.
        game.PressHud("AutoHunt");
        game.PressHud("AutoHunt");
        Assert.True(InGameManager.Instance!.mAUTO_COMBAT_STATE);
        Assert.Null(Scenes.Find<UIPopUpCommon>());                                           // it was explained
    }
}
