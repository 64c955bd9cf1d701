/*
 * Lets ManagerContract pass a handler on: RegisterHandler first, then ApplySettingsTo.
 */
namespace Vuxo.ManagerHandlerContract;

public interface IGenericManager<in THandler>
{
    void RegisterHandler(THandler handler);

    void ApplySettingsTo(THandler handler);

    void UnregisterHandler(THandler handler);
}
