using Localization;
using Veltrane;

namespace Tests.Tools.Play;

/// <summary>Plays the main game, days on end, and prints the diary.</summary>
internal static class PlayProgram
{
    private const string Usage = """
        dotnet run --project tests -- play [DAYS] [--luck NUMBER] [--content FOLDER]
          --luck     another number, other cards in the crates
          --content  the content to play, straight from its folder: numbers can be tried without a build
        """;

    public static void Run(string[] arguments)
    {
        int days = int.MaxValue, luck = 1;
        ContentPack content = ContentPack.Default;
        for (int i = 0; i < arguments.Length; i++)
        {
            switch (arguments[i])
            {
                case "--luck" when i + 1 < arguments.Length: luck = int.Parse(arguments[++i]); break;
                case "--content" when i + 1 < arguments.Length: content = Read(arguments[++i]); break;
                case var number when int.TryParse(number, out days): break;
                default: Console.WriteLine(Usage); return;
            }
        }
        Console.WriteLine(Play(content, days, luck));
    }

    /// <summary>Plays day after day without a break, each for a day and a night at most.</summary>
    public static Diary Play(ContentPack content, int days, int luck)
    {
        using var host = new GameHost();
        Chance.Seed(luck);
        // Nothing is shown: two frames a second are enough.
        GameTime.TargetFrameRate = 2;
        Game game = host.NewGame(new AuthoredData(content)).Play(GameSettings.Instance.defaultContentInfo);
        Translator.LoadTranslation(new PhraseFiles(content).Load("text/phrases.csv"), "EN");
        Translator.AddNumbers(game.Container.Resolve<ISharedContent>().SharedContentData.NumberMapping);
        var diary = new Diary(host);
        diary.Listen(game.Bus);
        var player = new SensiblePlayer(game, host, diary);
        while (player.PlayDay(TimeSpan.FromHours(24)) && diary.Days.Count < days && game.Content.nextStageId is not null) player.GoToBed();
        return diary;
    }

    private static ContentPack Read(string folder) => new(new[] { "data", "text" }
        .SelectMany(part => Directory.EnumerateFiles(Path.Combine(folder, part), "*", SearchOption.AllDirectories))
        .ToDictionary(file => Path.GetRelativePath(folder, file).Replace('\\', '/'), File.ReadAllText));
}
