namespace UI;

/// <summary>Rows that wait, switched off, to be used again.</summary>
public class LeaderboardPool(int maxSize, Template prefab, Node parent)
{
    private readonly Queue<SceneObject> _leaderboardPanels = [];

    public void FillPool()
    {
        while (_leaderboardPanels.Count < maxSize) Add();
    }

    public void Add() => ReturnToPool(Create());

    /// <summary>The one that has waited longest, or a new one.</summary>
    public SceneObject RetrieveFromPool() => _leaderboardPanels.TryDequeue(out SceneObject? row) ? row : Create();

    public void ReturnToPool(SceneObject row) => _leaderboardPanels.Enqueue(row);

    private SceneObject Create() => prefab.Create(parent, active: false);
}
