/*
 * Polls until an event is loaded and its button can be invoked, then calls the action given to
 * Initialize, or shows a dialog when the tries run out. Listeners set the two flags, the routine
 * reads them between waits, and its final event makes DeepLinkManager destroy this object.
 */
using System.Collections;
using Core;
using UI.Modals;
using Veltrane;

namespace Server;

/// <summary>Waits a few seconds for the event's button to be ready for a link, or else says that there is no event.</summary>
public class DeepLinkEventMonitor : Component
{
    private float _checkIntervalSeconds;
    private int _currentCheckCount;
    private int _maxCheckCount = 3;
    private bool _isEventButtonInvokable;
    private bool _isEventLoaded;
    private Action _invokeEventButtonAction = null!;

    // Asked each time: it outlives a start anew.
    private static DependencyContainer Container => PexilLoader.Instance.DependencyContainer!;

    public void Initialize(Action invokeEventButton, float checkIntervalSeconds)
    {
        (_invokeEventButtonAction, _checkIntervalSeconds) = (invokeEventButton, checkIntervalSeconds);
        var bus = Container.Resolve<IActionManager>();
        if (Container.Resolve<IEventCalendar>().CurrentEventCalendarItem is not null) OnEventLoaded();
        this.Listen<EventButtonMainStateChangedEvent>(bus, change => _isEventButtonInvokable = change.isInInvokableState);
        this.Listen<EventCalendarItemSetEvent>(bus, _ => OnEventLoaded());
        this.Listen<EventButtonMainStateResponseEvent>(bus, response => _isEventButtonInvokable = response.isInInvokableState);
        // Sent after the listeners are in place, since an answer given during the dispatch would
        // otherwise be missed.
        bus.DispatchEventImmediate(new DeeplinkMonitorRequestedEventButtonStateEvent());
        StartRoutine(StartMonitoringButtonActivity());
    }

    /// <summary>An event is worth twice the wait.</summary>
    private void OnEventLoaded()
    {
        // Only the first call doubles, from 3 tries to 6: at 0.75 seconds each, about 4.5 seconds
        // in place of 2.25.
        if (!_isEventLoaded) _maxCheckCount *= 2;
        _isEventLoaded = true;
    }

    private IEnumerator StartMonitoringButtonActivity()
    {
        for (; _currentCheckCount < _maxCheckCount && !(_isEventLoaded && _isEventButtonInvokable); _currentCheckCount++)
            yield return new WaitSeconds(_checkIntervalSeconds);
        if (_currentCheckCount < _maxCheckCount) _invokeEventButtonAction();
        else Container.Resolve<ScreenManager>().ShowModal<DeepLinkNoEventModal>(forceToTopOfQueue: false);
        // Renews the manager's subscription, which a change of content may have dropped. Otherwise
        // the next event could go unheard, this object would stay, and the manager would skip
        // making another monitor.
        DeepLinkManager.TryInitialize();
        Container.Resolve<IActionManager>().DispatchEventImmediate(new DeepLinkEventMonitorCompleteEvent());
    }
}
