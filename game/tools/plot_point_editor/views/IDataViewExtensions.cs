namespace Quarn.Tools;

public static class IDataViewExtensions
{
    /// <summary>Shows each item in a view below the container, which must have one to begin with, and tells the views in use.</summary>
    /// <param name="maxItems">Negative for no limit.</param>
    public static TView[] PopulateViewList<TView, TData>(this Component container, IReadOnlyList<TData> data, int maxItems = -1)
        where TView : Component, IDataView<TData>
    {
        List<TView> views = container.GetAllInChildren<TView>(inactive: true);
        if (views is [])
            throw new NullReferenceException($"Failed to Populate View List: No IDataView<{typeof(TData).Name}> Found of type {typeof(TView).Name}");

        int count = maxItems < 0 ? data.Count : Math.Min(maxItems, data.Count);
        while (views.Count < count) views.Add(Templates.Get(typeof(TView).Name).Create<TView>(views[0].Node.Parent));
        for (int i = 0; i < count; i++) views[i].Set(data[i], i);
        foreach (TView spare in views[count..]) spare.Clear();
        return [.. views[..count]];
    }
}
