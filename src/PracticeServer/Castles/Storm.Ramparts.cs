namespace Vantor.PracticeServer;

/// <summary>
/// Ramparts lead from cliff to cliff, and nobody gets through but by a gate that stands open or where a wall has fallen. Their walk is reached by
/// stairs from within, and from there one can leap down on either side.
/// </summary>
sealed partial class Storm
{
    /// <summary>Metres from the foot of a rampart up to its walk, and from its middle to where a gatehouse ends.</summary>
    const float HeightOfWalk = 9, Depth = 6.5f;

    enum Side { Outside, Within, OnWalk }

    /// <summary>Whether a rampart or the prison's door lies between two places, and what stands there is shut.</summary>
    public bool Bars(Vector3 from, Vector3 to)
    {
        foreach (var rampart in ramparts)
            if (SideOf(from, rampart[0]) is var before && SideOf(to, rampart[0]) is var after && before != after
                && before != Side.OnWalk && (before, after) != (Side.Within, Side.OnWalk) && NearestTo(Crossing(from, to, rampart[0]), rampart).Bars)
                return true;
        var door = Gate(CastlePlan.Prison);
        return door.Bars && from.Z < door.Place.Z != to.Z < door.Place.Z && MathF.Abs(Crossing(from, to, door) - door.Place.X) < WidthOfDoor / 2
            && Math.Max(from.Y, to.Y) < door.Place.Y + HeightOfBars;
    }

    /// <summary>Metres of the prison's door and bars. The yard is open above, so one can leap over them.</summary>
    const float WidthOfDoor = 9.5f, HeightOfBars = 5;

    /// <summary>Gates and walls by the rampart to which they belong.</summary>
    CastlePart[][] ramparts = [];

    void FindRamparts() => ramparts = [.. parts.Skip(Keeps).SkipLast(1).GroupBy(static part => part.Place.Z).Select(static line => line.ToArray())];

    static Side SideOf(Vector3 place, CastlePart rampart) =>
        MathF.Abs(place.Z - rampart.Place.Z) < Depth && place.Y > rampart.Place.Y + HeightOfWalk - 1 ? Side.OnWalk
            : place.Z < rampart.Place.Z ? Side.Outside : Side.Within;

    /// <returns>How far in the east a straight way crosses the line of a rampart.</returns>
    static float Crossing(Vector3 from, Vector3 to, CastlePart rampart) =>
        from.X + (to.X - from.X) * Math.Clamp((rampart.Place.Z - from.Z) / (to.Z - from.Z), 0, 1);

    static CastlePart NearestTo(float x, CastlePart[] rampart) => rampart.MinBy(part => MathF.Abs(part.Place.X - x))!;
}
