namespace Core;

/// <summary>Opens the dialogs. Until there are screens to show them on, a dialog only does what it is for.</summary>
public class ScreenManager
{
    public virtual T ShowModal<T>(bool forceToTopOfQueue) where T : new() => new();
}
