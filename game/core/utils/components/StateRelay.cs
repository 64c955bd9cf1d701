namespace Core.Utils;

/// <summary>Tells when it is enabled and when it is disabled.</summary>
public class StateRelay : Component
{
    public Action<bool>? onStateChanged;

    protected override void OnEnabled() => onStateChanged?.Invoke(true);

    protected override void OnDisabled() => onStateChanged?.Invoke(false);
}
