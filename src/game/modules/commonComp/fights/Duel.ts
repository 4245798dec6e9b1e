/*
 * Fills both sides of a duel from a list of fighters, where the index ties a fighter to his head,
 * name, power and bar. `show` draws everything and ends with `showHealth`, which can also be
 * called alone when only health has changed. The clock is merely given its text here; whoever owns
 * the component starts it.
 */
import type { Label } from '../../../../engine/components/Label';
import type { ProgressBar } from '../../../../engine/components/ProgressBar';
import { BComponent } from '../../../component/base/BComponent';
import type { CustomTimeLab } from '../../../component/numbers/CustomTimeLab';
import type { ActorPropertyModel } from '../../../data/ActorPropertyModel';
import { StringUtils } from '../../../utils/StringUtils';
import type { HeadItem } from '../heroes/HeadItem';

/** Both sides of a fight between two players, and the time that is left. The player's own side comes first. */
export class Duel extends BComponent {
  heads: HeadItem[] = [];
  names: Label[] = [];
  powers: Label[] = [];
  bars: ProgressBar[] = [];
  time!: CustomTimeLab;

  protected override onLoad(): void {
    this.time.setText('$1$');
  }

  show(fighters: readonly (ActorPropertyModel | null)[]): void {
    fighters.forEach((model, side) => {
      // A fighter who isn't there yet leaves his side as it was, and the other side is still
      // drawn.
      if (!model) return;
      this.heads[side]!.setInfoByModel(model);
      this.names[side]!.string = model.pureName;
      this.powers[side]!.string = StringUtils.formatCurrencyKM(model.attack, 2);
    });
    this.showHealth(fighters);
  }

  showHealth(fighters: readonly (ActorPropertyModel | null)[]): void {
    fighters.forEach((model, side) => {
      // A largest health of 0 gives an empty bar instead of a division by zero.
      if (model) this.bars[side]!.value = model.maxHp ? model.hp / model.maxHp : 0;
    });
  }
}
