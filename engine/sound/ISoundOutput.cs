namespace Lantern;

/// <summary>Makes sounds heard. The window host gives the mixer one; without it the program plays in silence.</summary>
public interface ISoundOutput : IDisposable
{
    /// <summary>Starts to play the clip, so many recorded seconds after its beginning. It ends by itself unless it loops.</summary>
    ISoundStream Play(SoundClip clip, bool loop, float gain, float pitch, float from);

    /// <summary>Called once a frame.</summary>
    void Update();

    /// <summary>Holds everything, or lets it go on from there.</summary>
    void Hold(bool on);
}

/// <summary>A sound that is being heard.</summary>
public interface ISoundStream
{
    void Change(float gain, float pitch);

    void Stop();
}
