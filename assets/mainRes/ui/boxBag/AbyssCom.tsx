import { FILL, Panel, Text, WaveTrack } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { AbyssCom } from '#src/game/modules/boxBag/view/AbyssCom';
import { aroundRun, Clock, NextStep } from './runHud';

const $ = slots(AbyssCom);

export default prefab(
  <node name="AbyssCom" size={[1366, 768]}>
    <AbyssCom />
    <Widget margins={FILL} />
    <node name="progress" size={[520, 110]}>
      <Widget margins={{ centerX: 0, top: 12 }} />
      <Panel kind="hud" size={[520, 110]} nodeSlot={$.track}>
        <WaveTrack y={-16} end="func-boss" slot={$.waves} />
      </Panel>
      <Text look="field" color="body" x={-242} y={40} anchor={[0, 0.5]} slot={$.waveLab} />
      <Text look="itemName" color="level" y={40} maxWidth={270} slot={$.stateLab} />
      <Clock x={242} y={40} slot={$.time} />
    </node>
    {aroundRun($, '战斗 背包')}
    <NextStep label="搜索宝箱" icon="box-closed" bottom={244} slot={$.searchBtn} />
  </node>,
);
