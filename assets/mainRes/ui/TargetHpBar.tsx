import { Widget } from '#src/engine/components/Widget';
import { prefab } from '#src/engine/prefab/prefab';
import { TargetHpBar } from '#src/game/modules/fight/target/TargetHpBar';
import { TargetBar } from './bossBar';

export default prefab(
  <TargetBar name="TargetHpBar" width={416}>
    <TargetHpBar />
    <Widget margins={{ centerX: 0, top: 42 }} />
  </TargetBar>,
);
