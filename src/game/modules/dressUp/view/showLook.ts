/*
 * Chooses the HeroCom method that suits the kind of look, without waiting for the model.
 */
import type { CFG_DressUpEx } from '../../../../config/newCfg/growth/CFG_DressUpEx';
import type { HeroCom } from '../../commonComp/heroes/HeroCom';
import { DressUpKind, kindOf } from '../model/looks';

/** Clothes on their own hero, everything else on the player's. */
export function showLook(hero: HeroCom, look: CFG_DressUpEx): void {
  const { id, model, show_tag } = look;
  const kind = kindOf(look);
  // Costumes and weapons are passed by the id of the look, titles and hangings by its model.
  if (kind === DressUpKind.Hero) hero.getDressHeroModel(id);
  else if (kind === DressUpKind.Weapon) void hero.showDressHeroModelWithWeapon(id);
  else if (kind === DressUpKind.Title) void hero.showDressHeroModelWithTitle(model, show_tag);
  else void hero.showDressHeroModel(model);
}
