/*
 * Shows, in a dialog, the tasks that lengthen the idle time. The view fills the line at the top
 * and the list, and each row's component fills its own texts, bar and button.
 */
import { Bar, Dialog, List, Rich, Text } from '#kit';
import { Label } from '#src/engine/components/Label';
import { Sprite } from '#src/engine/components/Sprite';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { IdleAddTimeCell } from '#src/game/modules/secretRealm/view/IdleAddTimeCell';
import { IdleAddTimeView } from '#src/game/modules/secretRealm/view/IdleAddTimeView';

const $ = slots(IdleAddTimeView);
const row = slots(IdleAddTimeCell);
/**
 * Shared by the row, its background and the list's width, so they can't drift apart.
 */
const ROW = [680, 92] as const;
const LEFT = [0, 0.5] as const;

/**
 * Both sprites come without a frame, so their look is left to IdleAddTimeCell. The go button
 * covers 198 to 318, and timeLab2 ends at 310 on the same ground: the two would overlap if shown
 * together, whereas timeLab at 124 stands clear of the button.
 */
const cell = prefab(
  <node name="task" size={ROW}>
    <IdleAddTimeCell />
    <node name="face" size={ROW}>
      <Sprite slot={row.face} />
    </node>
    <Text look="itemName" color="name" x={-318} y={20} anchor={LEFT} maxWidth={380} slot={row.tipsLab} />
    <Bar color="gold" width={280} x={-178} y={-20} slot={row.progress} />
    <Text look="fieldSmall" color="name" x={-178} y={-20} slot={row.jdLab} />
    <Text look="itemName" color="gain" x={124} slot={row.timeLab} />
    <Text look="itemName" color="gain" x={310} anchor={[1, 0.5]} slot={row.timeLab2} />
    <node name="go" size={[120, 50]} x={258}>
      <Sprite slot={row.goFace} />
      <UIButton slot={row.goBtn} />
      <node y={2} color={0xffffff}>
        <Label string="前往" style={{ size: 21, outline: [2, 0x1b253b] }} />
      </node>
    </node>
  </node>,
  IdleAddTimeCell,
);

export default prefab(
  <node name="IdleAddTimeView" size={[760, 480]}>
    <IdleAddTimeView />
    <Dialog size={[760, 480]} title="增加挂机时长" closes>
      <Rich look="body" color="body" y={150} align="center" slot={$.addTimeLab} />
      <List size={[ROW[0], 320]} cell={cell} y={-48} slot={$.list} />
    </Dialog>
  </node>,
);
