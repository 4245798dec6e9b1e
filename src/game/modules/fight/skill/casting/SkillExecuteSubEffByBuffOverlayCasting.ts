import { framework } from '../../../../../framework/Framework';
import { SkillNCasting } from '../SkillNCasting';

/** Its other effects happen once for so many layers of a buff that the caster has. */
export class SkillExecuteSubEffByBuffOverlayCasting extends SkillNCasting {
  override onCasting(): void {
    const { caster } = this;
    if (caster.isMonster() || caster.isPet()) return;
    const [buff = 0, layers = 0, pause = 0] = this.numbers;
    const held = caster.data.getBuff(buff)?.getBuffOverlay() ?? 0;
    const runs = layers > 0 ? Math.floor(held / layers) : 0;
    const run = (): void => this.createSubEffect(this.subEffects, caster, this.target);
    for (let i = 0; i < runs && !this.isOver; i++) framework.timer.once(i * pause, this, run, null, false);
  }
}
