namespace Quarn.Tools;

/// <summary>A button that enters its context, and leaves it at the next click.</summary>
public class ContextToggle : ButtonContextProvider
{
    [Authored(Optional = true)]
    private ContextType _inactiveType;

    protected override void HandleClick() => Provide(Controller.currentContext == _type ? _inactiveType : _type);
}
