namespace Veltrane;

/// <summary>Builds the services of one game session.</summary>
public interface IContext
{
    DependencyContainer Bind();
}
