/*
 * Gives the waiting steps of the base class their business id and their two tests, for automating.
 */
using Quarn.Implementation;

namespace Veltrane;

public class WaitForCanAutomateBusinessAction : WaitForBusinessAction<WaitForCanAutomateBusinessActionData>
{
    public override string name => "Wait For Can Automate Business Action";

    protected override string GeneratorId => data.generatorId;

    protected override string Deed => "automated";

    /// <summary>
    /// Asked twice by the base: true before the wait, it fails the action; true during the wait, it
    /// completes it, as when the player automates first.
    /// </summary>
    protected override bool IsDoneAlready(IGenerator business) => business.generatorStateType == GeneratorStateType.AutoCollect;

    protected override bool CanBeDone(IGenerator business) => business.CanAutomate();
}

public class WaitForCanAutomateBusinessActionData : GameActionData<WaitForCanAutomateBusinessAction>
{
    private string _generatorId = "";

    public string generatorId => _generatorId;
}

public class WaitForCanAutomateBusinessActionDataAsset : PlotPointActionDataAsset<WaitForCanAutomateBusinessActionData>;
