using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>What moves in an arena when the battle of the player's own levels begins.</summary>
public sealed class CombatObjectManager : Component
{
    const int Runs = 2;                              // a state of the battle

    public ClipPlayer? Anim;

    /// <summary>The parent of objects that move as well.</summary>
    public SceneObject? AnimsParent;

    protected override void Enabled() => Listen(BCMsgID.SERVER_R_LEVEL_COMBAT_START, OnServer_LevelComBat_Start);

    protected override void FirstRun() => StartRoutine(JoinBattle());

    /// <summary>
    /// Shows the arena to whoever comes late: what had to open is gone. The score needs the screen that he gets once the server has let him in.
    /// </summary>
    IEnumerator<Wait> JoinBattle()
    {
        yield return Wait.Until(static () => InGameManager.Instance?.Players[0] is { mValidState: true });
        yield return Wait.Seconds(0.5f);
        if (Get_LevelCombatIndex() is not (>= 0 and var own)
            || S01_GLOBAL_OBJECT.Instance.mG_WORLD_INFO.mTribeLevelBattleState[own] != Runs)
            yield break;
        Anim?.Object.Hide();
        AnimsParent?.Hide();
        ShowScore();
        UIInGame.Instance?.CheckStartLevelBattle();
    }

    public void OnServer_LevelComBat_Start(int combatIndex)
    {
        if (Get_LevelCombatIndex() is not (>= 0 and var own)) return;
        if (combatIndex == own)
        {
            Replay(Anim);
            foreach (var part in AnimsParent?.Children ?? []) Replay(part.Get<ClipPlayer>());
            ShowScore();
        }
        UIInGame.Instance?.CheckStartLevelBattle();
    }

    static void Replay(ClipPlayer? player)
    {
        player?.Stop();
        player?.Play();
    }

    static void ShowScore()
    {
        if (UIController.Screen<UIMainMenu>() is not { } menu) return;
        menu.SetMenuClose();
        menu.SetUICombatType(E_COMBAT_TYPE.LEVEL_COMBAT);
        menu.OpenCombat(0);
    }
}
