namespace Veltrane;

/// <summary>Gives the names in a formula their meaning.</summary>
public interface IExpressionContext
{
    double ResolveVariable(string name);

    double CallFunction(string functionName, double[] args);
}
