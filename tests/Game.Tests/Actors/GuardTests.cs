namespace Vantor.Game.Tests;

/// <summary>Who fights waits for the next blow in the guard of his weapon.</summary>
public sealed class GuardTests
{
    [Fact]
    public void He_keeps_up_his_guard_until_the_fight_is_over_but_not_with_empty_hands()
    {
        const int waiting = 2, guarding = 135;
        using var game = TestGame.InTown();
        var (own, weapon) = (TestGame.Player, TestGame.Player.AvatarInfo.mWeapon);
        UtilitySetting.AVATAR_IS_BATTLE_STATE = true;
        Assert.Equal(Of(weapon + guarding), Enter(weapon + waiting));
        own.AvatarInfo.mWeapon = 0;
        Assert.Equal(Of(waiting), Enter(waiting));

        own.AvatarInfo.mWeapon = weapon;
        Enter(weapon + waiting);
        game.StepUntil(static () => !UtilitySetting.AVATAR_IS_BATTLE_STATE);
        Assert.Equal(Of(weapon + waiting), Motion);

        static string Of(int motion) => WorldActor.MotionToString(motion);

        string Enter(int action)
        {
            own.CHANGE_ACTION(action, false, false, false, false, 0);
            return Motion;
        }
    }

    static string Motion => TestGame.Player.Object.GetBelow<ClipPlayer>()!.DefaultClip!.Name;
}
