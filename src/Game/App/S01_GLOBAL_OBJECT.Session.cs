namespace Vantor.Game;

/// <summary>The account, its characters and the world, as the servers told them.</summary>
public sealed partial class S01_GLOBAL_OBJECT
{
    public int mPLAYER_LIMIT_NUM = 100;
    public int mPLAYER_PRESENT_NUM;
    public G_WORLD_INFO mG_WORLD_INFO;
    public G_CASTLE_INFO mG_CASTLE_INFO;
    public int mCHANNEL_NUMBER;

    public string mG_ID = "";
    public G_AVATAR_INFO[] mG_AVATAR_INFO = [];                  // the account's characters, one for each slot
    public G_PARTY_INFO mG_PARTY_INFO;
    public G_GUILD_INFO mG_GUILD_INFO;

    public GlobalEnumList.E_LOGIN_TYPE mLoginType;
    public bool mGuest;
    public string? SocialID;
    public string? UserEmailAdress;
    public int SelectRealServerNumber;

    public int[] mFirstBuyGold = new int[6];                     // 1: that gold product was bought before
    public int mEvent_1;                                         // 1: one of the characters takes part in the level event
    public int[] mEnableVagabond = new int[TRIBE];               // above 0: that tribe's quest for vagabonds is open
    public int mSuperImproveEventTime;                           // above 0: the improvement event runs
    public bool bSuperImprovePopup;
    public int mSuperImprovePopupTime;

    // 1 when no character may be created any more, at all or of that tribe.
    public int LimitTotalCreateState;
    public int LimiTribe1_CreateState, LimiTribe2_CreateState, LimiTribe3_CreateState;

    /// <summary>-1 nothing, 1 back to choosing a character, 2 to a new name, 3 to a new look.</summary>
    public int changeCharacterStep = -1;

    /// <summary>Leaves the world for a step of the title. Nobody walks on by himself meanwhile.</summary>
    /// <param name="step">As <see cref="changeCharacterStep"/>.</param>
    public void ReturnToTitle(int step)
    {
        if (mAUTO_MOVE_STATE) SET_AUTO_MOVE_INFO(false, 0, 0, 0, 0, 0, 0);
        changeCharacterStep = step;
        Scenes.Load("M02_LOGIN");
    }

    // Index and number of the player chosen to trade, fight, join or talk with; -1: none.
    public int tTargetAvatarObjectIndex = -1;
    public int tTargetAvatarObjectUniqIndex = -1;

    /// <summary>Whether another player's request waits for an answer.</summary>
    public bool IsPlayerOccupiedByNetwork;

    public KillerInfo? Killer;

    /// <summary>Whether one of the account's characters leads in the level event, which the character screens then show.</summary>
    public bool CHECK_HAVE_LEADER() => mEvent_1 == 1;

    void PrepareSession()
    {
        mG_WORLD_INFO.Initialize();
        mG_CASTLE_INFO.Initialize();
        PrepareAvatars();
        mG_PARTY_INFO.Initialize();
        mG_GUILD_INFO.Initialize();
        mZONE_DATA.Initialize();
        mG_OBJECT_FOR_AVATAR.Initialize();
    }

    /// <summary>Makes a record for each character slot. The tables that tell how many there are come late, so signing in does it again.</summary>
    public void PrepareAvatars()
    {
        var known = mG_AVATAR_INFO.Length;
        Array.Resize(ref mG_AVATAR_INFO, MAX_CHARACTER_SLOT_SIZE);
        for (var i = known; i < mG_AVATAR_INFO.Length; i++) mG_AVATAR_INFO[i].Initialize();
    }
}
