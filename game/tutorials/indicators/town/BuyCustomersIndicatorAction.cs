/*
 * Finds a business row by its id and asks for a tap on its upgrade button, unless customers were
 * already added.
 */
using Quarn.Implementation;

namespace Veltrane;

/// <summary>Points at a business's button for more customers.</summary>
public class BuyCustomersIndicatorAction : ActionIndicatorAction<BuyCustomersIndicatorActionData>
{
    public override string name => "Collect From Business Action";

    /// <summary>
    /// With 1 unit it still points; with 2 it completes at once.
    /// </summary>
    protected override bool IsDone => FindRow(data.generatorId) is { Generator.generatorSavedData.generatorUnit: > 1 };

    protected override Button? FindButton() => FindRow(data.generatorId)?.UpgradeButton;
}

public class BuyCustomersIndicatorActionData : IndicatorData<BuyCustomersIndicatorAction>
{
    private string _generatorId = "";

    public string generatorId => _generatorId;
}

public class BuyCustomersIndicatorActionDataAsset : PlotPointActionDataAsset<BuyCustomersIndicatorActionData>;
