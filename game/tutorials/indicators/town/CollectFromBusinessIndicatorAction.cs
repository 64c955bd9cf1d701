using Quarn.Implementation;

namespace Veltrane;

/// <summary>Points at a business's takings, as soon as there are any.</summary>
public class CollectFromBusinessIndicatorAction : ActionIndicatorAction<CollectFromBusinessIndicatorActionData>
{
    public override string name => "Collect From Business Action";

    // Somebody else minds the till.
    protected override bool IsDone => FindRow(data.generatorId)?.Generator.IsAutomated() == true;

    protected override Button? FindButton() => FindRow(data.generatorId)?.CollectButton;
}

public class CollectFromBusinessIndicatorActionData : IndicatorData<CollectFromBusinessIndicatorAction>
{
    private string _generatorId = "";

    public string generatorId => _generatorId;
}

public class CollectFromBusinessIndicatorActionDataAsset : PlotPointActionDataAsset<CollectFromBusinessIndicatorActionData>;
