/*
 * Pairs a container with the installer that fills it. Bind and Unbind pass the container to the
 * installer, which does all the work. Context leaves both to its subclasses, while MonoContext is
 * a component with an authored installer.
 */
namespace Quarn.IoC;

/// <summary>A container with what fills it. The game composes its tutorials without one.</summary>
public interface IContext
{
    IContainer container { get; }

    IInstaller installer { get; }

    void Bind();

    void Unbind();
}

public abstract class Context : IContext
{
    public abstract IContainer container { get; }

    public abstract IInstaller installer { get; }

    public void Bind() => installer.Install(container);

    public void Unbind() => installer.Uninstall(container);
}

public class MonoContext : Component, IContext
{
    [Authored]
    private MonoInstaller _installer = null!;

    /// <summary>
    /// Made at the first read and kept, also after Unbind.
    /// </summary>
    public IContainer container => field ??= new Container();

    public IInstaller installer => _installer;

    public void Bind() => installer.Install(container);

    public void Unbind() => installer.Uninstall(container);
}
