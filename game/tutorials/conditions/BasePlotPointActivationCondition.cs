using Quarn.Framework;
using Quarn.IoC;

namespace Quarn.Implementation;

/// <typeparam name="T">Its record, which the container has under the same id.</typeparam>
public abstract class BasePlotPointActivationCondition<T>(string staticDataId) : IPlotPointActivationCondition, IInjectable
    where T : class, IPlotPointActivationConditionData
{
    protected IActionService _actionService = null!;
    protected T _plotPointActivationConditionData = null!;
    private IPlotPointService? _plotPointService;

    public string staticDataId { get; } = staticDataId;

    public virtual bool WaitForClearMainScreenToActivate => false;

    public IPlotPointActivationConditionData? plotPointActivationConditionData => _plotPointActivationConditionData;

    public virtual void Inject(IResolver resolver)
    {
        _actionService = resolver.Resolve<IActionService>();
        _plotPointService = resolver.Resolve<IPlotPointService>();
        _plotPointActivationConditionData = resolver.Resolve<T>(staticDataId);
    }

    public abstract void Subscribe();

    public abstract void Unsubscribe();

    public void Cleanup()
    {
        Unsubscribe();
        // A dispatch that is under way still reaches it.
        _plotPointService = null;
    }

    protected void FireConditionMet() => _plotPointService?.ActivatePlotPoint(this);
}
