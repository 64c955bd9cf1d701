using System.Collections;
using Quarn.Implementation;
using UI.Screens;

namespace Veltrane;

/// <summary>Takes the smart pointer away, also when it is skipped.</summary>
public class StopSmartActionIndicatorAction : GameAction<StopSmartActionIndicatorActionData>
{
    public override string name => "Stop Smart Action Indicator";

    public override void Skip()
    {
        if (MainScreen is { } town) Stop(town);
    }

    protected override IEnumerator Steps()
    {
        yield return Until(() => MainScreen is not null);
        Stop(MainScreen!);
        Complete(dispatch: true);
    }

    private void Stop(MainScreen town)
    {
        if (FindRow(data.untilHiredAt) is { } row) town.SaveUpFor(row.Generator);
        else town.DisableSmartActionIndicator();
    }
}

public class StopSmartActionIndicatorActionData : GameActionData<StopSmartActionIndicatorAction>
{
    private string _untilHiredAt = "";

    /// <summary>The business that the player saves up for. Once help is hired there, the pointer comes back.</summary>
    public string untilHiredAt => _untilHiredAt;
}

public class StopSmartActionIndicatorActionDataAsset : PlotPointActionDataAsset<StopSmartActionIndicatorActionData>;
