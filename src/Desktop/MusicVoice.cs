/*
 * Plays an Ogg clip straight from its pinned bytes; GoesOn must be called again and again, because
 * it also decodes what comes next.
 */
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>A long piece, decoded while it plays.</summary>
sealed unsafe class MusicVoice : IVoice
{
    readonly GCHandle file;                 // the decoder reads it where it stands, so it must not move
    readonly Music music;

    public MusicVoice(SoundClip clip, bool loops, float volume)
    {
        file = GCHandle.Alloc(clip.File, GCHandleType.Pinned);
        // Raylib chooses the decoder by this ending, which must close with a zero byte.
        fixed (byte* format = ".ogg\0"u8)
        {
            var content = (byte*)file.AddrOfPinnedObject();
            music = Raylib.LoadMusicStreamFromMemory((sbyte*)format, content, clip.File.Length);
        }
        music.Looping = loops;
        SetVolume(volume);
        Raylib.PlayMusicStream(music);
    }

    public void SetVolume(float volume) => Raylib.SetMusicVolume(music, volume);

    public bool GoesOn()
    {
        // Refills the played buffers; without it the sound would run dry.
        Raylib.UpdateMusicStream(music);
        return Raylib.IsMusicStreamPlaying(music);
    }

    public void Dispose()
    {
        // The stream goes first, since it reads the pinned bytes until unloaded.
        Raylib.UnloadMusicStream(music);
        file.Free();
    }
}
