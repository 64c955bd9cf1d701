namespace Veltrane;

/// <summary>One part of the price of an upgrade: so many of the card itself, or of another currency.</summary>
public class UpgradeRequirement
{
    [GuidReference(typeof(ICurrencyData), typeof(IUpgradeableCurrencyData))]
    private string _requirementId = null!;
    private double _requiredAmount;

    public UpgradeRequirement()
    {
    }

    public UpgradeRequirement(string requirementId, double requiredAmount)
    {
        _requirementId = requirementId;
        _requiredAmount = requiredAmount;
    }

    public string requirementId => _requirementId;

    public double requiredAmount => _requiredAmount;

    /// <summary>Throws when the record asks for nothing, which no upgrade may.</summary>
    public bool CanUpgrade(double playerCurrencyAmount)
    {
        CheckAmount();
        return playerCurrencyAmount >= _requiredAmount;
    }

    public float GetUpgradeProgression(double playerCurrencyAmount)
    {
        CheckAmount();
        return Math.Clamp((float)(playerCurrencyAmount / _requiredAmount), 0f, 1f);
    }

    private void CheckAmount()
    {
        if (_requiredAmount <= 0)
            throw new InvalidUpgradeRequirementException("Required Amount must be greater than 0");
    }
}
