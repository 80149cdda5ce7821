namespace Vantor.Game;

/// <summary>The list of game servers.</summary>
public sealed partial class S02_NETWORK_OBJECT
{
    /// <summary>How many entries of the list of game servers count.</summary>
    public int mTOTAL_LOCATE_INFO_NUM { get; private set; }

    public LOCATE_INFO[] mLOCATE_INFO { get; } = new LOCATE_INFO[LocateQuery.MostServers];

    void PrepareLocateInfo()
    {
        for (var i = 0; i < mLOCATE_INFO.Length; i++) mLOCATE_INFO[i].Initialize();
    }

    /// <summary>
    /// Asks the locate server for the list. After a failure the old list stays, but none of it counts.
    /// </summary>
    /// <param name="done">Gets a result of <see cref="LocateAnswer"/>.</param>
    public IEnumerator<Wait> GetLocateInfo_2(Action<int> done)
    {
        mTOTAL_LOCATE_INFO_NUM = 0;
        using var query = LocateQuery.Start(S00_APP_DEF.FindLocateAddress, S00_APP_DEF.Settings.LocatePort);
        yield return Wait.For(query);

        var answer = query.Result ?? new(LocateAnswer.ConnectionFailed, []);
        if (answer.Result is LocateAnswer.Success or LocateAnswer.NoServers) Take(answer.Servers);
        done(answer.Result);
    }

    void Take(IReadOnlyList<LOCATE_INFO> servers)
    {
        for (var i = 0; i < mLOCATE_INFO.Length; i++)
        {
            mLOCATE_INFO[i] = default;
            mLOCATE_INFO[i].Initialize();
            if (i < servers.Count) mLOCATE_INFO[i].Assign(servers[i]);
        }
        mTOTAL_LOCATE_INFO_NUM = servers.Count;
    }
}
