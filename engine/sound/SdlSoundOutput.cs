using SDL;
using static SDL.SDL3;

namespace Lantern;

/// <summary>
/// Plays through the system's sound device. An open device costs processor time even in silence, so it is opened for the
/// first sound and closed after a while without one.
/// </summary>
public sealed unsafe class SdlSoundOutput : ISoundOutput
{
    private const float SecondsKeptOpen = 10;

    /// <summary>
    /// How many samples are mixed ahead. What music costs is being woken for the next ones, and on a busy machine a short buffer
    /// runs dry; but a tap is heard so much later, and 85 ms are just short enough for the ear. Most drivers hold two such buffers.
    /// </summary>
    private const int SamplesAhead = 4096;

    private readonly List<Stream> _streams = [];
    private SDL_AudioDeviceID _device;
    private Task _closing = Task.CompletedTask;
    private bool _isReady, _hasFailed, _isHeld;
    private float _lastHeard;

    public ISoundStream Play(SoundClip clip, bool loop, float gain, float pitch, float from)
    {
        Open();
        var stream = new Stream(clip, loop);
        if (_hasFailed)
            return stream;
        stream.Start(gain, pitch, from);
        stream.Bind(_device);
        _streams.Add(stream);
        return stream;
    }

    public void Update()
    {
        _streams.RemoveAll(static stream => !stream.Update());
        if (_streams.Count == 0)
        {
            if (GameTime.RealNow - _lastHeard > SecondsKeptOpen)
                Close();
            return;
        }
        _lastHeard = GameTime.RealNow;
        Open();
    }

    public void Hold(bool on)
    {
        _isHeld = on;
        if (on)
            Close();
        else if (_streams.Count > 0)
            Open();
    }

    public void Dispose()
    {
        Close();
        _closing.Wait();
        foreach (Stream stream in _streams)
            stream.Stop();
        _streams.Clear();
        if (_isReady)
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        _isReady = false;
        _hasFailed = true;
    }

    private void Open()
    {
        if (_device != 0 || _hasFailed || _isHeld || !_closing.IsCompleted)
            return;
        if (!_isReady)
        {
            LinuxLibraries.HushSound();
            _isReady = SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
            int samples = SDL_GetCurrentAudioDriver() == "pulseaudio" ? SamplesAhead : SamplesAhead / 2;
            SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, $"{samples}");
        }
        if (_isReady)
            _device = SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, null);
        if (_device == 0)
        {
            _hasFailed = true;
            Log.Info($"No sound device ({SDL_GetError()}): playing in silence.");
            return;
        }
        _lastHeard = GameTime.RealNow;
        foreach (Stream stream in _streams)
            stream.Bind(_device);
    }

    /// <summary>Streams stay where they are and go on once they are bound to a device again.</summary>
    private void Close()
    {
        SDL_AudioDeviceID device = _device;
        _device = 0;
        // The device first plays what it was given. That would hold up some ten frames.
        if (device != 0)
            _closing = Task.Run(() => SDL_CloseAudioDevice(device));
    }

    /// <summary>Silent until it is started.</summary>
    private sealed class Stream(SoundClip clip, bool loop) : ISoundStream
    {
        private SDL_AudioStream* _stream;

        public void Start(float gain, float pitch, float from)
        {
            var format = new SDL_AudioSpec { format = SDL_AUDIO_S16, channels = clip.Channels, freq = clip.SampleRate };
            // A stream takes no samples before it has a target: the device puts its own in place of this one.
            _stream = SDL_CreateAudioStream(&format, &format);
            Change(gain, pitch);
            Feed(Math.Min((int)(from * clip.SampleRate) * clip.Channels, clip.Samples.Length));
            if (!loop)
                SDL_FlushAudioStream(_stream);
        }

        public void Bind(SDL_AudioDeviceID device)
        {
            if (device != 0 && _stream != null)
                SDL_BindAudioStream(device, _stream);
        }

        /// <summary>False once it has been heard to its end.</summary>
        public bool Update()
        {
            if (_stream == null)
                return false;
            if (loop)
            {
                int oneSecond = clip.SampleRate * clip.Channels * sizeof(short);
                while (SDL_GetAudioStreamQueued(_stream) < oneSecond && Feed())
                {
                }
            }
            else if (SDL_GetAudioStreamAvailable(_stream) == 0)
            {
                Stop();
            }
            return _stream != null;
        }

        public void Change(float gain, float pitch)
        {
            if (_stream == null)
                return;
            SDL_SetAudioStreamGain(_stream, gain);
            SDL_SetAudioStreamFrequencyRatio(_stream, Math.Clamp(pitch, 0.01f, 100));
        }

        public void Stop()
        {
            if (_stream != null)
                SDL_DestroyAudioStream(_stream);
            _stream = null;
        }

        private bool Feed(int first = 0)
        {
            // Clips don't move, so the stream can read from them as they are.
            ReadOnlySpan<short> rest = clip.Samples[first..];
            fixed (short* samples = rest)
                return SDL_PutAudioStreamDataNoCopy(_stream, (nint)samples, rest.Length * sizeof(short), null, 0);
        }
    }
}
