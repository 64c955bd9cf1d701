using Localization;

namespace Veltrane;

/// <summary>The record of a goal about all currencies that carry certain tags.</summary>
public interface ITagGoalData : IGoalData
{
    string[] tagIds { get; }
}

/// <summary>
/// Says which tags a goal is about. A tag has two phrases: one under its id without the content's prefix ("mg01_"),
/// and one, shared by tags of a group, under the first word of that with "_name" behind it.
/// </summary>
public abstract class TagGoalExtendedData(string key) : GoalExtendedData
{
    private const int PrefixLength = 5;

    public override string GoalTitle => Translator.PhraseVar(key + "_title", NameOf(Tags.FirstOrDefault()));

    public override string GoalWording
    {
        get
        {
            string amount = Translator.AbbreviateNumberShort(Goal.goalData.amount);
            string? last = Tags.LastOrDefault();
            if (Tags.Length < 2) return Translator.PhraseVar(key + "_wording", amount, LabelOf(last), NameOf(last));
            string others = string.Concat(Tags.SkipLast(1).Select(tag => LabelOf(tag) + Separator));
            return Translator.PhraseVar(key + "_multi_wording", amount, others, LabelOf(last), LastNameOfMany(last));
        }
    }

    /// <summary>Stands behind each tag but the last.</summary>
    protected virtual string Separator => " /";

    private string[] Tags => ((ITagGoalData)Goal.goalData).tagIds;

    protected virtual string LastNameOfMany(string? tag) => NameOf(tag);

    protected static string NameOf(string? tag) =>
        tag?.Split('_') is [_, var group, ..] ? Translator.Phrase(group + "_name").ToUpperInvariant() : "";

    private static string LabelOf(string? tag) =>
        tag?.Length > PrefixLength ? Translator.Phrase(tag[PrefixLength..]).ToUpperInvariant() : "";
}
