using System.Text.RegularExpressions;

namespace Tests.RandomPlay;

/// <summary>All that can be read and seen at one moment: each text and picture with its place.</summary>
internal static partial class Reading
{
    /// <summary>What may differ from one look to the next: what moves by itself, what goes by chance, and how far one has scrolled.</summary>
    private static readonly string[] Restless =
    [
        "/Crowd/Figures/", "/Apprentice(Clone)", "/Gleam/", "/House/Till", "/Airplane/", "/Arrows/Pair/", "/Caret", "/CollectButtonFull",
        "/PremiumCoolerStoreItem(Clone)/Faces/", "/BuyCoolerModal(Clone)/Panel/Content/Rack/Faces/",
        // Some goals count what the shops do by themselves.
        "/GoalDisplay(Clone)/Progress", "/GoalDisplay(Clone)/Done", "/GoalDisplay(Clone)/OpenGoalModalButton/Reward",
        // Jobs are offered for the first minutes of a visit.
        "/Sides/Offers",
        // Friends play on, and are asked for every two minutes.
        "/FriendRow(Clone)/Score",
        // Marks that go with the first look, or with the next return to the town.
        "/Shelf/Countdown/New", "/SeasonPass/NewTasks",
        // The piggy bank looks in only when it is fed.
        "/Corner/Bank/",
    ];

    public static List<string> Now => Read(SceneObject.FindAll<Graphic>());

    public static List<string> Of(SceneObject thing) => Read(thing.GetAllInChildren<Graphic>());

    /// <summary>What only one of them says: "-" where it is gone, "+" where it is new.</summary>
    public static IEnumerable<string> Differences(List<string> before, List<string> after)
    {
        var balance = after.CountBy(line => line).ToDictionary();
        foreach (string line in before) balance[line] = balance.GetValueOrDefault(line) - 1;
        return balance.Where(line => line.Value != 0).OrderBy(line => line.Key, StringComparer.Ordinal).Select(line => $"{line.Value:+#;-#} {line.Key}");
    }

    private static List<string> Read(IEnumerable<Graphic> graphics) =>
        [.. graphics.Where(graphic => graphic is { Enabled: true, Object.ActiveInTree: true } && !Restless.Any(graphic.Object.Path.Contains)).Select(Describe).OfType<string>()];

    private static string? Describe(Graphic graphic) => graphic switch
    {
        Label { Text: "" } => null,
        Label label => $"{label.Object.Path}: {Duration.Replace(label.Text, "…")}",
        Picture picture => $"{picture.Object.Path} [{(picture.OverrideSprite ?? picture.Sprite)?.Name}]",
        _ => null,
    };

    [GeneratedRegex(@"\b(\d+[dThms])+\b")]
    private static partial Regex Duration { get; }
}
