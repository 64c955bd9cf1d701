using System.Reflection;
using System.Text.RegularExpressions;
using UI.Modals;
using Veltrane;

namespace Tests.Shell;

/// <summary>Mistakes between code and what it takes for granted, which the game itself would pass over in silence.</summary>
public partial class WiringTests
{
    private static Type[] GameTypes => typeof(Modal).Assembly.GetTypes();

    [Fact]
    public void Every_dialog_has_its_template()
    {
        using var host = new GameHost();
        Assert.Empty(
            from type in GameTypes
            where type.IsSubclassOf(typeof(Modal)) && !type.IsAbstract
            where !Lantern.Templates.Has(type.Name) || !Lantern.Templates.Get(type.Name).Has(type)
            select type.Name);
    }

    [Fact]
    public void Every_event_that_is_taken_from_its_pool_has_one()
    {
        using var game = new WholeGame();
        MethodInfo take = typeof(IEventPools).GetMethod(nameof(IEventPools.GetEventFromPool))!;
        ILookup<string, Type> events = GameTypes.Where(type => type.IsAssignableTo(typeof(IPooledEvent))).ToLookup(type => type.Name);
        Assert.Empty(
            from file in Sources.OfGame
            from Match call in TakenWithoutFallBack().Matches(File.ReadAllText(file))
            from type in events[call.Groups[1].Value]
            where take.MakeGenericMethod(type).Invoke(game.Get<IEventPools>(), null) is null
            select $"{Path.GetFileName(file)}: {type.Name}");
    }

    [GeneratedRegex(@"Get(?:Event|Action)<(\w+)>\(\)(?!\s*\?\?)")]
    private static partial Regex TakenWithoutFallBack();
}
