/*
 * Fills the shared guild browser for joining: search and quick apply under the list, apply under
 * the chosen guild.
 */
import { Button, Empty } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { GuildApplyView } from '#src/game/modules/guild/view/GuildApplyView';
import { guildPages } from './browser';
import { Input } from './parts';

const $ = slots(GuildApplyView);

/**
 * The three controls at y -284 are 48 high and reach up to -260, clear of the list, which ends at
 * -235 when `list` is given.
 */
export default prefab(
  <node name="guildApplyView">
    <GuildApplyView />
    {guildPages($, 'apply', {
      list: [
        <Input size={[300, 48]} hint="请输入公会名字" x={-199} y={-284} slot={$.searchBox} />,
        <Button label="搜索" size={[112, 48]} x={21} y={-284} slot={$.btnSearch} />,
        <Button label="一键申请" size={[176, 48]} x={261} y={-284} slot={$.btnOnekey} />,
      ],
      foot: <Button kind="gold" label="申请" size={[350, 56]} y={-278} slot={$.btnApply} />,
      nothing: (
        <node name="nothing" slot={$.nothing}>
          <Empty text="暂无公会信息" y={16} />
          <Empty text="当前没有公会，创立一个试试吧！" y={-16} />
        </node>
      ),
    })}
  </node>,
);
