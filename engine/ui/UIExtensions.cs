namespace Engine.UI;

public static class UIExtensions
{
    extension(Component component)
    {
        /// <summary>The rectangle of a component on a canvas.</summary>
        public RectTransform Rect => (RectTransform)component.Transform;

        /// <summary>What stands inside its object, back to front.</summary>
        public UIContent Content => ((UIObject)component.Object).Content;
    }

    extension(SceneObject thing)
    {
        public RectTransform Rect => (RectTransform)thing.Transform;
    }
}
