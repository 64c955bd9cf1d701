using System.Collections;
using Veltrane;

namespace UI;

/// <summary>The place of one prize on the collections' map.</summary>
public class RewardPlot : Component
{
    private static readonly int UnlockTrigger = Animator.Id("Unlock");

    [Authored(Optional = true)]
    public SceneObject? LockedState, UnlockedState, LightLockedState, LightUnlockedState;

    [Authored(Optional = true)]
    public Picture? RewardImage;

    [Authored(Optional = true)]
    public Label? NumberText;

    [Authored]
    public Animator Animator = null!;

    /// <summary>Stands on an empty plot, and for a prize that the game no longer knows.</summary>
    [Authored]
    private Sprite _fallbackSprite = null!;

    /// <summary>How far into its animation the prize appears.</summary>
    [Authored]
    private float _secondsBeforeEnable;

    [Authored]
    private Anchor _anchor = null!;

    public Anchor Anchor => _anchor;

    /// <summary>Null while the plot is empty.</summary>
    public CollectionItemData? CollectionItemData { get; private set; }

    /// <summary>Shows the plot empty.</summary>
    public void Initialize()
    {
        ShowGround(locked: true);
        RewardImage?.Sprite = _fallbackSprite;
    }

    /// <summary>The prize stays hidden until its animation has been shown.</summary>
    public void SetPlotRewardData(CollectionItemData itemData, Sprite? rewardSprite)
    {
        CollectionItemData = itemData;
        SetLockedState(!itemData.AnimationShown);
        if (rewardSprite is not null) RewardImage?.Sprite = rewardSprite;
    }

    public void SetLockedState(bool locked)
    {
        ShowGround(locked);
        RewardImage?.Object.SetActive(!locked);
    }

    public void SetNumber(int number) => NumberText?.Text = number.ToString();

    /// <summary>Unveils the prize.</summary>
    public void PlayAnimation()
    {
        Animator.SetTrigger(UnlockTrigger);
        StartRoutine(Unveil());
    }

    private IEnumerator Unveil()
    {
        yield return new WaitSeconds(_secondsBeforeEnable);
        SetLockedState(false);
        CollectionItemData?.AnimationShown = true;
    }

    private void ShowGround(bool locked)
    {
        LockedState?.SetActive(locked);
        LightLockedState?.SetActive(locked);
        UnlockedState?.SetActive(!locked);
        LightUnlockedState?.SetActive(!locked);
    }
}
