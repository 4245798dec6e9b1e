import { Widget } from '#src/engine/components/Widget';
import { prefab } from '#src/engine/prefab/prefab';
import { StandsOnTop, TopPlace } from '#src/game/component/base/TopPlaces';
import { TargetHpBar } from '#src/game/modules/fight/target/TargetHpBar';
import { TargetBar } from './bossBar';

/** Between the hero's head and two whole rows of activities. */
export default prefab(
  <TargetBar name="TargetHpBar" width={340}>
    <TargetHpBar />
    <Widget margins={{ centerX: -181, top: 50 }} />
    <StandsOnTop place={TopPlace.Target} />
  </TargetBar>,
);
