namespace Vantor.ContentArt.Sounds;

/// <summary>One note of a piece; times are seconds.</summary>
readonly record struct Note(float At, float Length, float Frequency, float Volume = 1)
{
    /// <summary>Whether it is bent up from the note below.</summary>
    public bool IsPressed { get; init; }

    /// <summary>Whether the finger slides to it slowly from the note before.</summary>
    public bool IsSlid { get; init; }

    /// <summary>Whether it follows without a new breath or a turn of the bow.</summary>
    public bool IsBound { get; init; }

    /// <summary>How hard it is struck, from 1 to 4: that changes its colour, too.</summary>
    public int Force => Math.Clamp((int)(Volume * 4), 1, 4);

    public float End => At + Length;
}
