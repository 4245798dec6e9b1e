import { CFG_Monster_Int } from '../../../../config/autoCFG/ConfigInterface';
import type { Label } from '../../../../engine/components/Label';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import { BComponent } from '../../../component/base/BComponent';
import type { CustomTimeLab } from '../../../component/numbers/CustomTimeLab';
import { Bundles } from '../../../utils/Bundles';
import { show } from '../cells/cellParts';
import type { MonsterFace } from './MonsterFace';

export interface Boss {
  /** Id of the monster's row. */
  readonly monster: number;
  /** Milliseconds until it is there again. */
  readonly backIn?: number;
  readonly isChosen?: boolean;
  readonly hasDot?: boolean;
}

const [GONE, THERE] = [`${Bundles.BOSS_SYS}bossSys/bg_sl_004`, `${Bundles.KIT}/btn_common_051`];

/** A boss as a card or in a list: who it is, and whether it stands or how long it is still gone. */
export class BossCard extends BComponent {
  frame!: Sprite;
  /** Of the frame; "-selected" belongs to the chosen one. */
  frameName = 'panel-card';
  face!: MonsterFace;
  /** In lists only the time tells that the boss is gone. */
  greysFace = true;
  nameLab!: Label;
  /** Below the name. */
  plate: Sprite | null = null;
  levelLab!: Label;
  /** One of the two is shown. */
  gone!: Node;
  alive: Node | null = null;
  time!: CustomTimeLab;
  dot: Node | null = null;
  private monster = 0;

  protected override onLoad(): void {
    this.time.node.on('complete', () => this.setBack(0), this);
  }

  show({ monster, backIn = 0, isChosen = false, hasDot = false }: Boss): void {
    const row = CFG_Monster_Int.getOrNull(monster);
    this.monster = monster;
    this.frame.picture = `${Bundles.KIT}/${this.frameName}${isChosen ? '-selected' : ''}`;
    this.nameLab.string = row?.name ?? '';
    this.levelLab.string = row ? `${row.level}级` : '';
    this.setBack(backIn);
    show(this.dot, hasDot);
  }

  private setBack(ms: number): void {
    this.face.show(this.monster, this.greysFace && ms > 0);
    if (this.plate) this.plate.picture = ms > 0 ? GONE : THERE;
    this.gone.active = ms > 0;
    show(this.alive, ms <= 0);
    if (ms > 0) this.time.startMs(ms);
  }
}
