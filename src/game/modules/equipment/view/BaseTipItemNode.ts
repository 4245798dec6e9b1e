/*
 * Builds one section of an item's tip from the item and the config tables. An init method sets the
 * title through begin, works out its attributes or text, and adds rows through add, which makes
 * them from prefabs under contentNode. Most then end with refreshLayout, which hides a section
 * that got no rows, so it has to come after the last row. Comparison with the worn piece is asked
 * for by the caller and only affects the basic and random attributes.
 */
import {
  CFG_BuffType,
  CFG_ChessBoardAttrs,
  CFG_DiamondAttrs,
  CFG_DiamondStyle,
  CFG_PassiveSkill_Int,
  CFG_SoulCardBase,
  CFG_Suit,
} from '../../../../config/autoCFG/ConfigInterface';
import { CFG_BuffType_Const as Attr } from '../../../../config/newCfg/core/CFG_BuffType_Const';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import { CFG_SkillLevel } from '../../../../config/newCfg/skills/CFG_SkillLevel';
import { ComAttr } from '../../../../config/struct/ComAttr';
import { Layout } from '../../../../engine/components/Layout';
import type { Component, ComponentClass } from '../../../../engine/node/Component';
import type { Node } from '../../../../engine/node/Node';
import { type Markup, markup, type Own } from '../../../../engine/parts/markup';
import { instantiate, type Prefab } from '../../../../engine/prefab/prefab';
import { ViewUtil } from '../../../../framework/utils/ViewUtil';
import { BComponent } from '../../../component/base/BComponent';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { ColorUtils } from '../../../utils/ColorUtils';
import { HtmlUtils } from '../../../utils/HtmlUtils';
import type { VoItemData } from '../../bag/model/VoItemData';
import { EquipmentManager } from '../model/EquipmentManager';
import {
  blessAttrs,
  bonusesOf,
  bonusOn,
  Compared,
  compare,
  elementPower,
  isShownWorn,
  ownAttrs,
  rollColor,
  starAttrs,
} from '../model/pieceAttrs';
import { soulCardFate } from '../model/soulCardFate';
import { BaseTipDescNode } from './BaseTipDescNode';
import { BaseTipItem } from './BaseTipItem';
import { BaseTipItemByGift } from './BaseTipItemByGift';
import { BlessSkillItem } from './BlessSkillItem';
import { ElementPowerItem } from './ElementPowerItem';
import { EquipmentTipViewType } from './EquipmentTipViewType';
import { WeaponSuitTipItem } from './WeaponSuitTipItem';

const BONUS_SIZE = 16;

/** A piece beside what the player wears. */
export interface Comparison {
  readonly isInBag: boolean;
  /** The worn piece. */
  readonly worn?: VoItemData | null;
  /** Only the chosen piece is marked, not the worn one. */
  readonly side?: EquipmentTipViewType;
  readonly isPreview?: boolean;
}

/**
 * A section of a tip: a title, and rows for one kind of what there is to know. Each is made anew and filled by one of its
 * methods. A row that the tables lack is left out.
 */
export class BaseTipItemNode extends BComponent {
  titleNode!: Node;
  titleLab!: RichTextEx;
  contentNode!: Node;
  /** An ornament at the end of the title. */
  tipBtn: Node | null = null;
  blessNode: Node | null = null;
  blessLv: { string: string } | null = null;

  // The kinds of rows
  proItem1!: Prefab;
  proItem2!: Prefab;
  proItemByGift!: Prefab;
  starItem!: Prefab;
  blessItem!: Prefab;
  suitItem!: Prefab;
  baseTipDesc!: Prefab;
  elementPowerItem!: Prefab;

  /**
   * Switches the ornament off, so a section that wants it, as initRandomPros does, must switch it
   * on after this call.
   */
  protected begin<Text extends string>(title: Own<Text>): void {
    this.setTitle(title as Markup);
    if (this.tipBtn) this.tipBtn.active = false;
  }

  setTitle(text: Markup): void {
    this.titleLab.string = text;
  }

  /** The skill sections have rows of their own. */
  initData(_item: VoItemData): void {}

  // Equipment

  initBasePros(item: VoItemData, { isInBag, worn, side, isPreview }: Comparison): void {
    // Which bonuses count depends on whether the piece is shown as worn, and a preview has a say
    // in that.
    const bonuses = bonusesOf(item, isShownWorn(item, isInBag, isPreview));
    // Without bonuses this is an empty string, and the `&&` below then keeps the note empty
    // instead of showing bare brackets.
    const sources = bonuses.map(({ source }) => source).join('+') as Markup;
    const note = sources && HtmlUtils.makeGreenHtml(markup` (${sources})`, BONUS_SIZE);
    this.begin(markup`基础属性${note}`);
    // Marks need all three: a piece from the bag, shown on the right, and a worn one to hold it
    // against. Otherwise the list stays empty.
    const others = isInBag && side === EquipmentTipViewType.RIGHT && worn ? ownAttrs(worn) : [];
    for (const attr of ownAttrs(item)) this.addItem2(attr, bonusOn(attr.type, bonuses), compare(attr, others));
    this.refreshLayout();
  }

  initRandomPros(item: VoItemData, { isInBag, worn, side }: Comparison): void {
    const isCard = StdItemType.isSoulCard(item.itemType);
    this.begin(isCard ? '星级属性' : '随机属性');
    if (this.tipBtn) this.tipBtn.active = true;
    // Null means there is nothing to compare with, and the rows are then marked Same without
    // asking compare. A worn piece without attributes gives an empty list instead, and that is
    // still compared.
    const others = isInBag && side === EquipmentTipViewType.RIGHT && worn ? worn.getAttrs() : null;
    const attrs = isCard ? item.getRandomAttrs() : item.getAttrs();
    // Sorted by show_type, then by type: pairs (2,5), (1,9), (1,3) come out as (1,3), (1,9),
    // (2,5). toSorted makes a copy, so the item keeps its own order.
    for (const attr of attrs.toSorted((a, b) => a.show_type - b.show_type || a.type - b.type))
      this.addItem(attr, rollColor(item, attr), others ? compare(attr, others, Compared.Better) : Compared.Same);
    this.refreshLayout();
  }

  initStar(item: VoItemData): void {
    this.begin('星级属性');
    for (const attr of starAttrs(item)) this.addStarItem(attr);
    this.refreshLayout();
  }

  initBlessPros(item: VoItemData): void {
    this.begin('祝福强化');
    if (item.getBlessLv() <= 0) return;
    // Both parts start as null and may be absent, and the rows are added all the same.
    if (this.blessNode) this.blessNode.active = true;
    if (this.blessLv) this.blessLv.string = `${item.getBlessLv()}`;
    for (const attr of blessAttrs(item)) this.addItem(attr, ColorUtils.YELLOW_STRING);
  }

  initRelicPros(item: VoItemData): void {
    this.begin('特性');
    const attrs = ComAttr.toComAttrArray(CFG_Suit.getByKeys(item.suitId, 1, 1)?.attr);
    for (const attr of attrs.filter((one) => !isHidden(one)))
      this.add(this.blessItem, BlessSkillItem).updateInfo(attr, item.itemQuality);
    this.refreshLayout();
  }

  initElementPowerPros(item: VoItemData): void {
    this.begin('');
    this.titleNode.active = false;
    const power = elementPower(item);
    // Without a power there is no row, and refreshLayout then hides the whole section.
    if (power) this.addElementPowerItem(power);
    this.refreshLayout();
  }

  initWeaponPros(item: VoItemData): void {
    this.begin('武器特性');
    for (const attr of item.getSpeAttrs()) this.addItem2(attr);
    this.refreshLayout();
  }

  // Soul cards

  initSoulCardBasePros(item: VoItemData): void {
    this.begin('基础属性');
    for (const attr of item.getStaticAttrs()) this.addItem2(attr);
    this.refreshLayout();
  }

  /** Cards of the same damage type strengthen each other. */
  initSoulCardSuit({ attrType, series }: VoItemData): void {
    this.begin('羁绊效果');
    // Damage types count from 1 and the list from 0, so type 3 reads suitIds[2]. A type beyond the
    // list falls back to suit 0.
    const suit = CFG_SoulCardBase.getOrign()?.suitIds[attrType - 1] ?? 0;
    const manager = EquipmentManager.instance;
    // A card that isn't worn counts only itself, however many of its type are worn.
    const owned = manager.hasWearEquip(series) ? manager.getSoulCardSameSuitCunt(attrType) : 1;
    CFG_Suit.getGroup(suit, 1).forEach(({ cnt, attr }, i) => {
      const [first] = ComAttr.toComAttrArray(attr);
      if (!first) return;
      const needed = Number(cnt);
      // The first row never shows more than it needs, later rows show the count as it is. With 3
      // owned, a first row that needs 2 reads (2/2) and is active, and a later one that needs 4
      // reads (3/4) and isn't.
      const count = HtmlUtils.makeTextHtml(markup`(${i ? owned : Math.min(owned, needed)}/${needed})`);
      const desc = ComAttr.getDesc(first.type, first.value);
      this.addSuit(markup`${first.getName()}${count}`, i ? desc : markup`${desc}<br/>`, owned >= needed);
    });
    this.refreshLayout();
  }

  initSoulCardDesc(item: VoItemData): void {
    this.begin('');
    this.titleNode.active = false;
    const text = soulCardFate(item);
    if (text) this.add(this.baseTipDesc, BaseTipDescNode).initDesc(text);
    this.refreshLayout();
  }

  // Gems, their boards and runes

  initBaoshiPros({ attrType, itemQuality, baoshiData }: VoItemData): void {
    this.begin('基础属性');
    const shape = baoshiData && CFG_DiamondStyle.getByKeys(itemQuality, baoshiData.styleId)?.style;
    // Only the 1s in the shape are cells of the gem. A shape of [[1,1],[1,0]] has 3, so an
    // attribute of 20 in the table is shown as 60.
    const cells = shape?.flat().filter((cell) => cell === 1).length ?? 0;
    // Without a known shape no attributes are read at all, so the section is hidden rather than
    // filled with zeros.
    const attrs = shape ? CFG_DiamondAttrs.getByKeys(attrType, itemQuality)?.attr : null;
    for (const attr of ComAttr.toComAttrArray(attrs)) {
      attr.value *= cells;
      this.addItem2(attr);
    }
    this.refreshLayout();
  }

  initChessboardPros({ attrType, itemQuality }: VoItemData): void {
    this.begin('基础属性');
    for (const attr of ComAttr.toComAttrArray(CFG_ChessBoardAttrs.getByKeys(attrType, itemQuality)?.attr))
      if (attr.type < Attr.aPhysicsChessBoardRate || attr.type > Attr.aCallChessBoardRate) this.addItem2(attr);
    this.refreshLayout();
  }

  initChessBoardDesc({ attrType, itemQuality }: VoItemData): void {
    this.begin('棋盘效果');
    const text = CFG_ChessBoardAttrs.getByKeys(attrType, itemQuality)?.tip_desc;
    if (text) this.add(this.proItem1, BaseTipItem).initDesc(text);
    this.refreshLayout();
  }

  initFuwenDesc(text: Markup): void {
    this.begin('符文效果');
    this.add(this.proItem1, BaseTipItem).initFuwenDesc(text);
    this.refreshLayout();
  }

  // Everything else

  initDesc(item: VoItemData): void {
    this.begin('道具说明');
    const row = this.add(this.proItem1, BaseTipItem);
    row.initDesc(item.getDesc());
    // The row knows its height only once initDesc has measured the text, so it is passed on after
    // that and before the layout is refreshed.
    this.contentNode.height = row.node.height;
    this.refreshLayout();
  }

  initGift(item: VoItemData): void {
    this.begin('礼包说明');
    this.add(this.proItemByGift, BaseTipItemByGift).init(item);
    // More cells may still be loading, but the row has already reserved their height from the
    // first one, so the layout can be refreshed now.
    this.refreshLayout();
  }

  // Rows

  protected add<Row extends Component>(prefab: Prefab, row: ComponentClass<Row>): Row {
    // Prefab and class have to match: the `!` checks nothing, so a prefab without that component
    // fails only when the row is first used.
    return this.contentNode.addChild(instantiate(prefab)).getComponent(row)!;
  }

  /** In one colour. */
  addItem(attr: ComAttr, color: string, compared = Compared.Same): void {
    const name = HtmlUtils.makeSampleHtml(attr.getName(), color);
    const value = HtmlUtils.makeSampleHtml(attr.getValueStr(), color);
    this.add(this.proItem1, BaseTipItem).init(name, value, { compared });
  }

  /** With its picture, and what it has gained. */
  addItem2(attr: ComAttr, bonus = 0, compared = Compared.Same): void {
    const icon = CFG_BuffType.getOrNull(attr.type)?.icon ?? '';
    // A bonus of 15 adds a green +15 behind the value, while 0 or less adds nothing. The value
    // itself isn't raised by it.
    const valueSuffix = bonus > 0 ? markup` ${HtmlUtils.makeGreenHtml(markup`+${bonus}`)}` : '';
    this.add(this.proItem2, BaseTipItem).init(attr.getName(), attr.getValueStr(), { icon, compared, valueSuffix });
  }

  addStarItem(attr: ComAttr): void {
    this.add(this.starItem, BaseTipItem).init(attr.getName(), attr.getValueStr());
  }

  addElementPowerItem(attr: ComAttr): void {
    this.add(this.elementPowerItem, ElementPowerItem).init(attr.getName(), attr.getValueStr());
  }

  addSuit(title: Markup, text: Markup, isActive: boolean): void {
    this.add(this.suitItem, WeaponSuitTipItem).setData(title, text, isActive);
  }

  /** A section without rows isn't shown. */
  refreshLayout(): void {
    // Looks at the children there are now, so a row added later doesn't bring a hidden section
    // back by itself.
    this.node.active = this.contentNode.children.length > 0;
    ViewUtil.refreshLayout(this.contentNode.getComponent(Layout));
  }
}

/** Some skills only do their work. */
function isHidden({ type, value }: ComAttr): boolean {
  // For an active skill the flag is read from its level 1, for a passive one from the entry with
  // that id. A skill without an entry is shown, and so is an attribute that teaches no skill.
  if (type === Attr.aLearnActiveSkill) return CFG_SkillLevel.getInSkillIdLevelIndex(value, 1)?.hideIcon === 1;
  return type === Attr.aLearnPassiveSkill && CFG_PassiveSkill_Int.getOrNull(value)?.hideIcon === 1;
}
