using System.Diagnostics;
using System.IO.Compression;

namespace ZV;

/// <summary>Extracts one zip file on a thread of its own, which is also where every callback runs.</summary>
public sealed class ZipHelper
{
    private const int BufferSize = 4096;
    private const int ProgressIntervalMs = 50;

    /// <summary>
    /// Content shrinks to a tenth at best. What unpacks to more than this many times its size is made to fill the disk.
    /// </summary>
    private const int MaxGrowth = 100;

    private Thread? _unzipThread;
    private int _completeFileCount;
    private int _totalFileCount;
    private long _room;
    private volatile bool _aborted;

    /// <summary>Folder entries count in the total only, so this may end below 1.</summary>
    public float ProgressRate => _totalFileCount == 0 ? 0 : (float)_completeFileCount / _totalFileCount;

    /// <param name="callbackUnZipDone">Called last, with the zip's file name, also after a failure.</param>
    /// <param name="callbackFailure">Gets the name of the entry and the error.</param>
    public void UnZip(
        string zipFileName,
        string targetFolder,
        Action<float>? callbackProgress,
        Action<string>? callbackCompleteFile,
        Action<string>? callbackUnZipDone,
        Action<string, string>? callbackFailure
    )
    {
        _unzipThread = new Thread(_ZipExtract) { IsBackground = true, Name = "Unzip" };
        _unzipThread.Start();

        void _ZipExtract()
        {
            var entryName = "";
            try
            {
                _room = new FileInfo(zipFileName).Length * MaxGrowth;
                using var zip = ZipFile.OpenRead(zipFileName);
                _totalFileCount = zip.Entries.Count;
                foreach (var entry in zip.Entries.Where(entry => entry.Name.Length > 0))
                {
                    entryName = entry.FullName;
                    Extract(entry, targetFolder, callbackProgress);
                    _completeFileCount++;
                    callbackProgress?.Invoke(ProgressRate);
                    callbackCompleteFile?.Invoke(entryName);
                }
            }
            catch (OperationCanceledException)
            {
                return;
            }
            catch (Exception e)
            {
                callbackFailure?.Invoke(entryName, e.Message);
            }
            callbackUnZipDone?.Invoke(Path.GetFileName(zipFileName));
        }
    }

    public bool IsThreadAlive() => _unzipThread is { IsAlive: true };

    public void ApplicationQuit()
    {
        _aborted = true;
        _unzipThread?.Join();
    }

    private void Extract(ZipArchiveEntry entry, string targetFolder, Action<float>? callbackProgress)
    {
        var path =
            ConfinedPath.Resolve(targetFolder, entry.FullName)
            ?? throw new InvalidDataException("The entry would leave the target folder.");
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);

        using var source = entry.Open();
        using var target = File.Create(path);
        var buffer = new byte[BufferSize];
        var checksum = new Crc32();
        var sinceReport = Stopwatch.StartNew();
        while (source.Read(buffer) is > 0 and var count)
        {
            if (_aborted)
                throw new OperationCanceledException();
            if ((_room -= count) < 0)
                throw new InvalidDataException("The file unpacks to more than it can hold.");

            target.Write(buffer, 0, count);
            checksum.Add(buffer.AsSpan(0, count));
            if (sinceReport.ElapsedMilliseconds < ProgressIntervalMs)
                continue;

            callbackProgress?.Invoke(ProgressRate);
            sinceReport.Restart();
        }

        if (checksum.Value != entry.Crc32)
            throw new InvalidDataException("The entry is damaged.");
    }
}
