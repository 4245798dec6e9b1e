import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_GuideEx } from '../../../../config/newCfg/core/CFG_GuideEx';
import type { Node } from '../../../../engine/node/Node';
import { ownBox, type Point, toWorld } from '../../../../engine/node/space';
import { neighbours } from '../../../../neighbours';
import { findTarget } from './findTarget';
import type { GuideMgr } from './GuideMgr';
import { GuideType } from './GuideOverlay';

const middleOf = (node: Node): Point => {
  const { x, y, width, height } = ownBox(node);
  return toWorld(node, { x: x + width / 2, y: y + height / 2 });
};

/** Teaches to move a thing in the bag of the abyss: what to take, and where to lay it. The bag tells what the player does. */
export class GuideDrag {
  /** What is to be dragged, and on what it is to be dropped. */
  private taken: Node | null = null;
  private goal: Node | null = null;
  private hasBegun = false;

  constructor(private readonly guide: GuideMgr) {}

  begin(step: CFG_GuideEx, type: GuideType): void {
    this.clear();
    const target = findTarget(step.view, step.getTargets()[0] ?? '');
    if (type === GuideType.DragBegin) this.taken = target;
    if (type === GuideType.DragEnd) this.goal = target;
  }
  clear(): void {
    this.taken = this.goal = null;
    this.hasBegun = false;
  }

  /** Until it's shown where to lay it: it can't be laid anywhere yet. */
  get isTaking(): boolean {
    return this.hasBegun;
  }
  get isLaying(): boolean {
    return this.guide.currentGuideType === GuideType.DragEnd;
  }

  onTouchStart(cell: Node): void {
    if (this.guide.currentGuideType !== GuideType.DragBegin || cell !== this.taken) return;
    this.hasBegun = true;
    this.guide.advance();
  }

  /** `place` is where the cell was let go, in the world. Any drop ends a guide that isn't about dragging. */
  onDrop(cell: Node, place: Point): void {
    const { guide, goal } = this;
    if (!this.isLaying && guide.currentGuideType !== GuideType.DragBegin) return guide.finish();
    if (!goal) return;
    const { x, y } = middleOf(goal);
    if (Math.hypot(place.x - x, place.y - y) <= 2 * neighbours.BoxBagMgr.gridSize) return guide.advance();
    const before = CFG_GuideEx.getStep(guide.currentGuideId, guide.currentStepIndex - 1);
    if (!before) return;
    App.EventManager.emitEvent(GameEvent.GUIDE_DRAG_RETURN_STEP1, { cell });
    guide.execute(before, 0);
  }

  /** The touch was taken from him, and the cell lies where it was. Only the first step lets him take it again. */
  onTouchLost(): void {
    const { guide, isLaying } = this;
    if (!this.hasBegun && !isLaying) return;
    const first = CFG_GuideEx.getStep(guide.currentGuideId, guide.currentStepIndex - (isLaying ? 1 : 0));
    if (first) guide.execute(first, 0);
  }

  /** Whether a thing lies as it should by its upper left corner, in the world. */
  isAligned(corner: Point): boolean {
    if (!this.goal) return false;
    const half = neighbours.BoxBagMgr.gridSize / 2;
    const { x, y } = middleOf(this.goal);
    return Math.hypot(corner.x - (x - half), corner.y - (y + half)) <= half;
  }
}
