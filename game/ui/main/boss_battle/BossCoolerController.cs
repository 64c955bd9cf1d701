/// <summary>The crate that the contest has won, shut or ajar as its clip asks.</summary>
public class BossCoolerController : Component
{
    [Authored]
    private Picture coolerClosedLower = null!;

    [Authored]
    private Picture coolerClosedUpper = null!;

    [Authored]
    private Picture coolerOpenUpper = null!;

    [Authored]
    private Picture coolerOpenLower = null!;

    /// <summary>The light that comes out of it.</summary>
    [Authored]
    private Picture coolerOpenIce = null!;

    public void SetOpen(bool isOpen)
    {
        coolerClosedLower.Enabled = coolerClosedUpper.Enabled = !isOpen;
        coolerOpenUpper.Enabled = coolerOpenLower.Enabled = coolerOpenIce.Enabled = isOpen;
    }
}
