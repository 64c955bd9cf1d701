/*
 * Times a cycle from the saved start time, not from entering the state, with the generator's speed
 * as its length, then switches the state and stamps the save.
 */
using Core.Utils;

namespace Veltrane;

/// <summary>One cycle of a business that the player collects himself.</summary>
public sealed class ProduceState(IGenerator generator, ITimerService timerService) : CycleState(timerService)
{
    protected override double CycleDuration => generator.speed;

    protected override DateTime CycleStart => TimeConverter.ToDateTime(generator.generatorSavedData.startProducingTime);

    protected override void WaitToCollect()
    {
        generator.ChangeState(GeneratorStateType.WaitToCollect);
        generator.generatorSavedData.MarkReadyToCollect();
    }
}
