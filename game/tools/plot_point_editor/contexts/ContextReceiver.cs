namespace Quarn.Tools;

/// <summary>Is shown in its contexts, and hidden in all others.</summary>
public class ContextReceiver : Component
{
    [Authored(Optional = true)]
    private ContextType _availableContext;

    public void HandleContextSelected(ContextType selection) => Toggle((selection & _availableContext) != 0);

    protected virtual void Toggle(bool active) => Object.SetActive(active);
}
