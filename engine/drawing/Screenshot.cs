using Raylib_cs;

namespace Engine.Drawing;

/// <summary>Pictures of what the player sees.</summary>
public static unsafe class Screenshot
{
    /// <summary>Writes the phone's screen as it was last drawn to a PNG file. False without a window.</summary>
    public static bool Save(string path)
    {
        (int x, int y, int width, int height) = Screen.Viewport;
        return Save(path, x, Screen.Window.Height - y - height, width, height);
    }

    /// <summary>A part of the window, in pixels from its left bottom corner. Call it after drawing, before the frame is shown.</summary>
    public static bool Save(string path, int x, int y, int width, int height)
    {
        if (!Gl.IsReady)
            return false;
        Rlgl.DrawRenderBatchActive();
        var pixels = new byte[width * height * 3];
        fixed (byte* data = pixels)
        {
            Gl.PixelStorei(Gl.PackAlignment, 1);
            Gl.ReadPixels(x, y, width, height, Gl.Rgb, Gl.UnsignedByte, data);
            Gl.PixelStorei(Gl.PackAlignment, 4);
            Image image = new() { Data = data, Width = width, Height = height, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8 };
            Image upright = Raylib.ImageCopy(image);
            Raylib.ImageFlipVertical(ref upright);
            int size;
            using var type = new Utf8Buffer(".png");
            byte* file = (byte*)Raylib.ExportImageToMemory(upright, (sbyte*)type.AsPointer(), &size);
            Raylib.UnloadImage(upright);
            if (file == null)
                return false;
            File.WriteAllBytes(path, new ReadOnlySpan<byte>(file, size));
            Raylib.MemFree(file);
        }
        return true;
    }
}
