namespace ZV.UI;

/// <summary>How an object is placed on screens of about one shape.</summary>
[Authored]
public sealed class ResolutionInfo
{
    public string _name = "";
    public float _width = 16;
    public float _height = 9;
    public float _local_offset_x;
    public float _local_offset_y;
    public float _local_scale_mul = 1;
    public float _tween_offset_x;

    public float GetAspect() => _width / _height;

    public void Copy(ResolutionInfo resolutionInfo)
    {
        (_name, _width, _height) = (resolutionInfo._name, resolutionInfo._width, resolutionInfo._height);
        (_local_offset_x, _local_offset_y) = (resolutionInfo._local_offset_x, resolutionInfo._local_offset_y);
        (_local_scale_mul, _tween_offset_x) = (resolutionInfo._local_scale_mul, resolutionInfo._tween_offset_x);
    }
}
