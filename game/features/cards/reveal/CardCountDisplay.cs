/*
 * Shows a card count and can run it from an old amount to a new one. SetAmount stores the figures
 * and sets the look; if animated, it hands StartAnimation to _start, which OnLateFrame ticks. Once
 * started, OnLateFrame calls Advance frame by frame until the target or the end of the time is
 * reached, then Complete writes the final text and invokes onComplete. A _maxCount of 0 or less
 * means that nothing is needed: the slider is hidden and the text reads "x12" rather than "12/20".
 */
using System.Numerics;
using Core.Utils;
using Localization;

namespace Features.Cards;

/// <summary>Counts the cards that the player holds up, towards those that the next level takes.</summary>
public class CardCountDisplay : Component
{
    [Authored]
    private Label cardCountDisplay = null!;

    [Authored]
    private Label cardLevelDisplay = null!;

    /// <summary>Stands in for the slider when nothing is needed.</summary>
    [Authored]
    private SceneObject background = null!;

    [Authored]
    private Slider countSlider = null!;

    [Authored]
    private SceneObject _isUpgradeableAnimation = null!;

    [Authored]
    private SceneObject _isUpgradeableBadge = null!;

    [Authored(Optional = true)]
    private Color cardCountColorBase = Color.White;

    /// <summary>
    /// Applies whenever the next level needs cards, whatever canUpgrade says.
    /// </summary>
    [Authored(Optional = true)]
    private Color cardCountColorUpgradeable = Color.White;

    [Authored(Optional = true)]
    private float animationDelay = 0.2f;

    /// <summary>The scale of the number while it counts.</summary>
    [Authored(Optional = true)]
    private Curve sizeOverAnimation = Curve.Constant(1);

    [Authored(Optional = true)]
    private float animationLength = 0.3f;

    /// <summary>
    /// Invoked from Complete, so a SetAmount call without animation doesn't lead to it.
    /// </summary>
    public Action? onComplete;

    private readonly DelayedStep _start = new();
    private bool _animate;
    private float _maxCount, _step, _startTime;
    private double _startingCount, _targetCount, _currentCount;

    private string ShortTarget => "x" + Translator.AbbreviateNumberShort(_targetCount);

    public void SetAmount(double startingCount, double targetCount, bool canUpgrade, int cardLevel, float maxCount, bool animated)
    {
        (_startingCount, _targetCount, _maxCount) = (startingCount, targetCount, maxCount);
        bool hasNeed = maxCount > 0;
        countSlider.Object.SetActive(hasNeed);
        background.SetActive(!hasNeed);
        cardLevelDisplay.Text = $"{cardLevel}";
        cardCountDisplay.Color = hasNeed ? cardCountColorUpgradeable : cardCountColorBase;
        _isUpgradeableAnimation.SetActive(canUpgrade);
        _isUpgradeableBadge.SetActive(canUpgrade);
        cardCountDisplay.Text = animated ? Count(startingCount) : ShortTarget;
        if (!animated) return;
        // The tuple assigns from left to right, so the range is in place before the value that has
        // to fit in it.
        if (hasNeed) (countSlider.Min, countSlider.Max, countSlider.Value) = (0, maxCount, (float)startingCount);
        _start.After(animationDelay, StartAnimation);
    }

    public void StartAnimation()
    {
        _startTime = GameTime.Now;
        _step = 0;
        _animate = true;
    }

    public void Complete()
    {
        _animate = false;
        cardCountDisplay.Text = _maxCount > 0 ? Count(_targetCount) : ShortTarget;
        // The curve may end at another scale than 1, so the number's normal size is restored here.
        cardCountDisplay.Node.LocalScale = Vector3.One;
        onComplete?.Invoke();
    }

    protected override void OnLateFrame()
    {
        _start.Tick();
        if (!_animate) return;
        // A target that isn't a whole number is never met: then the time ends it.
        if (_currentCount == _targetCount || _step >= 1) Complete();
        else Advance();
    }

    protected override void OnAppFocused(bool focused)
    {
        // Losing focus changes nothing. On return the target is written at once, without waiting
        // for the animation.
        if (!focused) return;
        if (_maxCount > 0) countSlider.Value = (float)_targetCount;
        cardCountDisplay.Text = ShortTarget;
    }

    /// <summary>
    /// Cuts the fraction towards zero, so 12.9 gives 12. Infinity becomes a finite number because
    /// Advance multiplies by factors that can be 0, and infinity times 0 is NaN.
    /// </summary>
    private static float Whole(double amount) => double.IsInfinity(amount) ? int.MinValue : (float)Math.Truncate(amount);

    private string Count(double cards) => _maxCount > 0 ? $"{cards}/{_maxCount}" : $"x{cards}";

    private void Advance()
    {
        // The share of the time that has passed: 0.15 of 0.3 seconds gives 0.5. Only the easing
        // gets it clamped; the field itself may pass 1, which makes the next OnLateFrame complete
        // the count.
        _step = (GameTime.Now - _startTime) / animationLength;
        float eased = Ease.InOut.Apply(Math.Clamp(_step, 0, 1));
        // Blends the two whole amounts: from 10 to 20 at an eased value of 0.5 gives 15. The
        // slider takes the fraction in between, while the text drops it through the cast to long.
        _currentCount = Whole(_startingCount) * (1 - eased) + Whole(_targetCount) * eased;
        if (_maxCount > 0) countSlider.Value = (float)_currentCount;
        cardCountDisplay.Text = Count((long)_currentCount);
        cardCountDisplay.Node.LocalScale = new Vector3(sizeOverAnimation.Evaluate(_step));
    }
}
