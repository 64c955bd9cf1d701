namespace Veltrane;

/// <summary>The content is about to be cleared.</summary>
public class PreClearContentEvent : ContentEvent
{
    public override Type[] dispatchAs => DispatchAs<PreClearContentEvent>.Own;
}
