namespace Veltrane;

/// <summary>A boost's place in the save. The field names are the save's keys.</summary>
public class BoostSavedData
{
    public bool isActive;

    public void Activate() => isActive = true;

    public void Deactivate() => isActive = false;
}
