import { App } from '../../../../../App';
import { CFG_PropId } from '../../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../../config/GameEvent';
import type { Node } from '../../../../../engine/node/Node';
import { fromWorld, type Point, toWorld } from '../../../../../engine/node/space';
import { instantiate, type Prefab } from '../../../../../engine/prefab/prefab';
import { RewardAnimation } from '../../../../../manager/views/RewardAnimation';
import { neighbours } from '../../../../../neighbours';
import { BComponent } from '../../../../component/base/BComponent';
import { itemIconPath, shownItem } from '../../../../utils/itemIcon';
import { AssetComp } from '../../../commonComp/AssetComp';

const LOW_SHARE = 0.2;
/** Where it flies if no screen shows how much the player has: up to the title bar, or to the bag, from the upper right corner. */
const BAR = { right: 383, top: 45 };
const BAG = { right: 130, top: 213 };
const FLIGHT = { particleCount: 30, radius: 200, initialScale: 0.3 };

/** Over all screens: warns of low health, and lets money that has come fly to where it is kept. */
export class TopUIView extends BComponent {
  warningNode!: Node;
  warningCompPrefab!: Prefab;
  private isFlying = false;

  protected override onLoad(): void {
    this.listen(GameEvent.MainUI_Update, () => this.showWarning());
    this.listen(GameEvent.MY_ACMODEL_PROP, (id, _value, change) => {
      if (!this.showWarning()) this.checkFlight(id, change);
    });
  }

  /** Whether the hero is nearly dead. */
  private showWarning(): boolean {
    const { hp = 0, maxHp = 0 } = App.acModel ?? {};
    const isLow = hp > 0 && hp <= LOW_SHARE * maxHp;
    const { warningNode } = this;
    if (isLow && !warningNode.children.length) warningNode.addChild(instantiate(this.warningCompPrefab));
    else if (!isLow && warningNode.children.length) warningNode.destroyChildren();
    return isLow;
  }

  /** One at a time is enough. While a draw or a die is in the air, money would give away what comes. */
  private checkFlight(id: number, gain: number): void {
    const least = CFG_PropId.getOrNull(id)?.flyCount ?? 0;
    const item = shownItem(id, 0);
    if (this.isFlying || !neighbours.BagManager.getEquipPop() || !item || least <= 0 || gain < least) return;
    this.isFlying = true;
    const { x, y } = this.placeOf(id);
    RewardAnimation.createAndPlay(itemIconPath(item), this.node, 0, 0, x, y, FLIGHT, () => {
      this.isFlying = false;
    });
  }

  /** The purse on the screen in front, if it has one. */
  private placeOf(id: number): Point {
    const purses = App.LayerManager.getLayer()?.getComponentsInChildren(AssetComp) ?? [];
    const purse = purses.findLast((one) => one.node.activeInHierarchy && one.isPurseOf(id));
    if (purse) return fromWorld(this.node, toWorld(purse.assetIcon?.node ?? purse.node, { x: 0, y: 0 }));
    const { width, height } = this.node;
    const { right, top } = App.ViewManager.hasBaseViewOpen() ? BAR : BAG;
    return { x: width / 2 - right, y: height / 2 - top };
  }
}
