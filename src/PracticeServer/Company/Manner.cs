namespace Vantor.PracticeServer;

/// <summary>How those who live by themselves treat whoever wants something of them.</summary>
enum Manner
{
    /// <summary>Most are friendly; some decline or say nothing.</summary>
    Mixed,

    Friendly,

    Declining,

    Silent,
}
