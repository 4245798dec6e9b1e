import type { gameProto, Int64 } from '#proto';
import { App } from '../../../../App';
import { CFG_CollectionItems, CFG_ElementEquip, CFG_PropId } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_BuffType_Const as Attr } from '../../../../config/newCfg/core/CFG_BuffType_Const';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_DefendNameCfg } from '../../../../config/newCfg/equipment/CFG_DefendNameCfg';
import { CFG_EquipQualityAttrCfg } from '../../../../config/newCfg/equipment/CFG_EquipQualityAttrCfg';
import { CFG_EquipRecycleCfg } from '../../../../config/newCfg/equipment/CFG_EquipRecycleCfg';
import { CFG_EquipWeaponRefinedCfg } from '../../../../config/newCfg/equipment/CFG_EquipWeaponRefinedCfg';
import { CFG_EquipWeaponStarAttrCfg } from '../../../../config/newCfg/equipment/CFG_EquipWeaponStarAttrCfg';
import { CFG_RelicNameCfg } from '../../../../config/newCfg/equipment/CFG_RelicNameCfg';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import { CFG_SkillLevel } from '../../../../config/newCfg/skills/CFG_SkillLevel';
import { ComAttr } from '../../../../config/struct/ComAttr';
import type { RewardEntry } from '../../../../config/struct/cells';
import type { Markup } from '../../../../engine/parts/markup';
import { Logger } from '../../../../framework/log/Logger';
import { GlobalFunc, type TIPS_TYPE } from '../../../../manager/GlobalFunc';
import { Int64Utils } from '../../../utils/Int64Utils';
import { BaoshiItemVo } from '../../baoshi/model/BaoshiItemVo';
import { type GiftEntry, giftContents } from './giftContents';
import { VoItem } from './VoItem';

declare module '../../../../manager/global/ItemRecord' {
  interface ItemRecord extends VoItemData {}
}
declare module '../../../../config/GameEvent' {
  interface EventRecords {
    item: VoItemData;
  }
}

type UserItem = gameProto.proto_common.UserItem;
type Award = gameProto.proto_common.AwardInfo;

/** No bag: rewards, costs and everything else that is only shown. */
const NO_BAG = -1;
const { isBaoshi, isChessboard, isDefend, isElementEquip, isFuwen, isGod, isSoulCard, isWeapon } = StdItemType;

/** The attributes that every piece of equipment is judged by, in the order of `baseAttrs`. */
const BASE: readonly number[] = [Attr.aMaxHpAdd, Attr.aAttackAdd, Attr.aDefenceAdd];
const NO_ATTRS: readonly ComAttr[] = [];
/** Of the rows, by the lists in the table. */
const fixed = new WeakMap<object, readonly ComAttr[]>();
/** These can also be paid with the currency before them. */
const BOUND: readonly number[] = [Prop.BindCoin, Prop.BindDomain, Prop.BindStarCoin];
const ITEMS: readonly number[] = [Prop.Item, Prop.ShowItem];
/** An artifact may come under the number of its kind instead of a property. */
const ARTIFACT_KIND = 1017;

/**
 * An item wherever the game shows or holds one: a stack in a bag, a reward, a price, a drop, a listing in the auction house.
 * What lies in a bag comes from `initData`, everything else from `updateData`.
 */
export class VoItemData extends VoItem {
  /** The property that it is paid in: 1002 for items. 0 for what lies in a bag. */
  type = 0;
  bagType = NO_BAG;
  /** Kind of item: an `ItemType` of the messages. */
  itemType = 0;
  /** Row of the item, also for currencies: they have one that stands for them. */
  itemConfigId = 0;
  itemQuality = 0;
  flag: Int64 | 0 = 0;
  /** What the server means by it depends on the kind: suit, star, stage or shape. */
  strong = 0;
  suitId = 0;
  star = 0;
  refineLv = 0;
  refinedExp = 0;
  blessLv = 0;
  stageLv = 0;
  showColor = 0;
  collectionId = 0;
  skillId = 0;
  itemIcon = '';
  /** 1 if it can't be traded. */
  isBind = 0;
  /** Name of a picture on the corner of the cell. */
  tab = '';
  /** Effect with which it lies on the ground. */
  beam = '';
  /** Bullets left. A worn soul card has its slot here. */
  bulletCount = 0;
  attrType = 0;
  subType = 0;
  giftData: readonly GiftEntry[] = [];
  /** Of gems. */
  baoshiData: BaoshiItemVo | null = null;

  // Worked out when somebody asks for it, since hundreds of items may come at once. Null: not yet
  private info: Markup | null = '';
  private own: readonly ComAttr[] | null = NO_ATTRS;
  private base: readonly number[] | null = [];
  private rolled: UserItem['attr'] = [];

  protected get row(): CFG_Item | null {
    return CFG_Item.getOrNull(this.itemConfigId);
  }

  get itemInfo(): Markup {
    return (this.info ??= App.getLan(this.row?.desc ?? ''));
  }
  set itemInfo(text: Markup) {
    this.info = text;
  }

  /** The attributes of this one piece. */
  get attr(): readonly ComAttr[] {
    return (this.own ??= ComAttr.toComAttrArray(this.rolled).filter(({ type }) => type !== 0));
  }
  /** What it is judged by stays. */
  set attr(attrs: readonly ComAttr[]) {
    this.base ??= this.baseAttrs;
    this.own = attrs;
  }

  /** Of one attribute, its own before that of its row. */
  protected amountOf(attribute: Attr): number {
    return valueOf(this.own ?? this.rolled, attribute) || valueOf(this.row?.staitcAttrs, attribute);
  }

  /** The attributes of all items of this row. */
  get staticAttr(): readonly ComAttr[] {
    const attrs = this.row?.staitcAttrs;
    if (!attrs) return NO_ATTRS;
    const known = fixed.get(attrs) ?? ComAttr.toComAttrArray(attrs);
    fixed.set(attrs, known);
    return known;
  }

  /** Life, attack and defence, both lists together. */
  get baseAttrs(): readonly number[] {
    if (!this.base) this.initBaseAttr(this.staticAttr, this.attr);
    return this.base!;
  }
  set baseAttrs(values: readonly number[]) {
    this.base = values;
  }

  // From the server

  initData(item: UserItem, bagType: number): void {
    const { id, count, flag, strong, quality, bullets, refined_exp } = item;
    this.series = Int64Utils.getInt64Struct(item.series);
    this.id = this.itemConfigId = id;
    this.bagType = bagType;
    this.count = count;
    this.flag = flag;
    this.strong = strong;
    this.rolled = item.attr;
    this.own = null;
    this.bulletCount = bullets;
    this.refinedExp = refined_exp;
    const { row } = this;
    if (!row) return Logger.error(`error  item id ${id}`);
    this.readRow(row);
    this.info = null;
    this.showColor = row.showColor;

    const kind = row.type;
    if (isWeapon(kind)) {
      this.star = strong;
      this.refineLv = quality;
    } else if (isDefend(kind) || isGod(kind)) {
      this.suitId = strong;
      this.itemQuality = quality;
      if (isGod(kind)) this.blessLv = refined_exp;
    } else if (isSoulCard(kind)) this.star = strong;
    else if (isElementEquip(kind)) this.stageLv = strong;
    else if (isBaoshi(kind)) {
      this.itemQuality = quality;
      this.setGem(strong, quality, refined_exp);
    } else if (isChessboard(kind)) this.itemQuality = quality;
    this.giftData = giftContents(row);
    this.complete(bullets);
  }
  /** For what only equipment has. */
  protected complete(_bullets: number): void {}

  /** What the columns of the item say, whatever its kind. */
  private readRow(row: CFG_Item): void {
    this.itemType = row.type;
    this.itemIcon = row.getIcon();
    this.beam = String(row.dropEffect);
    this.itemQuality = row.showColor;
    this.attrType = row.attsType;
    this.subType = row.sub_type;
    this.base = null;
  }

  private setGem(shape: number, quality: number, cell: number): void {
    this.baoshiData = new BaoshiItemVo();
    this.baoshiData.initGridPos(this.series, this.bagType, shape, quality, cell);
  }

  initBaseAttr(staticAttr: readonly ComAttr[], randomAttr: readonly ComAttr[]): void {
    const all = isWeapon(this.itemType) ? staticAttr : [...staticAttr, ...randomAttr];
    this.baseAttrs = BASE.map((base) => all.reduce((sum, { type, value }) => (type === base ? sum + value : sum), 0));
  }

  // As a reward or a price

  static parse(id: number, type: number, count: number, quality = 0, strong = 0): VoItemData {
    const item = new VoItemData();
    item.updateData(id, type, count, quality, strong);
    return item;
  }

  initAward({ id, type, count, quality, strong, bind }: Award): void {
    this.updateData(id, type, count, quality, strong);
    if (quality > 0) this.itemQuality = quality;
    this.isBind = bind;
  }

  /** A record can be used again for another reward. An item without a row is an error of the tables and throws. */
  updateData(id: number, type: number, count: number, quality = 0, strong = 0): void {
    this.clearData();
    this.count = count;
    if (type === Prop.Skill) this.showSkill(id, type, quality);
    else if (type === Prop.Collection) this.showCollectible(id, type, quality, strong);
    else if (ITEMS.includes(type) || type === ARTIFACT_KIND) this.showItem(id, type, quality, strong);
    else this.showProperty(type);
  }

  private showSkill(id: number, type: number, quality: number): void {
    const skill = CFG_SkillLevel.getInSkillIdLevelIndex(id, 1);
    if (!skill) return Logger.error(`技能表中没有找到id为${id}的技能`);
    this.itemQuality = quality;
    this.skillId = skill.id;
    this.id = id;
    this.type = type;
  }

  /** The id is that of the collectible or of its item. */
  private showCollectible(id: number, type: number, quality: number, strong: number): void {
    const found =
      CFG_CollectionItems.getOrNull(id) ?? CFG_CollectionItems.getList().findLast(({ itemId }) => itemId === id);
    if (!found) return Logger.error(`藏品表中没有找到id为${id}的藏品`);
    this.collectionId = found.id;
    this.showItem(found.itemId, type, quality, strong);
  }

  private showItem(id: number, type: number, quality: number, strong: number): void {
    const row = CFG_Item.getOrThrow(id);
    this.id = this.itemConfigId = id;
    this.type = type;
    this.readRow(row);
    this.strong = strong;

    const kind = row.type;
    if (isDefend(kind) || isGod(kind) || isFuwen(kind)) {
      this.suitId = strong;
      this.itemQuality = quality;
    } else if (isElementEquip(kind)) {
      this.stageLv = strong;
      this.itemQuality = CFG_ElementEquip.getByKeys(id, strong)?.color ?? quality;
    } else if (isBaoshi(kind)) this.setGem(strong, quality, 0);
    else if (isChessboard(kind)) this.itemQuality = quality;
    this.giftData = giftContents(row);
  }

  private showProperty(type: number): void {
    this.type = type;
    this.itemConfigId = CFG_PropId.getOrThrow(type).item;
    const { row } = this;
    if (!row) return;
    this.readRow(row);
    this.giftData = giftContents(row);
  }

  /** What only some kinds have stays until such a kind comes again. */
  clearData(): void {
    this.id = this.type = this.itemConfigId = this.itemQuality = this.strong = 0;
    this.flag = 0;
    this.bulletCount = this.attrType = this.subType = 0;
    this.itemIcon = this.info = this.tab = this.beam = '';
    this.own = NO_ATTRS;
    this.base = [];
    this.giftData = [];
  }

  // What screens ask

  getStrong(): number {
    return this.strong;
  }
  /** The colour of frame and name. */
  getQuality(): number {
    return this.itemQuality;
  }
  getShowColor(): number {
    return this.showColor || this.itemQuality;
  }
  getIcon(): string {
    return this.itemIcon;
  }
  getCount(): number {
    return this.count;
  }
  getRefineLv(): number {
    return this.refineLv;
  }
  getStageLv(): number {
    return this.stageLv;
  }
  getStarLv(): number {
    return this.star;
  }
  getRefinedExp(): number {
    return this.refinedExp;
  }
  getBlessLv(): number {
    return this.blessLv;
  }
  getSuitId(): number {
    return this.suitId;
  }
  getGiftData(): readonly GiftEntry[] {
    return this.giftData;
  }
  /** Where a worn gem lies: the server's number of the cell. */
  getBaoshiGridIndex(): number {
    return this.refinedExp;
  }

  getName(): Markup {
    const { row, itemType: kind } = this;
    if (!row) return '';
    if (isDefend(kind)) {
      const color = CFG_EquipQualityAttrCfg.getAttrCfg(this.itemQuality)?.color ?? 1;
      return App.getLan(CFG_DefendNameCfg.getDefendName(kind, color));
    }
    return App.getLan(isGod(kind) ? CFG_RelicNameCfg.getRelicName(kind, this.suitId) : row.name);
  }
  getDesc(): Markup {
    return this.row?.desc ?? '';
  }
  getDesc1(): Markup {
    return this.row?.desc_1 ?? '';
  }

  // Attributes

  getStaticAttrs(): readonly ComAttr[] {
    return this.staticAttr;
  }
  getRandomAttrs(): readonly ComAttr[] {
    return this.attr;
  }
  getBaseAttrs(): readonly number[] {
    return this.baseAttrs;
  }
  hasBaseAttrs(): boolean {
    return this.baseAttrs.some((value) => value > 0);
  }
  /** Without those that `baseAttrs` counts. */
  getAttrs(): readonly ComAttr[] {
    return isWeapon(this.itemType) ? this.attr : this.attr.filter(({ type }) => !BASE.includes(type));
  }
  /** The fixed ones that are something special. */
  getSpeAttrs(): readonly ComAttr[] {
    return this.staticAttr.filter(({ type }) => !BASE.includes(type) && type !== Attr.aLearnPassiveSkill);
  }
  getStarAttrs(): readonly ComAttr[] {
    return [];
  }

  updateRandomAttrs(attrs: readonly Pick<ComAttr, 'type' | 'value'>[] | null | undefined): void {
    if (attrs?.length) this.attr = ComAttr.toComAttrArray(attrs.map(({ type, value }) => ({ type, value })));
  }

  /** Its share of the combat power. A weapon is worth what was made of it: otherwise a plain one would take its place. */
  getScore(): number {
    const suit = this.suitId > 0 ? CFG_EquipQualityAttrCfg.getSuitScore(this.itemQuality) : 0;
    const attrs = [...this.staticAttr, ...this.attr, ...this.forged];
    return Math.ceil(attrs.reduce((sum, attr) => sum + attr.getScore(), suit));
  }
  /** What its refinement and its stars give a weapon. */
  private get forged(): readonly ComAttr[] {
    const { itemType, refineLv, star, attrType } = this;
    if (!isWeapon(itemType)) return NO_ATTRS;
    return [
      ...(refineLv > 0 ? ComAttr.toComAttrArray(CFG_EquipWeaponRefinedCfg.getRefineCfg(refineLv)?.attr) : []),
      ...(star > 0 ? CFG_EquipWeaponStarAttrCfg.getStarAttrs(attrType, star, this.getQuality()) : []),
    ];
  }

  // Owning, recycling, room

  /** With `bound`, a bound currency counts together with its free twin. */
  getOwnCount(bound = false): number {
    const { id, type, bagType } = this;
    if (id > 0) {
      const kind = CFG_Item.getOrNull(id)?.type;
      if (kind === undefined) return 0;
      const bag = bagType === NO_BAG ? StdItemType.getBagType(kind) : bagType;
      return App.UserController.bagInfo.getThingNumByItemId(bag, id);
    }
    const hero = App.acModel;
    if (type <= 0 || !hero) return 0;
    const hasTwin = type === Prop.Spark_Energy || (bound && BOUND.includes(type));
    return hero.getPropValueAsNumber(type) + (hasTwin ? hero.getPropValueAsNumber(type - 1) : 0);
  }

  /** Whether the player has as many as it says. The callback runs if he does, the tip tells him if not. */
  getEnough(tipsType?: TIPS_TYPE, callback: (() => void) | null = null, target: unknown = null): boolean {
    return GlobalFunc.isEnough(this, tipsType, callback, target)[0];
  }

  getRecycleRewards(): VoItemData[] {
    const { row, itemType: kind } = this;
    if (!row) return [];
    const isWorn = isDefend(kind) || isGod(kind);
    const more = isWorn ? CFG_EquipRecycleCfg.getRecycleRewards(kind, this.itemQuality) : null;
    const rewards: readonly RewardEntry[] = [...(row.rec ?? []), ...(more ?? [])];
    return GlobalFunc.parseItems(rewards).filter((reward) => reward !== null);
  }

  override getNeedGridCount(): number {
    const { row, type, count, itemConfigId } = this;
    const isStacked = (ITEMS.includes(type) || itemConfigId > 0) && row;
    return isStacked ? Math.ceil(count / (row.dup || 1)) : count;
  }
}

function valueOf(attrs: readonly Pick<ComAttr, 'type' | 'value'>[] | null | undefined, attribute: Attr): number {
  if (attrs) for (const { type, value } of attrs) if (type === attribute) return value;
  return 0;
}
