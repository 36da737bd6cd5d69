namespace Core.Client.Configs.Sheets;

/// <summary>How the rows and columns of a tab are laid out.</summary>
public enum ParserType
{
    /// <summary>One record, a field a row.</summary>
    SingleItem = 0,

    /// <summary>A record a row, named by its first cell.</summary>
    MultipleItems = 1,

    /// <summary>A record a column, named by its first cell.</summary>
    ReverseMultiple = 2,

    /// <summary>A language a column.</summary>
    Localization = 3,

    Custom = 4,

    /// <summary>As <see cref="MultipleItems"/>, but rows of one name make a list.</summary>
    MultipleLists = 5,
}
