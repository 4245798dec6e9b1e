/*
 * Turns one table cell into one visible model. `setData` lets `show` pick the component for the
 * kind and start its loading, then goes through all the components, leaves just that one active,
 * and gives each the cell's position and scale. The components are handed in from outside, and
 * `weaponNode` may be absent.
 */
import { CFG_DressUp, CFG_PetConfig } from '../../../../config/autoCFG/ConfigInterface';
import { BComponent } from '../../../component/base/BComponent';
import type { HangingCom, TitleCom, WeaponModelCom } from './dressUpModels';
import type { HeroCom } from './HeroCom';
import type { MonsterCom } from './MonsterCom';

/** How tables say which model to show: kind, id, scale, place. */
type ModelCell = readonly [kind: number, id: number, scaleX: number, scaleY: number, x: number, y: number];

/**
 * The numbers are those in the first place of a cell, counted up from 1, so a new kind belongs at
 * the end: one put in between would shift those after it.
 */
enum MODEL_TYPES {
  DRESSUP = 1,
  DRESSUP_WITH_WEAPON,
  HORSE,
  PET,
  HANGING,
  TITLE,
  WEAPON,
}
/**
 * The `show_tag` of a title that is a plain picture; with any other value it moves.
 */
const STILL = 2;

/** Any of the models that rewards and offers show. */
export class NormalModelCom extends BComponent {
  heroCom!: HeroCom;
  monsterCom!: MonsterCom;
  titleCom!: TitleCom;
  hangingCom!: HangingCom;
  weaponNode: WeaponModelCom | null = null;

  setData(cell: ModelCell | null | undefined): void {
    // Without a cell, whatever is shown stays as it is.
    if (!cell) return;
    const [kind, id, scaleX, scaleY, x, y] = cell;
    const shown = this.show(kind, id);
    if (shown !== this.monsterCom) this.monsterCom.clear(); // one on its way would show itself
    for (const part of [this.heroCom, this.monsterCom, this.titleCom, this.hangingCom, this.weaponNode]) {
      if (!part) continue;
      // Has to come after `show`: `loadMonster` hides its node while it waits, and this turns it
      // on again. If `shown` is null, for an unknown kind or a missing `weaponNode`, all are
      // hidden.
      part.node.active = part === shown;
      part.node.setPosition(x, y);
      part.node.scaleX = scaleX;
      part.node.scaleY = scaleY;
    }
  }

  private show(kind: MODEL_TYPES, id: number): BComponent | null {
    const { heroCom, monsterCom, titleCom, hangingCom, weaponNode } = this;
    switch (kind) {
      case MODEL_TYPES.DRESSUP:
        heroCom.getDressHeroModel(id);
        return heroCom;
      case MODEL_TYPES.DRESSUP_WITH_WEAPON:
        void heroCom.showDressHeroModelWithWeapon(id);
        return heroCom;
      case MODEL_TYPES.HORSE:
        void heroCom.getHorseModel(id);
        return heroCom;
      case MODEL_TYPES.PET: {
        const pet = CFG_PetConfig.getOrNull(id);
        if (pet) void monsterCom.loadMonster(pet.battle_id);
        return monsterCom;
      }
      case MODEL_TYPES.TITLE: {
        const title = CFG_DressUp.getOrNull(id);
        // A title without a row gives model 0, which clears the title.
        titleCom.initSp(title?.model ?? 0, title?.show_tag !== STILL);
        return titleCom;
      }
      case MODEL_TYPES.HANGING:
        hangingCom.initSp(id);
        return hangingCom;
      case MODEL_TYPES.WEAPON:
        void weaponNode?.initSp(id);
        return weaponNode;
      default:
        return null;
    }
  }
}
