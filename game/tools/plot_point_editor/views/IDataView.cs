namespace Quarn.Tools;

/// <summary>Shows one item of a list. Its template has the name of its class.</summary>
public interface IDataView<in T>
{
    void Set(T data, int index);

    /// <summary>Hides it until it is set again.</summary>
    void Clear();
}
