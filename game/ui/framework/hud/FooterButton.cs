using System.Numerics;
using Core;
using UI.Screens;
using Veltrane;

namespace UI;

/// <summary>Shows on a button of the footer whether its screen is the current one.</summary>
public class FooterButton : Component
{
    [Authored]
    private GameScreen.Type _screen;

    [Authored(Optional = true)]
    private Picture? _targetImage;

    [Authored]
    private Sprite _activeBackground = null!;

    [Authored]
    private Sprite _notActiveBackground = null!;

    [Authored(Optional = true)]
    private bool scaleOnSelection = true;

    [Authored(Optional = true)]
    private float scaleMultiplier = 1.22f;

    private ActionLayer _actionLayer = null!;
    private Tween? _scaling;

    protected override void OnCreated()
    {
        _actionLayer = PexilLoader.Instance.DependencyContainer!.Resolve<ActionLayer>();
        _actionLayer.OnScreenChanged += OnScreenChanged;
        _actionLayer.OnAscendAction += OnAscend;
    }

    protected override void OnDestroyed()
    {
        _actionLayer.OnScreenChanged -= OnScreenChanged;
        _actionLayer.OnAscendAction -= OnAscend;
    }

    private void OnAscend(AscensionRewardData reward) => _actionLayer.OnScreenChanged -= OnScreenChanged;

    private void OnScreenChanged(ScreenChangedEvent change)
    {
        if (!_targetImage.Exists())
        {
            Enabled = false;
            return;
        }
        bool isSelected = change.ScreenType == _screen;
        _targetImage.Sprite = isSelected ? _activeBackground : _notActiveBackground;
        Node image = _targetImage.Node;
        _scaling?.Stop();
        _scaling = Tween.To(
            this, image.LocalScale, new Vector3(isSelected && scaleOnSelection ? scaleMultiplier : 1), 0.18f, Ease.BackOut, scale => image.LocalScale = scale);
    }
}
