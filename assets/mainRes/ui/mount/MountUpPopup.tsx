import { FILL, Heading, Picture, Text } from '#kit';
import { Label } from '#src/engine/components/Label';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { QualityLabel } from '#src/game/component/texts/QualityLabel';
import { MountUpPopup } from '#src/game/modules/mount/view/MountUpPopup';
import { Figure, SkillRow } from '../hero2/parts';

const $ = slots(MountUpPopup);

export default prefab(
  <node name="MountUpPopup" size={[1366, 768]}>
    <MountUpPopup showAnimation />
    <Widget margins={FILL} />
    <Picture name="backdrop" frame="backdrop-window" size={[1366, 768]}>
      <Widget margins={FILL} />
    </Picture>
    <Figure size={0.9} stand={470} x={-253} y={-254} slot={$.heroCom} />
    <Picture name="ribbon" frame="ribbon" size={[354, 60]} x={302} y={276}>
      <Text text="新坐骑！" look="title" y={4} />
    </Picture>
    <node name="name" x={302} y={190}>
      <Label style={{ size: 38, face: 'title', outline: [6, 0x151517] }} />
      <QualityLabel slot={$.qualityLab} />
    </node>
    <node name="content" slot={$.content}>
      <Heading text="坐骑技能" width={240} x={116} y={104} />
      {[0, 1].map((i) => (
        <SkillRow width={500} x={168} y={24 - i * 130} slot={$.skills[i]} />
      ))}
    </node>
    <Text text="点击任意继续" look="small" color="note" y={-354} />
    <node name="closeArea" size={[1366, 768]}>
      <Widget margins={FILL} />
      <UIButton scaleMin={1} scaleMax={1} />
    </node>
  </node>,
);
