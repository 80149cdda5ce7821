namespace Vantor.ContentArt;

/// <summary>What a painting in ink shows. Lengths are shares of its height.</summary>
/// <param name="Disc">Where sun or moon stand, and how large they are.</param>
/// <param name="Light">From where people are lit.</param>
sealed record InkScene(Pigments Pigments, Vector3 Disc, Vector3 Light, Mountain[] Mountains)
{
    /// <summary>From the far to the near.</summary>
    public InkModel[] People { get; init; } = [];

    /// <summary>Draws what is between the mountains and the people.</summary>
    public Action<Sketch>? Behind { get; init; }

    /// <summary>Draws what is closer than they are.</summary>
    public Action<Sketch>? Before { get; init; }
}
