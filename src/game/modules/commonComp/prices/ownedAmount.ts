import { App } from '../../../../App';
import { dynEvent, GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import type { VoItemData } from '../../bag/model/VoItemData';

/** Currencies that can be free or bound. Prices take both. */
const TWINS: readonly (readonly [free: Prop, bound: Prop])[] = [
  [Prop.Coin, Prop.BindCoin],
  [Prop.Doamin, Prop.BindDomain],
  [Prop.StarCoin, Prop.BindStarCoin],
  [Prop.sparkExpeditionEnergy, Prop.Spark_Energy],
];

/** The other form of a currency; 0 if it has none. */
const twinOf = (type: number): number =>
  TWINS.find((pair) => pair.includes(type))?.find((currency) => currency !== type) ?? 0;

/** How much the player has of it. Null for a currency before there is a hero. */
export function ownedAmount({ id, type, itemType }: VoItemData, withTwin = false): number | null {
  if (id > 0) return App.UserController.bagInfo.getThingNumByItemId(StdItemType.getBagType(itemType), id);
  const hero = App.acModel;
  const twin = withTwin && twinOf(type);
  return hero && hero.getPropValueAsNumber(type) + (twin ? hero.getPropValueAsNumber(twin) : 0);
}

/** Tells a widget when the player gains or loses what it shows. */
export class AmountWatch {
  private id = 0;

  constructor(private readonly changed: () => void) {}

  start({ id, type }: VoItemData, withTwin = false): void {
    this.stop();
    this.id = id;
    const bus = App.EventManager;
    if (id > 0) {
      bus.on(GameEvent.ITEM_ADD, this.onItem, this);
      bus.on(GameEvent.ITEM_DEL, this.onItem, this);
      bus.on(GameEvent.ITEM_UPDATE, this.onItem, this);
    } else if (type > 0) {
      for (const property of [type, withTwin ? twinOf(type) : 0])
        if (property) bus.on(dynEvent(GameEvent.ACMODEL_PROP, property), this.onProperty, this);
    }
  }

  stop(): void {
    App.EventManager.targetOff(this);
  }

  private onItem(item: VoItemData | null): void {
    if (item?.id === this.id) this.changed();
  }

  /** The event tells of every unit on the map. */
  private onProperty(handle: string): void {
    if (handle === App.acModel?.handler) this.changed();
  }
}
