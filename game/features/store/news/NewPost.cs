/*
 * Shows one news post with its title, date, text, link title and picture. SetPostData stores the
 * post's values and collapses it, then UpdateText derives the text, the toggle and the link button
 * from those fields, so a change to them shows only after another call to UpdateText. The picture
 * follows later, from the cache of NewsFeatureService. OnCreated wires the two buttons: one flips
 * the expanded state, the other opens the link.
 */
using System.Globalization;
using Core;
using Localization;
using Services;
using UI.Modals;

namespace UI;

/// <summary>One post of the news. A long text, and a link, wait behind "read more".</summary>
public class NewPost : Component
{
    [Authored]
    private Label _newsTitle = null!;

    [Authored]
    private Label _newsContent = null!;

    [Authored]
    private Label _newsDate = null!;

    [Authored]
    private Label _newsLink = null!;

    [Authored]
    private SceneObject _newsBannerMask = null!;

    [Authored]
    private Picture _newsImage = null!;

    [Authored]
    private Button _embedLink = null!;

    [Authored]
    private Button _readHideToggle = null!;

    [Authored]
    private SceneObject _readMoreToggle = null!;

    [Authored]
    private SceneObject _hideMoreToggle = null!;

    [Authored(Optional = true)]
    private int _maxVisibleCharacters = 100;

    private string _fullText = "";
    private string? _imageUrl, _embedUrl, _embedTitle;
    private bool _isExpanded;

    /// <summary>All but the picture is shown at once.</summary>
    public async Task SetPostData(string? title, DateTime date, string? content, string? imageUrl, string? embedUrl, string? embedTitle)
    {
        (_fullText, _imageUrl, _embedUrl, _embedTitle, _isExpanded) = (content ?? "", imageUrl, embedUrl, embedTitle, false);
        _newsTitle.Text = title ?? "";
        _newsDate.Text = DateText(Clock.Local(date), Translator.PlayerCulture);
        UpdateText();

        // Hidden before the wait, so that a reused view doesn't show the previous post's picture
        // beside the new text.
        _newsBannerMask.SetActive(false);
        if (string.IsNullOrWhiteSpace(imageUrl)) return;
        Sprite? banner = await PexilLoader.Instance.DependencyContainer!.Resolve<NewsFeatureService>().GetNewsImage(imageUrl);
        // The view may be gone by now, or show another post.
        if (!this.Exists() || _imageUrl != imageUrl) return;
        _newsImage.Sprite = banner;
        // A download that failed gives null, and the banner then stays hidden.
        _newsBannerMask.SetActive(banner is not null);
    }

    public void UpdateText()
    {
        // A link title rules out cutting: such a post shows its whole text, and the toggle only
        // reveals the link button. Without one, and with a limit of 100, a text of 100 characters
        // stays whole, while one of 101 is cut to 100 plus "..." until it is expanded.
        bool hasLink = !string.IsNullOrWhiteSpace(_embedTitle), isLong = !hasLink && _fullText.Length > _maxVisibleCharacters;
        _newsContent.Text = isLong && !_isExpanded ? _fullText[.._maxVisibleCharacters] + "..." : _fullText;
        _newsLink.Text = _embedTitle ?? "";
        _readHideToggle.Object.SetActive(hasLink || isLong);
        _readMoreToggle.SetActive(!_isExpanded);
        _hideMoreToggle.SetActive(_isExpanded);
        _embedLink.Object.SetActive(_isExpanded && !string.IsNullOrWhiteSpace(_embedUrl));
    }

    public void OnReadHideToggle()
    {
        _isExpanded = !_isExpanded;
        UpdateText();
    }

    /// <summary>
    /// UpdateText activates this button only for an address that isn't blank, and the
    /// null-forgiving uses of _embedUrl rely on that.
    /// </summary>
    public void OnEmbedLink()
    {
        // What the game has to say to it would wait behind the dialog with the news.
        if (StandIns.OpensGame(_embedUrl!)) Object.GetInParents<Modal>()?.Close();
        App.OpenAddress(_embedUrl!);
    }

    /// <summary>Only English puts the month first.</summary>
    private static string DateText(DateTime date, CultureInfo culture) =>
        date.ToString(culture.TwoLetterISOLanguageName is "en" or "iv" ? "MMMM dd, yyyy hh:mm tt" : "f", culture);

    protected override void OnCreated()
    {
        _readHideToggle.Clicked.Add(OnReadHideToggle);
        _embedLink.Clicked.Add(OnEmbedLink);
    }
}
