/*
 * Keeps a row of pooled icons in step with the buffs last handed over. An update stores its data,
 * and a refresh compares that with the icons present: it gives back those no longer needed, adds
 * missing ones at the end and fills them all from their buffs. Data that comes before the
 * component has loaded waits for onLoad. A tap on an icon opens the view that lists the buffs,
 * with the icon's place in the world.
 */
import { App } from '../../../App';
import { ViewId } from '../../../config/ViewConst';
import type { ScrollView } from '../../../engine/components/ScrollView';
import { Component } from '../../../engine/node/Component';
import type { Node } from '../../../engine/node/Node';
import { type Point, toWorld } from '../../../engine/node/space';
import type { Prefab } from '../../../engine/prefab/prefab';
import { listen } from '../../../engine/touch/listen';
import type { Buff } from '../Buff';
import { BuffIconNodePoolManager } from './BuffIconNodePoolManager';
import { UnitBuffIcon } from './UnitBuffIcon';

declare module '../../../config/ViewConst' {
  interface ViewData {
    [ViewId.BUFF_LIST_VIEW]: BuffListData;
  }
}
interface BuffListData {
  readonly isHeal: boolean;
  readonly margin: number;
  /** In the world. */
  readonly position: Point;
  readonly showGid: number;
  /** Of the unit. */
  readonly handle: string;
}

const VIEW_MARGIN = 100;
const ROW_HEIGHT = 40;
const IN_ROW = 3;
const MOST_ROWS = 4;

/** A row of icons for the buffs of a unit. An icon keeps its place while its buff lasts. */
export class UnitBuffIconList extends Component {
  /** Lines the icons up. */
  buffLayout!: Node;
  buffPrefab!: Prefab;
  /** Where many are shown: it grows with them, up to four rows. */
  scrollView: ScrollView | null = null;

  /** By buff, in the order in which they came. */
  private readonly icons = new Map<number, Node>();
  private buffs: readonly Buff[] = [];
  private isReady = false;
  private canTap = false;
  private handle = '';

  protected override onLoad(): void {
    this.isReady = true;
    this.refresh();
  }
  protected override onDestroy(): void {
    for (const gid of this.icons.keys()) this.remove(gid);
  }

  /** Of the buffs that have a picture, the first `limit`. */
  updateBuffList(buffs: readonly Buff[], setOnClick = false, handle = '', limit: number | null = null): void {
    // Null and 0 both mean no limit. Buffs that have ended still count towards it, since refresh
    // drops them only after this cut.
    this.buffs = buffs.filter(({ buffCfg }) => buffCfg?.icon).slice(0, limit || undefined);
    this.canTap = setOnClick;
    this.handle = handle;
    if (this.isReady) this.refresh();
  }

  private refresh(): void {
    const live = this.buffs.filter((buff) => !buff.isEnd());
    // A Map allows the current key to be deleted while its keys are walked. Giving icons back
    // first leaves them free for the additions below.
    for (const gid of this.icons.keys()) if (!live.some((buff) => buff.gid === gid)) this.remove(gid);
    // An icon that stays is filled again too, as the Buff object for its gid may be a new one with
    // another overlay or end.
    for (const buff of live) (this.icons.get(buff.gid) ?? this.add(buff.gid)).getComponent(UnitBuffIcon)?.setData(buff);
    this.fitScrollView();
  }
  private add(gid: number): Node {
    const icon = BuffIconNodePoolManager.instance.getNode(this.buffPrefab);
    this.buffLayout.addChild(icon);
    if (this.canTap) listen(icon, 'end', () => this.onClickBuffIcon(icon), { target: this });
    this.icons.set(gid, icon);
    return icon;
  }
  private remove(gid: number): void {
    const icon = this.icons.get(gid)!;
    // The icon may serve elsewhere after the pool takes it, so this list's tap listener must not
    // stay on it.
    icon.offTarget(this);
    BuffIconNodePoolManager.instance.putNode(icon);
    this.icons.delete(gid);
  }

  private fitScrollView(): void {
    const { scrollView, icons } = this;
    if (!scrollView || !icons.size) return;
    // 7 icons make 3 rows and a height of 120; 13 would make 5 rows but are held to 4, which gives
    // 160.
    scrollView.node.height = ROW_HEIGHT * Math.min(MOST_ROWS, Math.ceil(icons.size / IN_ROW));
    // This runs later, when the view may already be destroyed, hence the check.
    this.scheduleOnce(() => scrollView.isValid && scrollView.scrollToShare(1));
  }

  private onClickBuffIcon(icon: Node): void {
    // Read at the tap, so that the view gets the buff set last and not the one present when the
    // listener was added.
    const buff = icon.getComponent(UnitBuffIcon)?.buffInfo;
    if (!buff) return;
    const data = {
      isHeal: !!buff.buffCfg?.isHealBuff,
      margin: VIEW_MARGIN,
      position: toWorld(icon, { x: 0, y: 0 }),
      showGid: buff.gid,
      handle: this.handle,
    };
    App.ViewManager.show(ViewId.BUFF_LIST_VIEW, data, { layer: App.gameScene?.tipsContiner });
  }
}
