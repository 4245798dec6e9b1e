/*
 * Shows one monster or pet model under the component's node. `loadMonster` looks the id up in the
 * table, empties and hides the node, waits for the prefab, then places and scales the figure and
 * starts its clip. The figure and its skeleton are kept in two fields, which `playAni` and
 * `playDropAnim` work on, so both do nothing until a model has arrived.
 */
import { CFG_Monster_Int } from '../../../../config/autoCFG/ConfigInterface';
import { UnitAnim } from '../../../../config/GameDefine';
import { Skeleton } from '../../../../engine/components/Skeleton';
import type { Node } from '../../../../engine/node/Node';
import { tween } from '../../../../engine/tween/Tween';
import { BComponent } from '../../../component/base/BComponent';
import { Bundles } from '../../../utils/Bundles';
import { playClip } from './playClip';

type Placement = readonly [x?: number, y?: number, scale?: number];

const DROP_HEIGHT = 200;
const FADE_SECONDS = 0.1;

/** A monster or pet on a screen. */
export class MonsterCom extends BComponent {
  /** As high as it may be, from its feet. Crowns and smoke would reach into what stands above. 0 lets it be. */
  room = 0;
  private figure: Node | null = null;
  private skeleton: Skeleton | null = null;

  /** Of several requests, the model that arrives last stays. */
  async loadMonster(
    id: number,
    [x = 0, y = 0, scale = 1]: Placement = [],
    clip: string = UnitAnim.idle,
    onLoad?: () => void,
    onMissing?: () => void,
  ): Promise<void> {
    this.node.active = true;
    const row = CFG_Monster_Int.getOrNull(id);
    if (!row) return onMissing?.();
    // Empties and hides the node for the wait. An id without a row has returned before this, so
    // the model shown until then stays.
    this.clear();
    const path = `${Bundles.MODEL}${row.identity}/${row.identity}_ui`;
    const figure = await this.getPrefabNode(path).catch(() => null);
    // A failed load ends here: neither `onLoad` nor `onMissing` runs, as the latter is only for an
    // id without a row.
    if (!figure) return;
    if (!this.node.isValid) return figure.destroy();
    // An overlapping request may have added its figure during the wait; without this both would
    // stand here.
    this.node.destroyChildren();
    this.node.active = true;
    this.figure = this.node.addChild(figure);
    this.skeleton = figure.find('ske')?.getComponent(Skeleton) ?? null;
    figure.name = 'Monster';
    figure.setPosition(x, y);
    const height = figure.find('Skin')?.height ?? 0;
    // With room 300 and a skin 400 high, scale 1 becomes 0.75, while scale 0.5 gives 200 and
    // stays. Without a `Skin` node the height is 0 and nothing is limited. A scale of 0 counts as
    // 1.
    figure.scale = this.room && height * scale > this.room ? this.room / height : scale || 1;
    this.playAni(clip);
    onLoad?.();
  }

  playAni(clip: string, loop = true): void {
    if (this.skeleton) playClip(this.skeleton, clip, loop);
  }

  /** It falls into place. */
  playDropAnim(seconds = 0.5): void {
    const { figure } = this;
    if (!figure) return;
    // Read before the figure is raised, so that the tween ends where it stood: from y 0 it starts
    // at 200 and sinks back to 0.
    const { y } = figure;
    figure.y += DROP_HEIGHT;
    figure.opacity = 0;
    tween(figure).to(seconds, { y }, 'sineOut').start();
    tween(figure).to(FADE_SECONDS, { opacity: 255 }).start();
  }
  /** It grows into place. */
  playScaleAnim(seconds = 0.5): void {
    this.node.scale = 0.8;
    this.node.opacity = 0;
    tween(this.node).to(seconds, { scale: 1 }).start();
    tween(this.node).to(FADE_SECONDS, { opacity: 255 }).start();
  }

  clear(): void {
    this.figure = this.skeleton = null;
    this.clearAllAssets();
    this.node.destroyChildren();
    this.node.active = false;
  }
}
