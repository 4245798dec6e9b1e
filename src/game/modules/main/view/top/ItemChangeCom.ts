/*
 * Collects what the player gains from three sources, new items, changed item counts and changed
 * properties, and shows it as notices that rise from below. The handlers sort out what isn't a
 * gain and put the rest into one waiting list. From there update takes the oldest at a steady
 * pace, so a burst of gains is told in order and none is dropped.
 */
import { gameProto } from '#proto';
import { CFG_PropId } from '../../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_Item } from '../../../../../config/newCfg/items/CFG_Item';
import { GlobalFunc } from '../../../../../manager/GlobalFunc';
import { neighbours } from '../../../../../neighbours';
import { BComponent } from '../../../../component/base/BComponent';
import type { ResSprite } from '../../../../component/pictures/ResSprite';
import type { QualityLabel } from '../../../../component/texts/QualityLabel';
import { frameQuality } from '../../../bag/model/itemPictures';
import type { VoItemData } from '../../../bag/model/VoItemData';
import { showPicture } from '../../../commonComp/cells/showItem';
import { NoticeStack } from './NoticeStack';

const { enBag_Depot, enBag_DiamondBoard } = gameProto.enum_def.BagType;
/** What comes there was the player's before: he has put it away, or into his board. */
const OWN_PLACES: readonly number[] = [enBag_Depot, enBag_DiamondBoard];
/**
 * A notice lasts 0.3 + 1.5 + 0.2 = 2 seconds, so at this pace about ten are seen at once, which is
 * the stack's inherited `most`. update doesn't check that limit itself: a shorter pace would go
 * beyond it.
 */
const PACE_SECONDS = 0.2;

interface Gain {
  readonly item: VoItemData;
  readonly amount: number;
}

/** What the player has just got. */
export class ItemChangeCell extends BComponent {
  icon!: ResSprite;
  qualityLab!: QualityLabel;

  setData({ item, amount }: Gain): void {
    showPicture(this.icon, item);
    // Thousands are set apart by commas: 12500 reads X12,500.
    this.qualityLab.setName(`${item.getName()} X${amount.toLocaleString('en-US')}`, frameQuality(item));
  }
}

/** Tells of every thing and every coin that the player gets, one after the other. */
export class ItemChangeCom extends NoticeStack {
  protected override readonly rises = true;
  private readonly waiting: Gain[] = [];
  private rest = 0;

  protected override onLoad(): void {
    this.listen(GameEvent.ITEM_ADD, (item, bag) => item && this.onAdded(item, bag));
    // Tells the difference, not the new total. A loss comes as a negative change, and queue turns
    // it away.
    this.listen(GameEvent.ITEM_UPDATE, (item, _count, change) => item && this.queue(item, change));
    this.listen(GameEvent.MY_ACMODEL_PROP, (id, _value, change) => this.onProperty(id, change));
  }

  private onAdded(item: VoItemData, bag: number): void {
    // A piece of equipment that was just taken off comes back into the bag as an added item, but
    // it isn't a gain.
    const wasWorn = neighbours.EquipmentManager.getLastOffSeries() === item.series;
    if (!OWN_PLACES.includes(bag) && !wasWorn) this.queue(item, item.getCount());
  }
  /** Money and the like. */
  private onProperty(id: number, change: number): void {
    if (!this.initPlayer || !(change > 0)) return;
    if (id === Prop.SparkExpScore && !neighbours.CampaignMgr.showSparkScore) return;
    // Goes from the property to the item that stands for it, whose row gives the look. Where no
    // row is found, nothing is told.
    const row = CFG_Item.getOrNull(CFG_PropId.getOrNull(id)?.item ?? 0);
    const item = row && GlobalFunc.parseItem(row.id, Prop.Item, change, row.showColor, 0);
    if (item) this.queue(item, change);
  }
  private queue(item: VoItemData, amount: number): void {
    if (this.initPlayer && amount > 0) this.waiting.push({ item, amount });
  }

  /** While a draw plays they wait. */
  protected override update(dt: number): void {
    this.rest += dt;
    if (this.rest < PACE_SECONDS) return;
    // Starts from zero instead of carrying the surplus over, so a long frame of 0.5 seconds still
    // brings one notice, not two.
    this.rest = 0;
    const next = neighbours.BagManager.getEquipPop() ? this.waiting.shift() : null;
    // Counted after the shift: of four waiting, this one is shown and 3 are passed on, for which
    // the stack keeps room.
    if (next) this.showNotice(ItemChangeCell, (cell) => cell.setData(next), this.waiting.length);
  }
}
