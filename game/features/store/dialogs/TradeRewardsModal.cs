using Veltrane;

namespace UI.Modals;

/// <summary>Shows what a trade brought.</summary>
[Unfinished("the whole dialog")]
public class TradeRewardsModal : Modal
{
    public Exchange? Exchange { get; private set; }

    public void SetExchange(Exchange exchange) => Exchange = exchange;
}
