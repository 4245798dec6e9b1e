import { Button, Duel, FILL } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { PetBattleSceneCom } from '#src/game/modules/pet/view/PetBattleSceneCom';

const $ = slots(PetBattleSceneCom);

export default prefab(
  <node name="PetBattleSceneCom" size={[1366, 768]}>
    <PetBattleSceneCom />
    <Widget margins={FILL} />
    <node name="background" size={[1366, 768]}>
      <Widget margins={FILL} />
      <UIButton scaleMin={1} scaleMax={1} slot={$.background} />
    </node>
    <node name="info" size={[952, 112]} slot={$.info}>
      <Widget margins={{ centerX: 0, top: 6 }} />
      <Duel title="驱逐" slot={$.duel} />
      <Button label="退出" size={[120, 46]} y={-90} slot={$.quitBtn} />
    </node>
  </node>,
);
