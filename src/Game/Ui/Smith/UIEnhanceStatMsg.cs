/*
 * Shows the entries of ListStr one at a time, each as an "EnhanceMsg" prefab attached to this
 * object. Created starts the first line at the middle. When a line's rest is over,
 * UIEnhanceMsg.MovePosition broadcasts UI_Enhance_Create, and EnhanceCreate answers by moving
 * index on and sliding the next line up from below. The broadcast drives the sequence, so it ends
 * where no further line is made.
 */
namespace Vantor.Game;

/// <summary>Tells how several values changed, one after the other: a line comes up as the one before it floats away.</summary>
public sealed class UIEnhanceStatMsg : Component
{
    const float Below = -90, Rise = 85;

    public Grid? grid;

    readonly List<StatMsg> ListStr =
    [
        new() { Stat = 2000, ChangeStat = 200 }, new() { Stat = 3000, ChangeStat = 300 },
        new() { Stat = 4000, ChangeStat = 400 }, new() { Stat = 5000, ChangeStat = 500 },
    ];

    int index;

    protected override void Created() => StartRoutine(CoSetStatList());

    protected override void Enabled() => Listen(BCMsgID.UI_Enhance_Create, EnhanceCreate);

    protected override void Step()
    {
        if (Input.WasKeyPressed(Key.L)) StartRoutine(CoSetStatList());
    }

    /// <summary>Shows the line whose turn it is.</summary>
    public IEnumerator<Wait> CoSetStatList()
    {
        Show(from: Vector3.Zero, to: new(0, Rise, 0));
        yield break;
    }

    public void EnhanceCreate()
    {
        // With four entries, index goes from 0 to 3 on three broadcasts; the fourth stops here and
        // index stays on the last entry.
        if (index + 1 == ListStr.Count) return;
        index++;
        Show(from: new(0, Below, 0), to: Vector3.Zero)?.PlayForward();
    }

    PositionTween? Show(Vector3 from, Vector3 to)
    {
        // Without the prefab or its UIEnhanceMsg no timer is started, so no later broadcast comes
        // from this line.
        if (AssetLoad.CreateUIPrefabLoad("EnhanceMsg") is not { } shown || shown.Get<UIEnhanceMsg>() is not { } line) return null;
        VynGlue.AttachChild(shown, Object, from, Quaternion.Identity, Vector3.One);
        if (line.TweenP is { } way) (way.From, way.To) = (from, to);
        var change = ListStr[index];
        // The value before is taken as 100 less: a ChangeStat of 200 is told as a rise from 100 to
        // 200.
        line.SetMsg(change.Stat, change.ChangeStat - 100, change.ChangeStat);
        return line.TweenP;
    }

    public void GridRePosition() => grid?.ArrangeSoon();
}
