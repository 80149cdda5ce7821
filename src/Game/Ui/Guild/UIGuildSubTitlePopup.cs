/*
 * Keeps the choice as IsSelected on the member objects, which the rows draw and change, and passes
 * the chosen names to the input popup.
 */
namespace Vantor.Game;

/// <summary>Chooses the members who are to have a title, the same for all of them.</summary>
public sealed class UIGuildSubTitlePopup() : GuildMemberPopup<GuildSubTitleInfo>("UIGuildSubTitleItem")
{
    protected override void Fill(SceneObject row, GuildSubTitleInfo member) => row.Get<UIGuildSubTitleItem>()?.SetItemInfo(member);

    protected override void Redraw(SceneObject row) => row.Get<UIGuildSubTitleItem>()?.UpdateUI();

    public void OnClickAllSelectMembers() => Select(true);

    public void OnClickAllSelectCancel() => Select(false);

    void Select(bool isSelected)
    {
        foreach (var member in Members) member.IsSelected = isSelected;
        UpdateRows();
    }

    public void OnClickSelectMembers()
    {
        // A new list of names, because the input popup removes each one as its title is requested;
        // Members stays untouched. With nobody chosen, no popup opens.
        List<string> chosen = [.. Members.Where(static member => member.IsSelected).Select(static member => member.Nickname)];
        if (chosen.Count > 0) UIController.Create<UIGuildSubTitleInputPopup>("UIGuildSubTitleInputPopup")?.Init(chosen);
    }
}
