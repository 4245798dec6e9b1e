/*
 * Builds the team settings form: target and sub-target, a level range between two steppers, and
 * the rule for automatic approval, with cancel and confirm below. The controls are slotted into
 * TeamSetView.
 */
import { Button, Dialog, DropDown, Stepper, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { TeamSetView } from '#src/game/modules/team/view/TeamSetView';

const $ = slots(TeamSetView);
/**
 * Captions start here, 50 inside the dialog's left edge at -465.
 */
const LEFT = -415;
/**
 * Controls start here. A DropDown is placed by its centre, so one 280 wide sits at 140 to begin on
 * this line.
 */
const FIELDS = -285;

/**
 * The zIndex values let an open drop-down cover what lies below it: the targets at 2 go over the
 * levels and the approval row, which at 1 still goes over the buttons.
 */
export default prefab(
  <node name="teamSetView" size={[1366, 768]}>
    <TeamSetView />
    <Dialog size={[930, 420]} title="队伍设置" closes>
      <Text text="队伍目标：" look="toast" color="name" x={LEFT} y={96} anchor={[0, 0.5]} />
      <node name="targets" x={FIELDS} y={96} zIndex={2}>
        <DropDown width={200} x={100} slot={$.targetTab} />
        <DropDown width={160} x={300} slot={$.subTargetTab} />
      </node>
      <Text text="队伍等级：" look="toast" color="name" x={LEFT} y={26} anchor={[0, 0.5]} />
      <Stepper width={112} x={FIELDS + 164} y={26} slot={$.leftStep} />
      <Text text="-" look="toast" x={FIELDS + 350} y={26} />
      <Stepper width={112} x={FIELDS + 536} y={26} slot={$.rightStep} />
      <Text text="自动批准：" look="toast" color="name" x={LEFT} y={-44} anchor={[0, 0.5]} />
      <node name="auto" x={FIELDS} y={-44} zIndex={1}>
        <DropDown width={280} x={140} rows={3} slot={$.autoTab} />
      </node>
      <Button label="取消" x={-116} y={-146} slot={$.btnCancel} />
      <Button kind="gold" label="确认" x={116} y={-146} slot={$.btnSure} />
    </Dialog>
  </node>,
);
