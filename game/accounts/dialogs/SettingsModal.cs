using Vuxo.Audio;

namespace UI.Modals;

/// <summary>What players set as they like it: music and sounds, for now.</summary>
[Unfinished("everything but music and sounds")]
public class SettingsModal : Modal
{
    // On when it is silent.
    [Authored]
    private Toggle _musicToggle = null!;

    [Authored]
    private Toggle _soundsToggle = null!;

    public override void Initialize()
    {
        base.Initialize();
        _musicToggle.SetSilently(!Sounds.MusicEnabled);
        _soundsToggle.SetSilently(!Sounds.SoundsEnabled);
        _musicToggle.Changed.Add(isSilent => Sounds.EnableMusic(!isSilent));
        _soundsToggle.Changed.Add(isSilent => Sounds.EnableEffects(!isSilent));
    }

    public void OnNewsTabButton()
    {
    }

    public void RefeshNewsAlertIcon()
    {
    }
}
