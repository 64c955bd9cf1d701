using System.Numerics;
using Veltrane;

namespace UI;

/// <summary>Somebody who lives in the town, and who may do something funny when tapped.</summary>
public class CharacterPrefabController : Component, IPointerClick
{
    [Authored(Optional = true)]
    private Animator? _animator;

    [Authored(Optional = true)]
    private TapArea? _collider;

    /// <summary>What a tap may start.</summary>
    [Authored(Optional = true)]
    private string[] _actionTriggers = [];

    [Authored(Optional = true)]
    private string[] _upgradeTriggers = [];

    /// <summary>Makes the character a picture that ignores taps.</summary>
    [Authored(Optional = true)]
    private bool flushAnimations = true;

    private readonly List<Surface> _hits = [];
    private IUpgradeableCurrency? _characterCard;

    public Animator? CharacterAnimator => _animator;

    public TapArea? CharacterCollider => _collider;

    public void Initialize(IUpgradeableCurrency characterCard) => _characterCard = characterCard;

    /// <summary>Does one of the character's actions, unless it is somebody the player can't have yet.</summary>
    public void OnCharacterAction()
    {
        if (_characterCard is { available: false } || _actionTriggers.Length == 0) return;
        _animator?.SetTrigger(_actionTriggers[Chance.Range(0, _actionTriggers.Length)]);
    }

    public void OnCardUpgraded()
    {
    }

    public void OnPointerClick(PointerInfo pointer)
    {
        if (flushAnimations) return;
        HitTest.All(pointer.Position, _hits);
        int widgets = _hits.Count(hit => hit is not TapArea);
        if (widgets <= (_characterCard is null ? 1 : 2)) OnCharacterAction();
    }

    protected override void OnStarted()
    {
        if (_animator is not null)
        {
            _animator.Enabled = false;
            if (_collider is not null) _collider.Enabled = false;
        }
        if (_collider is not null) return;
        _collider = Object.Add<TapArea>();
        _collider.Center = new Vector2(0, 5);
        _collider.Size = new Vector2(4, 10);
    }
}
