/*
 * Sets out the weapon that the table gives the player's hero, large, with others of its family
 * around it in random order. All is decided once, at the start.
 */
import { App } from '../../../../App';
import { CFG_HeroBaseConfig, CFG_LotterySys } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { BComponent } from '../../../component/base/BComponent';
import { shuffled } from '../../../map/MapHelper';
import { FIREFLIES, type WeaponCom } from '../../commonComp/heroes/WeaponCom';

const OWN_SCALE = 1.5;
/**
 * One for each place around, in the order of others; a seventh place would have no scale.
 */
const SCALES = [0.75, 0.8, 0.75, 1, 0.75, 0.75];

/** The hero's own weapon among others of its family. */
export class WeaponFamily extends BComponent {
  weaponCom!: WeaponCom;
  others: WeaponCom[] = [];

  protected override start(): void {
    const own = CFG_HeroBaseConfig.getOrNull(App.acModel?.getHeroId() ?? 0)?.weapon ?? 0;
    const families = CFG_LotterySys.getOrNull(1)?.weapon_show ?? [];
    // A weapon in no family is surrounded by weapons of all families.
    const family = families.find((ids) => ids.includes(own)) ?? families.flat();
    this.weaponCom.initSp(own, Prop.Item, 1, OWN_SCALE, 0, FIREFLIES);
    const others = shuffled(family.filter((id) => id !== own));
    // With three other weapons only the first three places are filled; further ones stay as they
    // are.
    this.others.slice(0, others.length).forEach((place, i) => {
      const id = others[i]!;
      place.initSp(id, Prop.Item, 1, SCALES[i]!, CFG_Item.getOrNull(id)?.showColor ?? 0, FIREFLIES);
    });
  }
}
