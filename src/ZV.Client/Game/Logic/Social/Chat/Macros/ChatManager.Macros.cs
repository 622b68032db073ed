namespace ZV;

// Ready-made lines. Favourites come first, in the order in which they were marked; the marks are kept on the device.
public sealed partial class ChatManager
{
    public const int USER_MACRO_LIMIT = 10;

    private const int NoFavorite = -1;

    private readonly List<int> _general_favorite_list = [];
    private readonly List<int> _user_favorite_list = [];

    private static string UserFavoriteKey => $"{Constants.PLAYER_PREFS__USER_CHAT_MACRO_TYPE}_{Me.AccountIDX}_";

    public List<MacroChatNode> GetGeneralMacroText()
    {
        List<MacroChatNode> macros = [],
            ordered = [];
        if (InField)
            _GetMacroTextFromMapType(ref macros);
        else
            _GetMacroTextFromDungeonType(ref macros);
        ApplyGeneralFavoriteOrder(ref macros, ref ordered);
        return ordered;
    }

    /// <summary>The callback gets all slots, filled or not.</summary>
    public void GetUserMacroTexts(Action<List<UserMacroChatNode>>? callback) =>
        Server.Req_GetSaveChatList(saved =>
        {
            List<UserMacroChatNode> ordered = [];
            var macros = saved.ConvertAll(slot => new UserMacroChatNode
            {
                Index = slot.First,
                MacroText = slot.Second,
            });
            foreach (var slot in Enumerable.Range(0, USER_MACRO_LIMIT).Except(saved.Select(slot => slot.First)))
                macros.Add(new() { Index = slot });
            ApplyUserFavoriteOrder(ref macros, ref ordered);
            callback?.Invoke(ordered);
        });

    public void SaveUserMacro(int index, string text) => Server.Req_SendSaveSaveChat(index, text);

    /// <summary>Moves every macro to the second list, in the order shown.</summary>
    public void ApplyGeneralFavoriteOrder(ref List<MacroChatNode> source_list, ref List<MacroChatNode> sort_target_list)
    {
        var count = source_list.Count;
        LoadFavorites(_general_favorite_list, Constants.PLAYER_PREFS__GENERAL_CHAT_MACRO_TYPE, count);
        source_list.SortBy(macro => (!macro.IsGeneralTypeMacro, macro.ChatOrder));
        MoveFavoritesFirst(source_list, sort_target_list, _general_favorite_list.Where(index => index < count));
    }

    public void ApplyUserFavoriteOrder(
        ref List<UserMacroChatNode> source_list,
        ref List<UserMacroChatNode> sort_target_list
    )
    {
        LoadFavorites(_user_favorite_list, UserFavoriteKey, USER_MACRO_LIMIT);
        foreach (var index in _user_favorite_list.Where(index => index >= USER_MACRO_LIMIT))
            Logger.error("잘못된 사용자 매크로 즐겨찾기 Index : {0}", index);
        source_list.SortBy(macro => macro.Index);
        MoveFavoritesFirst(source_list, sort_target_list, _user_favorite_list.Where(index => index < USER_MACRO_LIMIT));
    }

    public void SaveFavoritePreference(bool favorite_state, bool is_user_macro, int data_length, int target_index)
    {
        var favorites = is_user_macro ? _user_favorite_list : _general_favorite_list;
        if (favorite_state && target_index >= 0 && target_index < data_length)
        {
            favorites.Add(target_index);
        }
        else if (favorite_state || !favorites.Remove(target_index))
        {
            Logger.error(
                "{0} 매크로에서 {1}할 수 없는 즐겨찾기 index",
                is_user_macro ? "유저" : "일반 상용",
                favorite_state ? "추가" : "제거"
            );
            return;
        }

        if (is_user_macro && !Account.Exists)
        {
            Logger.error("Account.Instance가 null 입니다!");
            return;
        }

        var key = is_user_macro ? UserFavoriteKey : Constants.PLAYER_PREFS__GENERAL_CHAT_MACRO_TYPE;
        for (var i = 0; i < Math.Max(data_length, favorites.Count); i++)
            Preferences.SetInt(key + i, i < favorites.Count ? favorites[i] : NoFavorite);
    }

    public void SendMessageCallbackFromMacro(int index, string contents) =>
        ChatWindow?.OnContentSubmitFromMacro(index, TextMarkup.Strip(contents));

    private static void _GetMacroTextFromMapType(ref List<MacroChatNode> list)
    {
        if (MapRow is { } map)
            _GetMacroText(map.Type, false, ref list);
        else
            Logger.error("Map 데이터 얻어오기 실패! DungeonInfo 엑셀 파일 또는 Ziv.bytes 파일 확인 필요");
    }

    private static void _GetMacroTextFromDungeonType(ref List<MacroChatNode> list)
    {
        if (Design.GetData_DungeonInfo(CurrentMapID) is { } dungeon)
            _GetMacroText(dungeon.Type, true, ref list);
        else
            Logger.error("DungeonInfo 데이터 얻어오기 실패! DungeonInfo 엑셀 파일 또는 Ziv.bytes 파일 확인 필요");
    }

    private static void _GetMacroText(int map_dungeon_type, bool is_dungeon, ref List<MacroChatNode> list)
    {
        if (Design.GetAllData_MacroChat() is not { Count: > 0 } rows)
        {
            Logger.error("Macro Chat Data 얻어오기 실패! ChatMacro 엑셀 파일 또는 Ziv.bytes 파일 확인 필요 ");
            return;
        }

        foreach (var row in rows.Values)
        {
            var isGeneral = row is { MapChatCondition: 0, DungeonChatCondition: 0 };
            if (isGeneral || map_dungeon_type == (is_dungeon ? row.DungeonChatCondition : row.MapChatCondition))
                list.Add(
                    new()
                    {
                        Index = row.Index,
                        ChatOrder = row.ChatOrder,
                        IsGeneralTypeMacro = isGeneral,
                        MacroText = TextInfo.MacroChat.Text.Of(row.Index),
                    }
                );
        }
    }

    private static void LoadFavorites(List<int> favorites, string key, int limit)
    {
        favorites.Clear();
        favorites.AddRange(
            Enumerable
                .Range(0, limit)
                .Select(i => Preferences.GetInt(key + i, NoFavorite))
                .TakeWhile(index => index >= 0)
        );
    }

    private static void MoveFavoritesFirst<T>(List<T> source, List<T> target, IEnumerable<int> favorites)
        where T : MacroNode
    {
        foreach (var index in favorites)
        {
            if (source.Find(macro => macro.Index == index) is not { } favorite)
                continue;

            favorite.IsFavorite = true;
            target.Add(favorite);
            source.Remove(favorite);
        }
        source.ForEach(macro => macro.IsFavorite = false);
        target.AddRange(source);
        source.Clear();
    }
}
