using Quarn.Implementation;
using UI;
using UI.Screens;

namespace Veltrane;

/// <summary>Points at the button that renovates the business with this card. It must be in view.</summary>
public class UpgradeBusinessActionIndicatorAction : ActionIndicatorAction<UpgradeBusinessActionIndicatorActionData>
{
    private RenovateScreen? Screen => Shown<RenovateScreen>(GameScreen.Type.RenovateScreen);

    private RenovateGeneratorPanel? Panel => Screen!.GetGeneratorPanel(data.generatorId);

    public override string name => "Upgrade Business Action";

    protected override bool IsReady => Screen is not null;

    protected override Button? FindButton() => Panel?.RenovateButton;

    protected override SceneObject HighlightFor(Button button) => Panel!.Object;
}

public class UpgradeBusinessActionIndicatorActionData : IndicatorData<UpgradeBusinessActionIndicatorAction>
{
    private string _generatorId = "";

    public string generatorId => _generatorId;
}

public class UpgradeBusinessActionIndicatorActionDataAsset : PlotPointActionDataAsset<UpgradeBusinessActionIndicatorActionData>;
