namespace Velk.Util;

/// <summary>Hears how the download of one file has ended.</summary>
public delegate void DownLoadFileCallback(string downloadFileId, bool success);
