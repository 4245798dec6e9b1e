import type { CFG_HorseConfigEx } from '../../../../config/newCfg/growth/mounts';
import type { HeroCom } from '../../commonComp/heroes/HeroCom';

/** The player's hero on a mount, which says how large it is and where it stands. */
export function showMount(hero: HeroCom, { id, offset_view: [scale = 1, x = 0, y = 0] }: CFG_HorseConfigEx): void {
  void hero.getHorseModel(id);
  Object.assign(hero.node, { scale, x, y });
}
