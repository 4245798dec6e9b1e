import { Picture, Rich, Text } from '#kit';
import { Layout } from '#src/engine/components/Layout';
import { ProgressBar } from '#src/engine/components/ProgressBar';
import { Sprite } from '#src/engine/components/Sprite';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { ResSprite } from '#src/game/component/pictures/ResSprite';
import { TargetHpBar } from '#src/game/modules/fight/target/TargetHpBar';
import { UnitBuffIconList } from '#src/game/unit/base/UnitBuffIconList';

const $ = slots(TargetHpBar);
const icons = slots(UnitBuffIconList);

const LENGTH = 368;
const HEIGHT = 16;
const LEFT = -184;

const Buffs = ({ x, slot }: { readonly x: number; readonly slot: SlotsOf<UnitBuffIconList> }) => (
  <node x={x} y={-42} size={[0, 34]} anchor={[0, 0.5]}>
    <UnitBuffIconList slot={slot} />
    <node size={[0, 34]} anchor={[0, 0.5]} slot={icons.buffLayout}>
      <Layout kind="row" gapX={4} resize="container" />
    </node>
  </node>
);

export default prefab(
  <node name="TargetHpBar" size={[416, 100]}>
    <TargetHpBar />
    <Widget margins={{ centerX: 0, top: 34 }} />
    <Rich name="name" look="field" color="name" y={34} slot={$.lblNameRich} />
    <Picture frame="boss-bar-frame" size={[416, 44]} />
    <node name="next" size={[LENGTH, HEIGHT]}>
      <Sprite size="custom" />
      <ResSprite slot={$.barBg2} />
    </node>
    <node name="lost" size={[LENGTH, HEIGHT]}>
      <ProgressBar slot={$.hpBarSlow} />
      <Picture name="bar" frame="unit-bar-lost" size={[LENGTH, HEIGHT]} x={LEFT} anchor={[0, 0.5]} />
    </node>
    <node name="hp" size={[LENGTH, HEIGHT]}>
      <ProgressBar slot={$.hpBar} />
      <node name="bar" size={[LENGTH, HEIGHT]} x={LEFT} anchor={[0, 0.5]}>
        <Sprite size="custom" />
        <ResSprite slot={$.barPicture} />
      </node>
    </node>
    <Picture frame="badge-level" size={[40, 40]} x={-212}>
      <Text look="fieldSmall" color="level" maxWidth={34} slot={$.lblLevel} />
    </Picture>
    <Text look="field" color="name" x={176} anchor={[1, 0.5]} slot={$.lblHpCount} />
    <Buffs x={-190} slot={$.buffIconList} />
    <Buffs x={20} slot={$.debuffIconList} />
  </node>,
);
