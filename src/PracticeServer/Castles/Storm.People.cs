namespace Vantor.PracticeServer;

/// <summary>The people of a castle. Its three kinds of offices have a number for each castle.</summary>
sealed partial class Storm
{
    const int Merchant = 451, Warden = 454, KnowsTheWay = 457, GateKeeper = 460;

    /// <summary>The castle's people with their places, in metres, and the degrees to which they look.</summary>
    static readonly (int Person, float X, float Y, float Z, float Front)[] people =
    [
        (Merchant, 3.5f, 1, -53, 310), (KnowsTheWay, -15, 1, -50, 90), (Warden, 13, 21, 150, 270),
        (GateKeeper, 9, 1, -77, 300), (GateKeeper, -58, 1, 37, 120), (GateKeeper, 58, 1, 37, 240), (GateKeeper, 12, 11, 115, 300),
    ];

    void Settle()
    {
        foreach (var (person, x, y, z, front) in people) Stand(person + castle, new(x, y, z), front);
        Stand(PersonNumber.HiresGateGuards, new(9, 1, -42), 270);
        Stand(PersonNumber.HiresWallGuards, new(-9, 1, -42), 90);
        seat = Stand(PersonNumber.SpeaksForSeat + castle, CastlePlan.Seat, 180);
    }

    Townsperson Stand(int number, Vector3 place, float front)
    {
        var person = new Townsperson(number, ground.Below(place, reach: 6) ?? place, front);
        Zone!.Add(person);
        return person;
    }
}
