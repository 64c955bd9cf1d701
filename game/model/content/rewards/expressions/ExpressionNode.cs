/*
 * Forms the tree that a parsed formula becomes. Eval on the root evaluates the children and
 * applies the node's operation to their values, while the context passed down resolves variables
 * and functions. Nodes keep no results, so one tree can be evaluated against different contexts.
 */
namespace Veltrane;

/// <summary>A part of a parsed formula. It can be evaluated any number of times.</summary>
public abstract class ExpressionNode
{
    public abstract double Eval(IExpressionContext ctx);
}

public class ExpressionNodeNumber(double number) : ExpressionNode
{
    public override double Eval(IExpressionContext ctx) => number;
}

public class ExpressionNodeVariable(string variableName) : ExpressionNode
{
    /// <summary>
    /// Resolved at each evaluation, so a changed value shows in the next result.
    /// </summary>
    public override double Eval(IExpressionContext ctx) => ctx.ResolveVariable(variableName);
}

public class ExpressionNodeUnary(ExpressionNode rightHandNode, Func<double, double> operation) : ExpressionNode
{
    public override double Eval(IExpressionContext ctx) => operation(rightHandNode.Eval(ctx));
}

public class ExpressionNodeBinary(
    ExpressionNode leftNode, ExpressionNode rightNode, Func<double, double, double> operation) : ExpressionNode
{
    /// <summary>
    /// The left value is the first argument, as subtraction and division need: "7 - 2" calls
    /// operation(7, 2).
    /// </summary>
    public override double Eval(IExpressionContext ctx) => operation(leftNode.Eval(ctx), rightNode.Eval(ctx));
}

public class ExpressionNodeFunctionCall(string functionName, ExpressionNode[] arguments) : ExpressionNode
{
    /// <summary>
    /// The arguments are evaluated from first to last before the call, so a function can't skip
    /// one.
    /// </summary>
    public override double Eval(IExpressionContext ctx) =>
        ctx.CallFunction(functionName, Array.ConvertAll(arguments, argument => argument.Eval(ctx)));
}
