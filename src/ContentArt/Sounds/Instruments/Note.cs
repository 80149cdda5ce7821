namespace Vantor.ContentArt.Sounds;

/// <summary>One note of a piece; times are seconds.</summary>
readonly record struct Note(float At, float Length, float Frequency, float Volume = 1)
{
    /// <summary>Whether the note is bent up from the one below.</summary>
    public bool IsPressed { get; init; }

    /// <summary>Whether the finger slides slowly to the note from the one before.</summary>
    public bool IsSlid { get; init; }

    /// <summary>Whether the note follows without a new breath or a turn of the bow.</summary>
    public bool IsBound { get; init; }

    /// <summary>How hard the note is struck, from 1 to 4, which changes its colour, too.</summary>
    public int Force => Math.Clamp((int)(Volume * 4), 1, 4);

    public float End => At + Length;
}
