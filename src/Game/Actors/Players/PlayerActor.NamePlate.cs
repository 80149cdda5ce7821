using static Vantor.Game.ActionKind;

namespace Vantor.Game;

/// <summary>The plate over the head: name, guild, and on which side somebody stands.</summary>
public sealed partial class PlayerActor
{
    // Reasons against showing the plate: a game master who hides, or the camera, which does not see the head.
    public const int UIHF_RIDAZEV = 1, UIHF_CAMERA = 2;

    const string White = "[ffffff]", Red = "[ff0000]", Magenta = "[ff00ff]", Green = "[00c800]", Purple = "[6b4cce]";

    public MonsterUIInfo? mUIInfo;

    int mUIInfoHideFlag;

    /// <summary>Seconds since somebody made himself ready to become an outlaw.</summary>
    float outLawReadyStateDeltaT;

    /// <summary>The words that the plate's text was made of.</summary>
    (string Color, string Guild, string Title, string Name) written;

    void ShowNamePlate(bool isNameLabelActive)
    {
        (mUIInfoHideFlag, outLawReadyStateDeltaT) = (0, 0);
        mUIInfo = mPCCacheInfo?.UIInfo.OrNull() ?? AssetLoad.CreateUIPrefabLoad("MonsterHP")?.Get<MonsterUIInfo>();
        if (mUIInfo is null) return;
        mPCCacheInfo?.UIInfo = null;
        VynGlue.AttachChild(mUIInfo.Object, UIController.Instance?.MonsterUIInfo);
        mUIInfo.Object.Name = AvatarInfo.mAvatarName;
        mUIInfo.HpRoot?.Object.Hide();
        written = default;
        WriteName(AvatarInfo.mOutlawPoint >= 1 ? Red : AVATAR_EXTENSIONS.CanViewVagabondUserInfo(this) ? White : Green);
        Set_GuildIcon();
        RefreshSiegeHUDUI();
        SetActiveLockOnIcon(false);
        VisibleUIInfo(isNameLabelActive);
        ActivateUIInfo(UIHF_RIDAZEV, CheckModelVisible());
    }

    /// <param name="val">False: the reason to hide the plate holds from now on.</param>
    public void ActivateUIInfo(int flag, bool val)
    {
        mUIInfoHideFlag = Flagged(mUIInfoHideFlag, flag, !val);
        VisibleUIInfo(mUIInfoHideFlag == 0);
    }

    public void VisibleUIInfo(bool isVisible) => mUIInfo?.Object.IsActive = isVisible;

    public void Set_GuildIcon()
    {
        if (mUIInfo is { } plate)
        {
            var hasGuild = AvatarInfo.mGuildName != "" && OptionData.Instance.OptionSetting.GetEnableGuildFlagVisible();
            plate.Obj_GuildIcon?.IsActive = hasGuild;
            if (hasGuild)
            {
                plate.Sp_TribeBG?.SpriteName = UtilitySetting.Get_TribeAmblemSpriteName(AvatarInfo.GetTribe_Look());
                plate.Sp_GuildIcon?.SpriteName = UtilitySetting.Get_GuildIconSpriteName(AvatarInfo.mGuildMarkSort);
                plate.Sp_GuildIcon?.Color = UtilitySetting.Get_GuildColor(AvatarInfo.mGuildMarkColor);
            }
            plate.PlaceSigns();
        }
        UIInGame.Instance?.UICharacterInfo?.SetTribeSymbol();
    }

    /// <summary>Shows on the plate who is friend and who enemy while a castle is attacked.</summary>
    public void RefreshSiegeHUDUI()
    {
        const float comrade = 0.64f, enemy = 0.8f, readableSquared = 20 * 20;          // weights of a name, square metres
        if (IsRidazEv || mUIInfo is not { } plate) return;
        var isAttack = UtilitySetting.Check_SiegeAttack();
        plate.siegeBgIcon?.Object.IsActive = isAttack;
        var isOneOfMany = isAttack && !IsLocal && !IsActiveLockOnIcon();
        plate.Weight = !isOneOfMany ? 1 : AvatarInfo.GetTribe_Look() == UtilitySetting.CurrentAvatar.GetTribe_Look() ? comrade : enemy;
        plate.IsNamed = !isOneOfMany || DistanceToPlayerSquared < readableSquared;
        if (!isAttack) return;
        var role = UtilitySetting.Get_OtherAvatarSiegeRelated(ref AvatarInfo);
        plate.siegeBgIcon?.SpriteName = UtilitySetting.Get_SiegeHUD_BG(role);
        plate.siegeRelatedIcon?.SpriteName = UtilitySetting.Get_SiegeHUD_Icon(role);
        plate.GuildWarIcon?.Hide();
        plate.GuildDeclareIcon?.Hide();
    }

    public bool IsActiveLockOnIcon() => mUIInfo?.LockOnIcon is { IsActive: true };

    /// <summary>Marks the player's target. The mark leaves room for the sign of a guild.</summary>
    public void SetActiveLockOnIcon(bool isActive)
    {
        if (mUIInfo is not { LockOnIcon: { } mark } plate) return;
        var hasGuild = AvatarInfo.mGuildName != "";
        mark.IsActive = isActive;
        if (isActive && mark.Children is [_, var second, ..]) second.IsActive = !hasGuild;
        plate.LockOnIcon2?.IsActive = isActive && hasGuild;
    }

    /// <summary>Keeps colour and signs true. Most frames change nothing.</summary>
    public void updateForOutLawStateForNameLabel()
    {
        if (mUIInfo is not { } plate) return;
        ShowWar(plate);
        RefreshSiegeHUDUI();
        WriteName(NameColor());
    }

    /// <summary>Whether the character's guild is at war with the player's, or soon will be.</summary>
    void ShowWar(MonsterUIInfo plate)
    {
        var global = S01_GLOBAL_OBJECT.Instance;
        var isTruce = global.CheckTribeWarZone() || global.IsDragonBattle;
        var isWar = !isTruce && Lists(global.mG_GUILD_INFO.mWarName);
        var isDeclared = !isTruce && !isWar && (Lists(global.mG_GUILD_INFO.mRecvWarName) || Lists(global.mG_GUILD_INFO.mSendWarName));
        if (IsLocal && (isWar || isDeclared)) return;
        var hasOwnGuild = global.mG_GUILD_INFO.mGuildName != "";
        plate.GuildWarIcon?.IsActive = isWar && hasOwnGuild;
        plate.GuildDeclareIcon?.IsActive = isDeclared && hasOwnGuild;

        bool Lists(string[] guilds) => AvatarInfo.mGuildName != "" && Array.IndexOf(guilds, AvatarInfo.mGuildName) >= 0;
    }

    string NameColor()
    {
        if (AvatarInfo.mOutlawPoint >= 1) return Red;
        if (AvatarInfo.mOutlawReadyState != 0)
        {
            outLawReadyStateDeltaT += Clock.FrameTime * UtilitySetting.GLOBAL_DELTA_T;
            var isSoon = outLawReadyStateDeltaT >= AvatarInfo.mOutlawReadyTime - 5;
            return isSoon && (int)(outLawReadyStateDeltaT * 10) % 2 == 0 ? White : Magenta;
        }
        outLawReadyStateDeltaT = 0;
        var tribe = AvatarInfo.GetTribe_Look();
        if (IsLocal || tribe == UtilitySetting.CurrentAvatar.GetTribe_Look()) return White;
        return tribe switch { 1 => "[4b88dd]", 2 => Purple, 3 => "[e98a8a]", 4 => Green, _ => White };
    }

    void WriteName(string color)
    {
        var name = AVATAR_EXTENSIONS.CanViewVagabondUserInfo(this) ? AvatarInfo.mAvatarName : VynStringTable.Get(12192);       // Vagabond
        var text = (color, AvatarInfo.mGuildName, AvatarInfo.mGuildMemberCallName, name);
        if (text == written) return;
        written = text;
        mUIInfo?.NameLabel?.Text = UtilitySetting.GetNameAndTitle(color, text.mGuildName, text.mGuildMemberCallName, name);
        mUIInfo?.PlaceSigns();
        mUIInfo?.NameLabel?.EffectColor = color == Purple ? UtilitySetting.NameEdge_Sa : UtilitySetting.NameEdge;
    }

    /// <summary>Holds the plate over where somebody stands. The player's own follows his body where that leaves the ground.</summary>
    public void updateForHeadHudFollowing()
    {
        if (mUIInfo is not { } plate) return;
        var index = ActionInfo.mIndex;
        var isSiege = IsLocal && IsBeforeSeat(index);
        var leavesGround = IsLocal && (isSiege || IsLongJump(index) || IsShortJump(index) || IsAreaAttack(index));
        var place = GetCoord1();
        var hips = leavesGround ? mSKELETON?.Bip01 : null;
        place.Y = hips is null ? place.Y + ObjectHeight : hips.Position.Y + ObjectHeight / 2;
        if (isSiege) place.Z += 1;
        place += beside;

        ActivateUIInfo(UIHF_CAMERA, HoldOver(place, plate, leavesGround ? 0.25f : 0.3f) && (IsLocal || !IsBehindWall(place)));
    }

    /// <summary>Whether an action is one of the two attacks of the weapon that strike all around.</summary>
    bool IsAreaAttack(int index) => index - 55 - AvatarInfo.mWeapon * 10 is 3 or 8;
}
