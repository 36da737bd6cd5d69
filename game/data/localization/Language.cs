/*
 * Numbers the languages; LocalizationModule keeps the number in the preferences, so renumbering a
 * member would turn a player's stored choice into another language.
 */
using System.ComponentModel;

namespace Core.Client;

/// <summary>The languages, each with the code used in file names.</summary>
public enum Language
{
    /// <summary>
    /// LocalizationModule.Load takes this value as "not chosen yet" and puts the system's language
    /// in its place.
    /// </summary>
    [Description("--")] Unknown = 0,
    [Description("en")] English = 1,
    [Description("ru")] Russian = 2,
    [Description("ua")] Ukrainian = 3,
    [Description("es")] Spanish = 4,
    [Description("it")] Italian = 5,
    [Description("pt")] Portuguese = 6,
    [Description("de")] German = 7,
    [Description("pl")] Polish = 8,
    [Description("cz")] Czech = 9,
    [Description("tr")] Turkish = 10,
    [Description("gr")] Greek = 11,
    [Description("fr")] French = 12,
    [Description("ch")] Chinese = 13,
}
