using Veltrane;

namespace UI.Modals;

/// <summary>A message about a reward, and nothing more. Nothing opens it.</summary>
public class RewardEffectModal : Modal
{
    [Authored]
    public Label _messageDisplay = null!;

    public void Initialize(DependencyContainer container, Sprite[] rewards)
    {
    }
}
