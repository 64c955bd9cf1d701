using Core;
using Veltrane;

namespace UI;

/// <summary>Watches over a button in the town's tray, which is hidden until there is a reason for it and never shows in an event.</summary>
public abstract class MapButton : Component
{
    /// <summary>The cell in the tray. The component itself stands elsewhere, so that it runs while this is hidden.</summary>
    [Authored]
    protected SceneObject Parent = null!;

    [Authored]
    private Button OpenButton = null!;

    [Authored(Optional = true)]
    private Animator? _buttonAnimator;

    protected ScreenManager _screenManager = null!;
    protected EntityStats? _entityStats;

    /// <param name="source">Only a label for the reader.</param>
    public virtual void ShowButton(string source) => SetShown(true);

    public virtual void HideButton(string source) => SetShown(false);

    /// <summary>False when the services aren't there.</summary>
    protected bool TryResolve(DependencyContainer? container)
    {
        if (container?.TryResolveNullable<ScreenManager>() is not { } screens || !container.TryResolve(out _entityStats)) return false;
        _screenManager = screens;
        return true;
    }

    protected abstract void OnPressed();

    protected override void OnCreated()
    {
        SetShown(false);
        OpenButton.Clicked.Add(OnPressed);
    }

    protected override void OnEnabled()
    {
        if (_entityStats is { IsInEvent: true }) HideButton("event");
    }

    private void SetShown(bool shown)
    {
        Parent.SetActive(shown);
        _buttonAnimator?.Enabled = shown;
    }
}
