namespace MobileConsole;

/// <summary>Spare rows for a list that would rather reuse them than make new ones.</summary>
public class LogItemPool(Template objectPrefab, Node contentParent)
{
    private readonly Stack<SceneObject> _inactiveInstances = new();

    public SceneObject GetObject()
    {
        if (!_inactiveInstances.TryPop(out SceneObject? row))
        {
            row = objectPrefab.Create(contentParent);
            row.Add<PooledObject>().Pool = this;
        }
        row.SetActive(true);
        return row;
    }

    /// <summary>Takes a row of its own back, and destroys any other.</summary>
    public void ReturnObject(SceneObject row)
    {
        if (row.Get<PooledObject>()?.Pool == this)
        {
            row.SetActive(false);
            _inactiveInstances.Push(row);
            return;
        }
        Debug.LogWarning(row.Name + " was returned to a pool it wasn't spawned from! Destroying.");
        row.Destroy();
    }

    /// <summary>Says which pool a row came from.</summary>
    private sealed class PooledObject : Component
    {
        public LogItemPool? Pool;
    }
}
