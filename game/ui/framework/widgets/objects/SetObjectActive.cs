namespace Vuxo.Utils;

/// <summary>Switches its object, for events that designers wire.</summary>
public class SetObjectActive : Component
{
    public void SetActive() => SetActiveBool(true);

    public void SetInactive() => SetActiveBool(false);

    public void ToggleActive() => SetActiveBool(!Object.Active);

    public void SetActiveBool(bool active) => Object.SetActive(active);
}
