namespace Vantor.Engine;

/// <summary>A scene that is being prepared in the background.</summary>
public sealed class SceneLoad(string name) : IOperation
{
    /// <summary>Progress at which everything is loaded and only the change itself is left.</summary>
    public const float Ready = 0.9f;

    public string Name => name;

    public float Progress { get; internal set; }

    public bool IsActivationAllowed { get; set; }

    public bool HasFailed { get; internal set; }

    public bool IsDone => Progress >= 1;
}
