using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>
/// Traders from the town before the first arch, and others who lead their camels through it. Another recipe makes people and animals.
/// </summary>
sealed partial class RedCanyon
{
    /// <summary>The camp: metres ahead of the portal and to the left, and degrees.</summary>
    static readonly (string Model, float Ahead, float Aside, float Turn)[] camp =
    [
        ("Cart", 36, 9.5f, 150), ("Cart", 47, -10, 200),
        ("Awning", 62, -15, 24), ("Great tent", 55, -24, 60), ("Tent", 66, -25, 20), ("Awning", 50, 14, 300),
        ("Goods", 58, -11, 60), ("Stores", 57, -17, 20), ("Goods", 29.5f, -13.5f, 30), ("Stores", 34, -13, 330),
        ("Standard 1", 50, -7.4f, 0), ("Standard 1", 50, 7.4f, 0), ("Standard 2", 61, -20, 20), ("Standard 2", 31, -15.5f, 20),
    ];

    /// <summary>The people and camels before the awnings.</summary>
    static readonly (string Who, float Ahead, float Aside, float Turn)[] traders =
        [("Hawker", 45.5f, 11.5f, 20), ("Haggler", 44, 10.6f, 200), ("Guide", 57, -13, 10), ("Gazer", 55.5f, -12.2f, 190),
            ("Resting camel", 37, -16, 70), ("Resting camel", 41, -17.5f, 120)];

    /// <summary>
    /// The place of the fire, in metres ahead of the portal and to the left, and the people around it: degrees from the portal's side, and metres
    /// from the flames.
    /// </summary>
    static readonly Vector2 fire = new(19, -7.8f);

    static readonly (string Who, float Degrees, float Away)[] atFire =
        [("Musician", 165, 1.9f), ("Listener", 95, 1.8f), ("Small listener", 62, 1.9f), ("Onlooker", 215, 2.5f), ("Talker", 262, 2.3f)];

    /// <summary>The caravan's way, out on the right of the road and back on the left, in metres ahead of the portal and to the left.</summary>
    static readonly Vector2[] track =
        [new(23, -2.3f), new(46, -3), new(64, -3.2f), new(84, -3), new(104, -4), new(114, 0), new(104, 4), new(84, 3),
            new(64, 3.4f), new(46, 3.2f), new(23, 2.5f)];

    /// <summary>The number of loads that the other recipe makes.</summary>
    const int Loads = 3;

    static readonly string[] train = ["Standard bearer", "Camel", "Camel", "Camel", "Porter", "Camel", "Camel", "Gardener"];

    /// <summary>The trodden ground around the fire and before the awnings.</summary>
    Vector2[] Yards => field ??= [.. new[] { fire, new(46, 11), new(57, -14) }.Select(spot => Spot(roads[0], spot.X, spot.Y).At)];

    protected override float ToTrodden(Vector2 point) => Math.Min(toRoad.At(point), Yards.Min(yard => Vector2.Distance(point, yard)) - 4.6f);

    void AddCaravan()
    {
        Color red = new(0.80f, 0.24f, 0.16f), blue = new(0.20f, 0.46f, 0.52f);
        place.Model("Awning", Caravan.Awning(red).Occlude(2, 0.5f)).WithBox(Solid.Obstacle, new(0, 1, -0.6f), new(8, 3, 3.6f));
        place.Model("Great tent", Camp.Tent(3.8f, red).Occlude(2, 0.4f)).WithBox(Solid.Obstacle, new(0, 1, 0), new(6, 4, 6));
        place.Model("Tent", Camp.Tent(2.8f, blue).Occlude(2, 0.4f)).WithBox(Solid.Obstacle, new(0, 1, 0), new(4.4f, 4, 4.4f));
        AddPost("Standard 1", Caravan.Standard(red), 0.3f, 6);
        AddPost("Standard 2", Caravan.Standard(blue), 0.3f, 6);
        AddFurniture("Cart", "Goods", "Stores");
        foreach (var (model, ahead, aside, turn) in camp)
            if (Spot(roads[0], ahead, aside) is var (at, yaw)) Stand(model, at, yaw + turn);
        AddTraders();
        AddTrain();
    }

    void AddTraders()
    {
        foreach (var (i, who) in traders.Select(static trader => trader.Who).Concat(atFire.Select(static guest => guest.Who)).Distinct().Index())
            place.Layout(who, $"<Object>{Playing(who, i)}</Object>");
        foreach (var (who, ahead, aside, turn) in traders)
            if (Spot(roads[0], ahead, aside) is var (at, yaw)) Stand(who, at, yaw + turn);

        var (middle, towardsPortal) = Spot(roads[0], fire.X, fire.Y);
        AddFire(middle);
        foreach (var (who, degrees, away) in atFire) Stand(who, Before(middle, towardsPortal + degrees, away), towardsPortal + degrees + 180);
    }

    /// <summary>Adds the caravan, which comes towards players who arrive, and never ends.</summary>
    void AddTrain()
    {
        Lead(track, begun: 0.93f, apart: 4.2f, train, Playing);
    }

    /// <summary>
    /// The layout of somebody who plays the clip of his name. A camel and its load move as one; neighbours differ in height, load and step.
    /// </summary>
    /// <param name="which">The place in the row.</param>
    static string Playing(string who, int which) => who is not ("Camel" or "Resting camel") ? Model(who, who, 0) : FormattableString.Invariant($"""
        <Object Name="{who}"><Object Scale="{0.90f + 0.06f * (which * 3 % 4)}">{Model("Camel", who, 0.37f * which)}{Model($"Load {which % Loads + 1}", who, 0.37f * which)}</Object></Object>
        """);

    protected override IEnumerable<(string Animal, float Ahead, float Aside, float Turn)> Herd =>
    [
        ("Watching 1", 37, 17, 180), ("Grazing 2", 41, 21, 115), ("Watching 2", 30, 12.5f, 40), ("Grazing 1", 43, -25, 215),
            ("Grazing 1", 70, -16, 120),
    ];
}
