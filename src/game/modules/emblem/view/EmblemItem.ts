import { GameEvent } from '../../../../config/GameEvent';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { tween } from '../../../../engine/tween/Tween';
import { NavBtnVir } from '../../../component/lists/navigation/NavBtn';
import type { NavBtnData } from '../../../component/lists/navigation/NavBtnData';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { badgePicture, type EmblemCom } from '../../commonComp/heroes/EmblemCom';
import type { Flash } from '../../commonComp/lights/Flash';
import { EmblemMgr } from '../model/EmblemMgr';
import { emblemLevel, emblemRow, isDayOpen, openingDate } from '../model/levels';

export interface EmblemStep extends NavBtnData {
  readonly level: number;
}

const PRESENT_SIZE = 1.2;
/** The ladder is seen first. */
const UNLOCK_SECONDS = 0.1;
const SWING_DEGREES = 60;
const SWING_SECONDS = 0.1;

/** A step of the ladder. */
export class EmblemItem extends NavBtnVir<EmblemStep> {
  badge!: EmblemCom;
  /** Its shape in the dark, over a badge that is still to come. */
  veil!: ResSprite;
  /** To the steps before and after it: the way, and its light. */
  b1!: Node;
  b2!: Node;
  c1!: Node;
  c2!: Node;
  passed!: Node;
  lock!: Node;
  /** In place of the badge, until its day has come. */
  closed!: Node;
  dateLab!: Label;
  /** Around what is chosen: a badge, or a date. */
  glow!: Node;
  rim!: Node;
  flash!: Flash;

  protected override onLoad(): void {
    this.listen(GameEvent.VIEW_CLOSE, this.unlock);
  }

  override initView(step: EmblemStep): void {
    super.initView(step);
    const { level } = step;
    const row = emblemRow(level)!;
    const held = emblemLevel();
    const isOpen = isDayOpen(row);
    this.badge.setData(level);
    this.badge.node.scale = held === level ? PRESENT_SIZE : 1;
    this.badge.node.active = this.glow.active = isOpen;
    this.veil.setSpriteFrame(badgePicture(row));
    this.b1.active = level > 1;
    this.b2.active = !!emblemRow(level + 1);
    // The way to an emblem whose day hasn't come stays dark.
    const isLit = isOpen && (held === level || EmblemMgr.instance().isUnlock(level + 1));
    this.c1.active = level > 1 && isLit;
    this.c2.active = this.b2.active && held > level && isLit;
    this.passed.active = held > level;
    this.lock.active = this.veil.node.active = held < level && isOpen;
    this.closed.active = this.rim.active = !isOpen;
    this.dateLab.string = `${openingDate(row)}解锁`;
  }

  /** The padlock of the new emblem shakes and springs open, once everything that covers it is gone. */
  private unlock(): void {
    const manager = EmblemMgr.instance();
    if (!this.mData) return;
    this.initView(this.mData);
    const { level } = this.mData;
    if (level !== emblemLevel() || !manager.isUnlock(level) || !manager.takeUnlocking()) return;
    this.scheduleOnce(this.swing, UNLOCK_SECONDS);
  }
  private swing(): void {
    const { lock } = this;
    lock.active = true;
    lock.angle = 0;
    const swing = tween(lock);
    for (const angle of [SWING_DEGREES, -SWING_DEGREES, SWING_DEGREES, -SWING_DEGREES, 0])
      swing.to(SWING_SECONDS, { angle });
    this.trackTween(
      swing
        .call(() => {
          lock.active = false;
          this.flash.play();
        })
        .start(),
    );
  }
}
