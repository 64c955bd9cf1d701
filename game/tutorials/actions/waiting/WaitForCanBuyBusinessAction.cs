/*
 * Gives the waiting steps of the base class their business id and their two tests, for buying.
 */
using Quarn.Implementation;

namespace Veltrane;

public class WaitForCanBuyBusinessAction : WaitForBusinessAction<WaitForCanBuyBusinessActionData>
{
    public override string name => "Wait For Can Buy Business Action";

    protected override string GeneratorId => data.generatorId;

    protected override string Deed => "bought";

    /// <summary>
    /// Any state but WaitToBuy counts as bought, AutoCollect too. True at the start it fails the
    /// action, later it ends the wait.
    /// </summary>
    protected override bool IsDoneAlready(IGenerator business) => business.generatorStateType != GeneratorStateType.WaitToBuy;

    protected override bool CanBeDone(IGenerator business) => business.CanBuy();
}

public class WaitForCanBuyBusinessActionData : GameActionData<WaitForCanBuyBusinessAction>
{
    private string _generatorId = "";

    public string generatorId => _generatorId;
}

public class WaitForCanBuyBusinessActionDataAsset : PlotPointActionDataAsset<WaitForCanBuyBusinessActionData>;
