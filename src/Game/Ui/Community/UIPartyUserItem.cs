using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>A place in the player's party. Whoever has it and is near is followed from second to second.</summary>
public sealed class UIPartyUserItem : Component
{
    /// <summary>What a place of the party is.</summary>
    public const int Member = 0, FreePlace = 1;

    public Sprite? iconSpr;
    public Label? lvLabel, nameLabel;
    public UIPartyExistMember? existPartyMember;
    public SceneObject? emptyPartyMember, memberkickOffBtn;
    public ProgressBar? hpProgressBar;

    bool isPartyOwner;
    string memberName = "";
    int playersAvatarIndex;                          // where he was seen last; 0 is the player himself

    /// <summary>Whether the player leads his party: it bears its leader's name.</summary>
    public static bool IsLedByPlayer => CurrentAvatar.mAvatarName == S01_GLOBAL_OBJECT.Instance.mG_PARTY_INFO.mPartyName;

    public void Initialize()
    {
        existPartyMember?.Initialize(this);
        reset();
    }

    public void Reset() => reset();

    void reset()
    {
        existPartyMember?.Object.Hide();
        SetActivePartyMember(FreePlace, "", 0, 1, 1, owner: false, isActive: false);
    }

    public void SetActivePartyMember(int type, string partyMemberName, int partyLv, int memberMaxHp, int memberCurrHp, bool owner, bool isActive)
    {
        var isMember = type == Member;
        (isPartyOwner, memberName) = (isMember && owner, partyMemberName);
        nameLabel?.Text = Label.Escape(partyMemberName);
        nameLabel?.Object.IsActive = isMember;
        ShowLevel(isMember ? partyLv : 0);
        ShowLife(isMember ? memberMaxHp : 1, isMember ? memberCurrHp : 1);
        ShowIcon();
        SetActiveKickOffBtn(true);
        existPartyMember?.Object.IsActive = isMember;
        emptyPartyMember?.IsActive = !isMember;
        Object.IsActive = isActive;
    }

    void ShowIcon()
    {
        if (iconSpr is null) return;
        iconSpr.SpriteName = isPartyOwner ? "UI_ICON_GROUP_KING" : "UI_ICON_PARTY";
        iconSpr.Object.LocalScale = new(isPartyOwner ? 1 : 0.75f, 1, 1);
    }

    /// <summary>Shows a level; 0 when nobody has told it yet.</summary>
    void ShowLevel(int level) => SET_LABEL(lvLabel, level == 0 ? "-" : GET_LEVEL_STRING(level), Color.White);

    void ShowLife(int most, int life) => hpProgressBar?.Value = most > 0 ? (float)life / most : 0;

    // ---- whoever is near ----

    public void StartSyncMemberInfo() => CallAfter(0, GetAroundPartyPlayerIndex, every: 1);

    public void StopSyncMemberInfo() => CancelCalls();

    public void GetAroundPartyPlayerIndex()
    {
        if (memberName == "" || InGameManager.Instance?.Players is not { } players) return;
        if (!IsMember(players[playersAvatarIndex])) playersAvatarIndex = Math.Max(0, Array.FindIndex(players, 1, IsMember));
        if (playersAvatarIndex == 0) return;
        ref readonly var member = ref players[playersAvatarIndex]!.AvatarInfo;
        ShowLevel(member.mLevel);
        ShowLife(member.mLifeInfo[0], member.mLifeInfo[1]);
    }

    /// <summary>Whether a player is the one who has the place. Whoever left the view may still be written in the place that he had.</summary>
    bool IsMember(PlayerActor? player) => player is { mValidState: true } && player.AvatarInfo.mAvatarName == memberName;

    // ---- sending him away ----

    /// <summary>Shows the button that sends a member away, for whoever leads.</summary>
    public void SetActiveKickOffBtn(bool isActive) => memberkickOffBtn?.IsActive = IsLedByPlayer;

    /// <summary>Asks whether to send a member away: the one who has the place now, even if others move up meanwhile.</summary>
    public void OnClickPartyMemeberKickOFF()
    {
        var name = memberName;
        if (name == "" || UIController.Instance is not { } screens) return;
        Log.Detail($"!!!! 파티원 추방 {name}");
        screens.SetActiveQAPopup(QA_POPUP_TYPE.PARTY_BAN, Label.Escape(name), () => onConfirmPartyMemberKickOff(name), onCancelPartyMemberKickOff);
    }

    static void onConfirmPartyMemberKickOff(string name)
    {
        S02_NETWORK_OBJECT.Instance.T_PARTY_BANISH(name);
        onCancelPartyMemberKickOff();
    }

    static void onCancelPartyMemberKickOff() => UIController.Instance?.ClearPopup();

    // ---- leaving: the answers for whoever asks the player first ----

    public void onConfirmLeaveParty() => S02_NETWORK_OBJECT.Instance.T_PARTY_LEAVE();

    public void onCancelLeaveParty() => UIController.Instance?.ClearPopup();
}
