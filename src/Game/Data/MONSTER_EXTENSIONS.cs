namespace Vantor.Game;

/// <summary>Whose side a monster is on.</summary>
public static class MONSTER_EXTENSIONS
{
    /// <summary>The tribe of a guard or a holy stone, 4 for the vagabonds; 0 for any other monster.</summary>
    public static int GetMonsterTribe(int monsterIndex) => S03_DATA_OBJECT.Instance.GetMonsterMainType(monsterIndex) switch
    {
        >= 6 and <= 9 and var type => type - 5,
        >= 12 and <= 15 and var type => type - 11,
        _ => 0,
    };
}
