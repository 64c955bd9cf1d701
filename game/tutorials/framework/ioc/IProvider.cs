namespace Quarn.IoC;

/// <summary>Where a binding's object comes from.</summary>
public interface IProvider
{
    Type contractType { get; }

    /// <summary>Whether the object that was given last had been given before.</summary>
    bool wasCached { get; }

    object? GetInstance();
}

/// <summary>Makes a new object each time.</summary>
public class TransientProvider(Type contractType, Type concreteType) : IProvider
{
    public Type contractType { get; } = contractType;

    public bool wasCached => false;

    public object? GetInstance() => Activator.CreateInstance(concreteType);

    public override string ToString() => $"<b>{GetType().Name}</b> with contractType <b>{contractType}</b> and _concreteType <b>{concreteType}</b>";
}

/// <summary>Gives the one object that it was given.</summary>
public class InstanceProvider(Type contractType, object? instance) : IProvider
{
    public Type contractType { get; } = contractType;

    public bool wasCached => false;

    public object? GetInstance() => instance;

    public override string ToString() => $"<b>{GetType().Name}</b> with contractType <b>{contractType}</b> and _object <b>{instance}</b>";
}

/// <summary>Asks a function each time.</summary>
public class MethodProvider(Type contractType, Func<object?> funcProvider) : IProvider
{
    public Type contractType { get; } = contractType;

    public bool wasCached => false;

    public object? GetInstance() => funcProvider();

    public override string ToString() => $"<b>{GetType().Name}</b> with contractType <b>{contractType}</b> and _funcProvider <b>{funcProvider}</b>";
}
