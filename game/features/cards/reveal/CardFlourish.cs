using Core;
using Veltrane;
using Vuxo.Audio;

namespace Features.Cards;

/// <summary>The fuss about a card that comes out of a crate: the rarer it is, the longer it keeps the player waiting and the more flies.</summary>
public class CardFlourish : Component
{
    /// <summary>Has the number "Grade": 0 for the everyday, up to 3 for the legendary.</summary>
    [Authored]
    private Animator _animator = null!;

    /// <summary>What takes the colour of the rarity.</summary>
    [Authored]
    private List<Graphic> _lights = null!;

    [Authored]
    private Particles _burst = null!;

    /// <summary>By grade.</summary>
    [Authored]
    private List<Fuss> _grades = null!;

    private Fuss? _fuss;

    /// <summary>Gets ready for the card that is about to be turned.</summary>
    public void Prepare(ICurrency currency)
    {
        ISharedContentData shared = PexilLoader.Instance.DependencyContainer!.Resolve<ISharedContent>().SharedContentData;
        int grade = 1 + Array.IndexOf([shared.CharacterRarityRare, shared.CharacterRarityEpic, shared.CharacterRarityLegendary], currency.rarityData.id);
        _fuss = _grades[grade];
        _animator.SetInt("Grade", grade);
        foreach (Graphic light in _lights) light.Color = currency.RarityLooks().Colors.lightningColor.WithAlpha(_fuss.light);
    }

    /// <summary>Called by the clip as the card turns.</summary>
    public void Burst()
    {
        if (_fuss is null) return;
        _burst.Emit(_fuss.sparks);
        if (_fuss.sound != "") Sounds.PlaySound(_fuss.sound);
    }

    public sealed class Fuss
    {
        public int sparks;

        /// <summary>The strength of the rays, from 0 to 1.</summary>
        public float light;
        public string sound = "";
    }
}
