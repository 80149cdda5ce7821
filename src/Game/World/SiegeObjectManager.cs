namespace Vantor.Game;

/// <summary>
/// What changes with the war on a castle's field: the fence before the attackers' camp, and marks that leaders see.
/// </summary>
public sealed class SiegeObjectManager : Component
{
    const int Gathering = 6;                                         // of the war: attackers wait in their camp

    /// <summary>Runs forwards to open the fence.</summary>
    [Required] public ClipPlayer startFenceAni = null!;

    /// <summary>Where standards and engines may stand.</summary>
    public SceneObject? flagAreaObj, summonAreaObj;

    protected override void Enabled()
    {
        Server_R_SiegeGate(UtilitySetting.Get_SiegeWarState());
        if (UtilitySetting.Check_SiegeAttackEnter()) Server_R_RefreshZoneObj();
        Listen(BCMsgID.SERVER_R_SIEGE_WAR_STATE, Server_R_SiegeGate);
        Listen(BCMsgID.SERVER_R_SIEGE_CAPTURE_FINISH, Server_R_RefreshZoneObj);
    }

    /// <summary>The fence is shut while the attackers gather, and open otherwise. One that moves is left alone.</summary>
    public void Server_R_SiegeGate(int state)
    {
        if (startFenceAni[startFenceAni.DefaultClip?.Name] is not { } fence) return;
        var closes = state == Gathering;
        if (closes ? fence.NormalizedTime < 1 : fence.NormalizedTime > 0) return;
        fence.Speed = closes ? -1 : 1;
        startFenceAni.Play();
    }

    /// <summary>
    /// Shows the marks to who may use them: masters plant standards, deputies of the attackers set up engines.
    /// </summary>
    public void Server_R_RefreshZoneObj()
    {
        var role = UtilitySetting.CurrentAvatar.Get_GuildRole();
        if (flagAreaObj is not null) flagAreaObj.IsActive = role == 1 && !UtilitySetting.Check_SiegeMasterGuild();
        if (summonAreaObj is not null) summonAreaObj.IsActive = role == 2 && UtilitySetting.Check_SiegeAttackGuild();
    }
}
