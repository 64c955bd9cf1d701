using Quarn.Implementation;

namespace Vuxo;

/// <summary>The scenery that darkens the game. It tells of its coming and going, so that the game can hold still meanwhile.</summary>
public class PlotPointSceneryDimmer : PlotPointScenery
{
    public static event Action<PlotPointSceneryDimmer>? DimmerCreated
    {
        add => Current.Created += value;
        remove => Current.Created -= value;
    }

    public static event Action<PlotPointSceneryDimmer>? DimmerDestroyed
    {
        add => Current.Destroyed += value;
        remove => Current.Destroyed -= value;
    }

    public static event Action<PlotPointSceneryDimmer>? DimmerEnabled
    {
        add => Current.Enabled += value;
        remove => Current.Enabled -= value;
    }

    public static event Action<PlotPointSceneryDimmer>? DimmerDisabled
    {
        add => Current.Disabled += value;
        remove => Current.Disabled -= value;
    }

    /// <summary>The one that was enabled last; it may be off by now.</summary>
    public static PlotPointSceneryDimmer? ActiveDimmer => Current.Active;

    private static State Current => ProcessState.Of<State>();

    protected override void OnStarted() => Current.Created?.Invoke(this);

    protected override void OnEnabled()
    {
        Current.Enabled?.Invoke(this);
        Current.Active = this;
    }

    protected override void OnDisabled() => Current.Disabled?.Invoke(this);

    protected override void OnDestroyed() => Current.Destroyed?.Invoke(this);

    private sealed class State
    {
        public Action<PlotPointSceneryDimmer>? Created, Destroyed, Enabled, Disabled;
        public PlotPointSceneryDimmer? Active;
    }
}
