using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>A letter as it is listed.</summary>
/// <param name="Index">Its place in the mailbox.</param>
/// <param name="SendTime">Tells it from another one in the same place.</param>
public sealed record UIMailItemInfo(int Index, int SendTime, string Title, int ItemIndex, int ItemCount)
{
    const int MinutesOfDay = 24 * 60;

    /// <summary>Whole minutes until the letter is gone.</summary>
    public int RemainTime { get; private init; }

    public string ItemName => S03_DATA_OBJECT.Instance.GET_NAME_WITH_ITEM_DATA(ItemIndex);

    public string RemainText => VynStringTable.Get(10805, RemainTime / MinutesOfDay, RemainTime % MinutesOfDay / 60, RemainTime % 60);

    public bool Equals(UIMailItemInfo? other) =>
        other is not null && (Index, SendTime, ItemIndex, ItemCount) == (other.Index, other.SendTime, other.ItemIndex, other.ItemCount);

    public override int GetHashCode() => HashCode.Combine(Index, SendTime, ItemIndex, ItemCount);

    /// <returns>Null for one that is another character's, or has run out.</returns>
    public static UIMailItemInfo? Of(int place, in MAILBOX_FACTOR mail)
    {
        if (string.IsNullOrEmpty(mail.mSender) || string.IsNullOrEmpty(mail.mReceiver) || mail.mReceiver != CurrentAvatar.mAvatarName) return null;
        var left = (long)SetRemainTime(mail.mSendTime + mail.mLimitTime).TotalSeconds;
        if (left <= 0) return null;
        return new(place, mail.mSendTime, GetTitle(mail.mTitle, mail.mSender), mail.mItemIndex, mail.mItemDuplication)
            { RemainTime = (int)(left / 60) };
    }

    /// <summary>The title of a letter. Who sends rewards is named by a tag; everybody else writes for a place in the ranking.</summary>
    public static string GetTitle(string title, string sender) => sender switch
    {
        "[GUILD_RAID]" => VynStringTable.Get(10799),
        "[GM_REWARD]" => "[GM]",
        "[ANIMAL_BOSS]" => VynStringTable.Get(10800),
        "[EVENT_001]" => VynStringTable.Get(10801),
        "[GUILD_GOLD_BOX]" => VynStringTable.Get(10802),
        "[EVENT_002]" => VynStringTable.Get(12005),
        "[EVENT_003]" => VynStringTable.Get(12228),
        _ => VynStringTable.Get(10803, title switch { "2" => "2~5", "3" => "6~20", "4" => "21~50", "5" => "51~100", _ => Label.Escape(title) }),
    };
}
