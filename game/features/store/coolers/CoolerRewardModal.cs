using Veltrane;

namespace UI.Modals;

[Unfinished("the crate that waits isn't shown")]
public class CoolerRewardModal : Modal
{
    public void SetReward(IList<CurrencyAmount> rewards)
    {
    }
}
