using UI;

namespace Core;

/// <summary>Opens the dialogs. Until there are screens to show them on, a dialog only does what it is for.</summary>
public class ScreenManager
{
    /// <summary>Whether dialogs can be seen.</summary>
    public virtual bool Initialized => false;

    public virtual bool IsShowingError => StaticErrorDisplay.Instance.IsDebugScreenShowing();

    public virtual T ShowModal<T>(bool forceToTopOfQueue) where T : new() => new();
}
