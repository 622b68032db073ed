namespace ZParam3;

/// <summary>A typed row, which takes its fields from a reader in declaration order.</summary>
internal interface IDesignRow
{
    void Read(ref RowReader cells);
}

/// <summary>Hands out one raw row's cells in the schema's column order, whatever their order in the file.</summary>
internal ref struct RowReader(ZParamData_Ziv store, int[] cells, int[] columns)
{
    private int _next;

    public int Int() => cells[columns[_next++]];

    public string Text() => store.GetString(Int());
}
