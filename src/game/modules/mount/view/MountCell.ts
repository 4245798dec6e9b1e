/*
 * Draws one mount of the list. UpdateItem sets what depends on the table row alone, the frame and
 * the picture, and leaves the rest to refresh, which also runs when items, mount data or the worn
 * mount change.
 */
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_HorseConfigEx } from '../../../../config/newCfg/growth/mounts';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { ItemBase } from '../../../component/base/ItemBase';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { StringUtils } from '../../../utils/StringUtils';
import { starFrame, starTier } from '../../commonComp/growth/CollectionStarCell';
import { ownMount, wornMount } from '../model/mounts';

/** A mount in the list. */
export class MountCell extends ItemBase<CFG_HorseConfigEx> {
  bg!: ResSprite;
  imag!: ResSprite;
  /** Its stars and its stage. */
  progress!: Node;
  starBg!: ResSprite;
  starLvLab!: Label;
  lvLab!: Label;
  lock!: Node;
  isUp!: Node;
  redPoint!: Node;

  protected override onLoad(): void {
    this.redrawOn([GameEvent.ITEM_CHANGE, GameEvent.MOUNT_DATA_CHANGE], this.refresh);
    this.listenOwn([Prop.WearRideID], this.refresh);
  }

  override UpdateItem(row: CFG_HorseConfigEx, index = 0): void {
    super.UpdateItem(row, index);
    this.bg.setSpriteFrame(`${Bundles.COMMON}commonDb`, `box_wpg_${StringUtils.getIdStr(row.quality)}`);
    this.imag.setSpriteFrame(Bundles.ITEM + row.headMini);
    this.refresh();
  }

  private refresh(): void {
    const row = this.mData;
    // A change can be reported before the cell has its first row.
    if (!row) return;
    const own = ownMount(row.id);
    this.lock.active = !own;
    this.progress.active = !!own;
    this.isUp.active = wornMount() === row.id;
    // One dot stands for both ways to improve, by star or by level.
    this.redPoint.active = CFG_HorseConfigEx.checkRedPoint1(row.id) || CFG_HorseConfigEx.checkRedPoint2(row.id);
    // The stars and the stage can keep old values here, because progress, which holds them, has
    // just been hidden.
    if (!own) return;
    this.starBg.setSpriteFrame(Bundles.SKILL_IMGS, starFrame(starTier(own.lv)));
    this.starLvLab.string = `${own.lv}`;
    // Only the stage is written: a mount at stage 2, level 20 shows 2阶.
    this.lvLab.string = `${own.stage}阶`;
  }
}
