import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import type { DataOf, ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { fromWorld } from '../../../../engine/node/space';
import { windowSize } from '../../../../engine/node/windowSize';
import { markup } from '../../../../engine/parts/markup';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BaseView } from '../../../component/base/BaseView';
import { ItemBase } from '../../../component/base/ItemBase';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { MapManager } from '../../../map/MapManager';
import type { Buff } from '../../../unit/Buff';
import { Bundles } from '../../../utils/Bundles';

type Opening = DataOf<typeof ViewId.BUFF_LIST_VIEW>;

const ROW = 92;
/** What a row has besides its description. */
const NAME = 46;
const SEEN_ROWS = 3;
const GAP = 5;
/** Below the last row. */
const SPARE = 80;
const FRAME = 40;
/** Between the middle of the icon and the panel, and what stays free above it besides the margin. */
const DISTANCE = 40;
/** The pointer's middle lies so far outside the panel, and so far from its corners. */
const POINTER_OUT = 7.5;
const POINTER_IN = 24;
/** Seconds until the list moves to the buff that was tapped. */
const PAUSE = 0.1;

/** What a buff does, in words. */
export class BuffListCell extends ItemBase<Buff> {
  buffIcon!: ResSprite;
  buffName!: Label;
  buffDesc!: RichTextEx;

  override UpdateItem(buff: Buff, index = 0): void {
    super.UpdateItem(buff, index);
    const { name = '', desc = '', icon = '' } = buff.buffCfg ?? {};
    const layers = buff.getBuffOverlay();
    this.buffName.string = layers ? `${name}x${layers}` : name;
    this.buffDesc.string = markup`${desc}`;
    this.node.height = this.heightFor(buff);
    if (icon) this.buffIcon.setSpriteFrame(Bundles.BUFF_CION + icon);
  }
  /** A long description needs a higher row. */
  heightFor({ buffCfg }: Buff): number {
    return Math.max(ROW, NAME + this.buffDesc.heightOf(markup`${buffCfg?.desc ?? ''}`));
  }
}

/** What lies on a unit: all that helps it, or all that doesn't. It opens beside the icon that was tapped. */
export class BuffListView extends BaseView<Opening> {
  list!: VirtualViewList<Buff>;
  baseNode!: Node;
  /** Points down to the icon, or up to it. */
  arrowNode!: Node;

  /** So that the bar of a boss finds the list that belongs to it. */
  override getViewParams(): string {
    return this.viewData.handle;
  }

  protected override start(): void {
    this.listen(GameEvent.ACTOR_BUFF_CHANGE, (handle) => handle === this.viewData.handle && this.refresh());
    const { buffs } = this;
    if (buffs?.length) this.fit(buffs.length);
    this.refresh();
    this.initPos();
    const place = buffs?.findIndex(({ gid }) => gid === this.viewData.showGid) ?? -1;
    if (place >= 0) this.scheduleOnce(() => this.list.ScrollToIndex(place), PAUSE);
  }

  /** Nothing once the unit has left the map. */
  private get buffs(): readonly Buff[] | undefined {
    const { handle, isHeal } = this.viewData;
    const unit = MapManager.curMap?.getEntityByHandle(handle);
    return unit?.data.getBuffArray().filter(({ buffCfg }) => !!buffCfg?.icon && !!buffCfg.isHealBuff === isHeal);
  }
  /** It keeps the size that it opens with. */
  private fit(count: number): void {
    const height = Math.min(SEEN_ROWS, count) * ROW + (count - 1) * GAP + SPARE;
    for (const part of [this.list.node, this.list.view]) part.height = height;
    this.baseNode.height = height + FRAME;
  }
  /** It begins where the icon is, below one in the upper half of the window and above one in the lower half. */
  private initPos(): void {
    const { baseNode, arrowNode, viewData } = this;
    const { position, margin } = viewData;
    const { width, height } = baseNode;
    const icon = fromWorld(this.node, position);
    const isUpper = icon.y > 0;
    const right = windowSize.width / 2 - margin;
    const top = windowSize.height / 2 - margin;
    const x = Math.min(Math.max(icon.x, -right), right - width) + width / 2;
    const bottom = isUpper ? icon.y - DISTANCE - height : icon.y + DISTANCE;
    baseNode.setPosition(x, Math.min(Math.max(bottom, -top), top - DISTANCE - height) + height / 2);
    const corner = width / 2 - POINTER_IN;
    const edge = height / 2 + POINTER_OUT;
    arrowNode.setPosition(Math.min(Math.max(icon.x - x, -corner), corner), isUpper ? edge : -edge);
    arrowNode.angle = isUpper ? 180 : 0;
  }
  private refresh(): void {
    const { buffs } = this;
    if (!buffs) return;
    if (!buffs.length) return App.ViewManager.close(this);
    this.list.ShowData(buffs, { of: this, frameLoading: false });
    const [shown] = this.list.GetVisibleItems().values();
    const cell = shown?.getComponent(BuffListCell);
    for (const [i, buff] of buffs.entries()) {
      const height = cell?.heightFor(buff) ?? ROW;
      if (height > ROW) this.list.UpdateItemSize(i, height);
    }
  }
}
