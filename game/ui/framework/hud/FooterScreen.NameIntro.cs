using System.Numerics;
using Core;
using Localization;
using UI.Modals;
using Veltrane;

namespace UI.Screens;

// From the fifth day on, players hear once that they can choose a name for themselves.
public partial class FooterScreen
{
    private const int FirstStageWithNames = 4;

    private static readonly Vector2 IndicatorOffset = new(-100, 0);

    private void CheckShouldShowNameChangeIntro()
    {
        if (!PlayerSaveState.Instance.Root.SharedSave.IsNameStillToOffer()) return;
        // The first time, the bar itself has no services yet.
        int stage = PexilLoader.Instance.DependencyContainer?.TryResolveNullable<EntityStats>()?.CurrentStageIndex ?? -1;
        if (stage < FirstStageWithNames) return;
        string text = Translator.Phrase(stage == FirstStageWithNames ? "customname_intro_new" : "customname_intro_returning");
        this.OnceTownIsClear(() => ShowNameChangeIntro(text));
        _socialNewBadge.SetActive(true);
    }

    private void ShowNameChangeIntro(string text)
    {
        // Whoever found the way alone in the meantime needs no guide.
        if (!PlayerSaveState.Instance.Root.SharedSave.IsNameStillToOffer()) return;
        _screenManager.ShowModal<CustomNameIntroModal>(forceToTopOfQueue: false)
            ?.SetEventButton(_leaderBoardsButton.Button, IndicatorOffset, text, finalStep: false, hideCharacter: false);
    }
}
