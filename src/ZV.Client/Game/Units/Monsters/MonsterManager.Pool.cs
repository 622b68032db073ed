namespace ZV;

// One loaded template for each monster model of the map, so that a spawn only copies.
public sealed partial class MonsterManager
{
    private const string PoolName = "MonsterPool";
    private const float PoolDepth = 100;

    private readonly List<AppearInfo> _appearInfoList = [];
    private readonly Dictionary<string, SceneObject> _monsterObjPool = new(StringComparer.OrdinalIgnoreCase);
    private SceneObject? _poolObjRoot;

    /// <summary>Destroys a monster's copy of its model; the template stays.</summary>
    public static void ReleaseModel(MonsterRef monster) => monster.Target?.Model.DestroyNow();

    /// <summary>
    /// Notes a monster kind for <see cref="PreparePool"/> and prepares its data. One template serves any number.
    /// </summary>
    public void ArrangeAppearMonster(_ID_Monster monster_id, int count = 1)
    {
        if (Design.GetData_Monster(monster_id) is not { } row)
            return;

        if (!_appearInfoList.Exists(info => info.modelName == row.BaseModel))
            _appearInfoList.Add(new AppearInfo(row.BaseModel, Monster.ModelFolder(row)));
        Skill.ActionDataContainer.Instance.buildData(row);
        if (row.Timeline != "")
            TimeLineContainer.PrepareDictionary(row.Timeline, true);
        UnitStatContainer.Prepare(row);
    }

    public List<AppearInfo> GetAllAppearInfoList() => _appearInfoList;

    /// <summary>Queues the templates on the loading screen's resource step.</summary>
    public void PreparePool()
    {
        foreach (var (name, folder) in _appearInfoList)
        {
            if (name != "" && !IsPooled(name))
                Loading.Instance.ResourceLoad(folder, name, asset => AddTemplate(name, asset as SceneObject));
        }
        _appearInfoList.Clear();
    }

    public void DestroyPool()
    {
        _monsterObjPool.Clear();
        _poolObjRoot.Destroy();
        _poolObjRoot = null;
    }

    /// <summary>Loads at once the template of a kind that the map did not announce.</summary>
    public void CheckAndDynamicPooling(string model_name, _ID_Monster monster_id, int count = 1)
    {
        if (IsPooled(model_name))
            return;

        if (Design.GetData_Monster(monster_id) is { } row)
            AddTemplate(model_name, ResourceManager.Instance.Load(Monster.ModelFolder(row), model_name) as SceneObject);
        else
            Logger.error("동적 몬스터 풀을 만들려고 했는데 zparam에 몬스터 ID {0} 가 없다.", monster_id);
    }

    public SceneObject? GetModel(string model_name) =>
        _monsterObjPool.GetValueOrDefault(model_name).OrNull()?.Instantiate();

    private bool IsPooled(string model_name) => _monsterObjPool.GetValueOrDefault(model_name) != null;

    private void AddTemplate(string name, SceneObject? model)
    {
        if (model == null)
        {
            Logger.error("몬스터 풀 만드는 중 리소스 로드 실패, 어셋 찾을 수 없다는 에러가 있는지 살펴보자~~");
            return;
        }

        if (_poolObjRoot == null)
        {
            _poolObjRoot = new SceneObject(PoolName, _character_root.OrNull()?.Transform);
            _poolObjRoot.Transform.LocalPosition = Vector3.Down * PoolDepth;
            _poolObjRoot.SetActive(false);
        }
        model.Name = name;
        model.Transform.SetParent(_poolObjRoot.Transform, keepWorldPose: false);
        model.Transform.LocalPosition = Vector3.Zero;
        _monsterObjPool[name] = model;
    }

    /// <summary>A model that the map will need, and its folder.</summary>
    public sealed record AppearInfo(string modelName, string path);
}
