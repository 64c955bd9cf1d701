namespace Quarn.IoC;

/// <summary>A wrong or missing binding. The container logs these and goes on.</summary>
public class BindingException(Type? contractType, object? id, string message) : Exception(message)
{
    public BindingException(string message) : this(null, null, message)
    {
    }

    public BindingException(Type contractType, string message) : this(contractType, null, message)
    {
    }

    public Type? contractType { get; } = contractType;

    public object? id { get; } = id;
}
