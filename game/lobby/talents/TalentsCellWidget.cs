/*
 * Fills a cell with one talent and handles its taps. The list reuses cells, so Setup can give the
 * same cell another talent; ReDraw then derives the looks from the number of learned talents. A
 * tap opens the explanation, which OnUpdated, a purchase or disabling closes again. A purchase
 * goes to the window, which records it, runs Animate on this cell and then redraws the cells in
 * view.
 */
using Core.Client.UI;
using Core.Util;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

/// <summary>One talent in the list. A tap explains it and, if it is the next one, lets the player buy it.</summary>
public sealed partial class TalentsCellWidget : ListCell
{
    private readonly Restartable _cts = new();
    private TalentsWindow _window = null!;
    private TalentsModule _module = null!;
    private TalentsConfig _config = null!;
    /// <summary>
    /// The manager's ShowCount when the explanation opened; a different value later makes OnUpdated
    /// close it.
    /// </summary>
    private int _hintedAt;

    /// <summary>The talent's index; 0 is at the bottom.</summary>
    public int Index { get; private set; }

    public TalentsPipe LineUp { get; private set; } = null!;

    public TalentsPipe LineDown { get; private set; } = null!;

    public void Setup(TalentsWindow window, TalentsModule module, TalentsConfig config, int index)
    {
        _window = window;
        _module = module;
        _config = config;
        Index = index;
        _body.Name = $"talent_{index}";
        _buttonUpgrade.SetPrice(TalentsModule.PriceType, config.Price);
        // A reused cell may still show the explanation of its previous talent.
        HideHint();
        ReDraw();
    }

    public void ReDraw()
    {
        int learned = _module.LearnedTalents;
        (bool canBuy, bool canUpgrade) = _module.GetCanBuyCanUpgrade(Index);
        _imageIcon.Sprite = Art.Talent(_config.TalentType.GetMemberDescription());
        _labelTitle.Text = _window.GetText(_config, "title");
        _labelShortDescription.Text = $"{_window.GetText(_config, "short")} +{_config.Value}";
        _fullDescription.Text = _window.GetText(_config, "description");
        LineDown.IsActive = _jointDown.IsActive = Index != 0;
        LineUp.IsActive = _jointUp.IsActive = Index != _window.TalentsCount - 1;
        // The lower half is full when this talent is learned, the upper one when the next is. With
        // 3 learned, cell 2 has a full LineDown and an empty LineUp.
        LineDown.Amount = Index < learned ? 1 : 0;
        LineUp.Amount = Index + 1 < learned ? 1 : 0;
        // A joint is numbered by the talent below it, so cell 4's upper joint and cell 5's lower
        // one both pass 4 and look the same.
        _jointUp.Setup(Index, _window.PlayerLevel);
        _jointDown.Setup(Index - 1, _window.PlayerLevel);
        _objectNextUpgrade.IsActive = canBuy && canUpgrade;
        // Depends on canUpgrade alone, so the button also shows when canBuy is false and can lead
        // to the shop through OnTooDear.
        _buttonUpgrade.IsActive = canUpgrade;
        // Undoes the scale that a cancelled Animate can leave on the node.
        _node.Scale = 1;
        SetState(Index < learned, isNext: Index == learned);
        if (Index == 0)
            new LobbyTutorialAnchorEvent(_body.Rect, LobbyTutorialAnchorType.TalentsFirstTalent).Launch();
        if (Index == learned)
            new LobbyTutorialAnchorEvent(_body.Rect, LobbyTutorialAnchorType.TalentsAvailableTalent).Launch();
    }

    /// <summary>Lets the talent's node grow and shine. The cell itself can't grow, because it is as wide as the screen.</summary>
    public async Task Animate(CancellationToken token)
    {
        await _node.ScaleTo(1.2f, 0.1f).Ease(Ease.OutCubic).ToTask(token);
        SetState(isLearned: true, isNext: false);
        _objectNextUpgrade.IsActive = false;
        _shineBackground.Play();
        await _node.ScaleTo(1, 0.3f).Ease(Ease.OutSine).ToTask(token);
        _shineIcon.Play();
        await _imageIcon.ScaleTo(1.2f, 0.1f).Ease(Ease.OutCubic).ToTask(token);
        await _imageIcon.ScaleTo(1, 0.2f).Ease(Ease.OutSine).ToTask(token);
    }

    protected override void OnDisabled() => HideHint();

    /// <summary>Closes the explanation when the player touches anything else, or when a reward window opens.</summary>
    protected override void OnUpdated()
    {
        // Touches inside the explanation don't close it, or its button could not be used. The
        // touch count is tested first, because Touches[0] needs a touch.
        if (_hintContainer.IsActive
            && (_window.UIModule.Manager.ShowCount != _hintedAt
                || TouchCounter.Count > 0 && !_hintContainer.Rect.Touches(Input.Touches[0].Position)))
            HideHint();
    }

    private void OnButtonMain()
    {
        _window.FitHint(Index);
        ShowHint(_cts.Restart(Life)).Forget();
    }

    private async Task ShowHint(CancellationToken token)
    {
        _hintContainer.IsActive = true;
        _hintedAt = _window.UIModule.Manager.ShowCount;
        PlaceHint();
        _hintContainer.Scale = 0;
        await _hintContainer.ScaleTo(1, 0.3f).Ease(Ease.OutBack).ToTask(token);
    }

    private void HideHint()
    {
        _cts.Cancel();
        _hintContainer.IsActive = false;
    }

    private void OnBought()
    {
        HideHint();
        _window.UpgradeTalent(this);
    }

    private void OnTooDear()
    {
        HideHint();
        _window.SwitchToShop();
    }
}
