using System.Collections;
using Quarn.Implementation;

namespace Veltrane;

/// <summary>Lets the town point at the next useful tap, on the days on which it does that.</summary>
public class StartSmartActionIndicatorAction : BasePlotPointAction
{
    public override string name => "Start Smart Action Indicator";

    protected override IEnumerator Steps()
    {
        yield return Until(() => MainScreen is not null);
        MainScreen!.EnableSmartActionIndicator();
        Complete(dispatch: true);
    }
}

public class StartSmartActionIndicatorActionData : GameActionData<StartSmartActionIndicatorAction>;

public class StartSmartActionIndicatorActionDataAsset : PlotPointActionDataAsset<StartSmartActionIndicatorActionData>;
