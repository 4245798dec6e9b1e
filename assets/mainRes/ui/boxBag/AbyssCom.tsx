/*
 * Draws the run's HUD: a state line with a clock at the top, the wave track below it, and the
 * shared parts that aroundRun wires to the same slots. Both top pieces register a place through
 * StandsOnTop, which decides between rivals for that spot.
 */
import { Clock, FILL, Panel, Text, WaveTrack } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { StandsOnTop, TopPlace } from '#src/game/component/base/TopPlaces';
import { AbyssCom } from '#src/game/modules/boxBag/view/AbyssCom';
import { aroundRun, NextStep } from './runHud';

const $ = slots(AbyssCom);

/**
 * The line starts at 2 and is 40 high, so it ends at 42 and the waves node begins at 43. Within
 * that node the track reaches from -10 to 50, flush with the upper edge, and the 40 below stay
 * empty.
 */
export default prefab(
  <node name="AbyssCom" size={[1366, 768]}>
    <AbyssCom />
    <Widget margins={FILL} />
    <Panel name="line" kind="hud" size={[520, 40]}>
      <Widget margins={{ centerX: 0, top: 2 }} />
      <StandsOnTop place={TopPlace.Run} />
      <Text look="itemName" color="level" maxWidth={270} slot={$.stateLab} />
      <Clock size={18} color="body" x={246} slot={$.time} />
    </Panel>
    {/* As high as the bar that comes in its place. */}
    <node name="waves" size={[520, 100]}>
      <Widget margins={{ centerX: 0, top: 43 }} />
      <StandsOnTop place={TopPlace.UntilTarget} givesWay={false} />
      <Panel name="track" kind="hud" size={[520, 60]} y={20} nodeSlot={$.track}>
        <WaveTrack end="func-boss" slot={$.waves} />
      </Panel>
    </node>
    {aroundRun($, '战斗 背包')}
    <NextStep label="搜索宝箱" icon="box-closed" bottom={244} slot={$.searchBtn} />
  </node>,
);
