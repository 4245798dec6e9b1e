import { FILL, Picture, Stage, Text } from '#kit';
import { Label } from '#src/engine/components/Label';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { QualityLabel } from '#src/game/component/texts/QualityLabel';
import { WeaponModelCom } from '#src/game/modules/commonComp/dressUpModels';
import { HeroCom } from '#src/game/modules/commonComp/HeroCom';
import { DressUpPopup } from '#src/game/modules/dressUp/view/DressUpPopup';
import { SkillPlate } from './parts';

const $ = slots(DressUpPopup);

export default prefab(
  <node name="DressUpPopup" size={[1366, 768]}>
    <DressUpPopup showAnimation />
    <Widget margins={FILL} />
    <Picture name="backdrop" frame="backdrop-window" size={[1366, 768]}>
      <Widget margins={FILL} />
    </Picture>
    <Stage width={440} x={-253} y={-274}>
      <node name="figure" scale={1.35}>
        <HeroCom slot={$.heroCom} />
      </node>
      <node name="weapon" y={190} scale={2.4}>
        <WeaponModelCom slot={$.weaponNode} />
      </node>
    </Stage>
    <Picture name="ribbon" frame="ribbon" size={[354, 60]} x={302} y={206}>
      <Text look="title" y={4} slot={$.tips} />
    </Picture>
    <node name="name" x={302} y={110}>
      <Label style={{ size: 40, face: 'title', outline: [6, 0x151517] }} />
      <QualityLabel slot={$.qualityLab} />
    </node>
    <SkillPlate width={460} x={302} y={-20} slot={$.skill} />
    <Text text="点击任意继续" look="small" color="note" y={-354} />
    <node name="closeArea" size={[1366, 768]}>
      <Widget margins={FILL} />
      <UIButton scaleMin={1} scaleMax={1} />
    </node>
  </node>,
);
