namespace Engine.UI;

public static class UIExtensions
{
    extension(Component component)
    {
        /// <summary>The rectangle of a component on a canvas.</summary>
        public RectTransform Rect => (RectTransform)component.Transform;
    }

    extension(SceneObject thing)
    {
        public RectTransform Rect => (RectTransform)thing.Transform;
    }
}
