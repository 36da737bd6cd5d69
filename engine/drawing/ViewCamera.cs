using System.Numerics;

namespace Engine.Drawing;

/// <summary>The position, direction and field of view of a camera. It looks along its own z axis.</summary>
/// <param name="FieldOfView">The vertical angle in degrees.</param>
/// <param name="Aspect">The picture's width divided by its height.</param>
public readonly record struct ViewCamera(
    Vector3 Eye, Quaternion Rotation, float FieldOfView = 54, float Aspect = Screen.Width / (float)Screen.Height,
    float Near = 0.5f, float Far = 3000)
{
    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    /// <summary>Half the width and height of what is visible one metre ahead.</summary>
    internal Vector2 Reach
    {
        get
        {
            float high = MathF.Tan(FieldOfView * Maths.DegToRad / 2);
            return new Vector2(high * Aspect, high);
        }
    }

    /// <summary>Converts a point of the world to the camera's space: x to the right, y up, z ahead.</summary>
    public Vector3 ToView(Vector3 point) => Vector3.Transform(point - Eye, Quaternion.Conjugate(Rotation));

    /// <summary>
    /// Converts a point of the world to the picture: x and y from 0 (left, bottom) to 1. z is the distance ahead, negative behind
    /// the camera.
    /// </summary>
    public Vector3 WorldToViewport(Vector3 point)
    {
        Vector3 view = ToView(point);
        Vector2 reach = Reach;
        float depth = Math.Abs(view.Z) < 1e-5f ? 1e-5f : view.Z;
        return new Vector3(view.X / (depth * reach.X) / 2 + 0.5f, view.Y / (depth * reach.Y) / 2 + 0.5f, view.Z);
    }

    /// <summary>The projection matrix for the graphics card, for points written as rows.</summary>
    internal Matrix4x4 ToClip()
    {
        Vector2 reach = Reach;
        Matrix4x4 view = Matrix4x4.CreateTranslation(-Eye) * Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(Rotation));
        float range = Far - Near;
        return view * new Matrix4x4(
            1 / reach.X, 0, 0, 0,
            0, 1 / reach.Y, 0, 0,
            0, 0, (Far + Near) / range, 1,
            0, 0, -2 * Far * Near / range, 0);
    }
}
