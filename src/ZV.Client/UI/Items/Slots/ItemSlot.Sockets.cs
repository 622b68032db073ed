namespace ZV.UI;

public partial class ItemSlot
{
    /// <summary>The sockets that equipment has before any more are opened.</summary>
    public const int DEFAULT_SOCKET_COUNT = 2;

    private SceneObject? _objSocketGroup = null;
    private List<SceneObject>? _objSocketList = null;
    private Picture[] _textureSockets = [];

    public void SetSockets(Item item)
    {
        var row = item.Data;
        var count = TakesJewels(row) ? Sockets.CountOf(row) : 0;
        if (count == 0)
        {
            SetSocketActive(socketState: false, onlyZParam: false);
            return;
        }

        for (var i = 0; i < count; i++)
            ShowSocketOf(item, i);
        SetSocketActive(item.DBData.ExtraSocketCount);
    }

    /// <summary>Shows the closed sockets of equipment that nobody owns yet.</summary>
    public void SetSockets(Data_Item itemZUrurData)
    {
        if (!TakesJewels(itemZUrurData) || itemZUrurData.Grade < Sockets.MinGrade)
        {
            SetSocketActive(socketState: false, onlyZParam: false);
        }
        else if (itemZUrurData.Middle is >= IC_Middle_Weapon and <= IC_Middle_Accessory)
        {
            for (var i = 0; i < SharedConstants.SOCKET_DEFAULT_COUNT; i++)
                _SetSocketInfo(i, SocketType.Socket_None);
            SetSocketActive(socketState: true, onlyZParam: true);
        }
    }

    public void SetSocketActive(bool socketState, bool onlyZParam) =>
        ShowSocketFrames(
            !socketState ? 0
            : onlyZParam ? DEFAULT_SOCKET_COUNT
            : int.MaxValue
        );

    /// <param name="socketCount">The sockets opened beyond the usual ones.</param>
    public void SetSocketActive(int socketCount) => ShowSocketFrames(socketCount + DEFAULT_SOCKET_COUNT);

    private static bool TakesJewels(Data_Item row) => row.Main == IC_Main_Equipment && row.DontPerforation < 1;

    private void ShowSocketFrames(int count)
    {
        if (_objSocketList is null)
        {
            Logger.error("보석 소켓 리스트가 비어있습니다!! UIPrefab_ItemSlot 확인 필요!!");
            return;
        }

        for (var i = 0; i < _objSocketList.Count; i++)
            _objSocketList[i].SetActive(i < count);
    }

    private void ShowSocketOf(Item item, int index)
    {
        var link = item.DBData.JewelLinkList.Find(link => link.Socket == index + 1);
        if (link is not { ItemIdx: not 0 })
        {
            _SetSocketInfo(index, (SocketType)(link?.SocketType ?? 0));
            return;
        }

        var remote = item.GetRemoteSocketInfoList()?.Find(socket => socket.Socket == link.Socket);
        var jewel =
            FindOwned(link.ItemIdx, item.DBData.ItemState != Shared.ItemState.Inven)?.Data
            ?? (remote is null ? null : Design.GetData_Item(remote.JewelZParamID));
        if (jewel is not null)
            ShowSocketIcon(index, jewel.IconName);
    }

    private void _SetSocketInfo(int index, SocketType socket) => ShowSocketIcon(index, Sockets.IconOf(socket));

    private void ShowSocketIcon(int index, string iconName)
    {
        if (_textureSockets.ElementAtOrDefault(index) is not { } icon)
            return;

        icon.SetShown(true);
        icon.ShowIcon(iconName);
    }

    private void ClearSockets()
    {
        if (_objSocketList is not null)
            ShowSocketFrames(0);
        foreach (var icon in _textureSockets)
            icon.SetShown(false);
    }
}
