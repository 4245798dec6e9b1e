/*
 * Decides which sections the tip of a piece gets, and adds them from top to bottom. Each section
 * is appended to the tip's content node, so the order of the statements is the order on screen.
 * The kind of item picks one of three middle parts, for soul cards, element equipment or
 * everything else; the sections before and after it depend on their own conditions.
 */
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import type { Prefab } from '../../../../engine/prefab/prefab';
import type { TipColumn } from '../../commonComp/notices/settleTip';
import type { EquipmentData } from '../model/EquipmentData';
import { BaseTipItemNode, type Comparison } from './BaseTipItemNode';
import { ElementSuitTipNode } from './ElementSuitTipNode';
import { addSection } from './tipParts';
import { WeaponSkillAwakeTipNode } from './WeaponSkillAwakeTipNode';
import { WeaponSkillTipNode } from './WeaponSkillTipNode';
import { WeaponSuitTipNode } from './WeaponSuitTipNode';

/** A tip of a piece of equipment, with the templates of its sections. */
interface PieceTip extends TipColumn {
  readonly contentPrefab: Prefab;
  readonly weaponSuitPrefab: Prefab;
  readonly weaponSkillPrefab: Prefab;
  readonly weaponSkillAwakePrefab: Prefab;
  /**
   * Without this template the tip leaves out the element suit and shows the other sections as
   * usual.
   */
  readonly elementSuitPrefab?: Prefab;
}

/**
 * Taken off the class and called without it, so these functions must not rely on `this`.
 */
const { isDefend, isElementEquip, isGod, isSoulCard } = StdItemType;

/** Everything there is to know about a piece, in the order in which players look for it. */
export function addPieceSections(tip: PieceTip, piece: EquipmentData, comparison: Comparison): void {
  const { itemType: kind, suitId } = piece;
  const { skills, skill_ex } = CFG_Item.getOrNull(piece.itemConfigId) ?? {};
  // Every call adds a new section to the tip at once. It therefore comes after the check whether
  // there is something to show, or an empty section would remain.
  const plain = (): BaseTipItemNode => addSection(tip, tip.contentPrefab, BaseTipItemNode);

  if (isGod(kind) && suitId > 0) plain().initRelicPros(piece);
  if (skills?.length) addSection(tip, tip.weaponSkillPrefab, WeaponSkillTipNode).initData(piece);
  // The three branches exclude each other: a soul card never reaches the base attributes or stars
  // of the last branch.
  if (isSoulCard(kind)) {
    plain().initSoulCardBasePros(piece);
    // Soul cards get a fixed comparison here; the one passed in by the caller isn't used for them.
    if (piece.getRandomAttrs().length) plain().initRandomPros(piece, { isInBag: false });
    if (piece.attrType > 0) plain().initSoulCardSuit(piece);
    plain().initSoulCardDesc(piece);
  } else if (isElementEquip(kind)) {
    plain().initElementPowerPros(piece);
    plain().initBasePros(piece, comparison);
    if (tip.elementSuitPrefab) addSection(tip, tip.elementSuitPrefab, ElementSuitTipNode).initData(piece);
  } else {
    // A piece with base attributes, no random ones and star 2 gets two sections here: base
    // attributes, then stars.
    if (piece.hasBaseAttrs()) plain().initBasePros(piece, comparison);
    if (piece.getAttrs().length) plain().initRandomPros(piece, comparison);
    if (piece.star > 0) plain().initStar(piece);
  }
  // From here on the conditions stand outside the branches, so these sections can follow any of
  // the three middle parts.
  if (skill_ex?.length) addSection(tip, tip.weaponSkillAwakePrefab, WeaponSkillAwakeTipNode).initData(piece);
  if (isDefend(kind) && suitId > 0) addSection(tip, tip.weaponSuitPrefab, WeaponSuitTipNode).initData(piece);
  if (piece.getBlessLv() > 0) plain().initBlessPros(piece);
}
