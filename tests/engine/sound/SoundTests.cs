namespace Tests.Engine.Sound;

public sealed class SoundTests : IDisposable
{
    private readonly GameHost _host = new();

    public void Dispose() => _host.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_clip_lasts_as_long_with_a_device_as_without(bool hasDevice)
    {
        if (hasDevice)
            Mixer.Output = new SoundRecorder();
        SoundSource source = Source();
        source.Clip = Clip(1);
        source.Play();
        _host.Run(0.95);
        Assert.True(source.IsPlaying);
        _host.Run(0.1);
        Assert.False(source.IsPlaying);

        source.Pitch = 2;
        source.Play();
        _host.Run(0.55);
        Assert.False(source.IsPlaying);

        source.Loop = true;
        source.Play();
        _host.Run(5);
        Assert.True(source.IsPlaying);
        source.Object.SetActive(false);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void Groups_and_volume_reach_what_already_plays()
    {
        var recorder = new SoundRecorder();
        Mixer.Output = recorder;
        SoundSource music = Source();
        (music.Clip, music.Group, music.Volume, music.Loop) = (Clip(1), SoundGroup.Music, 0.5f, true);
        music.Play();
        SoundSource effect = Source();
        (effect.Clip, effect.Volume) = (Clip(1), 0.8f);
        effect.Play();

        void Check(float musicGain, float effectGain)
        {
            _host.Step();
            Assert.Equal(musicGain, recorder.Streams[0].Gain, 0.001f);
            Assert.Equal(effectGain, recorder.Streams[1].Gain, 0.001f);
        }

        Check(0.5f, 0.8f);
        Mixer.SetDecibels(SoundGroup.Music, -20);
        Check(0.05f, 0.8f);
        _host.Pause();
        Assert.True(recorder.IsHeld);
        _host.Resume();
        Assert.False(recorder.IsHeld);
        music.Stop();
        Assert.True(recorder.Streams[0].IsStopped);
    }

    [Fact]
    public void Only_what_can_be_heard_reaches_the_device()
    {
        var recorder = new SoundRecorder();
        Mixer.Output = recorder;
        Mixer.SetDecibels(SoundGroup.Music, -80);
        SoundSource music = Source(), effect = Source();
        (music.Clip, music.Group, music.Loop, effect.Clip, effect.Mute) = (Clip(1), SoundGroup.Music, true, Clip(1), true);
        music.Play();
        effect.Play();
        _host.Run(1.25);
        Assert.Empty(recorder.Streams);
        Assert.True(music.IsPlaying);

        // It has gone on unheard, and comes in where it would be.
        Mixer.SetDecibels(SoundGroup.Music, 0);
        effect.Mute = false;
        _host.Step();
        SoundRecorder.Stream heard = Assert.Single(recorder.Streams);
        Assert.Equal(0.25f, heard.From, 0.1f);
        music.Mute = true;
        _host.Step();
        Assert.True(heard.IsStopped);
    }

    [Fact]
    public void When_too_much_plays_the_least_important_falls_silent()
    {
        var recorder = new SoundRecorder();
        Mixer.Output = recorder;
        for (int i = 0; i <= 40; i++)
        {
            SoundSource source = Source();
            (source.Clip, source.Priority) = (Clip(1), i < 40 ? 200 : 1);
            source.Play();
        }

        Assert.Equal(32, recorder.Streams.Count(stream => !stream.IsStopped));
        Assert.False(recorder.Streams[^1].IsStopped);
    }

    [Fact]
    public void The_first_sounds_are_packed_and_can_be_read()
    {
        foreach (string name in new[] { "tap", "coins", "buy", "upgrade", "fanfare", "pop-in", "close", "error", "town" })
        {
            var clip = SoundClip.FromWave(name, ContentPack.Default.Read($"sound/{name}.wav"));
            Assert.InRange(clip.Length, 0.05f, name == "town" ? 100 : 3);
        }
        Assert.Throws<FormatException>(() => SoundClip.FromWave("cut", ContentPack.Default.Read("sound/tap.wav").AsSpan(0, 60)));
    }

    private static SoundClip Clip(float seconds) => new("beep", new short[(int)(seconds * 8000)], 8000);

    private static SoundSource Source() => new SceneObject("Source").Add<SoundSource>();
}
