namespace Veltrane;

/// <summary>A goal about currencies.</summary>
public interface ICurrencyGoal : IGoal
{
    /// <summary>Binds the goal to the currencies of the loaded content, before it is activated.</summary>
    void SetCurrencies(ICurrency[] currencies);
}
