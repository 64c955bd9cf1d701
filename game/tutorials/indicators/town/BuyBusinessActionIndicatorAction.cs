/*
 * Finds a business row by its id and asks for a tap on its buy button, unless the business has
 * left WaitToBuy.
 */
using Quarn.Implementation;

namespace Veltrane;

/// <summary>Points at a business that is for sale.</summary>
public class BuyBusinessActionIndicatorAction : ActionIndicatorAction<BuyBusinessActionIndicatorActionData>
{
    public override string name => "Buy Business Action";

    /// <summary>
    /// Every state but WaitToBuy completes the action at once; a missing row doesn't, and fails in
    /// Check.
    /// </summary>
    protected override bool IsDone => FindRow(data.generatorId) is { Generator.generatorStateType: not GeneratorStateType.WaitToBuy };

    protected override Button? FindButton() => FindRow(data.generatorId)?.BuyButton;

    protected override string? Check(Button? button) =>
        UnlessShown(button, "BuyBusinessActionIndicatorAction no button active to buy generator");
}

public class BuyBusinessActionIndicatorActionData : IndicatorData<BuyBusinessActionIndicatorAction>
{
    private string _generatorId = "";

    public string generatorId => _generatorId;
}

public class BuyBusinessActionIndicatorActionDataAsset : PlotPointActionDataAsset<BuyBusinessActionIndicatorActionData>;
