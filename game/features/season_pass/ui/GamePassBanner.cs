using Vuxo.Utils;

namespace Features.GamePass;

/// <summary>The colours and pictures of the running pass, at the head of its screen and its dialogs.</summary>
public class GamePassBanner : Component
{
    [Authored]
    private Picture _gradientImage1 = null!;
    [Authored]
    private Picture _gradientImage2 = null!;
    [Authored]
    private Picture _themeBackground = null!;
    [Authored]
    private AddressableImage _themeReward = null!;

    /// <summary>What the theme doesn't have stays as it is.</summary>
    public void Show(GamePassTheming? theming)
    {
        if (theming is null) return;
        (_gradientImage1.Color, _gradientImage2.Color) = (theming.GradientColor1, theming.GradientColor2);
        if (theming.RewardImage is { } reward) _themeReward.ShowSprite(reward);
        if (theming.BackgroundImage is { } background) (_themeBackground.Sprite, _themeBackground.Enabled) = (background, true);
    }
}
