namespace Veltrane;

/// <summary>Whether the screens play their coin spray for a change of a currency. The model only passes it on.</summary>
public enum SprayVisuals
{
    Enabled = 0,
    Disabled = 1,
    ManuallyCalled = 2,
}
