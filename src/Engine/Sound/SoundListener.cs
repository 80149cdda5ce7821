namespace Vantor.Engine;

/// <summary>Marks the object with the ears. It changes nothing that is heard: the program sets volumes by distance itself.</summary>
public sealed class SoundListener : Component;
