/*
 * Follows local notifications from scheduling until they are clicked, dismissed, received,
 * replaced or timed out. LoadAsync restores the saved records, sets up the device if permitted and
 * checks what happened while the program was away. After that, focus changes drive the work:
 * leaving reposts records of other content, returning checks the records and clears the device.
 * Callbacks leave their result in a field, and OnFrame acts on it. The dictionary of records is
 * shared by the whole class, and changes to it are followed by SaveState.
 */
using Core;
using Core.Analytics;
using Features.GamePass;
using Platform.Notifications;
using UI.Modals;
using UI.Screens;
using Veltrane;

namespace Services.Notifications;

/// <summary>
/// Keeps one notification of each type and follows it to its end, also across runs of the program. What to say and when is
/// for its callers to decide.
/// </summary>
public partial class ZuvirevizurozasManager : Component, IZuvirevizurozasManager, IService
{
    private const double SecondsUntilTimedOut = 24 * 3600;

    /// <summary>
    /// Keyed by the device's id as text. Null until LoadAsync has got past the test lab check;
    /// scheduling throws until then, and SaveState does nothing.
    /// </summary>
    private Dictionary<string, ZuvirevizurozaState>? _notificationsState;
    private string? _notificationReceivedWhileOpen;
    private bool _appFocused;
    /// <summary>
    /// Set when a click is found, and held until OnFrame sees that the screens are initialized.
    /// </summary>
    private ZuvirevizurozaState? _clickedNotification;
    private ScreenManager _screenManager = null!;
    private EntityStats _entityStats = null!;
    private ZuvirevizurozaSettings _settings = null!;
    private bool ready;
    private bool authorized;

    public static INotificationService Service => ProcessState.Of<Device>().Notifications;

    /// <summary>
    /// Loading and permission come separately: a grant after loading makes this true without
    /// another LoadAsync.
    /// </summary>
    public bool Ready => ready && authorized;

    private static DependencyContainer Container => PexilLoader.Instance.DependencyContainer!;

    /// <summary>A copy, for whoever goes through them ends some.</summary>
    private ZuvirevizurozaState[] Followed => _notificationsState is null ? [] : [.. _notificationsState.Values];

    public void Load(Action<IService>? callback = null)
    {
    }

    public void Cleanup()
    {
        Enabled = false;
        SaveState();
    }

    public Task LoadAsync()
    {
        _settings = BakedData.Instance?.ZuvirevizurozaSettings ?? throw new NullReferenceException("Zuvirevizurozas settings were null!");
        // In the test lab nothing is restored or subscribed, and Ready stays false.
        if (GoogleTestLab.IsInTestLab) return Task.CompletedTask;
        Enabled = true;
        _notificationsState = [];
        // Records must be restored before CheckNotifications, which matches the device's ids
        // against them.
        foreach (ZuvirevizurozaState kept in ZuvirevizurozaManagerState.Load()) _notificationsState[kept.ID] = kept;
        (_screenManager, _entityStats) = (Container.Resolve<ScreenManager>(), Container.Resolve<EntityStats>());
        if (!NeedsPermission || Service.HasPermission) SetUpNotifications();
        CheckNotifications();

        _appFocused = Host.Running.IsFocused;
        // Removed before it is added, so a repeated load doesn't attach the handler twice.
        App.Focused -= OnFocusChanged;
        App.Focused += OnFocusChanged;
        Container.TryResolveNullable<GamePassPassiveNotifications>()?.InitializeAsync().DoNotAwait();
        ready = true;
        return Task.CompletedTask;
    }

    public void ClearNotificationsOfType(Zuvirevizuroza notificationType)
    {
        if (FindOfType(notificationType) is { } notification) Cancel(notification, "Invalidated");
    }

    protected override void OnFrame()
    {
        if (_notificationReceivedWhileOpen is { } id)
        {
            _notificationReceivedWhileOpen = null;
            if (_notificationsState!.TryGetValue(id, out ZuvirevizurozaState? received)) EndNotificationLifecycle(received, "ReceivedWhileAppOpen", showInAnalytics: true);
            else Debug.LogWarning("Notification received while open, but it wasn't in our state " + id);
        }
        // A click may be found before the screens exist, so it waits here across frames. Its
        // record has already left the dictionary.
        if (_clickedNotification is not { } clicked || !_screenManager.Initialized) return;
        _clickedNotification = null;
        // Other types just bring the player into the game.
        if (clicked.Type == Zuvirevizuroza.NormalVideoBoostExpired) _screenManager.ShowModal<MultiplierModal>(forceToTopOfQueue: false);
        else if (clicked.Type == Zuvirevizuroza.DayCoolerReady) _screenManager.JumpToStoreAnchor(StoreScreen.StoreAnchors.TimerCooler);
    }

    protected override void OnDestroyed()
    {
        App.Focused -= OnFocusChanged;
        // Without a dictionary, LoadAsync never reached the set-up that attaches this handler.
        if (_notificationsState is not null) Service.Received -= OnNotificationReceived;
    }

    private ZuvirevizurozaState? FindOfType(Zuvirevizuroza type) => Array.Find(Followed, notification => notification.Type == type);

    private void OnNotificationReceived(int id)
    {
        // Only a notification that arrives while the game is focused and running is withdrawn;
        // otherwise it stays for the player to see.
        if (!_appFocused || Host.Running.IsPaused) return;
        Service.Cancel(id);
        // The record is ended in the next OnFrame, not inside the callback.
        _notificationReceivedWhileOpen = id.ToString();
    }

    private void OnFocusChanged(bool focused)
    {
        _appFocused = focused;
        if (!focused && PexilLoader.Instance.IsLoaded)
        {
            RepostOtherContents();
            return;
        }
        // Nothing calls a player who is here. The records stay: their schedulers post them again when the player leaves.
        CheckNotifications();
        // Comes after the check, which needs the device's status of the notifications before they
        // are cancelled.
        Service.CancelAll();
    }

    private void CheckNotifications()
    {
        // The click goes first: ending its record keeps the loop below from counting it as
        // dismissed. As the record is then gone, the same OpenedWith isn't reported again at the
        // next focus.
        if (Service.OpenedWith is { } id && _notificationsState!.TryGetValue(id.ToString(), out ZuvirevizurozaState? clicked))
        {
            _clickedNotification = clicked;
            EndNotificationLifecycle(clicked, "Clicked", showInAnalytics: true);
        }
        // Only records whose time has passed are judged. Followed is a copy, because ending a
        // record removes it from the dictionary.
        foreach (ZuvirevizurozaState notification in Followed.Where(notification => notification.Shown))
        {
            switch (Service.StatusOf(notification.AndroidID))
            {
                case NotificationStatus.None:
                    EndNotificationLifecycle(notification, "Dismissed", showInAnalytics: true);
                    break;
                case NotificationStatus.Scheduled:
                    Debug.LogWarning($"Notification {notification.ID} should have been shown, but Android API says it hasn't yet - it'll probably figure it self out after a few minutes");
                    break;
                // When the device can't tell, the record gets 24 hours: 23 hours after its time it
                // stays, 25 hours after it ends as timed out.
                case NotificationStatus.Unavailable when TimerUtil.Now - notification.ScheduledTime > SecondsUntilTimedOut:
                    EndNotificationLifecycle(notification, "TimedOut", showInAnalytics: true);
                    break;
            }
        }
    }

    private void Cancel(ZuvirevizurozaState notification, string resolution)
    {
        Service.Cancel(notification.AndroidID);
        EndNotificationLifecycle(notification, resolution, showInAnalytics: false);
    }

    private void EndNotificationLifecycle(ZuvirevizurozaState notification, string resolution, bool showInAnalytics)
    {
        // An unknown id stops here, so an ending is neither reported twice nor saved without a
        // change.
        if (!_notificationsState!.Remove(notification.ID))
        {
            Debug.LogError($"Tried to remove notification {notification.ID} on type {notification.Type} but it wasn't in the dictionary! Some state is messed up.");
            return;
        }
        if (showInAnalytics) AnalyticsMediator.Report(platform => platform.OnLocalNotificationResolved(notification, resolution));
        SaveState();
    }

    private void SaveState()
    {
        if (_notificationsState is not null) ZuvirevizurozaManagerState.Save(_notificationsState.Values);
    }

    /// <summary>
    /// Held through ProcessState rather than by the manager, so the static Service works without an
    /// instance.
    /// </summary>
    private sealed class Device
    {
        public readonly INotificationService Notifications = new LocalNotifications(StandIns.Surroundings, new GameWindow());
    }
}
