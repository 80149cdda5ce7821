namespace Vantor.Game;

/// <summary>
/// A screen of the title that shows one of the account's characters in its land and can send it into the world: choosing,
/// renaming, changing looks.
/// </summary>
public abstract class CharacterScreenUI : UIObj
{
    /// <summary>The place where characters stand: one camera fits all screens.</summary>
    public static readonly Vector3 Stand = new(-9.91f, 14.8f, 270.3f);

    const int SelectionScene = 5;

    /// <summary>The object that takes all touches while the server is asked.</summary>
    public SceneObject? Obj_Block;

    /// <summary>The character's place among the account's, from 0; below 0 there is none.</summary>
    protected int charAvatarSlotIndex = -1;

    protected static CharacterCreate_Camera? CharacterCam => Camera.Main?.Object.Get<CharacterCreate_Camera>();

    protected static CHARMODELManager modelManager => CHARMODELManager.Instance;

    public override void Initialize(int depth)
    {
        Global.mPRESENT_SCENE_NUMBER = 1;
        setactivate(false);
        base.Initialize(depth);
    }

    /// <summary>Begins with the current character.</summary>
    protected void Open()
    {
        Obj_Block?.Hide();
        charAvatarSlotIndex = UtilitySetting.CURR_AVATAR_INDEX;
        modelManager.modelPos = Stand;
        Global.mPRESENT_SCENE_NUMBER = SelectionScene;           // the answer of the zone server looks at it
    }

    /// <summary>Shows the land that a character comes from.</summary>
    protected static void ShowLand(int tribe)
    {
        TitleController.Instance?.ChangeTribeBG(tribe - 1);
        CharacterCam?.PlayTribeBGAnimation(tribe);
    }

    protected static void Click() => Global.Click();

    /// <summary>Asks for the way into the world.</summary>
    /// <returns>Whether the server was asked.</returns>
    protected bool EnterWorld()
    {
        Click();
        if (!S02_NETWORK_OBJECT.Instance.T_ZONE_1(charAvatarSlotIndex + 1, 0, 0)) return false;
        Obj_Block?.Show();
        return true;
    }

    /// <summary>Gives a server up that keeps silent for a while, so that the player may try again.</summary>
    protected override void Step()
    {
        if (Obj_Block is { IsActive: true } && !S02_NETWORK_OBJECT.Instance.mWaitForPacketResult) T_ZONE_LOAD_OK(result: 1, 0, "", 0);
    }

    /// <summary>Takes the server's answer about the way into the world.</summary>
    public virtual void T_ZONE_LOAD_OK(int result, int zoneNumber, string zoneIP, int zonePort)
    {
        Obj_Block?.Hide();
        if (result == 1) TitleController.Refuse(100015);                                 // "no server is open"
        if (result != 0) return;
        Global.mZONE_NUMBER = zoneNumber;
        Global.mZONE_DATA = S03_DATA_OBJECT.Instance.GetZoneData(zoneNumber);
        (Global.mZONE_IP, Global.mZONE_PORT) = (zoneIP, zonePort);
        Scenes.Load("M06_LOADING");
    }
}
