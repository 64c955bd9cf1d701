/*
 * Plays the game without a screen on a clock that the program moves itself, and hands back a diary
 * and the save. Run turns the arguments into a PlayPlan and gives it to Play, which the tests also
 * call directly. Play seeds chance and sets the clock before it makes the game, then lets a
 * SensiblePlayer act on it while the diary listens to the game's bus. The save is taken last, when
 * the player has stopped.
 */
using System.Text.Json;
using Core.Json;
using Localization;
using Veltrane;

namespace Tests.Tools.Play;

/// <summary>Plays the main game, days on end, and prints the diary.</summary>
internal static class PlayProgram
{
    private const string Usage = """
        dotnet run --project tests -- play [DAYS] [--visits] [--after DAYS] [--event ID] [--luck NUMBER] [--no-market] [--content FOLDER] [--load FILE] [--save FILE]
          --visits     the player looks in four times a day for twelve minutes, in place of playing on and on
          --after      the player stays for so many days when the last one is done
          --event      plays that event from its start to its end, in place of the main game
          --luck       another number, other cards in the crates
          --no-market  the player never opens the market, not even for the free crate
          --content    the content to play, straight from its folder: numbers can be tried without a build
          --save       keeps the game as it is at the end of the last day; --load goes on from there
        """;

    public static void Run(string[] arguments)
    {
        var plan = new PlayPlan();
        string saveTo = "";
        for (int i = 0; i < arguments.Length; i++)
        {
            // An option that needs a value matches only when another argument follows, and the
            // increment then skips that value. A closing "--luck" therefore falls through to the
            // number case, fails to parse, and ends in the usage text with nothing played.
            switch (arguments[i])
            {
                case "--visits": plan = plan with { ComesAndGoes = true }; break;
                case "--no-market": plan = plan with { ShunsMarket = true }; break;
                case "--after" when i + 1 < arguments.Length: plan = plan with { DaysAfter = int.Parse(arguments[++i]) }; break;
                case "--event" when i + 1 < arguments.Length: plan = plan with { EventId = arguments[++i] }; break;
                case "--luck" when i + 1 < arguments.Length: plan = plan with { Luck = int.Parse(arguments[++i]) }; break;
                case "--content" when i + 1 < arguments.Length: plan = plan with { Content = Read(arguments[++i]) }; break;
                case "--load" when i + 1 < arguments.Length: plan = plan with { Save = File.ReadAllText(arguments[++i]) }; break;
                case "--save" when i + 1 < arguments.Length: saveTo = arguments[++i]; break;
                case var number when int.TryParse(number, out int days): plan = plan with { Days = days }; break;
                default: Console.WriteLine(Usage); return;
            }
        }
        Console.WriteLine(Play(plan, out string save));
        if (saveTo != "") File.WriteAllText(saveTo, save);
    }

    /// <summary>Plays day after day, each for a week at most.</summary>
    public static Diary Play(PlayPlan plan, out string save)
    {
        using var host = new GameHost();
        // Chance is seeded before the game exists, so that draws made while it starts follow from
        // the plan's number too.
        Chance.Seed(plan.Luck);
        // Nothing is shown: a frame a second is enough.
        GameTime.TargetFrameRate = 1;
        // A kept game goes on at the hour at which it was left.
        if (plan.Save is not null) host.Clock.SetUtcNow(TimeOf(plan.Save));
        Game game = host.NewGame(new AuthoredData(plan.Content), plan.Save).Play(GameSettings.Instance.defaultContentInfo);
        Translator.LoadTranslation(new PhraseFiles(plan.Content).Load("text/phrases.csv"), "EN");
        Translator.AddNumbers(game.Container.Resolve<ISharedContent>().SharedContentData.NumberMapping);
        var diary = new Diary(host);
        diary.Listen(game.Bus);
        var player = new SensiblePlayer(game, host, diary)
        {
            ComesAndGoes = plan.ComesAndGoes,
            HoursAway = plan.HoursAway,
            ShunsMarket = plan.ShunsMarket,
        };
        // An event takes the place of the main game that has just started; the player reads the
        // stage anew through the game at each step and so follows the switch. Without an event,
        // days alternate with nights until one lasts over a week, the count is reached or no stage
        // is left. With Days at 3 there are two nights: the last day is not put to bed, so its
        // stage is still there for DaysAfter.
        if (plan.EventId is { } id)
        {
            diary.IsOfEvent = true;
            game.Play(new EventContentInfo { id = id, sharedDataId = "shared", staticDataId = id, visualDataId = id + "_looks", contentDataId = id });
            diary.Listen(game.Bus);
            player.PlayDay(LengthOf(id, plan.Content));
        }
        else while (player.PlayDay(TimeSpan.FromDays(7)) && diary.Days.Count < plan.Days && game.Content.nextStageId is not null) player.GoToBed();
        // A last day that ran out of time can't ascend, and then no further days are added.
        if (plan.DaysAfter > 0 && game.Stage.CanAscend()) player.PlayOn(TimeSpan.FromDays(plan.DaysAfter));
        // The stamp must be set before Close writes the save, because TimeOf reads it back to set
        // the clock when the game is loaded.
        game.Content.contentSavedData.timeModified = TimerUtil.ToTimestampMs(Clock.UtcNow);
        save = game.Close();
        return diary;
    }

    /// <summary>How long the server lets an event run.</summary>
    public static TimeSpan LengthOf(string eventId, ContentPack content) => TimeSpan.FromHours((double)Platform.ServerJson.Parse(content.ReadText("server/events.json"))!
        .AsArray().First(entry => (string?)entry!["event"]!["contentInfo"]!["id"] == eventId)!["hours"]!);

    private static DateTimeOffset TimeOf(string save) => DateTimeOffset.FromUnixTimeMilliseconds(
        JsonSerializer.Deserialize<PlayerSaveRoot>(save, JsonForms.Wire)!.MainSave.ContentSavedData.timeModified);

    /// <summary>
    /// Keys are paths relative to the folder with forward slashes on every platform, so that a
    /// lookup such as "server/events.json" finds its file. The three subfolders must exist, or
    /// listing their files throws.
    /// </summary>
    private static ContentPack Read(string folder) => new(new[] { "data", "server", "text" }
        .SelectMany(part => Directory.EnumerateFiles(Path.Combine(folder, part), "*", SearchOption.AllDirectories))
        .ToDictionary(file => Path.GetRelativePath(folder, file).Replace('\\', '/'), File.ReadAllText));
}

/// <summary>
/// What to play and how, with defaults for whatever the caller leaves out. Run changes it by
/// copying, one option at a time.
/// </summary>
internal sealed record PlayPlan
{
    /// <summary>Until lunch, until after work, until bedtime, over night.</summary>
    public static readonly double[] FourVisitsADay = [4, 6, 3, 10];

    public ContentPack Content { get; init; } = ContentPack.Default;
    public int Days { get; init; } = int.MaxValue;

    /// <summary>How long to stay when the last day is done.</summary>
    public int DaysAfter { get; init; }

    /// <summary>The same number gives the same game.</summary>
    public int Luck { get; init; } = 1;
    /// <summary>
    /// HoursAway counts only when this is set. The default absences add up to 23 hours and four
    /// visits of twelve minutes to 0.8, so a round takes 23.8 hours.
    /// </summary>
    public bool ComesAndGoes { get; init; }
    public bool ShunsMarket { get; init; }

    /// <summary>Between visits.</summary>
    public IReadOnlyList<double> HoursAway { get; init; } = FourVisitsADay;

    /// <summary>An event to play in place of the main game.</summary>
    public string? EventId { get; init; }

    /// <summary>A game to go on with.</summary>
    public string? Save { get; init; }
}
