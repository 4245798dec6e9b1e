import type { gameProto } from '#proto';
import { App } from '../../App';
import { CFG_StdBuff } from '../../config/autoCFG/ConfigInterface';
import { UnitType } from '../../config/GameDefine';
import { CFG_PropId_Const as Prop } from '../../config/newCfg/core/CFG_PropId_Const';
import { CFG_EquipQualityAttrCfg } from '../../config/newCfg/equipment/CFG_EquipQualityAttrCfg';
import { CFG_Item } from '../../config/newCfg/items/CFG_Item';
import { StdItemType } from '../../config/newCfg/items/StdItemType';
import { guard } from '../../engine/guard';
import type { Markup } from '../../engine/parts/markup';
import { GlobalFunc } from '../../manager/GlobalFunc';
import type { ItemRecord } from '../../manager/global/ItemRecord';
import { neighbours } from '../../neighbours';
import { Int64Utils } from '../utils/Int64Utils';
import { VoUnit } from './VoUnit';

/** Loot on the ground: an item, a currency, or a ball that gives a buff. Times are seconds of the server's clock. */
export class VoDropItem extends VoUnit {
  dropCount = 0;
  ownerId = 0;
  /** Until then only the owner may take it. */
  ownerExpireTime = 0;
  quality = 0;
  expireTime = 0;
  teamId = 0;
  strong = 0;
  isBuff = false;
  buffData: CFG_StdBuff | null = null;
  /** Who dropped it, if the server says so. */
  casterHandler = '0';
  voItem: ItemRecord | null = null;

  init(message: gameProto.s_drop_item_appear_4): void {
    this.parseEntity(message.common);
    this.dropCount = message.count;
    this.type = message.type;
    this.ownerId = message.owner_id;
    this.ownerExpireTime = message.owner_expire;
    this.quality = message.quality;
    this.expireTime = message.expire_time;
    this.teamId = message.team_id;
    this.strong = message.strong;
    this.isBuff = this.type === Prop.Buff;
    this.casterHandler = Int64Utils.getInt64Field(message, 'handle');
    if (this.isBuff) this.buffData = CFG_StdBuff.getOrNull(this.id);
    else {
      const { id, type, dropCount, quality, strong } = this;
      // Money of a kind that the tables lack throws. It lies there all the same, and hides nothing that fell with it.
      this.voItem = guard.run('VoDropItem', () => GlobalFunc.parseItem(id, type, dropCount, quality, strong)) ?? null;
    }
    this.unitType = UnitType.DropItem;
  }

  /** Colour of its beam of light; 0 for none. */
  getQuality(): number {
    if (this.isBuff) return this.quality;
    const row = CFG_Item.getOrNull(this.id);
    if (!row) return 0;
    if (StdItemType.isElementEquip(row.type)) return this.voItem?.itemQuality ?? 0;
    const isArmour = StdItemType.isDefend(row.type) || StdItemType.isGod(row.type);
    return (isArmour && CFG_EquipQualityAttrCfg.getAttrCfg(this.quality)?.color) || row.showColor;
  }

  /** The player's, or his team's. */
  get isOwn(): boolean {
    const player = App.acModel;
    return this.teamId > 0 ? this.teamId === player?.teamId : this.ownerId === player?.roleId;
  }

  getName(): Markup {
    return this.voItem?.getName() ?? '';
  }

  /** Whether there's no room for it. Nothing for a ball, which needs none. */
  getIsFull(): boolean | null {
    return this.voItem && neighbours.BagManager.isFull(StdItemType.getBagType(this.voItem.itemType));
  }
}
