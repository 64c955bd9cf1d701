using System.Numerics;
using Localization;
using Veltrane;

namespace UI;

/// <summary>
/// Moves what shows a business. Targets that were reached wait in a queue: the idle motion takes the next one, and the motions
/// of a target spray its rewards one by one.
/// </summary>
public class GeneratorAnimations : Component
{
    [Authored]
    private Animator _animator = null!;

    [Authored(Optional = true)]
    private bool _rightOrientation;

    [Authored]
    private Picture _modifierIcon = null!;

    [Authored]
    private Label _permanentModifierAmountDisplay = null!;

    [Authored]
    private Label _permanentModifierAmountDisplayNew = null!;

    [Authored]
    private Label _breakpointModifierAmountDisplay = null!;

    [Authored]
    private LayoutRect _currencySpraySource = null!;

    private readonly Queue<GeneratorModifierAnimationItem> _queuedModifierAnimationItems = new();
    private GeneratorModifierAnimationItem? _currentModifierAnimationItem;
    private HighlightLayerResolver? _highlight;
    private ICurrencyManager _currencyManager = null!;
    private IActionManager _actionManager = null!;

    public void Initialize(DependencyContainer dependencyContainer)
    {
        _currencyManager = dependencyContainer.Resolve<ICurrencyManager>();
        _actionManager = dependencyContainer.Resolve<IActionManager>();
    }

    public void PlayPulse() => _animator.SetTrigger(GeneratorAnimationTriggers.pulse);

    public void PlayIdle() => _animator.SetTrigger(GeneratorAnimationTriggers.idle);

    /// <summary>Moves calmly while the business is the only one in the light.</summary>
    public void PlayPermanentUpgradeIdleAnimation() => _animator.SetTrigger(GeneratorAnimationTriggers.upgradeIdle);

    /// <summary>Lifts the row above what darkens the town.</summary>
    public void Highlight(SceneObject row)
    {
        _highlight ??= row.Add<HighlightLayerResolver>();
        _highlight.Set(nameof(SortingLayer.Overlay), 0);
        PlayPermanentUpgradeIdleAnimation();
    }

    public void RemoveHighlight()
    {
        _highlight?.Destroy();
        _highlight = null;
        PlayIdle();
    }

    public void PlayBuildAnimation() => _animator.SetTrigger(GeneratorAnimationTriggers.build);

    /// <summary>Shows a modifier going from its old to its new value.</summary>
    /// <param name="cleanRound">Whether a value that is all but whole is shown as a whole one.</param>
    public void PlayPermanentUpgradeAnimation(Sprite? modifierIcon, double modifierAmount, double previousModifierAmount, bool cleanRound)
    {
        _modifierIcon.Sprite = modifierIcon;
        _permanentModifierAmountDisplay.Text = Write(previousModifierAmount);
        _permanentModifierAmountDisplayNew.Text = Write(modifierAmount);
        _animator.SetTrigger(GeneratorAnimationTriggers.upgradeStart);

        string Write(double amount) =>
            "x" + (cleanRound ? Translator.AbbreviateNumberShortClean(amount) : Translator.AbbreviateNumberShort(amount));
    }

    /// <summary>Celebrates a target that was reached, after those that wait already.</summary>
    public void QueueBreakpointAnimation(MultiplierAmount[] multiplierAmounts, CurrencyAmount[] currencyRewardAmounts, string source)
    {
        if (multiplierAmounts.Length == 0) Debug.LogError($"Generator Upgrade from {source} has zero multipliers!");
        _queuedModifierAnimationItems.Enqueue(new GeneratorModifierAnimationItem(multiplierAmounts, currencyRewardAmounts, source));
    }

    /// <summary>Called by the idle motion: begins with the next target, if one waits.</summary>
    public void ProcessNextModifier()
    {
        if (!_queuedModifierAnimationItems.TryDequeue(out GeneratorModifierAnimationItem? next)) return;
        _currentModifierAnimationItem = next;
        if (!next.multiplierAmounts.TryDequeue(out MultiplierAmount multiplier))
        {
            Debug.LogError("Zero multipliers found in queued customer animation! Check previous errors for details.");
            return;
        }
        _modifierIcon.Sprite = multiplier.sprite;
        _breakpointModifierAmountDisplay.Text = $" x{Translator.AbbreviateNumberShortClean(multiplier.multiplierAmount)} ";
        _animator.SetTrigger(_rightOrientation ? GeneratorAnimationTriggers.breakpointRight : GeneratorAnimationTriggers.breakpointLeft);
    }

    /// <summary>Called by the motions of a target: goes on as long as there are rewards to show.</summary>
    public void ProcessNextCurrencyReward()
    {
        if (_currentModifierAnimationItem is { currencyAmounts.Count: > 0 })
            _animator.SetTrigger(_rightOrientation ? GeneratorAnimationTriggers.breakpointRightHold : GeneratorAnimationTriggers.breakpointLeftHold);
    }

    /// <summary>Called by the same motions: sends the next reward to the purse, which has held its amount back.</summary>
    public void SpawnCurrencyReward()
    {
        if (_currentModifierAnimationItem is not { } item || !item.currencyAmounts.TryDequeue(out CurrencyAmount? reward)) return;
        var sprayed = _actionManager.GetEvent<CurrencyManuallySprayedEvent>();
        Vector3 place = _currencySpraySource.Position;
        sprayed.currency = _currencyManager.GetCurrency(reward.currencyId)!;
        sprayed.source = item.source;
        sprayed.difference = reward.currencyAmount;
        sprayed.location = new Vector2(place.X, place.Y);
        _actionManager.DispatchEventImmediate(sprayed);
    }

    protected override void OnStarted() => _animator.KeepStateWhileInactive = true;
}
