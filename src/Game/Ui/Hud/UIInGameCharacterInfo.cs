namespace Vantor.Game;

/// <summary>Life, mana, level and buffs of the player's own character.</summary>
public sealed partial class UIInGameCharacterInfo : Component
{
    public Sprite? USTribeSymbol;

    // The bars in front, and those behind them that follow more slowly.
    public ProgressBar? UPHp, UPRuntimeHp, UPMp, UPRuntimeMp;

    public Label? LBHp, LBMp, LBCharLevel, LBCharName;

    LaggingBar life, mana;

    static PlayerActor? Own => InGameManager.Instance?.Players[0];

    public void InitializeSetData()
    {
        buffSkillLists = [];
        Object.Hide();
        UpdateCharacterInfo();
        SetCharacterName(Own?.AvatarInfo.mAvatarName ?? "");
        SetTribeSymbol();
        HideBuffs();
        (life.Distance, mana.Distance) = (0, 0);
        Object.Show();
    }

    public void UpdateCharacterInfo()
    {
        if (Own is not { } own) return;
        var (hp, mp) = (own.AvatarInfo.mLifeInfo, own.AvatarInfo.mManaInfo);
        SetHP(hp[1], hp[0], hp[1]);
        SetMP(mp[1], mp[0], mp[1]);
        SetCharacterLevel(UtilitySetting.GetCharLv(UtilitySetting.CURR_AVATAR_INDEX));
    }

    /// <param name="deltaHp">What the bar comes from. The same as the present life sets it at once.</param>
    public void SetHP(int currentHp, int maxHp, int deltaHp) => life.Set(LBHp, UPHp, UPRuntimeHp, currentHp, maxHp, deltaHp);

    public void SetMP(int currentMp, int maxMp, int deltaMp) => mana.Set(LBMp, UPMp, UPRuntimeMp, currentMp, maxMp, deltaMp);

    /// <param name="Level">Within its band.</param>
    public void SetCharacterLevel(int Level) =>
        UtilitySetting.SET_LABEL_FIXCOLOR(LBCharLevel, $"{Level}{UtilitySetting.GetAvatarLevelDesc(Own?.AvatarInfo.mLevel ?? 0)}");

    public void SetCharacterName(string name) => UtilitySetting.SET_LABEL_FIXCOLOR(LBCharName, Label.Escape(name));

    /// <summary>Shows the guild's mark, or that of the tribe for who has none.</summary>
    public void SetTribeSymbol()
    {
        if (!USTribeSymbol.Exists()) return;
        ref readonly var avatar = ref UtilitySetting.CurrentAvatar;
        (USTribeSymbol.SpriteName, USTribeSymbol.Color) = avatar.mGuildName != ""
            ? (UtilitySetting.Get_GuildIconSpriteName(avatar.mGuildMarkSort), UtilitySetting.Get_GuildColor(avatar.mGuildMarkColor))
            : (UtilitySetting.Get_TribeSpriteName(avatar.GetTribe_Look()), Color.White);
    }

    protected override void Step()
    {
        if (Own is null) return;
        life.Follow(UPHp, UPRuntimeHp);
        mana.Follow(UPMp, UPRuntimeMp);
        BlinkBuffs();
    }

    /// <summary>A bar whose shadow needs a second for its whole length.</summary>
    struct LaggingBar
    {
        public float Distance;                   // left between the bar and its shadow
        bool recovers, suffers;

        public void Set(Label? text, ProgressBar? front, ProgressBar? behind, int current, int most, int before)
        {
            UtilitySetting.SET_LABEL_FIXCOLOR(text, $"{current:n0}/{most:n0}");
            (recovers, suffers) = (before < current, before > current);
            var share = most > 0 ? (float)before / most : 0;
            if (!suffers) front?.Value = share;
            if (!recovers) behind?.Value = share;
            Distance = before == current ? 0 : (behind?.Value ?? 0) - (front?.Value ?? 0);
        }

        public void Follow(ProgressBar? front, ProgressBar? behind)
        {
            if (!recovers && !suffers || front is null || behind is null) return;
            var step = Clock.FrameTime * UtilitySetting.GLOBAL_DELTA_T;
            Distance -= step;
            if (Distance > 0 && suffers) front.Value += step;
            else if (Distance > 0) behind.Value -= step;
            else
            {
                if (suffers) front.Value = behind.Value;
                else behind.Value = front.Value;
                (Distance, recovers, suffers) = (0, false, false);
            }
        }
    }
}
