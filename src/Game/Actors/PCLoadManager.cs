namespace Vantor.Game;

/// <summary>Dresses those who come into view, a part for each in a frame, so that a crowd never holds the picture.</summary>
public sealed class PCLoadManager : Component
{
    // Seconds of real time: how late in a frame a step of dressing may begin, so that a slow one still ends within 20 ms, and how much is there for
    // it in any case. Where a frame takes long anyway, that is a share of it.
    const float LatestStep = 0.012f, ShortestPass = 0.003f, ShareOfFrame = 0.1f;

    static PCLoadManager? instance;

    readonly List<PlayerActor> mPendingList = [];

    /// <summary>Lets one outfit be read at a time: a crowd that reads all its clothes at once would take the machine away from the frames.</summary>
    readonly SemaphoreSlim reader = new(1);

    volatile bool isOver;

    /// <summary>Seconds that the last frame had cost when people were dressed.</summary>
    float passEnd;

    public static PCLoadManager Instance => SceneServices.Get(ref instance);

    public static bool IsValid() => instance.Exists();

    public static void ExplicitInit() => _ = Instance;

    /// <summary>How many are not dressed yet.</summary>
    public int Waiting => mPendingList.Count;

    public void AddPC(PlayerActor? pa)
    {
        if (pa is not null && !mPendingList.Contains(pa)) mPendingList.Add(pa);
    }

    /// <summary>Has assets read beside the frames, so that loading them later takes no time. Whoever asked first comes first.</summary>
    /// <param name="loads">Each loads one, on another thread.</param>
    public IOperation ReadAhead(IReadOnlyList<Action> loads) => new Pending<object>(async _ =>
    {
        await reader.WaitAsync();
        try
        {
            for (var i = 0; i < loads.Count && !isOver; i++) loads[i]();
        }
        finally { reader.Release(); }
        return loads;
    });

    /// <summary>Ends all reading, as the scene, and maybe the program, has ended.</summary>
    protected override void Destroyed()
    {
        isOver = true;
        reader.Wait();
        reader.Release();
    }

    protected override void Step()
    {
        if (mPendingList.Count > 0) LoadPendingPC();
        passEnd = Clock.FrameCost;
    }

    void LoadPendingPC()
    {
        var whatFollows = Clock.LastCost - passEnd;
        var end = Math.Max(LatestStep - whatFollows, Clock.FrameCost + Math.Max(ShortestPass, Clock.LastCost * ShareOfFrame));
        for (var i = 0; i < mPendingList.Count;)
        {
            if (!mPendingList[i].Exists() || mPendingList[i].LoadModel()) mPendingList.RemoveAt(i);
            else if (Clock.FrameCost > end) return;
            else i++;
        }
    }
}
