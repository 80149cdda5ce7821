namespace Vantor.Engine;

/// <summary>Marks the object with the ears. Nothing depends on it: the program sets volumes by distance.</summary>
public sealed class SoundListener : Component;
