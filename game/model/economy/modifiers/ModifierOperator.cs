/*
 * Names the operation strings that the category classes compare against.
 */
namespace Veltrane;

public static class ModifierOperator
{
    public const string PLUS = "+";
    public const string MULTIPLY = "*";
}
