/*
 * Picks one view for the calendar's current event and shows it in the container, or hides the
 * container when no view fits. Calendar, preview and save events lead to UpdateEventButtonState,
 * which goes on to Show or Hide and announces through TellInvokable whether the button can be
 * tapped. Initialize has to supply the services first; until then OnEnabled returns without
 * listening. A deep link clicks the current view through TryInvoke, and RetryInvocation goes on
 * trying while there is no view or event yet, or while the click throws.
 */
using System.Collections;
using Core;
using Server;
using UI.Modals;
using Veltrane;

namespace UI.EventButton;

/// <summary>
/// The way into timed events and out of them. It shows one of its views for what the calendar's event is doing, or nothing,
/// and lets a link from outside tap that view.
/// </summary>
public class EventButtonMain : Component
{
    private const float RetrySeconds = 1.5f;

    /// <summary>Holds the views. The button's own object stays active, to hear when there is something to show.</summary>
    [Authored]
    private SceneObject _container = null!;

    [Authored]
    private EventButtonClaimRewards _eventButtonClaimRewards = null!;

    [Authored]
    private EventButtonRequiresUpdate _eventButtonRequiresUpdate = null!;

    [Authored]
    private EventButtonComingSoon _eventButtonComingSoon = null!;

    [Authored]
    private EventButtonExit _eventButtonExit = null!;

    [Authored]
    private EventButtonInProgress _eventButtonInProgress = null!;

    [Authored]
    private EventButtonAnnouncement _eventButtonAnnouncement = null!;

    [Authored]
    private EventButtonUnlock _eventButtonUnlock = null!;

    [Authored(Optional = true)]
    private int _manualInvocationMaxRetries = 3;

    private EventButtonBase? _currentButtonState;
    private IActionManager _actionManager = null!;
    private IEventCalendar _eventCalendar = null!;
    private IContent _currentContent = null!;
    private EntityStats _entityStats = null!;
    private ScreenManager _screenManager = null!;
    private bool _initialized;
    private int _manualInvocationRetryCount;
    /// <summary>
    /// Set from the arrival of a deep link until a click succeeds, the retries run out or the
    /// component is disabled. Links that arrive in between are dropped.
    /// </summary>
    private bool _eventDeepLinkAlreadyProcessing;
    /// <summary>
    /// The value announced last, kept to answer a monitor that asks between two changes.
    /// </summary>
    private bool _isInvokable;

    public void Initialize(DependencyContainer container)
    {
        _currentContent = container.Resolve<IContent>();
        _actionManager = container.Resolve<IActionManager>();
        _eventCalendar = container.Resolve<IEventCalendar>();
        _entityStats = container.Resolve<EntityStats>();
        _screenManager = container.Resolve<ScreenManager>();
        _initialized = true;
        // Enabling may have come before the services did, and OnEnabled then returned early, so it
        // is run again by hand.
        if (ActiveAndEnabled) OnEnabled();
    }

    /// <summary>The view that was shown last, also while the button is hidden.</summary>
    public EventButtonBase? GetButtonState() => _currentButtonState;

    public string GetButtonUpdateTrace()
    {
        UpdateEventButtonState();
        return "";
    }

    public bool IsUnlocked() => _entityStats.LimitedEventShowConditionMet();

    public void SetBackToMainGame() => Show(_eventButtonExit);

    public void SetRequiresUpdate() => Show(_eventButtonRequiresUpdate);

    public void UpdateEventButtonState()
    {
        // No event fails the pattern just as a hidden one does. A missed show condition hides the
        // button altogether, whereas a missed unlock condition is left to ViewFor and still has a
        // view.
        if (_eventCalendar.CurrentEventCalendarItem is not { Hidden: false } item || !IsUnlocked())
        {
            Hide();
            return;
        }
        // The exit and update views go through Show alone, which announces nothing, so this line
        // speaks for them. When no view is found, Hide follows with false, and listeners get both
        // values in turn.
        TellInvokable(true);
        if (_currentContent is IEventContent) SetBackToMainGame();
        else if (item.RequiresUpdate) SetRequiresUpdate();
        else if (ViewFor(item) is { } view) ShowEvent(view, item);
        else Hide();
    }

    protected override void OnEnabled()
    {
        if (!_initialized) return;
        this.ListenWhileEnabled<EventCalendarItemStateChangedEvent>(_actionManager, _ => UpdateEventButtonState());
        this.ListenWhileEnabled<EventPreviewLoadedEvent>(_actionManager, _ => UpdateEventButtonState());
        // A claim that was taken up again ends without a change of the event's state.
        this.ListenWhileEnabled<ClearEventSaveDataAction>(_actionManager, _ => UpdateEventButtonState());
        this.ListenWhileEnabled<EventCalendarItemClearedEvent>(_actionManager, _ => Hide());
        this.ListenWhileEnabled<DeepLinkEventButtonInvocationEvent>(_actionManager, _ => OnDeepLink());
        this.ListenWhileEnabled<DeeplinkMonitorRequestedEventButtonStateEvent>(
            _actionManager, _ => _actionManager.DispatchEventImmediate(new EventButtonMainStateResponseEvent { isInInvokableState = _isInvokable }));
        // Catches up with what changed before the listeners were there.
        UpdateEventButtonState();
    }

    protected override void OnDisabled()
    {
        // A stopped routine never reaches its own reset of the flag, so that is done here. Left
        // set, the flag would make OnDeepLink drop later links.
        StopAllRoutines();
        _eventDeepLinkAlreadyProcessing = false;
    }

    private static void Trace(string step) => Debug.Log("DEEPLINKUSAGE: " + step);

    /// <summary>
    /// The first arm that fits wins, so their order matters. Rewards are asked about before Ended:
    /// an event that is over shows the claim view while there is something to claim, and null,
    /// which hides the button, afterwards. Cancelled or paused events show the announcement even
    /// with rewards waiting.
    /// </summary>
    private EventButtonBase? ViewFor(IEventCalendarItem item) => item switch
    {
        _ when !VisualDataManager.Instance.HasPreviewData(item.ContentInfo.visualDataId ?? "") => null,
        { Cancelled: true } or { Paused: true } => _eventButtonAnnouncement,
        _ when _eventCalendar.HasRewardsToClaim() => _eventButtonClaimRewards,
        { Ended: true } => null,
        _ when !_entityStats.LimitedEventUnlockConditionMet() => _eventButtonUnlock,
        { ComingSoon: true } => _eventButtonComingSoon,
        { Running: true } => _eventButtonInProgress,
        _ => null,
    };

    private void ShowEvent(EventButtonBase view, IEventCalendarItem item)
    {
        // The event is set before the view is activated, so that code run on activation can
        // already read it.
        view.SetEvent(item);
        Show(view);
        TellInvokable(true);
    }

    private void Show(EventButtonBase view)
    {
        // Only a different view is switched off. Showing the same one again leaves it active,
        // without disabling and enabling it.
        if (_currentButtonState != view) _currentButtonState?.Object.SetActive(false);
        view.Object.SetActive(true);
        _currentButtonState = view;
        SetVisible(true);
    }

    private void Hide()
    {
        SetVisible(false);
        TellInvokable(false);
    }

    private void SetVisible(bool visible)
    {
        _container.SetActive(visible);
        // The button's own object stays active, so its layout element has to be ignored as well,
        // or the hidden button would keep its space.
        Get<LayoutElement>()?.Ignore = !visible;
    }

    private void TellInvokable(bool isInvokable)
    {
        _isInvokable = isInvokable;
        _actionManager.DispatchEventImmediate(new EventButtonMainStateChangedEvent { isInInvokableState = isInvokable });
    }

    private void OnDeepLink()
    {
        Trace("Received event button deeplink invocation event");
        if (_eventDeepLinkAlreadyProcessing)
        {
            Trace("Event deeplink invocation already processing, skipping");
            return;
        }
        _eventDeepLinkAlreadyProcessing = true;
        _manualInvocationRetryCount = 0;
        if (!TryInvoke()) StartRoutine(RetryInvocation());
    }

    private IEnumerator RetryInvocation()
    {
        Trace("Starting to retry the event button deeplink invocation");
        // With 3 the loop runs for the counts 0 to 3: four waits of 1.5 seconds after the
        // immediate first try, so the modal comes after about 6 seconds.
        while (_manualInvocationRetryCount <= _manualInvocationMaxRetries)
        {
            Trace("Waiting 1.5 seconds before retrying event button deeplink invocation");
            yield return new WaitSeconds(RetrySeconds);
            _manualInvocationRetryCount++;
            if (TryInvoke()) yield break;
        }
        _eventDeepLinkAlreadyProcessing = false;
        Debug.LogException(new InvalidOperationException("The event button failed to manually invoke after multiple retries"));
        _screenManager.ShowModal<DeepLinkNoEventModal>(forceToTopOfQueue: false);
    }

    private bool TryInvoke()
    {
        Trace("Invoking event button deeplink action");
        IEventCalendarItem? item = _eventCalendar.CurrentEventCalendarItem;
        Trace($"_currentButtonState = {_currentButtonState}, _eventCalendar.CurrentEventCalendarItem = {item}");
        DeepLinkManager.ResetEventDeepLinkExpectation();
        if (_currentButtonState is null || item is null)
        {
            Trace("Couldn't invoke, retrying...");
            return false;
        }
        try
        {
            Trace("Invoking OnClick on current event button state");
            _currentButtonState.OnClick();
            _eventDeepLinkAlreadyProcessing = false;
            return true;
        }
        catch (Exception failure)
        {
            // A click that throws counts as a failed try: the flag stays set and the retries go
            // on.
            Debug.LogException(failure);
            return false;
        }
    }
}
