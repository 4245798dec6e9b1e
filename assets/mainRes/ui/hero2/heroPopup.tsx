import { FILL, Heading, Picture, Text } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { HeroPopup } from '#src/game/modules/hero/view/HeroPopup';
import { HeroPortrait } from '#src/game/modules/hero/view/HeroPortrait';
import { Figure, HeroName, SkillRow } from './parts';

const $ = slots(HeroPopup);
const portrait = slots(HeroPortrait);

export default prefab(
  <node name="heroPopup" size={[1366, 768]}>
    <HeroPopup showAnimation />
    <Widget margins={FILL} />
    <Picture name="backdrop" frame="backdrop-window" size={[1366, 768]}>
      <Widget margins={FILL} />
    </Picture>
    <node name="portrait">
      <HeroPortrait slot={$.portrait} />
      <Figure size={2.85} stand={440} x={-253} y={-284} slot={portrait.heroCom} />
      <Picture name="ribbon" frame="ribbon" size={[354, 60]} x={302} y={276}>
        <Text text="新英雄！" look="title" y={4} />
      </Picture>
      <HeroName x={120} y={180} />
      <Heading text="英雄技" width={240} x={116} y={54} />
      <SkillRow width={500} x={168} y={-26} slot={portrait.skill} />
      <Heading text="被动" width={240} x={116} y={-122} />
      <SkillRow width={500} x={168} y={-202} slot={portrait.trait} />
    </node>
    <Text text="点击任意继续" look="small" color="note" y={-354} />
    <node name="closeArea" size={[1366, 768]}>
      <Widget margins={FILL} />
      <UIButton scaleMin={1} scaleMax={1} />
    </node>
  </node>,
);
