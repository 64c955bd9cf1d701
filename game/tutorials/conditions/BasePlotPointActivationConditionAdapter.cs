using Quarn.Framework;
using Quarn.Implementation;
using Quarn.IoC;

namespace Veltrane;

/// <summary>A condition that listens to one event of the model.</summary>
public abstract class BasePlotPointActivationConditionAdapter<T, TEvent>(string staticDataId) : BasePlotPointActivationCondition<T>(staticDataId)
    where T : class, IPlotPointActivationConditionData where TEvent : IEvent
{
    private IActionManager _actionManager = null!;

    public override void Inject(IResolver resolver)
    {
        base.Inject(resolver);
        _actionManager = resolver.Resolve<IActionManager>();
    }

    public override void Subscribe() => _actionManager.SubscribeEventListener<TEvent>(OnEvent);

    public override void Unsubscribe() => _actionManager.UnsubscribeEventListener<TEvent>(OnEvent);

    protected virtual bool IsMetBy(TEvent heard) => true;

    private void OnEvent(TEvent heard)
    {
        if (IsMetBy(heard)) FireConditionMet();
    }
}
