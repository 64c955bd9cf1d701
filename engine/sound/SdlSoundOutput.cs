using SDL;
using static SDL.SDL3;

namespace Lantern;

/// <summary>Plays through the system's sound device, which is opened for the first sound and sleeps while there is none.</summary>
public sealed unsafe class SdlSoundOutput : ISoundOutput
{
    private readonly List<Stream> _streams = [];
    private SDL_AudioDeviceID _device;
    private bool _hasFailed, _isHeld, _isAwake;

    public ISoundStream Play(SoundClip clip, bool loop, float gain, float pitch)
    {
        var stream = new Stream(clip, loop);
        if (!Open() || !stream.Start(_device, gain, pitch))
            return stream;
        _streams.Add(stream);
        Wake();
        return stream;
    }

    public void Update()
    {
        if (_streams.Count == 0)
            return;
        _streams.RemoveAll(static stream => !stream.Update());
        Wake();
    }

    public void Hold(bool on)
    {
        _isHeld = on;
        Wake();
    }

    public void Dispose()
    {
        foreach (Stream stream in _streams)
            stream.Stop();
        _streams.Clear();
        if (_device != 0)
            SDL_CloseAudioDevice(_device);
        _device = 0;
        _hasFailed = true;
    }

    private bool Open()
    {
        if (_device != 0 || _hasFailed)
            return _device != 0;
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            _device = SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, null);
        _isAwake = _device != 0;
        if (_device == 0)
        {
            _hasFailed = true;
            Log.Info($"No sound device ({SDL_GetError()}): playing in silence.");
        }
        return _device != 0;
    }

    private void Wake()
    {
        bool on = !_isHeld && _streams.Count > 0;
        if (_device == 0 || on == _isAwake)
            return;
        _isAwake = on;
        if (on)
            SDL_ResumeAudioDevice(_device);
        else
            SDL_PauseAudioDevice(_device);
    }

    private sealed class Stream(SoundClip clip, bool loop) : ISoundStream
    {
        private SDL_AudioStream* _stream;

        public bool Start(SDL_AudioDeviceID device, float gain, float pitch)
        {
            var format = new SDL_AudioSpec { format = SDL_AUDIO_S16, channels = clip.Channels, freq = clip.SampleRate };
            _stream = SDL_CreateAudioStream(&format, null);
            if (_stream == null)
                return false;
            Change(gain, pitch);
            Feed();
            if (!loop)
                SDL_FlushAudioStream(_stream);
            return SDL_BindAudioStream(device, _stream);
        }

        /// <summary>False once it has been heard to its end.</summary>
        public bool Update()
        {
            if (_stream == null)
                return false;
            if (loop)
            {
                int oneSecond = clip.SampleRate * clip.Channels * sizeof(short);
                while (SDL_GetAudioStreamQueued(_stream) < oneSecond)
                    Feed();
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

        private void Feed()
        {
            fixed (short* samples = clip.Samples)
                SDL_PutAudioStreamData(_stream, (nint)samples, clip.Samples.Length * sizeof(short));
        }
    }
}
