/*
 * Waits the record's seconds in a routine instead of counting updates, then completes.
 */
using System.Collections;
using Quarn.Implementation;

namespace Veltrane;

public class WaitForSecondsAction : GameAction<WaitForSecondsActionData>
{
    public override string name => "Wait For Seconds";

    public override bool NeedsGame => false;

    protected override IEnumerator Steps()
    {
        yield return new WaitSeconds(data.secondsToWait);
        Complete(dispatch: true);
    }

    /// <summary>
    /// Overridden with nothing, so an ascension does not touch this action and the wait runs on.
    /// </summary>
    protected override void OnAscension(AscensionStartedEvent started)
    {
    }
}

public class WaitForSecondsActionData : GameActionData<WaitForSecondsAction>
{
    private float _secondsToWait;

    public float secondsToWait => _secondsToWait;
}

public class WaitForSecondsActionDataAsset : PlotPointActionDataAsset<WaitForSecondsActionData>;
