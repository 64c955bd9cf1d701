namespace Features.Cards;

/// <summary>Lets the clips of a crate's part tell the crate that it has opened or closed.</summary>
public class CoolerRelay : Component
{
    [Authored]
    private CoolerController _coolerController = null!;

    public void Open() => _coolerController.Opened();

    public void Close() => _coolerController.Closed();
}
