namespace Veltrane;

/// <summary>
/// The events that a feature adds to the bus, said in a file in the feature's own folder. There is no list to enter it in: each
/// composition asks one of every kind.
/// </summary>
public abstract class FeatureSetup
{
    public static IReadOnlyList<FeatureSetup> All { get; } =
    [
        .. from type in typeof(FeatureSetup).Assembly.GetTypes()
           where type.IsSubclassOf(typeof(FeatureSetup))
           orderby type.Name
           select (FeatureSetup)Activator.CreateInstance(type)!,
    ];

    public abstract void RegisterEvents(IEventPools pools, DependencyContainer container);
}
