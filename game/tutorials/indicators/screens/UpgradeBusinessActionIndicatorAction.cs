using Quarn.Implementation;
using UI;
using UI.Screens;

namespace Veltrane;

/// <summary>
/// Points at the button that renovates the business with this card, or the first that can be renovated. It must be in view.
/// While there is none, the words stand alone.
/// </summary>
public class UpgradeBusinessActionIndicatorAction : ActionIndicatorAction<UpgradeBusinessActionIndicatorActionData>
{
    private RenovateScreen? Screen => Shown<RenovateScreen>(GameScreen.Type.RenovateScreen);

    private RenovateGeneratorPanel? Panel => Screen?.FindCard(data.generatorId) is { } card ? Screen.GetGeneratorPanel(card) : null;

    public override string name => "Upgrade Business Action";

    protected override bool IsReady => Panel is not null;

    protected override Button? FindButton() => Panel?.RenovateButton;

    protected override SceneObject HighlightFor(Button button) => Panel!.Object;
}

public class UpgradeBusinessActionIndicatorActionData : IndicatorData<UpgradeBusinessActionIndicatorAction>
{
    private string _generatorId = "";

    public string generatorId => _generatorId;
}

public class UpgradeBusinessActionIndicatorActionDataAsset : PlotPointActionDataAsset<UpgradeBusinessActionIndicatorActionData>;
