/*
 * Separates what goes into a container from the context that owns it, which calls Install on Bind
 * and Uninstall on Unbind. MonoInstaller is the component form, the one MonoContext takes.
 */
namespace Quarn.IoC;

/// <summary>Fills the container of a context.</summary>
public interface IInstaller
{
    void Install(IContainer container);

    void Uninstall(IContainer container);
}

public abstract class Installer : IInstaller
{
    public abstract void Install(IContainer container);

    public abstract void Uninstall(IContainer container);
}

public abstract class MonoInstaller : Component, IInstaller
{
    public abstract void Install(IContainer container);

    public abstract void Uninstall(IContainer container);
}
