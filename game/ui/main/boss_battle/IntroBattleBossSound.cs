using Vuxo.Audio;

/// <summary>The first sound of the battle, which its template's animation calls for.</summary>
public class IntroBattleBossSound : Component
{
    [Authored]
    private SoundClip _clip = null!;

    [Authored(Optional = true)]
    private SoundGroup _audioMixerGroupAsigned = SoundGroup.Effects;

    public void PlayIntroSound() => Sounds.PlaySound(_clip, _audioMixerGroupAsigned, volume: 1, pitch: 1);
}
