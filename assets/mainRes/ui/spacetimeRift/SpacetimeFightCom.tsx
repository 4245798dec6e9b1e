/*
 * Lays the rift's battle overlay over the fight: a place for the boss bar at the top, a panel with
 * name, wave, clock and rules at the left, and the last-seconds display. SpacetimeFightCom gets
 * the boss bar as a prefab and `barPlace` as the node meant for it.
 */
import { Button, Clock, Divider, FILL, Panel, Picture, Rich, Text } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { StandsOnTop, TopPlace } from '#src/game/component/base/TopPlaces';
import { SpaceBossHpBar } from '#src/game/modules/spacetimeRift/view/SpaceBossHpBar';
import { SpacetimeFightCom } from '#src/game/modules/spacetimeRift/view/SpacetimeFightCom';
import { TargetBar } from '../bossBar';
import { LastSeconds } from '../lastSeconds';

const $ = slots(SpacetimeFightCom);
const LEFT = [0, 0.5] as const;

/**
 * As wide as the 560 of `barPlace` and pinned to its top centre, so the two widths should change
 * together.
 */
const bossBar = prefab(
  <TargetBar name="SpaceBossHpBar" width={560}>
    <SpaceBossHpBar />
    <Widget margins={{ centerX: 0, top: 0 }} />
    <StandsOnTop place={TopPlace.OwnBar} />
  </TargetBar>,
);

/**
 * The boss place begins 16 below the top and is 100 high, ending at 116, exactly where the side
 * panel begins. The name may reach x 48 (-148 + 196), which leaves 12 before the exit button's
 * edge at 60.
 */
export default prefab(
  <node name="SpacetimeFightCom" size={[1366, 768]}>
    <SpacetimeFightCom barPrefab={bossBar} />
    <Widget margins={FILL} />
    <LastSeconds top={116} slot={$.last} />
    <node name="boss" size={[560, 100]} slot={$.barPlace}>
      <Widget margins={{ centerX: -14, top: 16 }} />
    </node>
    <Panel kind="hud" size={[324, 164]}>
      <Widget margins={{ left: 12, top: 116 }} />
      <Text look="heading" color="heading" x={-148} y={54} anchor={LEFT} maxWidth={196} slot={$.nameLab} />
      <Button name="exit" label="退出" size={[92, 44]} x={106} y={54} slot={$.quitBtn} />
      <Text text="当前波次：" look="small" x={-148} y={6} anchor={LEFT} />
      <Text look="itemName" color="level" x={-58} y={6} anchor={LEFT} slot={$.waveLab} />
      <node name="clock" x={104} y={6} slot={$.clock}>
        <Picture frame="image/large/hourglass" size={[24, 24]} x={-48} />
        <Clock size={20} color="loss" x={8} anchor={[0.5, 0.5]} slot={$.time} />
      </node>
      <Divider width={296} y={-22} />
      <Rich look="tiny" x={-148} y={-50} anchor={LEFT} maxWidth={296} slot={$.ruleLab} />
    </Panel>
  </node>,
);
