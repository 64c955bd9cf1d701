namespace Veltrane;

/// <summary>A payout multiplier to show after a unit target was hit.</summary>
public readonly record struct MultiplierAmount(Sprite? sprite, double multiplierAmount);
