/*
 * Turns a shop row into a cell with goods, name, remaining purchases and a price button, and sends
 * the order when that button is pressed. UpdateItem takes the first entry of the row's goods and
 * price and derives the limit text, the sold-out mark and the button's visibility from one call of
 * waresLeft. A press leads to buy, which works on the row in mData, so UpdateItem must have run
 * before.
 */
import { gameProto } from '#proto';
import type { CFG_StoreItem } from '../../../../config/autoCFG/ConfigInterface';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { GlobalFunc, TIPS_TYPE } from '../../../../manager/GlobalFunc';
import { ItemBase } from '../../../component/base/ItemBase';
import type { QualityLabel } from '../../../component/texts/QualityLabel';
import { ActorDataStrategyFactory } from '../../../data/ActorDataStrategyFactory';
import { Store4 } from '../../../net/protocol/Store4';
import type { bagItem } from '../../commonComp/bagItem';
import { type ConsumeBtn, ConsumeNumber } from '../../commonComp/ConsumeBtn';

const { ADT_StoreBuyRecord } = gameProto.enum_def.ActorDataType;
/**
 * Indexed by limit_type. Type 0 means unlimited in waresLeft, so the first entry is not shown.
 */
const LIMITS = ['', '每日可购：', '每周可购：', '每月可购：', '永久限购：'];

/** How many can still be bought; without a limit there is always one. */
export function waresLeft({ id, idx, limit_type, limit_cnt }: CFG_StoreItem): number {
  // Without a record nothing has been bought yet.
  const bought = ActorDataStrategyFactory.getDataByIdAndIdx(ADT_StoreBuyRecord, id, idx)?.val ?? 0;
  // A limit of 5 with 2 bought gives 3. The result can drop below zero if the record exceeds the
  // limit, so compare it with 0 rather than testing for equality.
  return limit_type && limit_cnt > 0 ? limit_cnt - bought : Number.POSITIVE_INFINITY;
}

/** Something that the pet shop sells. */
export class PetWareCell extends ItemBase<CFG_StoreItem> {
  item!: bagItem;
  nameLab!: QualityLabel;
  limitLab!: Label;
  buyBtn!: ConsumeBtn;
  soldOut!: Node;

  protected override onLoad(): void {
    this.buyBtn.setOnClick(this.buy, this);
  }

  override UpdateItem(ware: CFG_StoreItem, index = 0): void {
    super.UpdateItem(ware, index);
    const [goods] = ware.item;
    const [price] = ware.price;
    const item = goods && GlobalFunc.parseItem(goods.id, goods.type, goods.count);
    if (item) {
      this.item.initForShow(item, true);
      this.nameLab.setName(ware.name, item.getQuality());
    }
    const left = waresLeft(ware);
    // Infinity leaves the text empty, and a negative rest reads as 0.
    this.limitLab.string = Number.isFinite(left) ? `${LIMITS[ware.limit_type] ?? ''}${Math.max(0, left)}` : '';
    this.soldOut.active = left <= 0;
    this.buyBtn.node.active = left > 0;
    if (price && left > 0)
      this.buyBtn.initByVo(GlobalFunc.parseItem(price.id, price.type, price.count), ConsumeNumber.Plain);
  }

  private buy(): void {
    const ware = this.mData!;
    const [price] = ware.price;
    if (!price || !ConditionStd.checkAllMet(ware.buy_condition, true)) return;
    // The order for one piece is handed over as a callback, after the ware's own conditions have
    // passed.
    GlobalFunc.isEnough(price, TIPS_TYPE.matrial, () => Store4.sendBuyStoreItem(ware.id, ware.idx, 1), this);
  }
}
