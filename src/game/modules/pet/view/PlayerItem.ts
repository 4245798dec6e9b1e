/*
 * Shows a fighter's name, power and hero model, with the power coloured by strength for the
 * opponent alone.
 */
import type { Label } from '../../../../engine/components/Label';
import { BComponent } from '../../../component/base/BComponent';
import type { ActorPropertyModel } from '../../../data/ActorPropertyModel';
import { StringUtils } from '../../../utils/StringUtils';
import type { HeroCom } from '../../commonComp/heroes/HeroCom';
import { showPower } from './power';

/** One of two who are about to fight. */
export class PlayerItem extends BComponent {
  nameLab!: Label;
  powerLab!: Label;
  hero!: HeroCom;

  setData(name: string, attack: number, model: ActorPropertyModel, isSelf: boolean): void {
    // Keeps what stands before the first backslash; a name without one stays whole.
    this.nameLab.string = name.split('\\')[0]!;
    // Measured against himself the player isn't stronger, so showPower would paint an equal number
    // red.
    if (isSelf) this.powerLab.string = StringUtils.formatCurrencyKM(attack, 1);
    else showPower(this.powerLab, attack);
    this.hero.loadHeroActrualy(model);
  }
}
