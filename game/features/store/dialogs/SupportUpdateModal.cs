using System.Numerics;
using Core.Analytics;
using Localization;
using Veltrane;

namespace UI.Modals;

/// <summary>Shows a gift of the support desk or of a link, and pays it when the player closes the dialog.</summary>
public class SupportUpdateModal : CurrencyReceiptModal
{
    [Authored]
    private Label titleDisplay = null!;

    [Authored]
    private Label messageDisplay = null!;

    private string _title = "";
    private string _message = "";

    /// <summary>The amount must not have been paid yet.</summary>
    public void SetReward(string currencyId, double currencyAmount, string source, string? titleLocKey, string? messageLocKey)
    {
        SetReward(currencyId, currencyAmount, source);
        (_title, _message) = (titleLocKey ?? "", messageLocKey ?? "");
        titleDisplay.Text = Translator.Phrase(_title.Length == 0 ? "supportupdate_header" : _title);
        messageDisplay.Text = Translator.Phrase(string.IsNullOrWhiteSpace(_message) ? "supportupdate_body" : _message);
    }

    protected override void OnAcknowledged()
    {
        DependencyContainer.Resolve<ICurrencyManager>().AddCurrencyAmount(
            _currencyId, _currencyAmount, _source, Vector2.Zero, SprayVisuals.ManuallyCalled, ParticleCount.Default);
        AnalyticsMediator.Instance.FireEvent(
            platform => platform.OnCurrencyUserUpdateAck(_title, _message, _source, _currencyId, _currencyAmount), allowQueueing: false);
        base.OnAcknowledged();
    }
}
