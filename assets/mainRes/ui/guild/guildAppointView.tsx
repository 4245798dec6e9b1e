/*
 * Lays out the small tip in which a guild position is chosen. The row prefab goes to
 * GuildAppointView as its `item` rather than to a list, and the `rows` node is bound to the same
 * view.
 */
import { CloseArea, Panel, Picture, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { BaseTip } from '#src/game/component/base/BaseTip';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { GuildAppointItem } from '#src/game/modules/guild/view/GuildAppointItem';
import { GuildAppointView } from '#src/game/modules/guild/view/GuildAppointView';

const $ = slots(GuildAppointView);
const row = slots(GuildAppointItem);
const SIZE = [330, 54] as const;

/**
 * Both radio pictures lie on the same spot, so the filled one covers the empty one while `tick` is
 * shown. Equal scale limits of 1 leave the button no range to grow or shrink.
 */
const item = prefab(
  <node name="position" size={SIZE}>
    <GuildAppointItem />
    <UIButton scaleMin={1} scaleMax={1} slot={row.btn} />
    <Picture frame="row" size={SIZE} />
    <Picture frame="radio" size={[34, 34]} x={-136} />
    <Picture frame="radio-on" size={[34, 34]} x={-136} nodeSlot={row.tick} />
    <Text look="toast" x={-104} anchor={[0, 0.5]} slot={row.nameLab} />
    <Text look="small" x={148} anchor={[1, 0.5]} slot={row.countLab} />
  </node>,
);

export default prefab(
  <node name="guildAppointView" size={[1366, 768]}>
    <GuildAppointView item={item} />
    <BaseTip />
    <CloseArea />
    <Panel kind="tip" size={[360, 320]} nodeSlot={$.box}>
      <node name="rows" slot={$.rows}>
        <Text text="请选择职位" look="heading" color="heading" y={22} />
      </node>
    </Panel>
  </node>,
);
