namespace Veltrane;

/// <summary>A prize that stands in the garden and does nothing else: a second one would be worth nothing.</summary>
public class Keepsake
{
    [GuidReference(typeof(ICurrencyData))]
    private string _currencyId = null!;
    [GuidReference(typeof(ICurrencyData))]
    private string _insteadId = null!;
    private double _insteadAmount;

    public string CurrencyId => _currencyId;

    /// <summary>What somebody gets who has it already.</summary>
    public CurrencyAmount Instead => new(_insteadId, _insteadAmount);
}
