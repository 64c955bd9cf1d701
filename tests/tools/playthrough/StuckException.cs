namespace Tests.Tools.Playthrough;

/// <summary>The tapping player has found no way on.</summary>
internal sealed class StuckException(string message) : Exception(message);
