namespace Quarn.Tools;

/// <summary>Asks the nearest <see cref="ContextController"/> above it for a context.</summary>
public class ContextProvider : Component
{
    public Action<ContextType>? onSelected;

    [Authored(Optional = true)]
    protected ContextType _type;

    protected ContextController Controller => GetInParents<ContextController>(inactive: true)!;

    public void ProvideContext() => Provide(_type);

    protected void Provide(ContextType context)
    {
        // Made after the controller looked for providers.
        if (onSelected is null) Controller.RegisterProvider(this);
        onSelected!(context);
    }
}
