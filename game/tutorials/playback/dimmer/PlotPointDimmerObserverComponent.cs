/*
 * Listens to the dimmer's static events, switches the two authored lists of components, and
 * restores their recorded states when the dimmer goes. It also looks for a dimmer that is already
 * on whenever it is created, started or enabled.
 */
namespace Vuxo;

/// <summary>Switches components while a tutorial darkens the game, and puts them back afterwards.</summary>
public class PlotPointDimmerObserverComponent : Component
{
    [Authored(Optional = true)]
    private List<Component> _enables = [];

    [Authored(Optional = true)]
    private List<Component> _disables = [];

    /// <summary>
    /// Holds each component's state from before its first switch; an entry means that it has been
    /// switched already.
    /// </summary>
    private readonly Dictionary<Component, bool> _originalStatesMap = [];

    public Signal onDimmerEnabled { get; } = new();

    public Signal onDimmerDisabled { get; } = new();

    public void EnableTargetComponent(Component component) => Switch(component, on: true);

    public void DisableTargetComponent(Component component) => Switch(component, on: false);

    public void ResetToPreviousStates()
    {
        foreach ((Component component, bool wasEnabled) in _originalStatesMap) component.Enabled = wasEnabled;
        _originalStatesMap.Clear();
    }

    protected override void OnCreated()
    {
        PlotPointSceneryDimmer.DimmerEnabled += OnDimmerEnabled;
        PlotPointSceneryDimmer.DimmerDisabled += OnDimmerDisabled;
        // A dimmer that came on before the subscription sent its event unheard.
        TriggerIfEnabled();
    }

    protected override void OnStarted() => TriggerIfEnabled();

    protected override void OnEnabled() => TriggerIfEnabled();

    protected override void OnDestroyed()
    {
        PlotPointSceneryDimmer.DimmerEnabled -= OnDimmerEnabled;
        PlotPointSceneryDimmer.DimmerDisabled -= OnDimmerDisabled;
    }

    protected virtual void OnDimmerEnabled(PlotPointSceneryDimmer dimmer)
    {
        if (!ActiveAndEnabled) return;
        _enables.ForEach(EnableTargetComponent);
        _disables.ForEach(DisableTargetComponent);
        // Fires on each trigger, also when the same dimmer is found again, so listeners must bear
        // repeats.
        onDimmerEnabled.Invoke();
    }

    protected virtual void OnDimmerDisabled(PlotPointSceneryDimmer dimmer)
    {
        // The signal needs an active observer, but the states are put back regardless, or
        // components would stay switched.
        if (ActiveAndEnabled) onDimmerDisabled.Invoke();
        ResetToPreviousStates();
    }

    private void Switch(Component component, bool on)
    {
        // The first switch wins. A component that was on and is disabled twice is still recorded
        // as on, and one in both lists stays enabled.
        if (_originalStatesMap.TryAdd(component, component.Enabled)) component.Enabled = on;
    }

    private void TriggerIfEnabled()
    {
        if (PlotPointSceneryDimmer.ActiveDimmer is { ActiveAndEnabled: true } dimmer) OnDimmerEnabled(dimmer);
    }
}
