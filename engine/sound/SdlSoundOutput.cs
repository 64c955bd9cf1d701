using SDL;
using static SDL.SDL3;

namespace Lantern;

/// <summary>
/// Plays through the system's sound device. An open device costs processor time even in silence, so it is opened for the
/// first sound and closed after a while without one. When it has gone, it is looked for until it is back; where there was none yet, ever more seldom.
/// </summary>
public sealed unsafe class SdlSoundOutput : ISoundOutput
{
    private const float SecondsKeptOpen = 10, SecondsBetweenLooks = 1, SecondsBetweenTries = 10;

    /// <summary>
    /// How many samples are mixed ahead. What music costs is being woken for the next ones, and on a busy machine a short buffer
    /// runs dry; but a tap is heard so much later, and 85 ms are just short enough for the ear. Most drivers hold two such buffers.
    /// </summary>
    private const int SamplesAhead = 4096;

    private static readonly TimeSpan PatienceAtEnd = TimeSpan.FromSeconds(2);

    private readonly List<Stream> _streams = [];

    /// <summary>
    /// Opens and closes the device, one after the other, and gives the one that is open then. It works beside the game, which a
    /// sound server that hangs would hold up, and which would lose some ten frames while a device plays what it was given.
    /// </summary>
    private Task<SDL_AudioDeviceID> _work = Task.FromResult(default(SDL_AudioDeviceID));
    private bool _isOpen, _isHeld, _isMissing;
    private float _lastHeard, _nextLook, _patience = SecondsBetweenLooks;
    private string? _driver, _problem;

    /// <summary>None while it is being opened.</summary>
    private SDL_AudioDeviceID Device => _isOpen && _work.IsCompleted ? _work.Result : default;

    public ISoundStream Play(SoundClip clip, bool loop, float gain, float pitch, float from)
    {
        var stream = new Stream(clip, loop, gain, pitch, from);
        _streams.Add(stream);
        Open();
        stream.Update(Device);
        return stream;
    }

    public void Update()
    {
        if (_isOpen && _work.IsCompleted && GameTime.RealNow >= _nextLook)
            LookForDevice();
        SDL_AudioDeviceID device = Device;
        for (int i = _streams.Count - 1; i >= 0; i--)
        {
            if (!_streams[i].Update(device))
                _streams.RemoveAt(i);
        }
        if (_streams.Count > 0)
        {
            _lastHeard = GameTime.RealNow;
            Open();
        }
        else if (GameTime.RealNow - _lastHeard > SecondsKeptOpen)
        {
            Close();
        }
    }

    public void Hold(bool on)
    {
        _isHeld = on;
        if (on)
            Close();
    }

    /// <summary>Leaves behind a sound server that hangs.</summary>
    public void Dispose()
    {
        _isHeld = true;
        Close(endsConnection: true);
        _streams.Clear();
        _work.Wait(PatienceAtEnd);
    }

    private void Open()
    {
        if (_isOpen || _isHeld || GameTime.RealNow < _nextLook)
            return;
        _isOpen = true;
        LinuxLibraries.HushSound();
        _work = _work.ContinueWith(_ => OpenDevice(), TaskScheduler.Default);
    }

    /// <summary>Streams go on from where they are once there is a device again.</summary>
    private void Close(bool endsConnection = false)
    {
        if (!_isOpen && !endsConnection)
            return;
        _isOpen = false;
        _nextLook = 0;
        foreach (Stream stream in _streams)
            stream.Leave();
        _work = _work.ContinueWith(work => CloseDevice(work.Result, endsConnection), TaskScheduler.Default);
    }

    /// <summary>A sound server that ends takes all devices along, and only a new connection finds those of the next one.</summary>
    private void LookForDevice()
    {
        int count = 0;
        if (_work.Result != 0)
            SDL_free((nint)SDL_GetAudioPlaybackDevices(&count));
        if (count > 0)
        {
            _isMissing = false;
            _nextLook = GameTime.RealNow + SecondsBetweenLooks;
            return;
        }
        if (!_isMissing)
            Log.Info($"No sound device ({(_work.Result == 0 ? _problem : "it has gone")}): playing in silence.");
        Close(endsConnection: true);
        // Most servers are back at once. Where none has been yet, there may never be one, and each try costs memory.
        float wait = _driver == null ? _patience *= 2 : _isMissing ? SecondsBetweenTries : SecondsBetweenLooks;
        _nextLook = GameTime.RealNow + wait;
        _isMissing = true;
    }

    private SDL_AudioDeviceID OpenDevice()
    {
        // Another driver could take the sound card away from a server that is about to come back.
        if (_driver != null)
            SDL_SetHint(SDL_HINT_AUDIO_DRIVER, _driver);
        SDL_AudioDeviceID device = default;
        if (SDL_WasInit(SDL_InitFlags.SDL_INIT_AUDIO) != 0 || SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
        {
            string? driver = SDL_GetCurrentAudioDriver();
            SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, $"{(driver == "pulseaudio" ? SamplesAhead : SamplesAhead / 2)}");
            device = SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, null);
            if (device != 0)
                _driver = driver;
        }
        _problem = SDL_GetError();
        return device;
    }

    private static SDL_AudioDeviceID CloseDevice(SDL_AudioDeviceID device, bool endsConnection)
    {
        if (device != 0)
            SDL_CloseAudioDevice(device);
        if (endsConnection && SDL_WasInit(SDL_InitFlags.SDL_INIT_AUDIO) != 0)
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        return default;
    }

    private sealed class Stream(SoundClip clip, bool loop, float gain, float pitch, float from) : ISoundStream
    {
        /// <summary>How late a sound may begin because the device was still being opened.</summary>
        private const float LongestDelay = 0.5f;

        private SDL_AudioStream* _stream;
        private int _next = Math.Min((int)(from * clip.SampleRate) * clip.Channels, clip.Samples.Length);
        private float _waited;
        private bool _isStopped;

        /// <summary>False once it has been heard to its end.</summary>
        public bool Update(SDL_AudioDeviceID device)
        {
            if (_isStopped)
                return false;
            if (device == 0)
                return loop || Wait();
            if (_stream == null)
                Start(device);
            if (!loop)
            {
                if (SDL_GetAudioStreamAvailable(_stream) == 0)
                    Stop();
                return !_isStopped;
            }
            int oneSecond = clip.SampleRate * clip.Channels * sizeof(short);
            while (SDL_GetAudioStreamQueued(_stream) < oneSecond && Feed(0))
            {
            }
            return true;
        }

        public void Change(float newGain, float newPitch)
        {
            (gain, pitch) = (newGain, newPitch);
            if (_stream == null)
                return;
            SDL_SetAudioStreamGain(_stream, gain);
            SDL_SetAudioStreamFrequencyRatio(_stream, Math.Clamp(pitch, 0.01f, 100));
        }

        public void Stop()
        {
            _isStopped = true;
            Release();
        }

        /// <summary>Lets go of the device, and remembers what comes next.</summary>
        public void Leave()
        {
            if (_stream == null)
                return;
            int rest = SDL_GetAudioStreamQueued(_stream) / sizeof(short), length = clip.Samples.Length;
            _next = loop ? (length - rest % length) % length : length - rest;
            _waited = 0;
            Release();
        }

        /// <summary>What doesn't repeat goes on unheard, so that nothing is heard long after its moment. False when that has ended it.</summary>
        private bool Wait()
        {
            _waited += GameTime.UnscaledDelta;
            if (_waited > LongestDelay)
                _next += (int)(GameTime.UnscaledDelta * pitch * clip.SampleRate) * clip.Channels;
            return _next < clip.Samples.Length;
        }

        private void Start(SDL_AudioDeviceID device)
        {
            var format = new SDL_AudioSpec { format = SDL_AUDIO_S16, channels = clip.Channels, freq = clip.SampleRate };
            // A stream takes no samples before it has a target: the device puts its own in place of this one.
            _stream = SDL_CreateAudioStream(&format, &format);
            Change(gain, pitch);
            Feed(_next);
            if (!loop)
                SDL_FlushAudioStream(_stream);
            SDL_BindAudioStream(device, _stream);
        }

        private void Release()
        {
            if (_stream != null)
                SDL_DestroyAudioStream(_stream);
            _stream = null;
        }

        private bool Feed(int first)
        {
            // Clips don't move, so the stream can read from them as they are.
            ReadOnlySpan<short> rest = clip.Samples[first..];
            fixed (short* samples = rest)
                return SDL_PutAudioStreamDataNoCopy(_stream, (nint)samples, rest.Length * sizeof(short), null, 0);
        }
    }
}
