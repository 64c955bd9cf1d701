namespace Platform.Sheets;

/// <summary>The one window, above the game, in which stand-ins talk to the player.</summary>
public interface ISheet
{
    /// <summary>Shows it when those that were asked for earlier have been answered. Can be called from any thread.</summary>
    /// <param name="sheet">What to show.</param>
    /// <param name="withdrawal">Takes it away, as if the player had closed it.</param>
    Task<SheetAnswer> Ask(Sheet sheet, CancellationToken withdrawal = default);
}
