using System.Collections;
using Quarn.Implementation;

namespace Veltrane;

/// <summary>Takes the smart pointer away, also when it is skipped.</summary>
public class StopSmartActionIndicatorAction : BasePlotPointAction
{
    public override string name => "Stop Smart Action Indicator";

    public override void Skip() => MainScreen?.DisableSmartActionIndicator();

    protected override IEnumerator Steps()
    {
        yield return Until(() => MainScreen is not null);
        MainScreen!.DisableSmartActionIndicator();
        Complete(dispatch: true);
    }
}

public class StopSmartActionIndicatorActionData : GameActionData<StopSmartActionIndicatorAction>;

public class StopSmartActionIndicatorActionDataAsset : PlotPointActionDataAsset<StopSmartActionIndicatorActionData>;
