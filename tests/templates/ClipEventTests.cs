/*
 * Compares what certain components wait for with what the animation clips of their templates call.
 * Needed pairs each component with method names; the test finds the templates that have the
 * component, gathers the calls of their clips through EventsOf and lists each gap as "template:
 * method".
 */
using Features.Cards;
using UI;
using Veltrane;

namespace Tests.Templates;

/// <summary>Some sequences go on only when a clip calls their next step: one without the call stands still, and nobody is told.</summary>
public sealed class ClipEventTests : IDisposable
{
    /// <summary>
    /// Clips call methods by name, so a method renamed in its component has to be renamed here too.
    /// </summary>
    private static readonly Dictionary<Type, string[]> Needed = new()
    {
        [typeof(GeneratorAnimations)] = ["ProcessNextModifier", "ProcessNextCurrencyReward", "SpawnCurrencyReward"],
        [typeof(AutomatedCharacterStateRelay)] = ["SequenceEnded"],
        [typeof(CoolerController)] = ["Opened", "Closed"],
        [typeof(BossBattleController)] = ["OnDropAnimationComplete"],
        [typeof(RewardEffect)] = ["PlayNextReward", "Completed"],
    };

    private readonly GameHost _host = new();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Every_sequence_has_the_clip_events_that_it_goes_on_by()
    {
        AuthoredData.ProvideAssets();
        string[] templates = [.. ContentPack.Default.List("templates/").Select(file => Path.GetFileNameWithoutExtension(file))];
        var missing = new List<string>();
        foreach ((Type component, string[] events) in Needed)
        {
            string[] users = [.. templates.Where(id => Lantern.Templates.Get(id).Has(component))];
            // The ground floor has no customers, and so no targets to celebrate.
            users = [.. users.Where(id => !Lantern.Templates.Get(id).Has<CharacterGeneratorRow>())];
            // Without a template to look at, the component would pass with nothing checked.
            Assert.NotEmpty(users);
            missing.AddRange(users.SelectMany(id => events.Except(EventsOf(id)).Select(call => $"{id}: {call}")));
        }
        Assert.Empty(missing);
    }

    /// <summary>
    /// The instance is created inactive so that its hooks don't run, hence the search includes
    /// inactive children. Calls from all animators of a template are pooled, and a state without a
    /// clip adds none.
    /// </summary>
    private static IEnumerable<string> EventsOf(string template) =>
        from animator in Lantern.Templates.Get(template).Create(active: false).GetAllInChildren<Animator>(inactive: true)
        from state in animator.Motions!.States
        from call in state.Clip?.Events ?? []
        select call.Method;
}
