/*
 * Keeps the waiting faults, each with the number of calls it still has to meet; every access locks
 * the list.
 */
namespace Platform.GameServer;

/// <summary>The faults that wait for their calls. For tests.</summary>
public sealed class ServerFaults
{
    private readonly List<(ServerFault Fault, int Left)> _waiting = [];

    public void Add(ServerFault fault)
    {
        lock (_waiting) _waiting.Add((fault, fault.Times));
    }

    public void Clear()
    {
        lock (_waiting) _waiting.Clear();
    }

    internal ServerFault? Take(string endpoint)
    {
        lock (_waiting)
        {
            // The one added first wins, even if it has no endpoint and a later one names this
            // path.
            int index = _waiting.FindIndex(waiting => waiting.Fault.Endpoint is null || waiting.Fault.Endpoint == endpoint);
            if (index < 0) return null;
            (ServerFault fault, int left) = _waiting[index];
            // With Times 2, the first call leaves 1 and the second removes the entry.
            if (left > 1) _waiting[index] = (fault, left - 1);
            else _waiting.RemoveAt(index);
            return fault;
        }
    }
}
