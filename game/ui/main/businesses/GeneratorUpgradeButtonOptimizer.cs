namespace UI;

/// <summary>
/// Spreads what a change of the cash costs: all businesses want to know anew what the player can buy, and one is served in
/// each frame. Each business has one of these; they share the queue.
/// </summary>
public class GeneratorUpgradeButtonOptimizer
{
    private readonly Shared _shared = ProcessState.Of<Shared>();
    private readonly UpdateActionQueueSlot _updateActionQueueSlot = new();

    /// <summary>Asks for one refresh, however often it is called before that is done.</summary>
    public void OnCurrencyChanged(Action updateButtonState)
    {
        lock (_shared.UpdateButtonQueue)
        {
            _updateActionQueueSlot.TargetAction = updateButtonState;
            if (_updateActionQueueSlot.IsEnqueued) return;
            _shared.UpdateButtonQueue.Enqueue(_updateActionQueueSlot);
            _updateActionQueueSlot.IsEnqueued = true;
        }
    }

    /// <summary>Called by every business in every frame; the first call refreshes whoever has waited longest.</summary>
    public void InvokeUpdateButtonQueue()
    {
        lock (_shared.UpdateButtonQueue)
        {
            if (_shared.LastUpdatedFrame >= GameTime.Frame) return;
            _shared.LastUpdatedFrame = GameTime.Frame;
            if (!_shared.UpdateButtonQueue.TryDequeue(out UpdateActionQueueSlot? slot)) return;
            slot.IsEnqueued = false;
            slot.TargetAction?.Invoke();
        }
    }

    public class UpdateActionQueueSlot
    {
        public Action? TargetAction;
        public bool IsEnqueued;
    }

    private sealed class Shared
    {
        public readonly Queue<UpdateActionQueueSlot> UpdateButtonQueue = new();
        public int LastUpdatedFrame;
    }
}
