using Raylib_cs;

namespace Engine.Drawing;

/// <summary>Reads PNG files, with or without a window.</summary>
internal static class PictureFile
{
    // The library would tell of every picture on the standard output.
    static PictureFile() => Raylib.SetTraceLogLevel(TraceLogLevel.Warning);

    /// <summary>Four bytes a pixel: red, green, blue, alpha.</summary>
    public static unsafe (int Width, int Height, byte[] Pixels) Read(string file, bool isFlipped = false)
    {
        Image image = Raylib.LoadImageFromMemory(".png", File.ReadAllBytes(file));
        try
        {
            if (image.Data == null)
                throw new InvalidDataException($"{file} is no picture");
            Raylib.ImageFormat(ref image, PixelFormat.UncompressedR8G8B8A8);
            if (isFlipped)
                Raylib.ImageFlipVertical(ref image);
            return (image.Width, image.Height, new ReadOnlySpan<byte>(image.Data, image.Width * image.Height * 4).ToArray());
        }
        finally
        {
            Raylib.UnloadImage(image);
        }
    }
}
