namespace Vantor.Engine;

/// <summary>A scene that is being prepared in the background.</summary>
public sealed class SceneLoad : IOperation
{
    internal SceneLoad(string name, Preparation? reading) => (Name, Reading) = (name, reading);

    /// <summary>Progress at which everything is loaded and only the change itself is left.</summary>
    public const float Ready = 0.9f;

    public string Name { get; }

    /// <summary>What reads the scene; null when it is there already.</summary>
    internal Preparation? Reading { get; }

    public float Progress { get; internal set; }

    public bool IsActivationAllowed { get; set; }

    public bool HasFailed => Reading is { HasFailed: true };

    public bool IsDone => Progress >= 1;
}
