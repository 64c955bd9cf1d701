/*
 * Plays sounds and music and then looks at the pooled sources in the scene, and at the mixer, to
 * see what would be heard. Two tests go over the content instead: the sound ids in the templates
 * and the loudness of the effect clips. Effects and Music search the scene afresh at each use, so
 * a count taken after a step shows sources made or removed meanwhile.
 */
using System.Xml.Linq;
using Tests.Model.Economy;
using Veltrane;
using Vuxo.Audio;

namespace Tests.Ui;

public sealed class SoundTests : IDisposable
{
    private readonly GameHost _host = new();
    private readonly Town _town;

    // The town brings the game's sounds along.
    public SoundTests() => _town = _host.NewTown();

    public void Dispose() => _host.Dispose();

    private static List<PooledAudioSource> Effects =>
        [.. SceneObject.FindAll<PooledAudioSource>().Where(source => source.Object.Name != "MusicSource")];

    private static PooledAudioSource Music => SceneObject.Find("MusicSource")!.Get<PooledAudioSource>()!;

    [Fact]
    public void Many_effects_at_once_get_sources_of_their_own_for_a_while()
    {
        // Five sources are there from the start, and eleven sounds at once need eleven. When those
        // have ended and another sound has been played, a step brings the number back to five.
        Assert.Equal(5, Effects.Count);
        for (int i = 0; i < 11; i++) Sounds.PlaySound("coins");
        Assert.Equal(11, Effects.Count(source => source.IsPlaying));
        _host.Run(TimeSpan.FromSeconds(3));
        Assert.DoesNotContain(Effects, source => source.IsPlaying);
        Sounds.PlaySound("coins");
        _host.Step();
        Assert.Equal(5, Effects.Count);
    }

    [Fact]
    public void Every_sound_that_a_template_names_is_in_the_bank()
    {
        string[] notIds = ["playOnAwakeSoundId"];
        // Takes attributes with "sound" in their name whose value starts with a small letter:
        // soundOpenModal="dialog_open" is looked up, while numbers, true and false are not.
        List<string> ids = [..
            from file in ContentPack.Default.List("")
            where file.EndsWith(".xml")
            from field in XDocument.Parse(ContentPack.Default.ReadText(file)).Descendants().Attributes()
            where field.Name.LocalName.Contains("sound", StringComparison.OrdinalIgnoreCase) && !notIds.Contains(field.Name.LocalName)
            where field.Value is [>= 'a' and <= 'z', ..] and not ("true" or "false")
            select field.Value];
        // Without ids the check below would pass on an empty list.
        Assert.NotEmpty(ids);
        Assert.All(ids, id => Assert.NotNull(Sounds.TryGetSoundEntryFromCurrentBank(id)?.Clip));
    }

    [Fact]
    public void No_effect_drowns_the_others()
    {
        // The loudest twentieth of a second, in decibels below the most that there can be.
        static double Loudness(SoundClip clip) => 10 * Math.Log10(clip.Samples.ToArray().Chunk(clip.SampleRate * clip.Channels / 20)
            .Max(part => part.Average(sample => Math.Pow(sample / 32768.0, 2))));

        IEnumerable<SoundClip> effects =
            from entry in GameSettings.Instance.DefaultAudioBank!.Bank
            where entry.mixerGroup == SoundGroup.Effects
            from clip in entry.clips
            select clip.Asset!;
        // At 44100 samples a second in mono a part has 2205 samples. A steady half amplitude gives
        // a mean square of 0.25, about -6 decibels, and fails as too loud; pure silence gives
        // minus infinity and fails as too quiet.
        Assert.All(effects, clip => Assert.InRange(Loudness(clip), -23, -13.5));
    }

    [Fact]
    public void A_stopped_sound_gives_its_source_back()
    {
        SoundClip clip = Sounds.TryGetSoundEntryFromCurrentBank("coins")!.Clip!;
        // Every other sound loops and would not end by itself, so the count is five only if Stop
        // frees the source.
        for (int i = 0; i < 40; i++) Sounds.PlaySound(clip, SoundGroup.Effects, 1, 1, looping: i % 2 == 0)!.Stop();
        Assert.Equal(5, Effects.Count);
    }

    [Fact]
    public void An_unknown_sound_is_reported_and_an_empty_id_is_silence()
    {
        _host.Expect("Could not find AudioBank entry with id (moo) in bank (town)");
        Sounds.PlaySound("moo");
        Sounds.PlaySound(" ");
        Sounds.LoadAudioBank(new AudioBank { id = "farm" });
        Sounds.CurrentBankId = "farm";
        _host.Expect("Could not load sound bank");
        // The town's bank has coins, but the current one is now farm, which was given no entries,
        // and the sound isn't sought in the other bank.
        Sounds.PlaySound("coins");
        Assert.DoesNotContain(Effects, source => source.IsPlaying);
    }

    [Fact]
    public void Switches_silence_what_plays_on_and_are_remembered()
    {
        Sounds.PlayMusic();
        Sounds.EnableMusic(false);
        Sounds.EnableEffects(false);
        // Switching off turns the group down to -80 decibels and lets the music run on unheard.
        Assert.Equal((true, -80, -80), (Music.IsPlaying, Mixer.GetDecibels(SoundGroup.Music), Mixer.GetDecibels(SoundGroup.Effects)));
        Sounds.EnableEffects(true);
        // Initializing again must bring the switches back as they were left: music off, effects on
        // at 0 decibels.
        Sounds.Initialize();
        Assert.Equal((false, true, -80, 0),
            (Sounds.MusicEnabled, Sounds.SoundsEnabled, Mixer.GetDecibels(SoundGroup.Music), Mixer.GetDecibels(SoundGroup.Effects)));
    }

    [Fact]
    public void Music_loops_until_it_is_stopped_and_can_be_turned_down()
    {
        Sounds.PlayMusic();
        _host.Run(TimeSpan.FromMinutes(2));
        Assert.Equal((true, 0.6f), (Music.IsPlaying, Music.Volume));
        Sounds.SetMusicVolume(0.5f);
        // The set volume multiplies the one the music had: 0.6 times 0.5 is 0.3.
        Assert.Equal(0.3f, Music.Volume);
        Sounds.ResetMusicVolume();
        Assert.Equal(0.6f, Music.Volume);
        Sounds.StopMusic();
        Assert.Equal((false, false), (Music.IsPlaying, Sounds.IsPlayingMusic));
    }

    [Fact]
    public void A_piece_with_a_pause_begins_again_after_it()
    {
        SoundClip second = new("second", new short[44100]);
        var settings = new BackgroundSettings { backgroundTrackMode = BackgroundTrackMode.SingleTrack, backgroundClip = second, backgroundLoopingDelay = 2 };
        // One second of sound and two of pause repeat every three seconds. The looks fall at 0,
        // 1.05, 2.10, 3.15, 4.20, 5.25 and 6.30 seconds, so the first, fourth and seventh find it
        // playing. The extra 0.05 keeps them off the edges.
        Music.Play(settings);
        List<bool> heard = [];
        for (int i = 0; i < 8; i++)
        {
            heard.Add(Music.IsPlaying);
            _host.Run(TimeSpan.FromSeconds(1.05));
        }
        Assert.Equal([true, false, false, true, false, false, true], heard.Take(7));
    }

    [Fact]
    public void Nothing_is_heard_over_a_film()
    {
        Sounds.StartListeningToEvents();
        // A second start must not count twice, or the single StopListeningToEvents below would
        // leave a listener that still mutes the music.
        Sounds.StartListeningToEvents();
        _town.Bus.QueueEvent(new RewardedVideoOpenedEvent());
        for (int i = 0; i < 6; i++) Sounds.PlaySound("coins");
        // Six sounds need one source more than the five at the start, so a source added during the
        // film has to be muted too.
        Assert.Equal((6, true), (Effects.Count(source => source.IsMuted), Music.IsMuted));
        _town.Bus.QueueEvent(new RewardedVideoClosedEvent());
        Assert.DoesNotContain(Effects, source => source.IsMuted);

        Sounds.PlayMusic();
        Music.Stop();
        Mixer.Output = null;
        Assert.True(Music.IsPlaying);
        Sounds.StopListeningToEvents();
        _town.Bus.QueueEvent(new RewardedVideoOpenedEvent());
        Assert.False(Music.IsMuted);
    }
}
