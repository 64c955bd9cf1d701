using Veltrane;

namespace UI.Modals;

[Unfinished("the crate isn't opened before the player's eyes")]
public class CoolerModal : Modal
{
    public void Initialize(IList<CurrencyAmount> rewards, ICoolerVisualData coolerVisualData, string type, string subType)
    {
    }
}
