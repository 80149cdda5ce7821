/*
 * Founds a guild from three choices that are kept in different places. OnActivateUI fills the page
 * with the limits and the mark chosen last. A touched mark arrives by broadcast from the list and
 * is stored in markIndex; the colour picker writes its value into a sprite, and the create button
 * reads it from there. Nothing goes to the server until MayFound has passed the silver and the
 * name.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The player gives his guild a name, a mark and a colour. With the server's answer the window turns to the new guild.</summary>
public sealed class UIGuildCreate : Component
{
    const int LongestName = 12;                  // bytes

    public SceneObject? Obj_SelectColor;
    public PositionTween? TP_ColorWindow;
    public AlphaTween? TA_ColorBG;

    /// <summary>The sprite with the colour that is sent.</summary>
    public Sprite? Sp_SelectColor;

    public Sprite? Sp_GuildIcon, Sp_TribeBg;
    public TextInput? Input_Name;
    public Label? Lb_GuildLimitLv, Lb_GuildCreateSilver;
    public UIGuildCreateIconScrollview? Scrollview;
    public ColorPicker? Picker;

    /// <summary>
    /// Counts from 1, like the marks in the list. It outlives a closing of the page, so the next
    /// opening selects the same mark again.
    /// </summary>
    int markIndex = 1;

    protected override void Enabled() => Listen(BCMsgID.UI_GUILD_CREATE_CLICK_ICON, OnClick_GuildIcon);

    public void OnActivateUI()
    {
        Lb_GuildLimitLv?.Text = VynStringTable.Get(10583, GUILD_CREATE_LV);
        Lb_GuildCreateSilver?.Text = Format.Text("{0:n0}", GUILD_CREATE_SILVER);
        Scrollview?.SelectIconItem(markIndex);
        Obj_SelectColor?.Hide();
        Change_TribeBG();
    }

    void Change_TribeBG() => Sp_TribeBg?.SpriteName = Get_TribeAmblemSpriteName(CurrentAvatar.GetTribe_Look());

    public void OnClick_GuildIcon(int iconIndex)
    {
        markIndex = iconIndex;
        Sp_GuildIcon?.SpriteName = Get_GuildIconSpriteName(iconIndex);
    }

    public void OnClick_SelectColor()
    {
        Obj_SelectColor?.Show();
        foreach (var tween in (ReadOnlySpan<Tween?>)[TP_ColorWindow, TA_ColorBG])
        {
            tween?.ResetToBeginning();
            tween?.PlayForward();
        }
    }

    public void OnValueChange_Color()
    {
        if (Picker is null) return;
        Sp_SelectColor?.Color = Picker.Value;
        Sp_GuildIcon?.Color = Picker.Value;
    }

    public void OnClick_CloseSelectColor() => Obj_SelectColor?.Hide();

    public void OnClick_CreateButton()
    {
        var name = Input_Name?.Value.Trim() ?? "";
        if (MayFound(name)) S02_NETWORK_OBJECT.Instance.T_GUILD_CREATE(name, markIndex, Get_GuildColorData(Sp_SelectColor?.Color ?? Color.White));
    }

    /// <summary>
    /// The first failing check decides the one message: without enough silver, even an empty name
    /// is not mentioned.
    /// </summary>
    static bool MayFound(string name)
    {
        if (CurrentAvatar.mInventorySilverMoney < GUILD_CREATE_SILVER) return Refuse(10584);
        if (name == "") return Refuse(10585);
        if (IsLength(name)) return Refuse(10586);                                        // too long
        if (CheckMarkName(name)) return Refuse(10587);
        // Refuse runs only if one of the two tests fails, and its false is then the result.
        return IsReadable(name) && !S03_DATA_OBJECT.Instance.CheckBadLANGUAGE(name) || Refuse(10588);
    }

    /// <summary>
    /// Exactly 12 bytes still pass, 13 do not. A letter that takes two bytes counts twice.
    /// </summary>
    static bool IsLength(string name) => Encodings.Korean.GetByteCount(name) > LongestName;

    /// <summary>Whether a name can be read by all. Guilds have the letters that names of people can have: others would reach nobody.</summary>
    static bool IsReadable(string name) => Encodings.Korean.Keeps(name);

    /// <summary>
    /// The name comes trimmed, so the blank in this set catches only those between words.
    /// </summary>
    static bool CheckMarkName(string name) => name.AsSpan().IndexOfAny("[]~!\\#$%^&*()=+|/:;?\"<>',@ ") >= 0;

    static bool Refuse([TextId] int reason)
    {
        S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_2(VynStringTable.Get(reason), Color.White);
        return false;
    }
}
