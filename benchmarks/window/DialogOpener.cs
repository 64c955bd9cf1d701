using System.Reflection;
using System.Text.RegularExpressions;
using Core;
using Features.GamePass;
using UI.Modals;
using UI.Modals.EventModals;

namespace Benchmarks;

/// <summary>Opens one kind of dialog and tells it what it is about, as the game would. A new dialog is found by itself.</summary>
internal sealed partial class DialogOpener(Visitor visitor, Type kind)
{
    public string Name => kind.Name;

    /// <summary>The stop of the tour to which it belongs; null for the town.</summary>
    public string? Place =>
        Name is nameof(CollectionsNewTierModal) or nameof(CollectionsNewRewardModal) or nameof(CollectionsProgressModal) ? Tour.Garden
        : Name.Contains("Event", StringComparison.Ordinal) && Name is not (nameof(EventPopUpModal) or nameof(EventClaimRewardsModal)) ? Tour.Event
        : Name == nameof(GamePassIntroModal) ? Tour.Pass
        : null;

    /// <summary>Null until it has been opened.</summary>
    public Modal? Dialog { get; private set; }

    /// <summary>All but the crate, which is a stop of the tour.</summary>
    public static IEnumerable<DialogOpener> All(Visitor visitor) =>
        from kind in typeof(Modal).Assembly.GetTypes()
        where kind.IsSubclassOf(typeof(Modal)) && !kind.IsAbstract && Templates.Has(kind.Name) && kind != typeof(CoolerModal)
        orderby kind.Name
        select new DialogOpener(visitor, kind);

    /// <summary>Gathers what the dialog needs, and gives the action that opens it.</summary>
    public Action Prepare()
    {
        var show = typeof(ScreenManager).GetMethod(nameof(ScreenManager.ShowModal))!.MakeGenericMethod(kind);
        MethodInfo? setUp = kind.GetMethods()
            .Where(method => method.DeclaringType!.IsSubclassOf(typeof(Modal)) && SetUpNames().IsMatch(method.Name) && method.GetParameters().Length > 0)
            .MaxBy(method => method.GetParameters().Length);
        var props = new Props(visitor, Name);
        object?[] arguments = [.. setUp?.GetParameters().Select(props.For) ?? []];
        ScreenManager screens = visitor.Screens;
        return () =>
        {
            Dialog = (Modal?)show.Invoke(screens, [true]);
            setUp?.Invoke(Dialog, arguments);
        };
    }

    [GeneratedRegex("^(Initialize|Show|ShowUserPreviews|Set[A-Zu].*|Configure.*)$")]
    private static partial Regex SetUpNames();
}
