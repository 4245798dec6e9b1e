import { CFGGlobalDefine } from '../../../../config/newCfg/core/CFGGlobalDefine';
import { distance } from '../../../../engine/node/space';
import { MapManager } from '../../../map/MapManager';
import type { MyPlayer } from '../../../unit/actor/player/MyPlayer';
import type { Errand } from '../../../unit/fight/fight';
import { NpcManager } from '../../../unit/npc/NpcManager';

const isUnderway = (hero: MyPlayer): boolean => hero.isNavMove() || hero.isPreNavMove();

/** Near enough for what a person, a gate or a building has to offer. */
function isVisiting({ position }: MyPlayer): boolean {
  const { data } = MapManager.curMap ?? {};
  const reach = Number(CFGGlobalDefine.getByKey('building_distance')) || 0;
  const people = data?.listOf('task').filter(({ id }) => NpcManager.instance.isActiveTaskNpc(id)) ?? [];
  return [...people, ...(data?.listOf('building') ?? [])].some((place) => distance(place, position) <= reach);
}

/** How long an errand lasts. Whoever then is beside somebody stays there, unless he has come to fight. */
const LASTS: Readonly<Record<Errand, (hero: MyPlayer) => boolean>> = {
  hunt: isUnderway,
  way: isUnderway,
  teleport: ({ isTransfering }) => isTransfering,
  ride: (hero) => isUnderway(hero) || hero.data.isRide,
  visit: (hero) => isUnderway(hero) || isVisiting(hero),
};

/** A hero who fights by himself lets everybody be as long as his player has sent him on an errand. */
export class Rest {
  private errand: Errand | null = null;
  /** The server was asked to take him there, or to let him ride. */
  private answer: Promise<unknown> | null = null;

  get isOn(): boolean {
    return !!this.errand;
  }

  /** Wherever he's sent on his mount, he stays on it, unless it's to a hunt. */
  begin(errand: Errand): void {
    if (this.errand !== 'ride' || errand === 'hunt') this.errand = errand;
    this.answer = null;
  }
  end(): void {
    this.errand = this.answer = null;
  }

  /** A teleport is over with the scene to which it leads. If nothing comes, it was refused or the line is lost. */
  async awaitAnswer(answer: Promise<unknown>): Promise<void> {
    if (!this.errand) return;
    this.answer = answer;
    const isThere = !!(await answer);
    if (this.answer !== answer) return;
    this.answer = null;
    if (isThere && this.errand === 'teleport') this.errand = null;
  }

  /** Whoever only stands there defends himself. */
  onBitten(): void {
    const hero = MapManager.curMap?.mainPlayer;
    if (this.errand === 'visit' && hero && !isUnderway(hero)) this.errand = null;
  }

  /** Looks whether he's still at it. While a map loads nobody knows. */
  check(): boolean {
    const hero = MapManager.curMap?.mainPlayer;
    if (!this.errand || this.answer || !hero || LASTS[this.errand](hero)) return this.isOn;
    this.errand = this.errand !== 'hunt' && isVisiting(hero) ? 'visit' : null;
    return this.isOn;
  }
}
