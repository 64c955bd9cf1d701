using Veltrane;

namespace UI;

/// <summary>The map's way to a sale with coupons. It stays hidden until there is one.</summary>
[Unfinished("it stays hidden")]
public class CouponSaleMap : Component
{
    public void Initialize(DependencyContainer container) => Object.SetActive(false);
}
