using Quarn.IoC;

namespace Quarn.Framework;

/// <summary>A message on the tutorials' bus. There is one object of each type: nobody may keep it past its dispatch.</summary>
public interface IAction
{
    /// <summary>It is delivered to the listeners of each of these, in this order.</summary>
    Type[] typesToDispatchAs { get; }

    void ResetAction();
}

/// <summary>Changes something itself before any listener hears of it.</summary>
public interface IStateAction : IAction, IInjectable
{
    void Apply();
}
