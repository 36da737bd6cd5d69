using Core.Util;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client;

/// <summary>A task's description with a bar for the progress on it.</summary>
public sealed class QuestProgressWidget : UIObject
{
    private readonly float _letters;
    private readonly Caption _title;
    private readonly Bar _bar;

    public QuestProgressWidget(float width, float letters = 56) : base("progress")
    {
        _letters = letters;
        Size = new(width, 2 * letters + 38);
        _title = new Caption("", Letters.Row with { Size = letters })
        {
            Anchor = Anchor.TopLeft, Width = width, Align = Align.Left, Label = { MinSize = 42 },
        };
        _bar = new Bar(BarColor.Yellow, width, letters + 10) { Anchor = Anchor.BottomLeft };
        Content.Add([_title, _bar]);
    }

    /// <summary>Changes the width, for example to make room for a button.</summary>
    public void Resize(float width) => Width = _title.Width = _bar.Width = width;

    public void ReDraw(QuestCategory category, QuestTaskConfig task, LocalizationModule localization)
    {
        int target = category.GetTaskCondition(task.QuestId);
        float progress = Math.Min(category.GetTaskProgress(task.QuestId), target);
        _title.Text = localization.Translate($"[{task.Type.GetMemberDescription()}]", target);
        _bar.Value = target > 0 ? progress / target : 1;
        _bar.Text = $"{(int)progress}";

        bool isCompleted = category.IsTaskCompleted(task), isAvailable = isCompleted && !category.IsTaskClaimed(task);
        _bar.Color = isCompleted ? BarColor.Green : BarColor.Yellow;
        _title.Label.Style = Ink(_letters, isAvailable);
    }

    /// <summary>The style of a text: dark without an outline on a light background, white with one on a dark background.</summary>
    public static LetterStyle Ink(float size, bool isOnBone) =>
        isOnBone ? new LetterStyle(Font.Black, size, Theme.BoneText) : Letters.Outlined(size, 8, 4);
}
