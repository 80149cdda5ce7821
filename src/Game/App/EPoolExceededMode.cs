namespace Vantor.Game;

/// <summary>What a pool does when it is asked for a copy while as many as it may hold are in use.</summary>
public enum EPoolExceededMode : byte
{
    Ignore,                  // it grows all the same
    StopSpawning,
    ReUse,                   // the copy that is in use for longest is taken from its user
}
