using System.Globalization;
using System.Text.RegularExpressions;

namespace Core.Util;

public static partial class RegexExtensions
{
    public static bool IsValidEmail(string? text)
    {
        if (string.IsNullOrWhiteSpace(text))
            return false;
        try
        {
            text = DomainPattern().Replace(text, match => "@" + new IdnMapping().GetAscii(match.Groups[2].Value));
            return EmailPattern().IsMatch(text);
        }
        catch (Exception error) when (error is RegexMatchTimeoutException or ArgumentException)
        {
            // GetAscii throws ArgumentException for a malformed domain, such as "b..de" with its
            // empty label, so that counts as invalid, just like a timeout.
            return false;
        }
    }

    [GeneratedRegex("(@)(.+)$", RegexOptions.None, matchTimeoutMilliseconds: 200)]
    private static partial Regex DomainPattern();

    [GeneratedRegex(@"^[^@\s]+@[^@\s]+\.[^@\s]+$", RegexOptions.IgnoreCase, matchTimeoutMilliseconds: 250)]
    private static partial Regex EmailPattern();
}
