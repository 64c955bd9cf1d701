using System.Numerics;
using Veltrane;

namespace UI;

/// <summary>What a dialog grants, so that it can be seen flying from there once the dialog closes.</summary>
public record SpriteSprayerParameters(ICurrency Currency, double Amount, Vector3 Position, string Source);
