/*
 * Shows item cells, prices and attributes in many variants at once. On start it fills three
 * independent groups in turn. Item records are made from the first table entry of a kind plus a
 * few special fields, so the cells draw real items and the tables must be loaded first. Many
 * widgets are reached by position and with optional chaining, so a page that lacks some of them
 * still fills the rest.
 */
import { gameProto } from '#proto';
import { CFG_BuffType_Const as Attr } from '../../../../config/newCfg/core/CFG_BuffType_Const';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import { Component } from '../../../../engine/node/Component';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { VoItemData } from '../../bag/model/VoItemData';
import type { AttrCell } from '../../commonComp/attributes/AttrCell';
import type { AttrComp } from '../../commonComp/attributes/AttrComp';
import type { AttrHaveNextCell } from '../../commonComp/attributes/AttrHaveNextCell';
import { BagItemType, type bagItem } from '../../commonComp/cells/bagItem';
import type { CommonIconLabelComp } from '../../commonComp/notices/CommonIconLabelComp';
import type { AssetAddComp } from '../../commonComp/prices/AssetAddComp';
import { type AssetComp, OWNED } from '../../commonComp/prices/AssetComp';
import type { AwardLabelCell } from '../../commonComp/prices/AwardLabelCell';
import type { ConsumeBtn } from '../../commonComp/prices/ConsumeBtn';
import { EquipmentData } from '../../equipment/model/EquipmentData';
import type { EquipmentItem } from '../../equipment/view/EquipmentItem';

const { ItemType } = gameProto.enum_def;
const { UserItem } = gameProto.proto_common;

type Fields = ConstructorParameters<typeof UserItem>[0];

/** One of each kind, with what is special about it. */
const KINDS: readonly (readonly [kind: number, item: Fields])[] = [
  [ItemType.itWeapon, { strong: 3, quality: 12 }],
  [ItemType.itCuirass, { strong: 1, quality: 6 }],
  [ItemType.itRelic1, { strong: 11, quality: 7, refined_exp: 5 }],
  [ItemType.itSoulCard1, { strong: 2 }],
  [ItemType.itElePhyGodSword, { strong: 3 }],
  [ItemType.itDiamond, { strong: 4, quality: 5 }],
  [ItemType.itChessBoard, { quality: 4 }],
  [ItemType.itFuWen, { quality: 3 }],
  [ItemType.itArtifact, {}],
  [ItemType.itOptionalGift, { count: 5 }],
  [ItemType.itEventItem, { count: 123_456 }],
];

/**
 * Makes a record as if the player owned the item. Equipment kinds need the EquipmentData class,
 * others the plain one. The spread comes last, so an item's own count replaces the default 1: the
 * optional gift ends up with 5.
 */
const ownItem = (id: number, kind: number, item: Fields): VoItemData => {
  const record = StdItemType.isEquip(kind) ? new EquipmentData() : new VoItemData();
  record.initData(new UserItem({ count: 1, id, ...item }), StdItemType.getBagType(kind));
  return record;
};
/**
 * Throws when the table has no item of this kind, so a kind shown here must have at least one
 * entry.
 */
const firstOf = (kind: number): number => CFG_Item.getList().find(({ type }) => type === kind)!.id;

/** Fills the cells and widgets that show items, prices and attributes. */
export class GalleryItems extends Component {
  grades: bagItem[] = [];
  kinds: bagItem[] = [];
  states: bagItem[] = [];
  sizes: bagItem[] = [];
  /** A worn piece, and a slot that waits for one. */
  worn: EquipmentItem[] = [];
  money: AssetComp[] = [];
  costs: AssetComp[] = [];
  parts: AssetAddComp[] = [];
  material: AwardLabelCell | null = null;
  line: CommonIconLabelComp | null = null;
  draw: ConsumeBtn | null = null;
  own: AttrComp[] = [];
  rows: AttrCell[] = [];
  growth: AttrHaveNextCell[] = [];

  protected override start(): void {
    this.fillCells();
    this.fillAmounts();
    this.fillAttributes();
  }

  private fillCells(): void {
    this.grades.forEach((cell, i) => {
      // Steps through nine consecutive kind numbers beginning with the helmet, while quality keeps
      // rising: cell 8 has the ninth kind in quality 9, and cell 9 is a helmet again in quality
      // 10.
      const kind = ItemType.itHelmet + (i % 9);
      cell.initForBag(ownItem(firstOf(kind), kind, { quality: i + 1 }), true, BagItemType.depot);
    });
    this.kinds.forEach((cell, i) => {
      // One cell per entry of KINDS; an extra cell would find no entry and throw here.
      const [kind, item] = KINDS[i]!;
      cell.initForBag(ownItem(firstOf(kind), kind, item), true, BagItemType.normal, true);
    });
    const reward = (count: number): VoItemData => GlobalFunc.parseItem(0, Prop.Coin, count)!;
    // Both groups share one running index, so the amounts grow by a digit from cell to cell: 1,
    // 10, 100. With five states the first of the sizes shows 100,000.
    for (const [i, cell] of [...this.states, ...this.sizes].entries()) cell.initForShow(reward(10 ** i), true);
    // Names the cells by position. Their marks are set after initForShow has given them an item.
    const [ticked, framed, owned, locked, marked] = this.states;
    ticked?.SetSelected(true);
    // The kind of selection is chosen before the cell is selected, so that selecting it already
    // uses the frame.
    framed?.setSelectType(2);
    framed?.SetSelected(true);
    if (owned) owned.isGetActive = true;
    if (locked) locked.lockStatus = true;
    marked?.showPrimeTag(true);
    // The same relic as in KINDS apart from its strong value, which is left out here.
    const relic = ownItem(firstOf(ItemType.itRelic1), ItemType.itRelic1, { quality: 7, refined_exp: 5 });
    this.worn[0]?.UpdateItem(relic);
    this.worn[0]?.setEquiped(true);
    // No item means an empty slot; the helmet's shadow then tells what belongs there.
    this.worn[1]?.UpdateItem(null);
    this.worn[1]?.setShadowType(ItemType.itHelmet, true);
  }

  private fillAmounts(): void {
    // Coins and the like are told apart by type alone, so their id is 0; real items further down
    // carry an id.
    const price = (type: number, count: number) => ({ id: 0, type, count });
    // The first amount is the one with showAll false, the others have it true.
    [Prop.Doamin, Prop.StarCoin, Prop.Coin].forEach((type, i) =>
      this.money[i]?.setData(price(type, 0), { ...OWNED, showAll: i > 0 }),
    );
    // The button is an optional part of the widget, so it is checked before its node is switched
    // on.
    if (this.money[0]?.btnAdd) this.money[0].btnAdd.node.active = true;
    this.costs[0]?.setData(price(Prop.Coin, 25_000));
    this.costs[1]?.setData(price(Prop.StarCoin, 5_000));
    // Used twice below, as a part and as a material, so both show the same item.
    const potion = firstOf(ItemType.itEventItem);
    this.parts[0]?.initData(0, 3);
    this.parts[1]?.initData(potion, 3, 3);
    this.material?.setData({ id: potion, type: Prop.Item, count: 10 });
    this.line?.setIcon('coin');
    this.line?.setText('+1,250');
    this.draw?.initByVo(GlobalFunc.parseItem(0, Prop.StarCoin, 280));
  }

  private fillAttributes(): void {
    [Prop.CREATURE_ATTACK, Prop.CREATURE_MAXHP].forEach((property, i) => this.own[i]?.initAttrPropId(property));
    const attrs = [
      { type: Attr.aAttackAdd, value: 1240, nextValue: 1310 },
      { type: Attr.aDamagePower, value: 1250, nextValue: 1300 },
      { type: Attr.aMaxHpAdd, value: 15_800, nextValue: 16_900 },
    ];
    // One set of values feeds both lists. The plain rows get the record as it is, the growth rows
    // a copy with isShowNext, which is false for the third.
    attrs.forEach((attr, i) => {
      this.rows[i]?.UpdateItem(attr);
      this.growth[i]?.UpdateItem({ ...attr, isShowNext: i < 2 }, i);
    });
  }
}
