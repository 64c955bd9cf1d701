/*
 * Stamps the time when the app loses focus and, when focus returns, dispatches NewSessionEvent if
 * the gap was long enough.
 */
using Core;
using Veltrane;

namespace Server;

/// <summary>Announces a new session when the player comes back after half an hour or more.</summary>
public class SessionManager(IActionManager actionManager) : ISessionManager
{
    private readonly TimeSpan _sessionTimeout = TimeSpan.FromMinutes(30);
    /// <summary>
    /// Starts at construction, so the check in Load stays silent unless loading itself came over 30
    /// minutes later.
    /// </summary>
    private DateTime _lastSessionTime = Clock.UtcNow;

    public void Load(Action<IService>? callback = null)
    {
        App.Focused += OnFocusChanged;
        CheckSession();
    }

    public void Cleanup() => App.Focused -= OnFocusChanged;

    private void OnFocusChanged(bool focused)
    {
        if (focused) CheckSession();
        else _lastSessionTime = Clock.UtcNow;
    }

    private void CheckSession()
    {
        // Exactly 30 minutes still counts as the same session; 31 minutes starts a new one.
        if (Clock.UtcNow - _lastSessionTime <= _sessionTimeout) return;
        FireNewSessionEvent();
        _lastSessionTime = Clock.UtcNow;
    }

    private void FireNewSessionEvent() => actionManager.DispatchEventImmediate(actionManager.GetEvent<NewSessionEvent>());
}
