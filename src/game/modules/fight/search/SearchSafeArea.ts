import type { CFG_SkillEffect } from '../../../../config/newCfg/skills/CFG_SkillEffect';
import type { Point } from '../../../../engine/node/space';
import { SearchSafeAreaType } from '../../../skill/SkillEnums';

type Configured = NonNullable<CFG_SkillEffect['safe_area']>;

/** How the tables write it. */
const QUADRANTS = 1;
const PLACED = 2;
const SENT = 3;

/** The part of a warning on the ground in which nobody is hurt. Places are measured from the warning's own. */
export class SearchSafeArea {
  readonly type?: SearchSafeAreaType;
  readonly centerPos: Point = { x: 0, y: 0 };
  readonly radius: number = 0;
  readonly width: number = 0;
  readonly height: number = 0;
  /** 1 upper right, 2 upper left, 3 lower left, 4 lower right. */
  readonly safeQuadrants: readonly number[] = [];
  readonly safeAreaBg: string;

  /** `centre` is the place that the server has chosen for this cast. */
  constructor({ type, params, bg }: Configured, centre?: Point | null) {
    this.safeAreaBg = bg;
    if (type === QUADRANTS) {
      this.type = SearchSafeAreaType.MultiRect;
      this.safeQuadrants = params;
      return;
    }
    if (type !== PLACED && type !== SENT) return;
    const [x = 0, y = 0, ...placed] = params;
    const [size = 0, height = 0] = type === PLACED ? placed : params;
    this.centerPos = type === PLACED ? { x, y } : (centre ?? this.centerPos);
    this.type = height ? SearchSafeAreaType.Rect : SearchSafeAreaType.Circle;
    if (height) [this.width, this.height] = [size, height];
    else this.radius = size;
  }
}
