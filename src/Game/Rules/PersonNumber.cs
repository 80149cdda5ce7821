namespace Vantor.Game;

/// <summary>People who are not like others. Rules know them by their numbers, which go on from castle to castle and from town to town.</summary>
public static class PersonNumber
{
    public const int SpeaksForSeat = 463, HiresGateGuards = 466, HiresWallGuards = 467, NoticeBoard = 470;

    /// <summary>Whether somebody stands in each town, such as the crier of the fair.</summary>
    public static bool IsInAllTowns(int person) => person is 425 or 427 or 428 or 468 or 469;

    /// <summary>Whether somebody is the one near whom one takes the seat of a castle.</summary>
    public static bool IsAtSeat(int person) => person is >= SpeaksForSeat and < HiresGateGuards;

    public static bool HiresGuards(int person) => person is HiresGateGuards or HiresWallGuards;

    /// <summary>Whether somebody is a board where vagabonds sign.</summary>
    public static bool IsNoticeBoard(int person) => person is >= NoticeBoard and < NoticeBoard + 3;
}
