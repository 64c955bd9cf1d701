namespace Features.GamePass;

/// <summary>Decides which task of a slot is on offer.</summary>
public interface ITaskSlotWorker
{
    void Initialize(ITaskSlot slot);

    void OnTaskStatusChanged(ITask? task);

    /// <summary>A saved state has been applied to the slot.</summary>
    void OnSetSlotState();

    void Cleanup();
}
