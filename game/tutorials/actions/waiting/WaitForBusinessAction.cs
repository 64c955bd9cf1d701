using System.Collections;

namespace Veltrane;

/// <summary>Lets the player play until something can be done with a business.</summary>
public abstract class WaitForBusinessAction<TData> : GameAction<TData> where TData : BasePlotPointActionData
{
    protected abstract string GeneratorId { get; }

    /// <summary>What is to be done, as in "can't be bought".</summary>
    protected abstract string Deed { get; }

    protected abstract bool IsDoneAlready(IGenerator business);

    protected abstract bool CanBeDone(IGenerator business);

    protected override IEnumerator Steps()
    {
        GameController?.DisableInteraction();
        yield return WhileProcessingUntil(() => MainScreen is not null);
        if (!IsProcessing) yield break;
        if (FindRow(GeneratorId)?.Generator is not { } business || IsDoneAlready(business))
        {
            Fail($"{GetType().Name} Generator ({GeneratorId}) can't be {Deed}");
            yield break;
        }
        // The player may be quicker than a frame.
        yield return WhileProcessingUntil(() => CanBeDone(business) || IsDoneAlready(business));
        Complete(dispatch: true);
    }
}
