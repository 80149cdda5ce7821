namespace Vantor.Game;

/// <summary>Dresses those who come into view, a part for each in a frame, so that a crowd never holds the picture.</summary>
public sealed class PCLoadManager : Component
{
    const float LongestPass = 0.02f;                             // seconds of real time

    static PCLoadManager? instance;

    readonly List<PlayerActor> mPendingList = [];

    public static PCLoadManager Instance => SceneServices.Get(ref instance);

    public static bool IsValid() => instance.Exists();

    public static void ExplicitInit() => _ = Instance;

    public void AddPC(PlayerActor? pa)
    {
        if (pa is not null && !mPendingList.Contains(pa)) mPendingList.Add(pa);
    }

    protected override void Step()
    {
        if (mPendingList.Count > 0) LoadPendingPC();
    }

    void LoadPendingPC()
    {
        var start = Clock.RealTime;
        for (var i = 0; i < mPendingList.Count;)
        {
            if (!mPendingList[i].Exists() || mPendingList[i].LoadModel()) mPendingList.RemoveAt(i);
            else if (Clock.RealTime - start > LongestPass) return;
            else i++;
        }
    }
}
