/*
 * Draws one boss of the list and reports a tap on it. UpdateItem fills the cell from the boss and
 * his row in the monster table, in one of two looks, alive or down. A tap raises BOSS_CHOSEN from
 * the cell's node with the boss as its data, so the cell needs no knowledge of who listens.
 */
import { CFG_Monster_Int } from '../../../../config/autoCFG/ConfigInterface';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { setEffect } from '../../../../engine/parts/effects';
import { ItemBase } from '../../../component/base/ItemBase';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import type { BossPos } from '../../bossSys/model/BossPos';

/** Tells the map that the player has chosen a boss. */
export const BOSS_CHOSEN = 'bossChosen';
const ALIVE = { name: 0xffffff, level: 0xeed757 };
const DOWN = { name: 0x838790, level: 0x838790 };

/** A boss in the list beside the map. A tap leads to him. */
export class bossBtnCell extends ItemBase<BossPos> {
  Btn!: UIButton;
  head!: ResSprite;
  monNameLab!: Label;
  monLvLab!: Label;
  isDie!: Node;
  isAlive!: Node;

  protected override onLoad(): void {
    // The boss is read at the tap, not when the handler is set, so a cell that has been given
    // another boss reports the new one.
    this.Btn.setOnClick(() => this.node.rise(BOSS_CHOSEN, this.mData));
  }

  override UpdateItem(boss: BossPos, index = 0): void {
    super.UpdateItem(boss, index);
    this.node.name = `bossCell_${boss.bossId}`; // the tutorial points at it
    const row = CFG_Monster_Int.getOrNull(boss.bossId);
    // Without a row the labels and the picture stay as they were.
    if (!row) return;
    const { isDown } = boss;
    const colors = isDown ? DOWN : ALIVE;
    this.monNameLab.string = row.name;
    this.monNameLab.node.color = colors.name;
    this.monLvLab.string = boss.isBigMap ? '' : `${row.level}级`;
    this.monLvLab.node.color = colors.level;
    this.head.setSpriteFrame(Bundles.MONSTER + row.icon);
    // Set both ways, so that a cell whose boss is alive again loses its grey.
    setEffect(this.head.node, { grey: isDown ? 255 : 0 });
    this.isDie.active = isDown;
    this.isAlive.active = !isDown;
  }
}
