import { Button, FILL, Panel, RoundButton, RunCard, Text, WaveTrack } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { AbyssCom } from '#src/game/modules/boxBag/view/AbyssCom';
import { Clock, EdgeArrow, NextStep } from './runHud';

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
      <Text look="field" color="body" x={-242} y={36} anchor={[0, 0.5]} slot={$.waveLab} />
      <Text look="itemName" color="level" y={36} maxWidth={270} slot={$.stateLab} />
      <Clock x={242} y={36} slot={$.time} />
    </node>
    <node name="card" size={[248, 0]}>
      <Widget margins={{ left: 12, top: 150 }} />
      <RunCard slot={$.card} />
    </node>
    <node name="quit" size={[112, 46]}>
      <Widget margins={{ right: 190, top: 14 }} />
      <Button label="退出" size={[112, 46]} slot={$.quitBtn} />
    </node>
    <node name="bag" size={[60, 80]}>
      <Widget margins={{ right: 100, top: 196 }} />
      <RoundButton icon="func-bag" label="战斗背包" slot={$.bagBtn} />
    </node>
    <NextStep label="搜索宝箱" icon="box-closed" slot={$.searchBtn} labelSlot={$.searchLab} />
    <NextStep label="撤离副本" icon="func-place" slot={$.leaveBtn} />
    <EdgeArrow icon="box-ready" slot={$.searchCom} />
    <EdgeArrow icon="func-place" slot={$.leaveCom} />
  </node>,
);
