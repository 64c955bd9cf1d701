/*
 * Waits for the main screen, then sends its anchor handler to the business and completes from the
 * handler's callback.
 */
using System.Collections;
using Quarn.Implementation;

namespace Veltrane;

/// <summary>Brings a business of the town into view.</summary>
public class ScrollToBusinessAction : GameAction<ScrollToBusinessActionData>
{
    public override string name => "Scroll To Business Action";

    protected override IEnumerator Steps()
    {
        yield return Until(() => MainScreen is not null);
        // For the id "shop" the anchor is "shop:TOP"; the next action starts only when the handler
        // calls back.
        MainScreen!.AnchorHandler!.GoToAnchor(data.generatorId + ":TOP", () => Complete(dispatch: true));
    }
}

public class ScrollToBusinessActionData : GameActionData<ScrollToBusinessAction>
{
    private string _generatorId = "";

    public string generatorId => _generatorId;
}

public class ScrollToBusinessActionDataAsset : PlotPointActionDataAsset<ScrollToBusinessActionData>;
