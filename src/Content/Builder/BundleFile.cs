namespace Content;

/// <summary>A file as it will lie in a bundle.</summary>
readonly record struct BundleFile(string Path, ReadOnlyMemory<byte> Bytes);
