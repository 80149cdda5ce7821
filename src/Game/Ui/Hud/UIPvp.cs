namespace Vantor.Game;

/// <summary>A duel: it is counted down, and in the end one reads that he has won and the other that he has lost.</summary>
public sealed class UIPvp : Component
{
    const float ResultLasts = 3, EndLasts = 1;

    /// <summary>Parts of the banner: background, band of the result, frame; then the words for victory, defeat, start and end.</summary>
    public Widget?[] PvpSpr = [];

    /// <summary>The sprites of the digit and its frame.</summary>
    public Sprite?[] CountSpr = [];

    /// <summary>Sprites of words, in the player's language.</summary>
    public Sprite?[] localTextSpr = [];

    public bool isActiveEndtPvp;
    public float pvpEndDelayT = ResultLasts, pvpCompleteEndDelayT = EndLasts;

    public void Initialize()
    {
        Reset();
        foreach (var word in localTextSpr) word?.Atlas = S03_DATA_OBJECT.Instance.GetTextAtlas();
    }

    public void Reset()
    {
        Rearm();
        ShowPieces();
        setCntSprite(false, 0);
        Object.Hide();
    }

    void Rearm() => (pvpEndDelayT, pvpCompleteEndDelayT, isActiveEndtPvp) = (ResultLasts, EndLasts, false);

    public void SetActiveCount(bool isActive, int count)
    {
        ShowPieces();
        setCntSprite(isActive, count);
        Object.IsActive = isActive;
    }

    public void SetActivateSTART(bool isActive)
    {
        Rearm();
        ShowBanner(isActive, 0, 2, 5);
        (PvpSpr.FirstOrDefault() as Sprite)?.SpriteName = "UI_IMG_PVP_START_BG";
    }

    public void SetActivateVICTORY(bool isActive) => ShowResult(isActive, Color.FromBytes(0, 54, 154), word: 3);

    public void SetActivateLOSE(bool isActive) => ShowResult(isActive, Color.FromBytes(143, 0, 0), word: 4);

    void ShowResult(bool isActive, Color color, int word)
    {
        isActiveEndtPvp = true;
        ShowBanner(isActive, 1, 2, word);
        PvpSpr.ElementAtOrDefault(1)?.Color = color;
    }

    public void SetActivateEND(bool isActive)
    {
        ShowBanner(isActive, 0, 2, 6);
        (PvpSpr.FirstOrDefault() as Sprite)?.SpriteName = "UI_IMG_PVP_END_BG";
        var global = S01_GLOBAL_OBJECT.Instance;
        global.tTargetAvatarObjectIndex = global.tTargetAvatarObjectUniqIndex = -1;
    }

    void ShowBanner(bool isActive, params ReadOnlySpan<int> pieces)
    {
        setCntSprite(false, 0);
        ShowPieces(pieces);
        Object.IsActive = isActive;
    }

    void ShowPieces(params ReadOnlySpan<int> pieces)
    {
        for (var i = 0; i < PvpSpr.Length; i++) PvpSpr[i]?.Object.IsActive = pieces.Contains(i);
    }

    void setCntSprite(bool isActive, int cnt)
    {
        CountSpr.FirstOrDefault()?.SpriteName = $"UI_IMG_COUNT{cnt}";
        foreach (var sprite in CountSpr) sprite?.Object.IsActive = isActive;
    }

    protected override void Step()
    {
        if (!isActiveEndtPvp) return;
        var passed = Clock.FrameTime * UtilitySetting.GLOBAL_DELTA_T;
        pvpEndDelayT = Math.Max(0, pvpEndDelayT - passed);
        if (pvpEndDelayT > 0) return;
        SetActivateEND(true);
        pvpCompleteEndDelayT -= passed;
        if (pvpCompleteEndDelayT <= 0) Reset();
    }
}
