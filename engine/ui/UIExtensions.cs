namespace Engine.UI;

public static class UIExtensions
{
    extension(Component component)
    {
        /// <summary>The rectangle of the component's element.</summary>
        public RectTransform Rect => (RectTransform)component.Transform;

        /// <summary>The children of the component's element, from back to front.</summary>
        public UIContent Content => ((UIObject)component.Object).Content;
    }

    extension(SceneObject thing)
    {
        public RectTransform Rect => (RectTransform)thing.Transform;
    }
}
