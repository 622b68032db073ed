/*
 * Measures how long ZParamData_Ziv takes to load a design file that is generated in memory.
 * SyntheticFile fills the tables of DesignSchema with random cells and serialises them, and Run
 * times only the Init that reads the bytes back.
 */
using System.Diagnostics;
using ZV.Content.Design;

namespace ZV.Dev;

/// <summary>A cold load of a design-data file about twice the size of a full game's.</summary>
internal sealed class DesignDataBenchmark : IBenchmark
{
    private const int RowCount = 300_000;
    private const int DistinctTexts = 50_000;
    private const int LargestCell = 100_000;

    public string Name => "design";

    public IEnumerable<Measurement> Run()
    {
        var file = SyntheticFile();
        // Clears the garbage of building the file, which could otherwise be collected on the
        // load's time.
        GC.Collect();
        var clock = Stopwatch.StartNew();
        new ZParamData_Ziv().Init(new MemoryStream(file));
        return [new($"load {RowCount} rows", clock.Elapsed.TotalMilliseconds, "ms", Budget: 1000)];
    }

    private static byte[] SyntheticFile()
    {
        // The fixed seed gives the same cells on each run, so that times can be compared.
        var random = new Random(1);
        var tables = new DesignTables();
        for (var key = 0; key < RowCount; key++)
        {
            // Rows are dealt to the tables in turn, so RowCount is the total over all of them.
            var table = DesignSchema.Tables[key % DesignSchema.Tables.Count];
            var cells = Array.ConvertAll(
                table.Columns,
                column => column.IsText ? tables.Intern($"Text {random.Next(DistinctTexts)}") : random.Next(LargestCell)
            );
            // The running number replaces the random first cell, so no two rows share a key.
            cells[0] = key;
            tables.Put(table, cells);
        }
        return DesignFileWriter.Write(tables.ToDocument());
    }
}
