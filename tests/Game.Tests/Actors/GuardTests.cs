/*
 * Checks that a player's character shows the guard clip in place of the waiting one while there is
 * a fight. The state of battle calls it up in the first test, a monster that has the character as
 * its target in the second. Both read the name of the default clip, since the action by the rules
 * does not tell what is seen.
 */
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
        // Entering again brings back the guard. From here no action is changed: when the state of
        // battle runs out by itself, the clip must follow.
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

    [Fact]
    public void Whoever_is_attacked_while_he_stands_at_ease_raises_his_weapon_and_turns_to_his_foe()
    {
        const int atEase = 2, drawing = 10, walking = 3, guards = 135;
        using var game = new TestMonsters();
        var own = game.Player;
        own.AvatarInfo.mWeapon = 1;
        own.CHANGE_ACTION(atEase, false, false, false, false, 0);
        var robber = game.Show(TestMonsters.Robber, walking, at: own.GetCoord1() + new Vector3(-4, 0, 0));
        Live();
        Assert.Equal((Of(atEase), 0f), Seen());                          // he has not come for him

        TestMonsters.Tell(robber, walking, target: own);
        Live();
        Assert.Equal(Of(guards + 1), Seen().Motion);
        // The foe stands towards negative x, at -90 degrees. Adding 90 and folding by 360 makes
        // 270 and -90 the same, so up to 51 degrees may be left of the turn.
        Assert.InRange(MathF.Abs(MathF.IEEERemainder(Seen().Front + 90, 360)), 0, 51);
        own.CHANGE_ACTION(drawing, false, false, false, false, 0);       // a pastime by the rules
        Assert.Equal(Of(guards + 1), Seen().Motion);

        robber.MonsterInfo.mLifeInfo[1] = 0;
        own.CHANGE_ACTION(atEase, false, false, false, false, 0);
        Live();
        Assert.Equal(Of(atEase), Seen().Motion);

        // The second round is needed because the robber is placed only after the first look.
        void Live()
        {
            own.KeepGuard();
            own.Place();
            robber.Place();
            own.KeepGuard();
            own.Place();
        }

        static string Of(int motion) => WorldActor.MotionToString(motion);

        (string Motion, float Front) Seen() =>
            (own.Object.GetBelow<ClipPlayer>()!.DefaultClip!.Name, MathF.Round(Geometry.Yaw(own.Object.Forward) - own.ActionInfo.mFront));
    }

    static string Motion => TestGame.Player.Object.GetBelow<ClipPlayer>()!.DefaultClip!.Name;
}
