/*
 * Shows how many of the day's required goals have been claimed and what follows. All the work is
 * done once in OnStarted: it reads the stage, caps the claimed count at the required one, and from
 * these picks the labels, the body text and the row of dots. On the last day the parts about
 * tomorrow are hidden.
 */
using Core;
using Localization;
using Veltrane;

namespace UI.Modals;

/// <summary>Explains that goals lead to the next day, and how many are left.</summary>
public class AscensionProgressModal : Modal
{
    [Authored]
    private Label dayProgressDayDisplay = null!;

    [Authored]
    private Label dayProgressGoalCountDisplay = null!;

    [Authored]
    private Label nextDayDisplay = null!;

    [Authored]
    private LayoutRect dayProgressDotParent = null!;

    [Authored]
    private Template goalDotPrefab = null!;

    [Authored]
    private Button gotItButton = null!;

    [Authored]
    private Label bodyDisplay = null!;

    /// <summary>What the last day does without.</summary>
    [Authored]
    private SceneObject[] tomorrow = [];

    [Authored(Optional = true)]
    private float dotSize = 26;

    private IStage _currentStage = null!;

    protected override void OnStarted()
    {
        _currentStage = DependencyContainer.Resolve<IStage>();
        int required = _currentStage.stageData.numberOfGoalsRequired;
        // There are goals beyond those that the day needs.
        int claimed = Math.Min(_currentStage.stageSavedData.GetNumberOfClaimedGoals(), required);
        // The index counts from 0 and days from 1: index 0 shows day 1, with day 2 as the next.
        int index = DependencyContainer.Resolve<EntityStats>().CurrentStageIndex;
        dayProgressGoalCountDisplay.Text = Translator.PhraseVar("ascensionprogress_goalscomplete_label", $"{claimed}", $"{required}");
        dayProgressDayDisplay.Text = $"{index + 1}";
        nextDayDisplay.Text = $"{index + 2}";
        // A content without a next stage id is on its last day.
        bool isLastDay = DependencyContainer.Resolve<IContent>().nextStageId is null;
        // Two questions give four texts. With 5 required and 7 claimed, the count is capped at 5
        // and equals the requirement, so a "done" text is chosen; with 3 claimed it isn't.
        bodyDisplay.Text = Translator.Phrase((isLastDay, isDone: claimed == required) switch
        {
            (true, isDone: true) => "ascensionprogress_whole_body",
            (true, _) => "ascensionprogress_lastday_body",
            (_, isDone: true) => "ascensionprogress_done_body",
            _ => "ascensionprogress_body",
        });
        foreach (SceneObject part in tomorrow) part.SetActive(!isLastDay);
        // One dot for each required goal, claimed ones first: 3 of 5 gives three complete dots and
        // then two open ones. If none are required, no dots are made.
        for (int i = 0; i < required; i++)
        {
            var dot = goalDotPrefab.Create<StageDisplay>(dayProgressDotParent);
            var size = dot.Get<LayoutElement>()!;
            size.MinWidth = size.MinHeight = dotSize;
            dot.SetGoalComplete(i < claimed);
        }
        gotItButton.Clicked.Add(Close);
    }
}
