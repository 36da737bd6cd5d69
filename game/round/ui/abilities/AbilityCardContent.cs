using Core.Util;
using Engine.UI;
using Game.Client.Ability;
using Game.Client.UI.Kit;

namespace Game.Client.Round;

/// <summary>The content of an ability's card: icon, stars, name and description.</summary>
public sealed class AbilityCardContent : UIObject
{
    private const float Edge = 26;
    private const float Gap = 28;
    private const float StarSize = 76;

    private readonly AbilityWidgetStar[] _stars = new AbilityWidgetStar[AbilitiesConstConfigs.MaxLevel + 1];
    private readonly Picture _icon;
    private readonly Caption _name;
    private readonly Paper _paper;
    private readonly Row _starRow;
    private readonly float _paperTop;

    /// <param name="well">The width and height of the icon.</param>
    /// <param name="stars">Distance from the card's top to the middle of the stars.</param>
    /// <param name="name">Distance from the card's top to the middle of the name.</param>
    /// <param name="paper">Distance from the card's top to the description, which ends at the same height as the icon.</param>
    public AbilityCardContent(float well, float stars, float name, float paper) : base("face")
    {
        Anchor = Anchor.Fill;
        IgnoresLayout = true;
        _paperTop = paper;
        for (int i = 0; i < _stars.Length; i++)
            _stars[i] = new AbilityWidgetStar(StarSize);
        _icon = new Picture((Engine.UI.Sprite?)null, well * 0.66f);
        _name = new Caption("", Letters.CardTitle)
        {
            Name = "name", Anchor = Anchor.TopLeft.By(0, 0.5f), Position = new(Edge + well + Gap, -name),
        };
        _name.Label.MinSize = 64;
        _paper = new Paper("", Letters.Reading with { Size = 58 }) { Anchor = Anchor.TopEdge, Y = -paper };
        _paper.Caption.IsActive = true;
        _paper.Caption.Label.MinSize = 44;
        _starRow = new Row { Anchor = Anchor.TopLeft.By(0.5f, 0.5f), Position = new(Edge + well / 2, -stars), Content = { _stars } };
        PaperHeight = Edge + well - paper;
        Content.Add([
            new UIObject("well")
            {
                Anchor = Anchor.TopLeft, Position = new(Edge, -Edge), Size = new(well), Content = { new Surface("showcase"), _icon },
            },
            _name, _paper, _starRow,
        ]);
    }

    public Sprite? Icon
    {
        set => _icon.Sprite = value;
    }

    public string Title
    {
        set => _name.Text = value;
    }

    public string Description
    {
        set => _paper.Text = value;
    }

    public float PaperHeight
    {
        set
        {
            float left = _name.X;
            _paper.Inset = new Edges(left, 0, Edge, 0);
            (_paper.Y, _paper.Height) = (-_paperTop, value);
        }
    }

    public bool HasStars
    {
        set => _starRow.IsActive = value;
    }

    /// <param name="isFading">Whether the star of the next level blinks.</param>
    public void ShowAbility(AbilityModule abilities, AbilityId id, int level, int descriptionLevel, string name, bool isFading)
    {
        Icon = AbilitiesRegistry.GetIcon(id);
        Title = name;
        Description = abilities.GetDescription(id, descriptionLevel);
        HasStars = true;
        int max = abilities.GetMaxLevel(id), skill = abilities.GetChainIndex(id);
        for (int i = 0; i < _stars.Length; i++)
        {
            _stars[i].Setup(level, i, skill, isFading);
            _stars[i].IsActive = i <= max;
        }
    }

    /// <summary>The colour of a card: violet for evolved abilities, blue for weapons, green for passive abilities.</summary>
    public static Cap PaintOf(AbilityModule abilities, AbilityId id) =>
        abilities.GetChainIndex(id) > 0 ? Cap.Violet : AbilitiesConstConfigs.IsActiveAbility(id) ? Cap.Blue : Cap.Green;

    public static string KeyOf(AbilityId id) => $"[{id.GetMemberDescription()}_name]";
}
