/*
 * Lays out two tips of equipment, one for the current piece and one for the chosen piece, over a
 * shade that starts switched off. Both are the same PiecePanel, each with an EquipmentTipsItem of
 * its own that takes care of the head and the sections. The outer view holds these two components
 * through curTips and chooseTips, and has the buttons, which belong to the chosen piece, in its
 * own slots.
 */
import { Button, CloseArea, EquipmentCell, PathPicture, Picture, Text } from '#kit';
import { Layout } from '#src/engine/components/Layout';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { Children, SlotsOf } from '#src/engine/prefab/tree';
import { ResSprite } from '#src/game/component/pictures/ResSprite';
import { Shade } from '#src/game/component/pictures/Shade';
import { EquipmentTipsItem } from '#src/game/modules/equipment/view/EquipmentTipsItem';
import { EquipmentTipViewNew } from '#src/game/modules/equipment/view/EquipmentTipViewNew';
import { FillWindow } from '#src/manager/views/FillWindow';
import {
  AT_CELL,
  BESIDE,
  CELL,
  GradeLine,
  INNER,
  TipButtons,
  TipColumn,
  TipHead,
  TipName,
  TipPanel,
  WIDTH,
} from './pieces';
import { awakening, elementSuit, section, weaponSkills, weaponSuit } from './sections';

const $ = slots(EquipmentTipViewNew);
/**
 * Slots inside a panel, as opposed to those of the whole view in $. They are named once and used
 * for both copies of PiecePanel, so a part that differs between the two, such as the buttons, has
 * to come in from outside.
 */
const panel = slots(EquipmentTipsItem);

/** All about one piece. */
const PiecePanel = ({ slot, buttons }: { readonly slot: SlotsOf<EquipmentTipsItem>; readonly buttons?: Children }) => (
  <TipPanel>
    <EquipmentTipsItem
      slot={slot}
      contentPrefab={section}
      weaponSuitPrefab={weaponSuit}
      weaponSkillPrefab={weaponSkills}
      weaponSkillAwakePrefab={awakening}
      elementSuitPrefab={elementSuit}
    />
    <TipHead background={panel.qualityBg}>
      <EquipmentCell {...AT_CELL} size={CELL} slot={panel.item} />
      <TipName y={28} slot={panel.qualityLab} />
      <GradeLine grade={panel.labQuality} kind={panel.labWeaponType} damageType={panel.iconSpr} />
      <node name="scoreNode" x={BESIDE} y={-28} size={[200, 26]} anchor={[0, 0.5]} slot={panel.scoreNode}>
        <Layout kind="row" gapX={8} />
        <Text name="score" look="small" color="name" anchor={[0, 0.5]} slot={panel.labScore} />
        <PathPicture name="arrow" size={[21, 23]} slot={panel.scoreArrow} />
      </node>
      <Text name="inlay" look="small" color="note" x={BESIDE} y={-28} anchor={[0, 0.5]} slot={panel.useTxt} />
      {/* How far its place is strengthened. */}
      <Picture frame="func-forge" size={[22, 22]} x={110} y={-28} />
      <Text name="level" look="small" color="name" x={125} y={-28} anchor={[0, 0.5]} slot={panel.labLevel} />
      <node name="status" x={WIDTH / 2 - 40} y={46} size={[80, 24]}>
        <ResSprite slot={panel.statusBg} />
        <Text look="fieldSmall" color="name" x={-4} slot={panel.statusLab} />
      </node>
    </TipHead>
    <TipColumn scroll={panel.sv} content={panel.contentNode} />
    {buttons}
  </TipPanel>
);

/**
 * Shared by the three buttons so that they look alike in one place: 312 - 100 = 212 wide, 52 high,
 * and no x, so they lie on one another unless the view hides or moves some.
 */
const AT = { size: [INNER - 100, 52] } as const;

/**
 * Neither curnode nor itemnode has a position here, so they coincide until the view sets them
 * apart. Anchored at the top, they keep their upper edge when a panel grows. The wear button also
 * binds its label, since its wording can then be changed by the view; the other two keep the words
 * given here.
 */
export default prefab(
  <node name="equipmentTipViewNew" size={[1366, 768]}>
    <EquipmentTipViewNew />
    <node name="shade" opacity={120} active={false} slot={$.shade}>
      <FillWindow />
      <Shade />
    </node>
    <CloseArea />
    <node name="curnode" size={[WIDTH, 200]} anchor={[0.5, 1]} slot={$.curnode}>
      <PiecePanel slot={$.curTips} />
    </node>
    <node name="itemnode" size={[WIDTH, 200]} anchor={[0.5, 1]} slot={$.itemnode}>
      <PiecePanel
        slot={$.chooseTips}
        buttons={
          <TipButtons slot={$.btnsNode}>
            <Button name="btnWear" kind="gold" label="穿戴" {...AT} slot={$.btnWear} labelSlot={$.btnLab} />
            <Button name="btnOff" label="卸下" {...AT} slot={$.btnOff} />
            <Button name="btnRecyle" label="回收" {...AT} slot={$.btnRecyle} />
          </TipButtons>
        }
      />
    </node>
  </node>,
);
