/*
 * Leads the player through the pass screen in numbered steps: speeches, buttons to tap and a look
 * at the featured reward. RunStep carries out the step in _step, and OnContinue moves to the next,
 * called by a tap, by the timer of the featured step or by a step that has to be skipped. Some
 * steps lock scrolling or change the featured reward's view, and Close undoes both wherever the
 * tour stops.
 */
using System.Collections;
using System.Numerics;
using Core;
using Localization;
using UI.Screens;
using Veltrane;
using Vuxo.Utils;

namespace Features.GamePass;

/// <summary>Walks the player over the screen of a pass, the first time they open it.</summary>
public class GamePassIntroModal : GamePassGuideModal
{
    private const int FeaturedStep = 6;

    /// <summary>
    /// Six texts for ten steps: steps 0 to 2 use the first three, 4 and 5 the next two, and 7 the
    /// last.
    /// </summary>
    private static readonly string[] DefaultIntroLocKeys =
        ["gamepass_intro_body1", "gamepass_intro_body2", "gamepass_intro_body3", "gamepass_intro_body4", "gamepass_intro_body5", "gamepass_intro_body6"];

    /// <summary>The host's picture, which the featured reward may take over.</summary>
    [Authored]
    private AddressableImage _themeReward = null!;
    [Authored(Optional = true)]
    private float _autoContinueDelay = 2;

    private IReadOnlyList<string> _introLocKeys = DefaultIntroLocKeys;
    private PlotPointHighlightLayerResolver? _featuredRewardHighlight;
    private GamePassScreen _gamePassScreen = null!;
    private int _step;

    public override void Initialize()
    {
        base.Initialize();
        GamePassTheming? theming = Running.Facade.VisualDataProvider.Theming;
        if (!PexilRemoteConfig.Instance.ForceShowHostInGamePassIntro && theming?.RewardImage is { } reward) _themeReward.ShowSprite(reward);
        // A themed list shorter than six would run out of range in RunStep, so the default texts
        // stay in that case.
        if (theming?.IntroLocKeys is { } keys && keys.Count >= DefaultIntroLocKeys.Length) _introLocKeys = keys;
        _gamePassScreen = (GamePassScreen)_screenManager.GetScreen(GameScreen.Type.GamePassScreen);
        Running.Analytics?.OnFtueStart(isOnMap: false);
        // Comes last, as the steps need the texts and the screen set above.
        RunStep();
    }

    public override void OnContinue()
    {
        StopPointing();
        _step++;
        RunStep();
    }

    public override void Close()
    {
        ReleaseFeaturedReward();
        _gamePassScreen.ScrollingEnabled(true);
        base.Close();
    }

    protected override void OnEnabled()
    {
        // Step 6 has neither speaker nor close button, so without a new wait the player would be
        // stuck there.
        base.OnEnabled();
        // Another dialog has come in between, and ended the wait.
        if (_step == FeaturedStep) StartRoutine(AutoContinue());
    }

    /// <summary>While the computer slept, its season may have ended.</summary>
    protected override void OnFrame()
    {
        if (Running.Runner.CurrentGamePass is null or { Status: GamePassStatus.EndedNotClaimed }) Close();
    }

    private void RunStep()
    {
        switch (_step)
        {
            case 0 or 1 or 2:
                Speak(Translator.Phrase(_introLocKeys[_step]));
                break;
            case 3:
                // The button is the only way on: nothing may scroll it out of reach.
                _gamePassScreen.ScrollingEnabled(false);
                _gamePassScreen.ScrollToProgress(1);
                PointAtOrSkip(_gamePassScreen.FreeRewardButton, Vector2.Zero, flipped: false);
                break;
            // Step 3 only points and uses no text, so from here the index is one behind: step 4
            // speaks text 3, step 5 text 4.
            case 4 or 5:
                _gamePassScreen.ScrollingEnabled(true);
                Speak(Translator.Phrase(_introLocKeys[_step - 1]));
                break;
            case FeaturedStep:
                ShowFeaturedReward();
                break;
            // The reward stays highlighted from step 6 while its name is spoken; step 8 releases
            // it.
            case 7:
                Speak(Translator.PhraseVar(_introLocKeys[5], _gamePassScreen.FeaturedRewardName));
                break;
            case 8:
                ReleaseFeaturedReward();
                PointAtOrSkip(_gamePassScreen.PaidTrackButton, new Vector2(-25, 25), flipped: true);
                break;
            // Only the last step marks the intro as seen. A tour closed earlier, as by OnFrame,
            // doesn't get that mark here.
            case 9:
                (Running.Runner.CurrentGamePass as GamePass)?.SetHasSeenIntro();
                Running.Analytics?.OnFtueEnd(isOnMap: false);
                Close();
                break;
        }
    }

    /// <summary>
    /// A button that is missing, hidden or disabled could never be tapped, so the tour goes
    /// straight on to the next step.
    /// </summary>
    private void PointAtOrSkip(Button? button, Vector2 offset, bool flipped)
    {
        if (button is { Object.ActiveInTree: true, Interactable: true }) PointAt(button, offset, flipped);
        else OnContinue();
    }

    private void ShowFeaturedReward()
    {
        _gamePassScreen.ScrollToRewardTier();
        _gamePassScreen.ScrollingEnabled(false);
        SceneObject featured = _gamePassScreen.FeaturedRewardView;
        _featuredRewardHighlight = featured.Add<PlotPointHighlightLayerResolver>();
        // The highlighted reward is there to be looked at: its info button is off until
        // ReleaseFeaturedReward turns it on again.
        featured.Get<GamePassRewardView>()!.InfoButton.Interactable = false;
        ShowSpeaker(false);
        StartRoutine(AutoContinue());
    }

    private void ReleaseFeaturedReward()
    {
        // Both step 8 and Close call this, so after the first release the null field makes the
        // second call do nothing.
        if (_featuredRewardHighlight is not { } highlight) return;
        highlight.Get<GamePassRewardView>()!.InfoButton.Interactable = true;
        highlight.Destroy();
        _featuredRewardHighlight = null;
        _gamePassScreen.ScrollingEnabled(true);
    }

    private IEnumerator AutoContinue()
    {
        yield return new WaitSeconds(_autoContinueDelay);
        OnContinue();
    }
}
