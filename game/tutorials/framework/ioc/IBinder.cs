namespace Quarn.IoC;

public interface IBinder
{
    /// <summary>A binding that counts once it is concluded.</summary>
    IBinding Bind(Type type);

    IBinding Bind<T>();

    /// <summary>Whether there was such a binding.</summary>
    bool Unbind(Type type, object? id = null);

    bool Unbind<T>(object? id = null);
}
