/*
 * Waits for the store screen, updates the layout a step later and goes to the record's anchor,
 * completing from the callback.
 */
using System.Collections;
using Quarn.Implementation;
using UI.Screens;

namespace Veltrane;

/// <summary>Brings a stall into view, once the player is at the market.</summary>
public class ScrollToStoreItemAction : GameAction<ScrollToStoreItemActionData>
{
    private StoreScreen? Screen => Shown<StoreScreen>(GameScreen.Type.StoreScreen);

    public override string name => "Scroll To Store Item Action";

    protected override IEnumerator Steps()
    {
        yield return WhileProcessingUntil(() => Screen is not null);
        yield return null;
        Layout.Update();
        // Steps has yielded since the screen was seen, so the state and the screen are both
        // checked again before the jump.
        if (IsProcessing) Screen?.AnchorHandler!.GoToAnchor(data.anchorId, () => Complete(dispatch: true));
    }
}

public class ScrollToStoreItemActionData : GameActionData<ScrollToStoreItemAction>
{
    private string _anchorId = "";

    public string anchorId => _anchorId;
}

public class ScrollToStoreItemActionDataAsset : PlotPointActionDataAsset<ScrollToStoreItemActionData>;
