using System.Numerics;
using Core.Analytics;
using Localization;
using Veltrane;

namespace UI.Modals;

/// <summary>Shows a gift. That of the support desk is paid when the player closes the dialog.</summary>
public class SupportUpdateModal : CurrencyReceiptModal
{
    [Authored]
    private Label titleDisplay = null!;

    [Authored]
    private Label messageDisplay = null!;

    /// <summary>Called when the dialog has paid, which it doesn't when something else than the player closes it.</summary>
    public Action? OnPaid;

    private string _title = "";
    private string _message = "";
    private bool _isPaid;

    /// <summary>The amount must not have been paid yet.</summary>
    public void SetReward(string currencyId, double currencyAmount, string source, string? titleLocKey, string? messageLocKey)
    {
        SetReward(currencyId, currencyAmount, source);
        (_title, _message) = (titleLocKey ?? "", messageLocKey ?? "");
        titleDisplay.Text = Translator.Phrase(_title.Length == 0 ? "supportupdate_header" : _title);
        messageDisplay.Text = Translator.Phrase(string.IsNullOrWhiteSpace(_message) ? "supportupdate_body" : _message);
    }

    /// <summary>For an amount that has been paid, and only waits for its spray.</summary>
    public void SetPaidReward(string currencyId, double currencyAmount, string source, string titleLocKey, string messageLocKey)
    {
        SetReward(currencyId, currencyAmount, source, titleLocKey, messageLocKey);
        _isPaid = true;
    }

    protected override void OnAcknowledged()
    {
        if (!_isPaid)
        {
            DependencyContainer.Resolve<ICurrencyManager>().AddCurrencyAmount(
                _currencyId, _currencyAmount, _source, Vector2.Zero, SprayVisuals.ManuallyCalled, ParticleCount.Default);
            OnPaid?.Invoke();
        }
        AnalyticsMediator.Report(platform => platform.OnCurrencyUserUpdateAck(_title, _message, _source, _currencyId, _currencyAmount));
        base.OnAcknowledged();
    }
}
