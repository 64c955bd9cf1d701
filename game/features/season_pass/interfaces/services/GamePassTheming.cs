using Veltrane;

namespace Features.GamePass;

/// <summary>The colours and pictures of one pass. Where a picture is missing, the views keep their own.</summary>
public class GamePassTheming
{
    public Color GradientColor1 { get; set; }

    public Color GradientColor2 { get; set; }

    public Color PremiumGradientColor { get; set; }

    /// <summary>The featured reward.</summary>
    public Named<Sprite>? RewardImage { get; set; }

    public Sprite? BackgroundImage { get; set; }

    public List<string>? IntroLocKeys { get; set; }
}
