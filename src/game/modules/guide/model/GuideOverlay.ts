import type { CFG_GuideEx } from '../../../../config/newCfg/core/CFG_GuideEx';

/** How the player answers a step of a guide. */
export enum GuideType {
  /** He taps what is pointed at. */
  Force = 1,
  /** The same, but he may leave the guide. */
  SemiForce,
  /** Nothing is forbidden; the step ends when what it points at is gone. */
  Free,
  DragBegin,
  DragEnd,
  /** Free, and the arrow at the hero's feet shows the nearest monster. */
  FreeRole,
  /** The next thing that he drops somewhere ends it. */
  ForceDrag,
  /** Free, about an empty cell of the campaign. */
  Campaign,
}

/** What the manager asks of the screen that shows its steps. */
export interface GuideOverlay {
  readonly isValid: boolean;
  /** Nothing can be touched while a step is prepared. */
  showBlockClick(isBlocked: boolean): void;
  /** False if the targets aren't there. */
  setTarget(step: CFG_GuideEx, targets: readonly string[], type: GuideType): boolean;
  showStep(step: CFG_GuideEx, type: GuideType): void;
  show(): void;
  hide(): void;
}
