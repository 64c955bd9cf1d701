using Quarn.Framework;

namespace Quarn.Implementation;

/// <summary>A message that is heard as its own type, and before that as the family it names.</summary>
public abstract class BusAction : IAction
{
    protected BusAction(Type? family = null) => typesToDispatchAs = family is null ? [GetType()] : [family, GetType()];

    public Type[] typesToDispatchAs { get; }

    public virtual void ResetAction()
    {
    }
}

/// <summary>Asks the framework's services to forget their content. The game clears its own on the model's bus.</summary>
public class ClearContentAction : BusAction;
