/*
 * Fills one row of the character ranking from an entry and its place, skipping widgets that are
 * not set. The people is settled first, because name and mark both depend on it.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>A character in the ranking, with the mark of its guild or else that of its people.</summary>
public sealed class UIRankPlayerItem : Component
{
    static readonly Color ownColor = Color.FromBytes(240, 200, 96);

    public Label? Lb_ItemName, Lb_Lv, Lb_Power, Lb_Rank;
    public Sprite? Sp_Rank, Sp_Amblem, Sp_GuildMark;

    public void Set_PlayerItem(in RANK_AVATAR_INFO_FACTOR entry, int rank)
    {
        // A nonzero mTribe_2 overrides mTribe_1: with 1 and 3 the row counts as Vagabond, not as
        // people 3.
        var tribe = entry.mTribe_2 != 0 ? S15_GAME_DEF.Vagabond : entry.mTribe_1;
        // When CanViewVegabond returns true, the general text 12192 stands in place of the name.
        Lb_ItemName?.Text = CanViewVegabond(tribe) ? VynStringTable.Get(12192) : Label.Escape(entry.mAvatarName);
        // Compares the names of the records, not the text shown, so the player's own row is lit
        // even where text 12192 replaces the name.
        Lb_ItemName?.Color = entry.mAvatarName == CurrentAvatar.mAvatarName ? ownColor : Color.White;
        Lb_Lv?.Text = LevelAndRank(entry.mLevel);
        Lb_Power?.Text = Format.Text("{0:n0}", entry.mFightingPower);
        if (entry.mGuildName != "") ShowGuildMark(Sp_Amblem, Sp_GuildMark, tribe, entry.mMarkSort, entry.mMarkColor);
        else
        {
            Sp_Amblem?.SpriteName = "UI_IMG_WEAPON_BG";
            Sp_GuildMark?.SpriteName = Get_TribeSpriteName(tribe);
            // Set outright, since a row that is filled again may still have the colour of an
            // earlier entry.
            Sp_GuildMark?.Color = Color.White;
        }
        ShowRank(Sp_Rank, Lb_Rank, rank, $"{rank}");
    }
}
