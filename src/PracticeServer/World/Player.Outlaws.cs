namespace Vantor.PracticeServer;

/// <summary>
/// Outlaws strike whom they like, also their own people. Then everybody may strike them for a while, without being one; and whoever
/// killed is wanted until he has died as often.
/// </summary>
sealed partial class Player
{
    const int SecondsOfAnger = 20;

    /// <summary>Seconds since he struck the first innocent one.</summary>
    float anger;

    public void Handle(in OutlawStateRequest request)
    {
        Info.mOutlawState = request.State == 0 ? 0 : 1;
        TellOutlaw();
        Tell(new OutlawStateAnswer());
    }

    void TellOutlaw()
    {
        ref var look = ref Self.Look;
        (look.mOutlawState, look.mOutlawPoint, look.mOutlawReadyState, look.mOutlawReadyTime) =
            (Info.mOutlawState, Info.mOutlawPoint, Info.mOutlawReadyState, Info.mOutlawReadyTime);
        Zone.Tell(Self, new ObjectOutlawMessage
        {
            ObjectSort = Self.Sort, ObjectIndex = Self.Index, UniqueNumber = Self.Unique,
            KillPoint1 = Info.mKillPlayerPoint[0], KillPoint2 = Info.mKillPlayerPoint[1], OutlawState = look.mOutlawState,
            OutlawPoint = look.mOutlawPoint, ReadyState = look.mOutlawReadyState, ReadyTime = look.mOutlawReadyTime,
        });
    }

    static bool IsOutlaw(Person one) => one.Look is not { mOutlawState: 0, mOutlawPoint: 0, mOutlawReadyState: 0 };

    /// <summary>Whether somebody is one of his own people who has done nothing.</summary>
    bool IsInnocent(Person other) => !IsOutlaw(other) && Self.Meeting is not Duel && Storm.Of(Zone) is null
        && other.Look.GetTribe_Look() == Info.GetTribe_Look() && !IsEnemyOf(other);

    /// <summary>Notes that the character has struck an innocent one.</summary>
    void Anger(bool hasKilled)
    {
        if (Info.mOutlawReadyState == 0) anger = 0;
        var time = (int)anger + SecondsOfAnger;
        if (!hasKilled && Info.mOutlawReadyState != 0 && Info.mOutlawReadyTime == time) return;
        (Info.mOutlawReadyState, Info.mOutlawReadyTime) = (1, time);
        if (hasKilled) Info.mOutlawPoint++;
        TellOutlaw();
    }

    void CalmDown(float seconds)
    {
        if (Info.mOutlawReadyState == 0 || (anger += seconds) < Info.mOutlawReadyTime) return;
        (Info.mOutlawReadyState, Info.mOutlawReadyTime) = (0, 0);
        TellOutlaw();
    }

    /// <summary>Atones for one of those whom the character killed, as he has died.</summary>
    void Atone()
    {
        if (Info.mOutlawPoint == 0) return;
        Info.mOutlawPoint--;
        TellOutlaw();
    }
}
