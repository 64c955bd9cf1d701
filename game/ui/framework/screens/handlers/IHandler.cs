namespace Vuxo.ManagerHandlerContract;

/// <summary>Something that a manager of its kind gives settings to.</summary>
public interface IHandler<in TSettings>
{
    void ApplySettings(TSettings settings);
}
