using Core;
using Core.Analytics;
using Veltrane;
using Vuxo.Audio;

namespace Features.NudgeFeature;

/// <summary>Appears in the town when there is help for a goal. The first nudge keeps it until that is taken or gone.</summary>
public class NudgeButton : Component
{
    [Authored]
    private Button _button = null!;

    [Authored]
    private Animator _animator = null!;

    [Authored]
    private string _revealNudgeSound = "";

    private ScreenManager _screenManager = null!;
    private NudgeSettingsBase? _nudgeSettings;
    private NudgePopupModal? _popup;

    public Button Button => _button;

    public bool Hidden => !_button.Object.Active;

    public void Initialize(DependencyContainer container)
    {
        _screenManager = container.Resolve<ScreenManager>();
        _button.Clicked.Add(OnClick);
    }

    public void SetNudge(NudgeSettingsBase? settings)
    {
        if (settings is null || _nudgeSettings is not null && !Hidden) return;
        string id = (_nudgeSettings ??= settings).SequenceData.id;
        _button.Object.SetActive(true);
        AnalyticsMediator.Report(platform => platform.OnNudgeOffered(id));
        _animator.SetTrigger("reveal");
        Sounds.PlaySound(_revealNudgeSound);
    }

    /// <summary>Only if it offers this one.</summary>
    public void ClearNudge(NudgeSettingsBase settings)
    {
        if (settings == _nudgeSettings) ClearNudgeButton();
    }

    /// <summary>Takes an open dialog with it: what that says is no longer so.</summary>
    public void ClearNudgeButton()
    {
        _popup?.Close();
        _popup = null;
        _nudgeSettings = null;
        _button.Object.SetActive(false);
    }

    private void OnClick()
    {
        if (_nudgeSettings is null)
        {
            ClearNudgeButton();
            return;
        }
        // None while it is open already.
        if (_screenManager.ShowModal<NudgePopupModal>(forceToTopOfQueue: false) is not { } popup) return;
        _popup = popup;
        popup.Initialize(_nudgeSettings, this);
    }
}
