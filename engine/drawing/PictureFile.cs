using System.Buffers.Binary;
using Raylib_cs;

namespace Engine.Drawing;

/// <summary>Reads PNG and QOI files, also without a window. QOI takes a quarter of the time.</summary>
internal static class PictureFile
{
    // Otherwise the library would print a line for every picture.
    static PictureFile() => Raylib.SetTraceLogLevel(TraceLogLevel.Warning);

    public static (int Width, int Height) SizeOf(string file)
    {
        Span<byte> head = stackalloc byte[24];
        using FileStream stream = File.OpenRead(file);
        stream.ReadExactly(head);
        Span<byte> size = head.StartsWith("qoif"u8) ? head[4..] : head[16..];
        return (BinaryPrimitives.ReadInt32BigEndian(size), BinaryPrimitives.ReadInt32BigEndian(size[4..]));
    }

    /// <summary>Reads a picture as four bytes per pixel: red, green, blue, alpha.</summary>
    public static unsafe (int Width, int Height, byte[] Pixels) Read(string file, bool isFlipped = false)
    {
        Image image = Raylib.LoadImageFromMemory(Path.GetExtension(file), File.ReadAllBytes(file));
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
