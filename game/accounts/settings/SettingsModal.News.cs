/*
 * Switches between the account tab and the news tab and draws the news posts. Opening the news tab
 * fetches the items, hides the old posts and takes one pooled post for each item, which marks that
 * item as viewed. _newPostPool only grows, and _activeNewPosts says how many from its start are in
 * use. _newsFeatureService must be set before either tab is opened, which Initialize sees to.
 */
using Core;
using Localization;
using Veltrane;

namespace UI.Modals;

// The two tabs, and the posts on the second.
public partial class SettingsModal
{
    private const string PlaceholderImage = "/dravel/news_images/No_news_845x450.png";

    [Authored] private Button _accountButton = null!;
    [Authored] private SceneObject _accountContent = null!;
    [Authored] private Picture _accountActiveTab = null!;
    [Authored] private Button _newsButton = null!;
    [Authored] private SceneObject _newsContent = null!;
    [Authored] private Picture _newsActiveTab = null!;
    [Authored] private SceneObject _newsAlertIcon = null!;
    [Authored] private Template _newsContentPrefab = null!;
    [Authored] private Template _newsDividerPrefab = null!;
    [Authored] private Node _newsContentParent = null!;

    /// <summary>All that were made, in their order. The first so many are in use.</summary>
    private readonly List<(NewPost Post, SceneObject Divider)> _newPostPool = [];
    /// <summary>
    /// Also the index of the next free pair in the pool; it never exceeds the pool's count.
    /// </summary>
    private int _activeNewPosts;
    private NewsFeatureService _newsFeatureService = null!;

    public void OnAccountTabButton()
    {
        ShowTab(isNews: false);
        // Asked anew on each return, because a visit to the news tab may have marked items as
        // viewed.
        RefeshNewsAlertIcon();
    }

    public void OnNewsTabButton()
    {
        ShowTab(isNews: true);
        // The kill switch passes null, which ShowPosts turns into the single "no news" post.
        ShowPosts(PexilRemoteConfig.Instance.NewsFeatureKillSwitch ? null : _newsFeatureService.GetNewsFeatures());
        _newsAlertIcon.SetActive(false);
        if (_newsFeatureService.IsNewsButtonOnMap) _newsFeatureService.HideNewsButtonOnMap = true;
    }

    public void RefeshNewsAlertIcon() => _newsAlertIcon.SetActive(_newsFeatureService.HasUnreadNews());

    private void ShowTab(bool isNews)
    {
        _accountContent.SetActive(!isNews);
        _newsContent.SetActive(isNews);
        _accountActiveTab.Color = _accountActiveTab.Color with { A = isNews ? 0.5f : 1 };
        _newsActiveTab.Color = _newsActiveTab.Color with { A = isNews ? 1 : 0.5f };
    }

    private void ShowPosts(NewsFeature[]? news)
    {
        // Everything is hidden and the counter set back together, so TakePost starts again from
        // the first pair and no post of a longer, earlier list stays visible.
        foreach (var pair in _newPostPool) SetActive(pair, false);
        _activeNewPosts = 0;
        if (news is null)
        {
            // The path begins with a slash, so it replaces any path in the server's address: only
            // scheme, host and port are taken from there.
            string picture = new Uri(new Uri(GamePlatformSettings.Instance.CDNServer), PlaceholderImage).AbsoluteUri;
            TakePost().SetPostData(
                Translator.Phrase("settings_no_news_header"), Clock.UtcNow, Translator.Phrase("settings_no_news_description"), picture, null, null).DoNotAwait();
            return;
        }
        foreach ((int index, NewsFeature item) in news.Index())
        {
            // Only the first item passes its picture; the others get null.
            TakePost().SetPostData(
                item.newsFeatureLocalizedTitle, item.startDate, item.newsFeatureLocalizedContent, index == 0 ? item.newsImageUrl : null,
                item.newsFeatureLink, item.newsFeatureLocalizedLinkTitle).DoNotAwait();
            _newsFeatureService.SetNewsFeatureAsViewed(item._id);
        }
    }

    private NewPost TakePost()
    {
        // Makes a pair only when all are taken. After a list of 3, a list of 5 reuses three pairs
        // and makes two. New pairs are created behind the older ones, the post before its divider,
        // so the pool's order matches the order of creation under the parent.
        if (_activeNewPosts == _newPostPool.Count) _newPostPool.Add((_newsContentPrefab.Create<NewPost>(_newsContentParent), _newsDividerPrefab.Create(_newsContentParent)));
        var pair = _newPostPool[_activeNewPosts++];
        SetActive(pair, true);
        return pair.Post;
    }

    private static void SetActive((NewPost Post, SceneObject Divider) pair, bool active)
    {
        pair.Post.Object.SetActive(active);
        pair.Divider.SetActive(active);
    }
}
