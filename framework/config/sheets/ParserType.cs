namespace Core.Client.Configs.Sheets;

/// <summary>How the rows and columns of a tab are laid out.</summary>
public enum ParserType
{
    /// <summary>One record, with one field in each row.</summary>
    SingleItem = 0,

    /// <summary>One record in each row, named by the row's first cell.</summary>
    MultipleItems = 1,

    /// <summary>One record in each column, named by the column's first cell.</summary>
    ReverseMultiple = 2,

    /// <summary>One language in each column.</summary>
    Localization = 3,

    Custom = 4,

    /// <summary>Like <see cref="MultipleItems"/>, but rows with the same name form a list.</summary>
    MultipleLists = 5,
}
