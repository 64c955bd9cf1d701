namespace Veltrane;

/// <summary>A stage has loaded and its screens are ready.</summary>
public class LoadStageCompleteEvent : StageEvent
{
    public override Type[] dispatchAs => DispatchAs<LoadStageCompleteEvent>.Own;
}
