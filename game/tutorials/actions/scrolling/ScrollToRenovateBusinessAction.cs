using System.Collections;
using Quarn.Implementation;
using UI.Screens;

namespace Veltrane;

/// <summary>Brings the business with this card, or the first that can be renovated, into view, once the player is among the shops.</summary>
public class ScrollToRenovateBusinessAction : GameAction<ScrollToRenovateBusinessActionData>
{
    private RenovateScreen? Screen => Shown<RenovateScreen>(GameScreen.Type.RenovateScreen);

    public override string name => "Scroll To Renovate Business Action";

    protected override IEnumerator Steps()
    {
        yield return WhileProcessingUntil(() => Screen is not null);
        if (!IsProcessing) yield break;
        if (Screen!.FindCard(data.generatorId) is { } card) Screen.JumpToAnchor(card, () => Complete(dispatch: true));
        else Complete(dispatch: true);
    }
}

public class ScrollToRenovateBusinessActionData : GameActionData<ScrollToRenovateBusinessAction>
{
    private string _generatorId = "";

    public string generatorId => _generatorId;
}

public class ScrollToRenovateBusinessActionDataAsset : PlotPointActionDataAsset<ScrollToRenovateBusinessActionData>;
