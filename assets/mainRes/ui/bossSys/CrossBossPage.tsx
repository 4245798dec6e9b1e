/*
 * Fills the shared boss board with what belongs to cross bosses. The array handed to board lands
 * inside the right-hand panel, so its coordinates count from that panel's centre. Because board
 * asks for the slots of BossSysPage, the component named here has to offer those fields as well as
 * its own.
 */
import { Button, FILL, Heading, Panel, Rich, Text } from '#kit';
import { Layout } from '#src/engine/components/Layout';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { CustomTimeLab } from '#src/game/component/numbers/CustomTimeLab';
import { CrossBossPage } from '#src/game/modules/bossSys/view/CrossBossPage';
import { board } from './board';

const $ = slots(CrossBossPage);
const time = slots(CustomTimeLab);

/**
 * The functions node hangs from its top edge, so as the column grows with its content it extends
 * downward and its first entry stays in place.
 */
export default prefab(
  <node name="CrossBossPage" size={[1366, 768]}>
    <CrossBossPage />
    <Widget margins={FILL} />
    {board($, [
      <Heading text="魂卡首领归属" width={300} x={-205} y={-14} />,
      <Panel kind="well" size={[404, 130]} y={-104}>
        <Text text="归属次数" color="name" x={-178} y={24} anchor={[0, 0.5]} />
        <Rich look="amount" color="name" x={180} y={24} anchor={[1, 0.5]} slot={$.countLab} />
        <node name="next" x={180} y={-24}>
          <CustomTimeLab slot={$.time} />
          <Rich look="field" color="name" anchor={[1, 0.5]} slot={time.lab} />
        </node>
      </Panel>,
      <Text text="组队时归属个人，扣除归属者次数" look="small" color="note" y={-194} />,
      <Button name="goBtn" kind="gold" label="立即前往" size={[404, 56]} y={-274} slot={$.goBtn} />,
    ])}
    <node name="functions" x={166} y={290} anchor={[0.5, 1]} slot={$.functions}>
      <Layout kind="column" gapY={14} resize="container" />
    </node>
  </node>,
);
