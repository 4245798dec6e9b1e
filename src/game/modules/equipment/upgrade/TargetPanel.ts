import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { ViewId } from '../../../../config/ViewConst';
import type { Node } from '../../../../engine/node/Node';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { EquipmentData } from '../model/EquipmentData';
import type { StrengthViewType } from '../model/upgradeKinds';
import type { MaterialGrid } from './MaterialGrid';

/** What a page asks of the player before anything can be done. */
export interface Question {
  readonly kind: StrengthViewType;
  readonly title: string;
}

/** A page on which the player first chooses a piece, and then what is used up for it. */
export abstract class TargetPanel extends BComponent {
  btnAdd!: UIButton;
  btnChange!: UIButton;
  materials!: MaterialGrid;
  /** What is there with a piece, and what without one. */
  details!: Node;
  prompt!: Node;
  /** On the button that asks for a piece: one of them waits. */
  dot!: Node;
  protected target: EquipmentData | null = null;
  protected abstract readonly question: Question;

  protected override onLoad(): void {
    this.btnAdd.setOnClick(() => this.ask(), this);
    this.btnChange.setOnClick(() => this.ask(), this);
    this.listen(GameEvent.SELECT_EQUIPMENT_FINISH, ({ data, viewType }) => {
      if (viewType === this.question.kind) this.setTarget(data as EquipmentData);
    });
  }

  protected override start(): void {
    this.setTarget(null);
  }
  /** The page forgets the piece as often as it is shown. */
  protected override onEnable(): void {
    if (this.life.started) this.setTarget(null);
  }

  /** Pieces among which he may choose. */
  protected abstract candidates(): readonly EquipmentData[];
  protected abstract draw(target: EquipmentData): void;
  /** Whether something can be done to any of them. */
  protected hasWork(): boolean {
    return false;
  }

  protected setTarget(target: EquipmentData | null): void {
    this.target = target;
    this.details.active = !!target;
    this.prompt.active = !target;
    this.dot.active = !target && this.hasWork();
    this.materials.unmarkAll();
    if (target) this.draw(target);
  }

  /** Something about pieces has changed. */
  protected redraw(): void {
    if (this.target && this.node.activeInHierarchy) this.draw(this.target);
  }

  private ask(): void {
    const { kind: viewType, title } = this.question;
    const choice = { viewType, title, dataList: this.candidates(), selectData: this.target };
    App.ViewManager.show(ViewId.SELECT_WEAPON_VIEW, choice);
  }
}

/** By several numbers, one after the other. Those that count downwards are negative. */
export const by =
  <Item>(...numbers: readonly ((item: Item) => number)[]) =>
  (a: Item, b: Item): number => {
    for (const number of numbers) if (number(a) !== number(b)) return number(a) - number(b);
    return 0;
  };
