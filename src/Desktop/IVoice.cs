namespace Vantor.Desktop;

/// <summary>A clip that is heard.</summary>
interface IVoice : IDisposable
{
    void SetVolume(float volume);

    /// <summary>Looks after the voice, many times a second. False when it has come to its end.</summary>
    bool GoesOn();
}
