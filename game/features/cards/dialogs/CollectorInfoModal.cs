using Veltrane;

namespace UI.Modals;

/// <summary>Tells what a collector does.</summary>
[Unfinished("the whole dialog")]
public class CollectorInfoModal : Modal
{
    public void Initialize(ICurrency collector) => Initialize();
}
