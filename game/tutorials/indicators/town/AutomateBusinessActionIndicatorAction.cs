/*
 * Finds a business row by its id and asks for a tap on its automate button, unless help is already
 * there.
 */
using Quarn.Implementation;

namespace Veltrane;

/// <summary>Points at a business's button for hiring help.</summary>
public class AutomateBusinessActionIndicatorAction : ActionIndicatorAction<AutomateBusinessActionIndicatorActionData>
{
    public override string name => "Automate Business Action";

    /// <summary>
    /// A row that isn't found counts as not done, so the action goes on to Check and fails there,
    /// not completing unnoticed.
    /// </summary>
    protected override bool IsDone => FindRow(data.generatorId)?.Generator.IsAutomated() == true;

    protected override Button? FindButton() => FindRow(data.generatorId)?.AutomateButton;

    protected override string? Check(Button? button) =>
        UnlessShown(button, "AutomateBusinessActionIndicatorAction Automate Button not enabled");
}

public class AutomateBusinessActionIndicatorActionData : IndicatorData<AutomateBusinessActionIndicatorAction>
{
    private string _generatorId = "";

    public string generatorId => _generatorId;
}

public class AutomateBusinessActionIndicatorActionDataAsset : PlotPointActionDataAsset<AutomateBusinessActionIndicatorActionData>;
