using System.Collections;
using Quarn.Implementation;

namespace Veltrane;

/// <summary>Points at a business's button for hiring help.</summary>
public class AutomateBusinessActionIndicatorAction : ActionIndicatorAction<AutomateBusinessActionIndicatorActionData>
{
    public override string name => "Automate Business Action";

    protected override Button? FindButton() => FindRow(data.generatorId)?.AutomateButton;

    protected override string? Check(Button? button) =>
        UnlessShown(button, "AutomateBusinessActionIndicatorAction Automate Button not enabled");

    protected override IEnumerator Point()
    {
        // A quick player has hired before being told to.
        if (FindRow(data.generatorId)?.Generator.IsAutomated() == true) Complete(dispatch: true);
        else yield return base.Point();
    }
}

public class AutomateBusinessActionIndicatorActionData : IndicatorData<AutomateBusinessActionIndicatorAction>
{
    private string _generatorId = "";

    public string generatorId => _generatorId;
}

public class AutomateBusinessActionIndicatorActionDataAsset : PlotPointActionDataAsset<AutomateBusinessActionIndicatorActionData>;
