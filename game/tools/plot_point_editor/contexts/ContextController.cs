namespace Quarn.Tools;

public delegate void ContextSelectedHandler(ContextType selection);

/// <summary>Holds the current context: the providers below it ask for one, and the receivers below it follow.</summary>
public class ContextController : Component
{
    private ContextType _defaultContext = ContextType.NoSequence;

    public event ContextSelectedHandler? onContextSelected;

    public ContextType currentContext { get; private set; }

    /// <summary>Setting it also selects it.</summary>
    public ContextType defaultContext
    {
        get => _defaultContext;
        set => SelectContext(_defaultContext = value);
    }

    public void RegisterProvider(ContextProvider provider) => provider.onSelected += SelectContext;

    public void SelectContext(ContextType selection)
    {
        currentContext = selection == ContextType.None ? _defaultContext : selection;
        onContextSelected?.Invoke(currentContext);
    }

    protected override void OnCreated()
    {
        GetAllInChildren<ContextProvider>(inactive: true).ForEach(RegisterProvider);
        foreach (ContextReceiver receiver in GetAllInChildren<ContextReceiver>(inactive: true)) onContextSelected += receiver.HandleContextSelected;
    }

    protected override void OnStarted() => SelectContext(_defaultContext);
}
