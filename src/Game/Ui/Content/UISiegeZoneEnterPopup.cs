using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Leads into a castle: its defenders always, who attacks it while the attackers gather and storm.</summary>
public sealed class UISiegeZoneEnterPopup : UIObj
{
    const int FirstZone = 65, LowestLevel = 124;

    /// <summary>The covers of castles that are closed to the player.</summary>
    public SceneObject?[] obj_dimmedArray = [];

    int castleNum, npcIndex;

    /// <param name="npc">0 when no townsperson was asked.</param>
    public void ActivateUI(int npc)
    {
        Object.Show();
        npcIndex = npc;
        for (var castle = 0; castle < obj_dimmedArray.Length; castle++) obj_dimmedArray[castle]?.IsActive = ReasonAgainst(FirstZone + castle) != 0;
    }

    public override void DeActivateUI() => Object.Hide();

    public void OnClickCloseButton() => Close();

    public void Close() => Object.SafeDestroy();

    /// <summary>Enters a castle, whose number stands in the name of its button.</summary>
    public void OnClickCastle(SceneObject obj)
    {
        foreach (var digit in "012")
            if (obj.Name.Contains(digit)) castleNum = digit - '0';
        var zone = FirstZone + castleNum;
        if (ReasonAgainst(zone) is not 0 and var reason)
        {
            S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_2(VynStringTable.Get(reason), Color.White);
            return;
        }
        S02_NETWORK_OBJECT.Instance.T_ZONE_1(Check_SiegeDefenseRelatedGuild(zone) ? ZoneMove.ToCastleDefence
            : npcIndex != 0 ? ZoneMove.ToCastleKeeper : ZoneMove.ToCastleAttack, zone, 0);
        DeActivateUI();
    }

    /// <returns>The text that tells why the player cannot enter the castle; 0 when he can.</returns>
    static int ReasonAgainst(int zone)
    {
        if (!CurrentAvatar.Check_LevelLimit(LowestLevel)) return 10192;
        if (Check_SiegeDefenseEmpty(zone)) return 10669;
        if (Check_SiegeDefenseRelatedGuild(zone)) return 0;
        if (!Check_SiegeAttackRelatedGuild(zone)) return 10669;
        return Check_SiegeAttackEnter() ? 0 : 10670;
    }
}
