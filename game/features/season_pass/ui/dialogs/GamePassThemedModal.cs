using UI.Modals;

namespace Features.GamePass;

/// <summary>The base of the dialogs that wear the theme of the running pass.</summary>
public abstract class GamePassThemedModal : Modal
{
    [Authored]
    protected Button _continueButton = null!;
    [Authored]
    private GamePassBanner _banner = null!;

    public override Button? PositiveButton => _continueButton;

    public override void Initialize()
    {
        base.Initialize();
        _banner.Show(GamePassFacade.Instance?.VisualDataProvider.Theming);
        CloseAfter(_continueButton, OnContinue);
    }

    /// <summary>What the main button does before the dialog closes.</summary>
    protected virtual void OnContinue()
    {
    }
}
