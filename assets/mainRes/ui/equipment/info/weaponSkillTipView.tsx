/*
 * Lays out the tip for one weapon skill: a head with its picture and name, the text of its effect,
 * and a block of attributes. WeaponSkillTipView receives the labels and nodes through slots, and
 * attributeRow as the prefab for the rows in attrContent.
 */
import { CloseArea, Heading, PathPicture, Rich, Text } from '#kit';
import { Layout } from '#src/engine/components/Layout';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { BaseTip } from '#src/game/component/base/BaseTip';
import { WeaponSkillTipView } from '#src/game/modules/equipment/view/WeaponSkillTipView';
import { INNER, LEFT, TipPanel } from './pieces';
import { attributeRow } from './rows';

const $ = slots(WeaponSkillTipView);
/**
 * A Heading is wrapped in a node of this size so that the column of the attributes counts 32 for
 * it. The constant type keeps the pairs as tuples, which size and anchor expect.
 */
const title = { size: [INNER, 32], anchor: [0.5, 0.5] } as const;

/**
 * The words for the normal attack and the trait share one place in the head, so only one may be
 * active. The attributes heading sits inside baseNode with its rows, so switching that node off
 * removes both and leaves no lone heading. The inner column grows with the rows, and the outer one
 * then grows with it.
 */
export default prefab(
  <node name="weaponSkillTipView" size={[1366, 768]}>
    <WeaponSkillTipView itemPref={attributeRow} />
    <BaseTip />
    <CloseArea />
    <TipPanel name="itemnode" slot={$.itemnode}>
      <node name="head" size={[INNER, 108]}>
        <Text name="title" look="heading" color="heading" x={LEFT} y={30} anchor={[0, 0.5]} slot={$.titleLab} />
        <PathPicture name="icon" size={[54, 54]} x={LEFT + 28} y={-16} slot={$.icon} />
        <Text
          name="name"
          look="itemName"
          color="name"
          x={LEFT + 66}
          y={-4}
          anchor={[0, 0.5]}
          maxWidth={200}
          slot={$.nameLab}
        />
        <PathPicture name="damageType" size={[22, 22]} x={LEFT + 77} y={-30} slot={$.iconSpr} />
        <Text text="普攻" look="tiny" color="note" x={LEFT + 94} y={-30} anchor={[0, 0.5]} nodeSlot={$.normal} />
        <Text text="特性" look="tiny" color="note" x={LEFT + 94} y={-30} anchor={[0, 0.5]} nodeSlot={$.passiveNode} />
      </node>
      <node {...title}>
        <Heading text="技能效果" x={LEFT} width={220} />
      </node>
      <Rich name="text" look="small" x={LEFT} anchor={[0, 0.5]} maxWidth={INNER} slot={$.lab} />
      <node name="attributes" size={[INNER, 60]} slot={$.baseNode}>
        <Layout kind="column" resize="container" />
        <node {...title}>
          <Heading text="普攻属性" x={LEFT} width={220} />
        </node>
        <node name="rows" size={[INNER, 0]} slot={$.attrContent}>
          <Layout kind="column" resize="container" />
        </node>
      </node>
    </TipPanel>
  </node>,
);
