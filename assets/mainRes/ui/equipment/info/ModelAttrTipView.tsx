/*
 * Lays out a tip that shows a thing as a model, with its attributes, its skills and a text below.
 * The view gets two row prefabs, one for attributes and one for skills, and the nodes that take
 * such rows start without any. The panel is a column that grows with its content, so a section
 * that gets taller pushes the later ones down.
 */
import { AnyFigure, CloseArea, Heading, PathPicture, Rich, Text } from '#kit';
import { Layout } from '#src/engine/components/Layout';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { BaseTip } from '#src/game/component/base/BaseTip';
import { WeaponModelCom } from '#src/game/modules/commonComp/heroes/dressUpModels';
import { NormalModelCom } from '#src/game/modules/commonComp/heroes/NormalModelCom';
import { ModelAttrTipView } from '#src/game/modules/equipment/view/ModelAttrTipView';
import { SkillTipCom } from '#src/game/modules/equipment/view/SkillTipCom';
import { BESIDE, HeadIcon, INNER, LEFT, QualityName, TipHead, TipPanel } from './pieces';
import { attributeRow } from './rows';

const $ = slots(ModelAttrTipView);
/**
 * The weapon node belongs to the model component, not to the tip view. It is filled from here
 * because the weapon is passed into the figure as a child.
 */
const model = slots(NormalModelCom);
const skill = slots(SkillTipCom);

/**
 * The row is anchored at its top, so every y in it counts down from the upper edge. The icon
 * covers x from -156 to -100, the texts start at -156 + 68 = -88, and the description may be 312 -
 * 68 = 244 wide, which ends exactly at the inner edge, 156.
 */
const skillRow = prefab(
  <node name="skill" size={[INNER, 82]} anchor={[0.5, 1]}>
    <SkillTipCom />
    <PathPicture name="icon" size={[56, 56]} x={LEFT + 28} y={-32} slot={skill.icon} />
    <Text name="name" look="small" color="name" x={LEFT + 68} y={-14} anchor={[0, 0.5]} slot={skill.nameLab} />
    <Rich look="small" x={LEFT + 68} y={-28} anchor={[0, 1]} maxWidth={INNER - 68} slot={skill.descLab} />
  </node>,
);

/**
 * Attribute and skill rows go into nodes of height 0 whose own column layouts stretch them.
 * Without those layouts the panel would reserve no room for the rows.
 */
export default prefab(
  <node name="ModelAttrTipView" size={[1366, 768]}>
    <ModelAttrTipView attrPrefab={attributeRow} skillPrefab={skillRow} />
    <BaseTip />
    <CloseArea />
    <TipPanel name="itemnode" slot={$.itemnode}>
      <TipHead background={$.qualityBg}>
        <HeadIcon frame={$.frameImg} icon={$.iconImg} />
        <QualityName name="name" x={BESIDE} y={16} slot={$.qualityLab} />
        <Text name="count" look="small" x={BESIDE} y={-16} anchor={[0, 0.5]} slot={$.labCount} />
      </TipHead>
      <node name="stage" size={[INNER, 190]}>
        <AnyFigure name="model" y={-70} slot={$.modelCom}>
          <node name="weapon">
            <WeaponModelCom slot={model.weaponNode} />
          </node>
        </AnyFigure>
      </node>
      <node name="attributes" size={[INNER, 0]} slot={$.attrNode}>
        <Layout kind="column" resize="container" />
      </node>
      <node name="skills" size={[INNER, 60]} slot={$.skillNode}>
        <Layout kind="column" resize="container" gapY={4} />
        <node size={[INNER, 32]}>
          <Heading text="附带技能" x={LEFT} width={220} />
        </node>
        <node name="rows" size={[INNER, 0]} slot={$.skillList}>
          <Layout kind="column" resize="container" />
        </node>
      </node>
      <Rich name="text" look="small" x={LEFT} anchor={[0, 0.5]} maxWidth={INNER} slot={$.descLab} />
    </TipPanel>
  </node>,
);
