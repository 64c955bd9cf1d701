using Quarn.Implementation;

namespace Veltrane;

/// <summary>Points at a business's takings, as soon as there are any.</summary>
public class CollectFromBusinessIndicatorAction : ActionIndicatorAction<CollectFromBusinessIndicatorActionData>
{
    public override string name => "Collect From Business Action";

    // Somebody else minds the till, or what it held has already paid for customers.
    protected override bool IsDone => FindRow(data.generatorId)?.Generator is { } business && (business.IsAutomated() || business.generatorSavedData.generatorUnit > 1);

    protected override Button? FindButton() => FindRow(data.generatorId)?.CollectButton;
}

public class CollectFromBusinessIndicatorActionData : IndicatorData<CollectFromBusinessIndicatorAction>
{
    private string _generatorId = "";

    public string generatorId => _generatorId;
}

public class CollectFromBusinessIndicatorActionDataAsset : PlotPointActionDataAsset<CollectFromBusinessIndicatorActionData>;
