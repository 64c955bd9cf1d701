using Veltrane;

namespace Core;

/// <summary>Runs the sale of coupons. There is none yet.</summary>
[Unfinished("no sale is run")]
public class CouponSaleService : IService
{
    public void Load(Action<IService>? callback = null)
    {
    }

    public void Cleanup()
    {
    }
}
