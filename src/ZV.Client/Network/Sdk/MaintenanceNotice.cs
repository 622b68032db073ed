namespace ZV.Sdk;

/// <summary>The publisher's announcement of a maintenance.</summary>
public sealed record MaintenanceNotice(
    string Title,
    string Message,
    string Button,
    int Action,
    string Url,
    int RemainingTime,
    string StartDate,
    string EndDate
);
