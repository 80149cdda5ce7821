using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>What a castle's defenders hear of its gates, walls and keeps.</summary>
public sealed partial class InGameManager
{
    const int HalfDown = 2, Fallen = 4, WholeAgain = 5;

    /// <summary>Compares a monster's life with what it had, before it is taken over.</summary>
    public void CheckShowLifeMessage(EnemyActor monster, int presentLifeSize)
    {
        if (!Check_SiegeZone()) return;
        var state = Get_ShowLifeMessageState(ref monster.MonsterInfo, presentLifeSize);
        if (state == 0) return;
        var (kind, life) = (monster.MonsterInfo.mIndex, monster.MonsterInfo.mLifeInfo);
        if (CastlePlan.IsGate(kind) || CastlePlan.IsWall(kind))
        {
            if (state == HalfDown) monster.SetEnemyMesh(true);
            else if (state == WholeAgain || life[0] == life[1]) monster.SetEnemyMesh(false);
        }
        if (state == Fallen && CastlePlan.IsWall(kind)) progressInDestroySiegeWall(monster);
        if (state != WholeAgain && TextOf(kind, monster.GetCoord1(), state == Fallen) is not 0 and var text && Check_SiegeDefenseRelatedGuild())
            Global.SHOW_MESSAGE_3(VynStringTable.Get(text));
    }

    /// <summary>The news of a part of a castle: 1 to 3 when a quarter more is gone, 4 when nothing is left, 5 when it is whole again.</summary>
    public static int Get_ShowLifeMessageState(ref G_OBJECT_FOR_MONSTER prevMonster, int presentLifeSize)
    {
        var (most, before) = (prevMonster.mLifeInfo[0], prevMonster.mLifeInfo[1]);
        if (presentLifeSize == most) return WholeAgain;
        var (had, has) = ((float)before / most * 4, (float)presentLifeSize / most * 4);
        return had switch
        {
            > 3 => has <= 3 ? 1 : 0,
            > 2 => has <= 2 ? 2 : 0,
            > 1 => has <= 1 ? 3 : 0,
            > 0 => has <= 0 ? Fallen : 0,
            _ => 0,
        };
    }

    static int TextOf(int kind, Vector3 place, bool hasFallen)
    {
        const int beyondSecondRampart = 50, prison = 4;
        if (CastlePlan.IsKeep(kind)) return (place.Z > beyondSecondRampart ? 10201 : 10203) + (place.X > 0 ? 0 : 1) + (hasFallen ? 4 : 0);
        if (CastlePlan.IsWall(kind)) return hasFallen ? 10218 : 10217;
        return CastlePlan.IsGate(kind) && CastlePlan.NumberOfGate(kind) is not prison and var gate ? 10209 + 2 * gate + (hasFallen ? 1 : 0) : 0;
    }

    /// <summary>Brings out whoever stands on a wall that falls: defenders inside, others before it.</summary>
    static void progressInDestroySiegeWall(EnemyActor wall)
    {
        var x = wall.GetCoord1().X;
        if (x == 0 || !Check_SiegeInRange(x < 0 ? [-38.4f, -92, -23, -83.75f] : [23, -92, 38.4f, -83.75f])) return;
        var zone = Global.mZONE_NUMBER;
        S02_NETWORK_OBJECT.Instance.T_ZONE_1(Check_SiegeDefenseRelatedGuild(zone) ? ZoneMove.ToCastleDefence : ZoneMove.ToCastleAttack, zone, 0);
    }
}
