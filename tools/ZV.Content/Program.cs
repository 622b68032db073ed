/*
 * Builds the content of one folder into another; the exit code is 0 without faults, 1 with faults
 * and 2 for wrong arguments.
 */
using ZV.Content;

if (args is not [var source, var output])
{
    Console.Error.WriteLine("usage: ZV.Content CONTENT-FOLDER OUTPUT-FOLDER");
    return 2;
}

var result = new ContentBuild(source, output, ContentSteps.All).Run();
foreach (var fault in result.Faults)
    Console.Error.WriteLine(fault);
Console.WriteLine($"content: {result.Compiled} compiled, {result.Unchanged} unchanged, {result.Faults.Count} faults");
return result.Faults.Count == 0 ? 0 : 1;
