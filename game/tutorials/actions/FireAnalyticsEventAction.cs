using System.Collections;
using Core.Analytics;
using Quarn.Implementation;

namespace Veltrane;

/// <summary>Tells analytics of this point of a tutorial, once for each player.</summary>
public class FireAnalyticsEventAction : GameAction<FireAnalyticsEventActionData>
{
    public override string name => "Fire Analytics Event Action";

    protected override IEnumerator Steps()
    {
        string eventName = data.analyticsEventName;
        AnalyticsMediator.Instance.FireOneTimeEvent("plot_point_" + eventName, platform => platform.OnEvent(eventName));
        Complete(dispatch: true);
        yield break;
    }
}

public class FireAnalyticsEventActionData : GameActionData<FireAnalyticsEventAction>
{
    private string _analyticsEventName = "";

    public string analyticsEventName => _analyticsEventName;
}

public class FireAnalyticsEventActionDataAsset : PlotPointActionDataAsset<FireAnalyticsEventActionData>;
