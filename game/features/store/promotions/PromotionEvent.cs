/*
 * Pooled events that each carry one Promotion and name their own class as the type to dispatch as.
 */
using Services.StoreService;

namespace Veltrane;

/// <summary>News of a promotion. Nobody raises these at present.</summary>
public class PromotionEvent : PooledEvent
{
    public override Type[] dispatchAs => DispatchAs<PromotionEvent>.Own;

    public Promotion? Promotion { get; set; }

    /// <summary>
    /// Drops the reference, so that a reused event doesn't start with the previous promotion.
    /// </summary>
    public override void OnReturnToPool() => Promotion = null;
}

public class PromotionLoadedEvent : PromotionEvent
{
    public override Type[] dispatchAs => DispatchAs<PromotionLoadedEvent>.Own;
}

public class PromotionClickedEvent : PromotionEvent
{
    public override Type[] dispatchAs => DispatchAs<PromotionClickedEvent>.Own;
}
