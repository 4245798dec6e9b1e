import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import type { DataOf, ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { markup } from '../../../../engine/parts/markup';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BaseTip } from '../../../component/base/BaseTip';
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

  /** So that the bar of a boss finds the list that belongs to it. */
  override getViewParams(): string {
    return this.viewData.handle;
  }

  protected override start(): void {
    this.listen(GameEvent.ACTOR_BUFF_CHANGE, (handle) => handle === this.viewData.handle && this.refresh());
    const { buffs } = this;
    if (buffs?.length) this.fit(buffs.length);
    this.refresh();
    const { position, margin, showGid } = this.viewData;
    this.getComponent(BaseTip)!.initPosUD(this.baseNode, margin, position);
    const place = buffs?.findIndex(({ gid }) => gid === showGid) ?? -1;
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
  private refresh(): void {
    const { buffs } = this;
    if (!buffs) return;
    if (!buffs.length) return App.ViewManager.close(this);
    this.list.ShowData(buffs, undefined, { frameLoading: false });
    const [shown] = this.list.GetVisibleItems().values();
    const cell = shown?.getComponent(BuffListCell);
    for (const [i, buff] of buffs.entries()) {
      const height = cell?.heightFor(buff) ?? ROW;
      if (height > ROW) this.list.UpdateItemSize(i, height);
    }
  }
}
