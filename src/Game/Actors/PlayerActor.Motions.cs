namespace Vantor.Game;

/// <summary>Which clip belongs to which motion.</summary>
public sealed partial class PlayerActor
{
    /// <summary>Most motions have a clip of their number; those on an animal depend on the animal or the weapon.</summary>
    public static string GetMotionName(int tribe, int gender, int motionIndex, int weaponIndex, int vehicleType)
    {
        return motionIndex switch
        {
            102 or 103 or 115 or 116 or 122 => Riding(1),
            39 when vehicleType != 0 => Riding(1),
            104 => Riding(2),
            108 => Riding(3),
            107 or >= 117 and <= 121 => Riding(4),
            105 or 123 or 124 => Fighting(3),
            106 or 125 => Fighting(4),
            _ => $"A_{motionIndex:D3}",
        };

        string Riding(int number) => $"A_{tribe:D2}_{gender:D2}_{number:D3}_{vehicleType:D3}";

        string Fighting(int number) => $"A_{tribe:D2}_{gender:D2}_{weaponIndex * 2 + number:D3}";
    }
}
