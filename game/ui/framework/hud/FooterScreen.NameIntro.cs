using System.Collections;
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

    private Routine? _nameChangeIntro;
    private bool _nameChangeIsWaiting;

    private void CheckShouldShowNameChangeIntro()
    {
        if (_nameChangeIsWaiting || !PlayerSaveState.Instance.Root.SharedSave.IsNameStillToOffer()) return;
        // The first time, the bar itself has no services yet.
        int stage = PexilLoader.Instance.DependencyContainer?.TryResolveNullable<EntityStats>()?.CurrentStageIndex ?? -1;
        if (stage < FirstStageWithNames) return;
        string text = Translator.Phrase(stage == FirstStageWithNames ? "customname_intro_new" : "customname_intro_returning");
        StopRoutine(_nameChangeIntro);
        _nameChangeIntro = StartRoutine(ShowNameChangeIntro(text));
        _socialNewBadge.SetActive(true);
    }

    private IEnumerator ShowNameChangeIntro(string text)
    {
        _nameChangeIsWaiting = true;
        try
        {
            while (!_initialized) yield return null;
            yield return _timerUpdate;
            while (!_screenManager.IsClearMainScreen()) yield return _timerUpdate;
            // Whoever found the way alone in the meantime needs no guide.
            if (!PlayerSaveState.Instance.Root.SharedSave.IsNameStillToOffer()) yield break;
            _screenManager.ShowModal<CustomNameIntroModal>(forceToTopOfQueue: false)
                ?.SetEventButton(_leaderBoardsButton.Button, IndicatorOffset, text, finalStep: false, hideCharacter: false);
            while (_screenManager.CurrentScreen == GameScreen.Type.MainScreen) yield return null;
        }
        finally
        {
            // Also when a dialog takes the bar away meanwhile: it begins again with the bar.
            _nameChangeIsWaiting = false;
        }
    }
}
