/*
 * Turns the applicant slots of the guild's record into a list without gaps or repeated names,
 * which the list view draws through callbacks. Init hands those over, so it comes before the first
 * Reset. Each Reset builds the list again from the record and then refreshes the rows.
 */
namespace Vantor.Game;

/// <summary>The applicants, in the order of their places in the guild's record.</summary>
public sealed class UIGuildPermitPlayerScrollView : Component
{
    sealed record PermitPlayerList(string Nickname, int Level);

    public UIListView ListView = new() { E_UI_DetilType = GlobalEnumList.E_UI_DETAIL_TYPE.E_GUILD_PERMIT_PLAYER };

    /// <summary>The text that says that there is nobody.</summary>
    public SceneObject? Obj_EmptyList;

    readonly List<PermitPlayerList> listPermitPlayer = [];

    public void Init()
    {
        (ListView.OnGetItemCount, ListView.OnUpdateItem) = (() => listPermitPlayer.Count, OnUpdateItem);
        ListView.Init(0);
    }

    public void Reset()
    {
        ref readonly var guild = ref S01_GLOBAL_OBJECT.Instance.mG_GUILD_INFO;
        listPermitPlayer.Clear();
        for (var slot = 0; slot < guild.mPermitNameInfo.Length; slot++)
        {
            if (guild.mPermitNameInfo[slot] == "") continue;
            var applicant = new PermitPlayerList(guild.mPermitNameInfo[slot], guild.mPermitLevelInfo[slot]);
            var known = listPermitPlayer.FindIndex(other => other.Nickname == applicant.Nickname);
            // A name met again replaces its earlier entry: slots A 10, empty, B 12, A 11 give A
            // 11, B 12. The later level wins, the first place stays.
            if (known >= 0) listPermitPlayer[known] = applicant;
            else listPermitPlayer.Add(applicant);
        }
        Obj_EmptyList?.IsActive = listPermitPlayer.Count == 0;
        ListView.Refresh(0);
    }

    void OnUpdateItem(int index, SceneObject row)
    {
        if (listPermitPlayer.ElementAtOrDefault(index) is { } applicant)
            row.Get<UIGuildPermitPlayerItem>()?.SetItem(applicant.Nickname, applicant.Level);
    }
}
