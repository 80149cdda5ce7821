using Vantor.ContentArt.Places;

namespace Vantor.ContentArt;

/// <summary>The colours that an hour and its weather give to everything.</summary>
/// <param name="High">The sky above.</param>
/// <param name="Low">The sky at the horizon, and what is very far.</param>
/// <param name="Glow">The air around the sun or the moon.</param>
/// <param name="Sun">The light that falls on things; brighter than white is allowed.</param>
/// <param name="Shade">What comes from all sides.</param>
/// <param name="Snow">How much of it lies where the ground is not too steep, up to 1.</param>
sealed record Daylight(Vector3 High, Vector3 Low, Vector3 Glow, Vector3 Disc, Vector3 Sun, Vector3 Shade, Vector3 Mist, Vector3 MistShade,
    Vector3 Rock, Vector3 DarkRock, Vector3 Leaf, Vector3 DarkLeaf, float Snow = 0)
{
    public static Vector3 Color(uint value) => new Vector3((value >> 16) & 255, (value >> 8) & 255, value & 255) / 255;
}

/// <summary>What a landscape shows, in metres. The painter stands over the origin and looks along z.</summary>
/// <param name="Eye">How high above the water he is.</param>
/// <param name="Horizon">Where it lies, as a share of the painting's height from the top.</param>
/// <param name="Lens">How far away things are shown as wide as the painting that are a metre wide.</param>
/// <param name="Disc">Where sun or moon stand and how large they are, as shares of width, height and height.</param>
/// <param name="Light">From where things are lit.</param>
/// <param name="Fog">How many metres the mist reaches up, and how thick it is.</param>
/// <param name="Woods">How much of the mountains trees cover.</param>
/// <param name="Sight">How far one sees.</param>
sealed record Vista(
    Daylight Hour, float Eye, float Horizon, float Lens, Vector3 Disc, Vector3 Light, Vector2 Fog, Crag[] Crags,
    float Woods = 0.4f, float Sight = 6000)
{
    public Prop[] Props { get; init; } = [];

    /// <summary>Draws with the fine brush what flies or drifts before the mountains.</summary>
    public Action<Sketch>? Air { get; init; }

    /// <summary>Above it snow lies all year.</summary>
    public float SnowLine { get; init; } = float.MaxValue;

    /// <summary>Whether there is sand where other landscapes have a lake.</summary>
    public bool IsDry { get; init; }

    public TownColors Houses { get; init; } = TownColors.Valley;
    public bool IsAutumn { get; init; }
}
