using System.Collections;
using Quarn.Implementation;
using UI.Screens;

namespace Veltrane;

/// <summary>Brings the business with this card into view, once the player is among the shops.</summary>
public class ScrollToRenovateBusinessAction : GameAction<ScrollToRenovateBusinessActionData>
{
    private RenovateScreen? Screen => Shown<RenovateScreen>(GameScreen.Type.RenovateScreen);

    public override string name => "Scroll To Renovate Business Action";

    protected override IEnumerator Steps()
    {
        yield return WhileProcessingUntil(() => Screen is not null);
        if (IsProcessing) Screen!.JumpToAnchor(data.generatorId, () => Complete(dispatch: true));
    }
}

public class ScrollToRenovateBusinessActionData : GameActionData<ScrollToRenovateBusinessAction>
{
    private string _generatorId = "";

    public string generatorId => _generatorId;
}

public class ScrollToRenovateBusinessActionDataAsset : PlotPointActionDataAsset<ScrollToRenovateBusinessActionData>;
