import type { Graphics } from '../../../../engine/components/Graphics';
import { Component } from '../../../../engine/node/Component';
import type { Point } from '../../../../engine/node/space';
import { tween } from '../../../../engine/tween/Tween';
import { MapManager } from '../../../map/MapManager';
import type { HeroArrowCom as Arrow } from '../../base/attachments';
import type { Unit } from '../../base/Unit';
import { angleOf } from '../../base/UnitBody';
import { NpcManager } from '../../npc/NpcManager';

/** Closer than this, the player sees for himself. */
const NEAR_UNIT = 200;
const NEAR_PLACE = 300;

const RIM = 0x37213f;
const RIM_WIDTH = 7;
const GOLD = 0xffc93f;
/** Beside the hero's feet, to the right. The dent comes first: from there, all corners are seen. */
const HEAD: readonly Point[] = [
  { x: 72, y: 0 },
  { x: 62, y: 17 },
  { x: 98, y: 0 },
  { x: 62, y: -17 },
];

/** It beckons: away from the feet and back. */
const [OUT, OUT_SECONDS] = [1.15, 0.4];

const isFar = (a: Point, b: Point, near: number): boolean => Math.hypot(a.x - b.x, a.y - b.y) > near;

/** At the feet of the player's hero: points to whom or where he should go. A unit comes before a townsperson, he before a place. */
export class HeroArrowCom extends Component implements Arrow {
  arrow!: Graphics;

  private unit: Unit | null = null;
  private handler = '';
  private npcId = 0;
  private place: Point | null = null;

  protected override onLoad(): void {
    this.arrow.line([...HEAD, HEAD[0]!], RIM_WIDTH, RIM);
    for (const { x, y } of HEAD) this.arrow.circle(x, y, RIM_WIDTH / 2, RIM);
    this.arrow.fill(HEAD, GOLD);
    tween(this.arrow.node)
      .forever((way) => way.to(OUT_SECONDS, { scale: OUT }, 'sineOut').to(OUT_SECONDS, { scale: 1 }, 'sineIn'))
      .start();
  }

  setUnit(unit: Unit): void {
    this.unit = unit;
  }

  activeHandler(handler: string): void {
    this.handler = handler;
    this.show();
  }
  /** 0 for nobody. */
  activeNpc(npcId: number): void {
    this.npcId = npcId;
    this.place = null;
    this.show();
  }
  /** In place of all others. */
  activePoint({ x, y }: Point): void {
    this.clear();
    this.place = { x, y };
    this.show();
  }
  clearPoint(): void {
    this.place = null;
  }
  clear(): void {
    this.handler = '';
    this.npcId = 0;
    this.place = null;
    this.node.active = false;
  }

  private show(): void {
    this.node.active = true;
    this.update();
  }

  protected override update(): void {
    if (!this.unit?.isValidUnit()) return;
    const { x, y } = this.unit.node;
    const target = this.findTarget(this.unit);
    this.arrow.node.active = !!target;
    if (target) this.arrow.node.angle = angleOf({ x: target.x - x, y: target.y - y });
  }

  private findTarget(unit: Unit): Point | null {
    const wanted = this.handler ? MapManager.curMap?.getEntityByHandle(this.handler) : null;
    if (wanted && !wanted.isDie() && isFar(wanted.node, unit.node, NEAR_UNIT)) return wanted.node;
    const { instance } = NpcManager;
    const npc = this.npcId > 0 && instance.isActiveTaskNpc(this.npcId) ? instance.getTaskNpc(this.npcId) : null;
    if (npc?.isValid && isFar(npc.node, unit.node, NEAR_UNIT)) return npc.node;
    return this.place && unit.isNavMove() && isFar(this.place, unit.node, NEAR_PLACE) ? this.place : null;
  }

  protected override lateUpdate(): void {
    if (this.unit?.isValidUnit()) this.node.setPosition(this.unit.node.x, this.unit.node.y);
  }
}
