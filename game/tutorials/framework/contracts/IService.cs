/*
 * A service is injected, then initialized, and gives up its state in Cleanup.
 */
using Quarn.IoC;

namespace Quarn.Framework;

public interface IService : IInjectable
{
    void Initialize(Action<IService>? callback = null);

    void Cleanup();
}
