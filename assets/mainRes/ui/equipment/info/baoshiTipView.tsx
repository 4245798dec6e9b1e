/*
 * Lays out a tip with a head, a scrolling column and buttons to wear, take off or recycle. The
 * column has no sections of its own; the view gets four section prefabs for it, and the slots of
 * the scroll view and its content node. The panel sits inside itemnode, so the view can reach the
 * outer node and the panel separately.
 */
import { Button, CloseArea, EquipmentCell, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { BaseTip } from '#src/game/component/base/BaseTip';
import { BaoshiTipView } from '#src/game/modules/equipment/view/BaoshiTipView';
import { GemShape } from '../../baoshi/gem';
import {
  AT_CELL,
  BESIDE,
  CELL,
  GradeLine,
  HeadIcon,
  INNER,
  TipButtons,
  TipColumn,
  TipHead,
  TipName,
  TipPanel,
  WIDTH,
} from './pieces';
import { awakening, section, weaponSkills, weaponSuit } from './sections';

const $ = slots(BaoshiTipView);
/**
 * A size in spite of its name: 312 - 100 = 212 wide and 52 high, which fits the 56 high button
 * row.
 */
const AT = { size: [INNER - 100, 52] } as const;

/**
 * The cell, the picture and the gem shape are all centred at x = -114, y = -2, so they cover one
 * another when shown together. The three buttons have no x either and share one place in the same
 * way.
 */
export default prefab(
  <node name="baoshiTipView" size={[1366, 768]}>
    <BaoshiTipView
      contentPrefab={section}
      weaponSuitPrefab={weaponSuit}
      weaponSkillPrefab={weaponSkills}
      weaponSkillAwakePrefab={awakening}
    />
    <BaseTip />
    <CloseArea />
    <node name="itemnode" size={[WIDTH, 200]} anchor={[0.5, 1]} slot={$.itemnode}>
      <TipPanel slot={$.infoBox}>
        <TipHead background={$.qualityBg}>
          <EquipmentCell {...AT_CELL} size={CELL} slot={$.item} />
          <HeadIcon frame={$.frameImg} icon={$.picture} />
          <node x={AT_CELL.x} y={AT_CELL.y}>
            <GemShape slot={$.gemShape} />
          </node>
          <TipName y={28} slot={$.qualityLab} />
          <GradeLine grade={$.labQuality} kind={$.labWeaponType} damageType={$.iconSpr} />
          <Text name="count" look="small" color="name" x={BESIDE} y={-28} anchor={[0, 0.5]} slot={$.labScore} />
          <Text name="level" active={false} slot={$.labLevel} />
        </TipHead>
        <TipColumn scroll={$.sv} content={$.contentNode} />
        <TipButtons slot={$.btnsNode}>
          <Button name="btnWear" kind="gold" label="穿戴" {...AT} slot={$.btnWear} />
          <Button name="btnOff" label="卸下" {...AT} slot={$.btnOff} />
          <Button name="btnRecyle" label="回收" {...AT} slot={$.btnRecyle} />
        </TipButtons>
      </TipPanel>
    </node>
  </node>,
);
