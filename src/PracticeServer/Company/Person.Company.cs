namespace Vantor.PracticeServer;

/// <summary>What people have to do with each other.</summary>
partial class Person
{
    /// <summary>What the person is busy with, together with somebody else; null when it is free.</summary>
    public Meeting? Meeting { get; set; }

    public virtual Party? Party { get; set; }

    /// <summary>Says something to the player behind it, if there is one.</summary>
    public virtual void Tell<T>(in T news) where T : struct, IReply { }

    public void TellCompany(Person partner, int sort, int result) =>
        Tell(new CommunityAnswer { Sort = sort, Result = result, ObjectIndex = partner.Index, UniqueNumber = partner.Unique });

    /// <summary>Shows everybody with whom the person is busy.</summary>
    /// <param name="step">Of a trade: 1 when it has laid out everything.</param>
    /// <param name="place">Of a duel.</param>
    public void ShowWith(Person partner, int state, int step = 0, Vector3 place = default)
    {
        (Look.mCommunityObjectInfo, Look.mCommunityObjectName) = ([state, step, partner.Index, partner.Unique], partner.Name);
        place.CopyTo(Look.mCommunityCoordInfo);
        TellState();
    }

    public void ShowAlone()
    {
        if (Look.mCommunityObjectInfo[0] == 0) return;
        (Look.mCommunityObjectInfo, Look.mCommunityObjectName) = ([0, 0, 0, 0], "");
        TellState();
    }

    void TellState() => Zone?.Tell(this, new ObjectCommunityMessage
    {
        ObjectIndex = Index, UniqueNumber = Unique, State = Look.mCommunityObjectInfo[0], Step = Look.mCommunityObjectInfo[1],
        PartnerIndex = Look.mCommunityObjectInfo[2], PartnerUnique = Look.mCommunityObjectInfo[3],
        Partner = Look.mCommunityObjectName, Place = new(Look.mCommunityCoordInfo),
    });
}
