/*
 * Takes a language's code from its Description attribute, so Ukrainian gives "ua", not the ISO
 * code "uk".
 */
using Core.Util;

namespace Core.Client;

public static class LanguageExtension
{
    public static string GetIsoCode(this Language language) => language.GetDescription();
}
