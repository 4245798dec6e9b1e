/*
 * Joins the guide to the rest of the program: it declares what neighbours may use of the manager,
 * answers three conditions about guides, and names what to do when state is to be forgotten.
 */
import { gameProto } from '#proto';
import type { Feature } from '../../Feature';
import { GuideData } from './model/GuideData';
import { GuideMgr } from './model/GuideMgr';

declare module '../../../neighbours' {
  interface Neighbours {
    GuideMgr: {
      readonly currentGuideId: number;
      /** It leads to a boss. */
      readonly isMonsterGuide: boolean;
      canMove(): boolean;
      update(dt: number): void;
    };
  }
}

const { ActorCondition } = gameProto.enum_def;
/**
 * With value 1 the hit condition is met if a hit is recorded, with another value if none is.
 */
const RECORDED = 1;

/** The tutorial. */
export const guide = {
  managers: { GuideMgr: () => GuideMgr.instance },
  conditions: {
    met: {
      [ActorCondition.emAC_TriggerToGuide]: ({ value }) => GuideData.instance.isTriggerToGuide === value,
      // A condition without a value asks about guide 0.
      [ActorCondition.emAC_NotFinishGuide]: ({ value = 0 }) => !GuideMgr.instance.isGuideFinished(value),
      // Whether the player has hurt somebody in that step.
      [ActorCondition.emAC_AbyssFirstHit]: ({ value, values: [guideId = 0, step = 0] = [] }) =>
        GuideMgr.instance.getClickRecord(guideId, step) === (value === RECORDED),
    },
  },
  forgets: {
    'GuideMgr.forceFinish': () => GuideMgr.instance.forceFinish(),
    'GuideMgr.destroy': (isGate) => {
      // The manager is destroyed in either case, but the click records survive when isGate is set.
      GuideMgr.instance.destroy();
      if (!isGate) GuideMgr.instance.clearRecords();
    },
  },
} satisfies Feature;
