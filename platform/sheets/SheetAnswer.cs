namespace Platform.Sheets;

/// <param name="Choice">The index of what the player chose; null when the sheet went without a choice.</param>
/// <param name="Typed">What stood in the line to type in.</param>
/// <param name="WaitedOut">Whether the countdown had run out.</param>
public readonly record struct SheetAnswer(int? Choice, string Typed = "", bool WaitedOut = false);
