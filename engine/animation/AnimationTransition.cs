using System.Globalization;

namespace Lantern;

/// <summary>
/// A way to another state. It opens when its conditions hold, such as "Pulse", "!Shine" or "Shine, Amount > 3" (all of them).
/// With an exit time (1 is the clip's end) it also waits until the clip has come that far, and the clip's remaining events
/// are still called. Without a condition it waits for the clip's end.
/// </summary>
public sealed class AnimationTransition(string to, string when = "", float? exitTime = null)
{
    private Condition[] _conditions = [];

    public string To { get; } = to;
    public string When { get; } = when;
    public float? ExitTime { get; } = exitTime ?? (string.IsNullOrWhiteSpace(when) ? 1 : null);

    /// <summary>The seconds that numbers take from where they are to where the new clip has them.</summary>
    public float Duration { get; init; }

    internal AnimationState Target { get; private set; } = null!;
    internal bool TakesTrigger => Array.Exists(_conditions, condition => condition.IsTrigger);

    internal void Resolve(AnimationGraph graph)
    {
        Target = graph.GetState(To);
        _conditions = [.. When.Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
            .Select(text => Condition.Parse(text, graph))];
    }

    internal bool Holds(ReadOnlySpan<double> values)
    {
        foreach (Condition condition in _conditions)
        {
            if (!condition.Holds(values[condition.Parameter]))
                return false;
        }
        return true;
    }

    /// <summary>Switches the triggers off that opened the way.</summary>
    internal void TakeTriggers(Span<double> values)
    {
        foreach (Condition condition in _conditions)
        {
            if (condition.IsTrigger)
                values[condition.Parameter] = 0;
        }
    }

    private enum Comparison
    {
        Equal,
        Unequal,
        Greater,
        Less,
    }

    private readonly record struct Condition(int Parameter, Comparison Comparison, double Value, bool IsTrigger)
    {
        public bool Holds(double value) => Comparison switch
        {
            Comparison.Equal => value == Value,
            Comparison.Unequal => value != Value,
            Comparison.Greater => value > Value,
            _ => value < Value,
        };

        public static Condition Parse(string text, AnimationGraph graph)
        {
            string[] words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words is [string flag])
            {
                int index = graph.GetParameter(flag.TrimStart('!'));
                return new Condition(index, flag.StartsWith('!') ? Comparison.Equal : Comparison.Unequal, 0,
                    graph.Parameters[index].Kind == ParameterKind.Trigger);
            }
            if (words is [string name, string sign, string number]
                && double.TryParse(number, CultureInfo.InvariantCulture, out double value)
                && Compare(sign) is { } comparison)
                return new Condition(graph.GetParameter(name), comparison, value, IsTrigger: false);
            throw new FormatException($"\"{text}\" is no condition: it is a flag, a flag with ! before it, or a name, one of = != > <, and a number.");
        }

        private static Comparison? Compare(string sign) => sign switch
        {
            "=" or "==" => Comparison.Equal,
            "!=" => Comparison.Unequal,
            ">" => Comparison.Greater,
            "<" => Comparison.Less,
            _ => null,
        };
    }
}
