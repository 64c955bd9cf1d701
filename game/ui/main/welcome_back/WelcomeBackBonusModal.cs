using System.Numerics;
using Localization;
using Veltrane;

namespace UI.Modals;

/// <summary>Pays the bonus on an absence at once, and lets it fly in when it closes.</summary>
public class WelcomeBackBonusModal : Modal
{
    private const int NumberNameSize = 60;

    [Authored]
    private Picture _currencyImage = null!;

    [Authored]
    private Label _currencyText = null!;

    private ICurrency? _currency;
    private double _currencyAmount;
    private string _source = "";

    public override bool ComesFirst => true;

    public void SetReward(ICurrency currency, double currencyAmount, string source)
    {
        _currency = currency;
        _currencyAmount = currencyAmount;
        _source = source;
        _currencyImage.Sprite = currency.GetVisuals()?.IconReward;
        _currencyText.Text = "+" + Translator.AbbreviateNumberShort(currencyAmount, NumberNameSize);
        currency.Add(currencyAmount, source, Vector2.Zero, SprayVisuals.ManuallyCalled, ParticleCount.Default);
    }

    public override void Close()
    {
        if (_currency is not null)
            DependencyContainer.Resolve<IActionManager>().Spray(_currency, _currencyAmount, _source, _closeButton?.Node.Center() ?? default);
        _currency = null;
        base.Close();
    }
}
