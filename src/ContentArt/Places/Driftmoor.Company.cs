using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>The vagabonds' company around their fire, and the ship that a flood left there. Another recipe makes the people.</summary>
sealed partial class Driftmoor
{
    /// <summary>The place of the ship, behind the fire for players who arrive.</summary>
    static readonly Vector2 ship = new(-21, 27);

    /// <summary>The vagabonds' things, in metres from the fire to the east and to the north.</summary>
    static readonly (string Model, float X, float Z, float Yaw)[] belongings =
    [
        ("Rug 1", -6.4f, -4.4f, 40), ("Rug 3", 6.8f, 6.4f, 300), ("Tea table", 6.8f, 6.4f, 0), ("Rug 2", 16.5f, 5.6f, 250), ("Goods", 18, 6.4f, 250),
        ("Stores", 15.6f, 8, 210), ("Firewood", 2.6f, 3.4f, 30), ("Firewood", -3.6f, 3.8f, 120), ("Drum", -15, -10, 70), ("Rack", -18, -6, 80),
        ("Dummy", -19, -11, 60), ("Dummy", -21, -8, 90), ("Well", -26, 12, 20), ("Cart", 24, -14, 120), ("Stores", 22, -16, 30),
        ("Haystack", 36, 26, 0), ("Firewood", -34, -10, 240), ("Haystack", -38, -18, 0), ("Goods", -22, 15, 200), ("Cart", -46, 4, 70),
        ("Boat", -12, 34, 60), ("Boat", -33, 25, 150), ("Boat", 26, 20, 300), ("Boat", 40, -20, 20), ("Boat", -41, -24, 110), ("Boat", 11, -30, 75),
    ];

    /// <summary>Adds the ship, boards and ribs of it in the moor, and boats.</summary>
    void AddShip()
    {
        place.Model("Ship", Seashore.Wreck().Occlude(2, 0.5f)).WithBox(Solid.Building, new(0, 2, 0.5f), new(7, 6, 14));
        Stand("Ship", ship, 118, 1.5f, sunk: 0.6f);
        place.Model("Boat", Furniture.Boat().Occlude(1, 0.5f)).WithBox(Solid.Obstacle, new(0, 0.5f, 0), new(1.6f, 1.4f, 5));
    }

    void AddCompany()
    {
        Gather(At(-6.4f, -4.4f), 130, ("Musician", 0, 0, 0), ("Listener", 1.35f, 0.75f, 205), ("Small listener", 1.5f, -0.35f, 170),
            ("Onlooker", 0.9f, -1.7f, 130));
        Gather(At(6.8f, 6.4f), 331.4f, ("Tea drinker", 1.12f, 0, 180));
        Gather(At(6.8f, 6.4f), 211.4f, ("Teller", 1.12f, 0, 180));
        Gather(At(-2.6f, 5.6f), 160, ("Reveller", 0, 0, 0), ("Companion", 0.02f, -0.43f, 0), ("Toper", 1.3f, 1, 230));
        Gather(At(-14.6f, -4.6f), 20, ("Pupil", -0.95f, 0, 0), ("Elder pupil", 0.95f, 0, 180), ("Onlooker", 0.3f, 1.9f, 255),
            ("Listener", -0.9f, 1.8f, 290),
            ("Talker", 1.3f, 1.6f, 240));
        Gather(At(16.5f, 5.6f), 240, ("Hawker", 0, -0.7f, 0), ("Haggler", 1.6f, -0.4f, 175), ("Giggler", 1.5f, 0.5f, 200));
        Gather(At(-23.6f, 9.6f), 100, ("Wayfarer", 0, 0, 30), ("Housewife", 0.9f, 0.8f, 215), ("Day labourer", 1.1f, -0.6f, 290));

        Vector2 At(float x, float z) => Middle + new Vector2(x, z);
    }
}
