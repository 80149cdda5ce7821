namespace Vantor.Game;

/// <summary>A popup with the members of the guild. Its rows, which come from a layout of their own, go round.</summary>
public abstract class GuildMemberPopup<T>(string rowLayout) : UISubPopupBase where T : GuildMemberData, new()
{
    const int Rows = 6, RowsInView = 4;

    public ScrollView? scrollView;
    public WrapList? wrapContent;

    readonly List<SceneObject> rows = [];

    protected static ref G_GUILD_INFO Guild => ref S01_GLOBAL_OBJECT.Instance.mG_GUILD_INFO;

    /// <summary>The members in the order in which they are shown.</summary>
    protected List<T> Members { get; private set; } = [];

    protected override void Enabled()
    {
        base.Enabled();
        Listen(BCMsgID.SERVER_R_GUILD_MEMBER_SUCCESS, ReadMembers);
        Listen(BCMsgID.SERVER_R_GUILD_EXPEL, Close);
    }

    public void Init()
    {
        if (wrapContent is null) return;
        wrapContent.FillRow = OnInitializeRow;
        for (var i = 0; i < Rows; i++)
        {
            if (AssetLoad.CreateUIPrefabLoad(rowLayout) is not { } row) return;
            row.Name = $"{i}";
            UtilitySetting.AttachObj(row, wrapContent.Object);
            row.LocalPosition = new(0, -i * wrapContent.RowSize, 0);
            rows.Add(row);
        }
        ReadMembers();
        StartRoutine(AskForMembers());
    }

    /// <summary>Asks for the members. Whatever else the server is asked comes first.</summary>
    static IEnumerator<Wait> AskForMembers()
    {
        yield return Wait.Until(static () => !Network.mWaitForPacketResult);
        if (!Network.T_GUILD_MEMBER()) Global.SHOW_MESSAGE_1(10663);
    }

    /// <summary>Reads the members anew, as the guild's record may have changed.</summary>
    protected virtual void ReadMembers()
    {
        Members = GuildMemberData.Of<T>(Guild);
        if (wrapContent is null) return;
        (wrapContent.LowestIndex, wrapContent.HighestIndex) = (1 - Members.Count, 0);
        foreach (var row in rows) row.Get<DragHandle>()?.IsEnabled = Members.Count > RowsInView;
        wrapContent.SortByNameAndWrap();
        scrollView?.Rewind();
    }

    /// <param name="realIndex">0 is the first member, -1 the next.</param>
    void OnInitializeRow(SceneObject row, int wrapIndex, int realIndex)
    {
        var member = Members.ElementAtOrDefault(-realIndex);
        row.IsActive = member is not null;
        if (member is not null) Fill(row, member);
    }

    protected abstract void Fill(SceneObject row, T member);

    /// <summary>Shows the members as they are now, where the list stands.</summary>
    protected void UpdateRows()
    {
        foreach (var row in rows)
            if (row.IsActive) Redraw(row);
    }

    protected abstract void Redraw(SceneObject row);

    public void OnClickCloseButton() => Close();
}
