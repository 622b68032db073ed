namespace ZV;

public sealed partial class MoveAgent
{
    private const float JumpStartHeight = 0.1f;

    private bool _jump;
    private bool _isJumpDown;
    private bool _remote_jump;
    private bool _remote_run_jump;
    private float _last_jump_value;
    private float _jump_y;

    /// <summary>Only lifts the reported position: the agent stays on the mesh.</summary>
    public bool jump()
    {
        if (_navi_agent == null)
            return false;

        (_jump, _isJumpDown) = (true, false);
        (_jump_y, _last_jump_value) = (_navi_agent.Transform.Position.Y + JumpStartHeight, Config.JumpPower);
        return true;
    }

    public void ForceJumpEnd() => _jump = false;

    public bool isNowJumping() => _jump;

    public void startedRemoteJump()
    {
        _remote_jump = true;
        jump();
    }

    public void finishedRemoteJump() => _remote_jump = _remote_run_jump = false;

    public void StartRemoteRunJumping() => _remote_run_jump = true;

    public bool isRemoteJumping() => _remote_jump;

    public bool isRemoteRunJumping() => _remote_run_jump;

    private void StepJump(float elapsed)
    {
        if (!_jump)
            return;

        if (_isJumpDown)
        {
            var ground = _navi_agent!.Transform.Position.Y;
            _last_jump_value += Config.JumpAccelDown * elapsed;
            _jump_y = Math.Max(_jump_y - _last_jump_value * elapsed, ground);
            _jump = _jump_y > ground;
        }
        else if (_last_jump_value <= 0)
        {
            _isJumpDown = true;
        }
        else
        {
            _last_jump_value -= Config.JumpAccelUp * elapsed;
            _jump_y += _last_jump_value * elapsed;
        }
    }
}
