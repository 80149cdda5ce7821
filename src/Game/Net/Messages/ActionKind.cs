namespace Vantor.Game;

/// <summary>
/// What a character does: the numbers of <see cref="G_ACTION_INFO.mIndex"/>. Where each of the three weapons has an action of its own, the
/// name stands for the first weapon's, and the other two follow it.
/// </summary>
public static class ActionKind
{
    // Actions on foot. The unarmed stand as their level lets them.
    public const int Appears = 1, Stands = 2, StandsAsExpert = 100, StandsAsMaster = 101, StandsArmed = 3, Runs = 6, RunsArmed = 7, Sprints = 50,
        TreadsWater = 109, Swims = 110, Teleports = 112;

    // Actions with the weapon. Each weapon has three blows, four numbers apart, and ten skills.
    public const int Draws = 10, Sheathes = 13, FirstBlow = 16, LastBlow = 26, Blocks = 28, FirstAttackSkill = 66, LastAttackSkill = 95;

    // What others do to the character.
    public const int Thrown = 31, Held = 32, Dies = 33;

    // Gestures and labours
    public const int Kneels = 34, StaysKneeling = 35, Tinkers = 36, Succeeds = 37, Fails = 38, Reaches = 39, Drinks = 40, IsRefreshed = 41,
        SitsDown = 42, Sits = 43, StandsUp = 44, Greets = 45, SignsCharge = 46, Cheers = 47, Works = 111;

    // Other skills
    public const int BeginsMeditation = 48, Meditates = 49, HoldsFast = 56, SetsFree = 57, CallsParty = 58, PartyStance = 59, PartySkill = 60,
        RaisesDamage = 61, Protects = 62, StrengthensWeapon = 63;

    // Jumps
    public const int LongJumpStarts = 51, LongJumpRises = 52, LongJumpFloats = 53, LongJumpFalls = 54, LongJumpLands = 55,
        ShortJumpStarts = 96, ShortJumpRises = 97, ShortJumpFalls = 98, ShortJumpLands = 99;

    // Before the seat of a castle, to take it
    public const int StepsBeforeSeat = 113, StandsBeforeSeat = 114;

    // Actions in the saddle. Attack skills there are one of two kinds; the third weapon shoots.
    public const int AppearsMounted = 102, SitsMounted = 103, Rides = 104, StrikesMounted = 105, SecondSkillMounted = 106, WorksMounted = 107,
        DiesMounted = 108, HeldMounted = 115, SitsUp = 116, RaisesDamageMounted = 117, ProtectsMounted = 118, StrengthensWeaponMounted = 119,
        TeleportsMounted = 122, FirstSkillMounted = 123, FirstShotMounted = 124, SecondShotMounted = 125;

    /// <summary>The highest number. Those from 126 to 139 belong to motions that are no actions.</summary>
    public const int Last = SecondShotMounted;

    public static bool IsStanding(int action) => action is >= Stands and < Runs or StandsAsExpert or StandsAsMaster;

    public static bool IsRunning(int action) => action is >= Runs and < Draws or Sprints;

    /// <summary>Whether an action is one of the blows; the numbers between those of two weapons are nothing.</summary>
    public static bool IsBlow(int action) => action is >= FirstBlow and <= LastBlow && (action - FirstBlow) % 4 < 3;

    public static bool IsAttackSkill(int action) => action is >= FirstAttackSkill and <= LastAttackSkill;

    /// <summary>Whether an action belongs to a long jump, from its start until the feet touch the ground.</summary>
    public static bool IsLongJump(int action) => action is >= LongJumpStarts and <= LongJumpFalls;

    public static bool IsShortJump(int action) => action is >= ShortJumpStarts and <= ShortJumpLands;

    public static bool IsBeforeSeat(int action) => action is StepsBeforeSeat or StandsBeforeSeat;
}
