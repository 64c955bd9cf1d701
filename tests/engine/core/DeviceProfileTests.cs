using System.Globalization;

namespace Tests.Engine.Core;

public sealed class DeviceProfileTests
{
    [Theory]
    [InlineData("de-AT", "German")]
    [InlineData("zh-CN", "Chinese")]
    [InlineData("", "English")]
    public void The_system_says_its_language_whatever_the_country(string culture, string language)
    {
        CultureInfo before = CultureInfo.CurrentUICulture;
        CultureInfo.CurrentUICulture = CultureInfo.GetCultureInfo(culture);
        Assert.Equal(language, DeviceProfile.SystemLanguage);
        CultureInfo.CurrentUICulture = before;
    }
}
