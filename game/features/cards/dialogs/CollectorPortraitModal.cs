using Veltrane;

namespace UI.Modals;

/// <summary>The base of the dialogs that introduce a collector: what it finds, how often, and the tokens that it takes.</summary>
public abstract class CollectorPortraitModal : CardPortraitModal
{
    [Authored]
    protected CollectorTokenStub _tokenStub = null!;

    [Authored]
    private CollectorRewardDisplay _rewardDisplay = null!;

    public override Button? PositiveButton => _closeButton;

    public override Button? NegativeButton => _closeButton;

    /// <param name="amount">The payout as it is to be read.</param>
    protected void ShowCollector(ICollectorEntity collector, ICurrency token, ICurrency reward, string amount)
    {
        _rewardDisplay.Show(reward, amount, CollectorFacts.Frequency(CollectorFacts.UsualSeconds(collector)));
        _tokenStub.Show(collector, token);
    }

    protected ICurrency CurrencyOf(string id) => DependencyContainer.Resolve<ICurrencyManager>().GetCurrency(id)!;
}
