/*
 * Plays a talk from the lines and speakers in its view data. Every tap goes to onClickNext, which
 * shows the next line through say, and after the last one hands in or accepts the task and closes
 * the view. say also picks the figure: the player's own hero is drawn by heroCom, while others are
 * loaded as prefabs into conModel. Since loading takes time, speaker remembers who is talking now,
 * and late figures are compared with it.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_SceneNpc_Int } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_AchieveEx } from '../../../../config/newCfg/tasks/CFG_AchieveEx';
import { CFG_QuestEX } from '../../../../config/newCfg/tasks/CFG_QuestEX';
import type { Label } from '../../../../engine/components/Label';
import { Skeleton } from '../../../../engine/components/Skeleton';
import type { Node } from '../../../../engine/node/Node';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import { Achieve6 } from '../../../net/protocol/Achieve6';
import { Bundles } from '../../../utils/Bundles';
import type { HeroCom } from '../../commonComp/heroes/HeroCom';
import { acceptTask, handIn } from '../model/story';

/**
 * Ties the view's id to its data for the type checker; nothing of this remains at run time.
 */
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.TASK_NPC_DIALOG_VIEW]: TaskDialog;
  }
}
interface TaskDialog {
  readonly dialogs: readonly string[];
  /** Who says each line; 0 is the player's hero. */
  readonly npcIds: readonly number[];
  readonly taskId: number;
  /** What the talk leads to; a mere talk has neither. */
  readonly isAccept?: boolean;
  readonly isCommit?: boolean;
}

const { achieve_ClientFinish } = gameProto.enum_def.AchieveEventID;
const HERO = 0;
/** The server first has to hear that the task was accepted. */
const REPORT_SECONDS = 0.05;

/** Somebody talks about a task, line by line. At the end it's accepted, or handed in. */
export class TaskNpcDialogView extends BaseView<TaskDialog> {
  npcName!: Label;
  descLab!: Label;
  /** Both go on: the whole screen, and the button on which one sees it. */
  clickNode!: UIButton;
  btnNext!: UIButton;
  conModel!: Node;
  heroCom!: HeroCom;

  private talkNum = 0;
  /**
   * Starts at a value that is nobody's. With 0 the hero would seem to be on show already, and his
   * opening line would have no figure.
   */
  private speaker = -1;
  /**
   * The view stays open for a moment after a task is accepted; further taps in that time must not
   * accept or hand in again.
   */
  private isOver = false;

  protected override start(): void {
    for (const button of [this.clickNode, this.btnNext]) button.setOnClick(this.onClickNext, this);
    // Without any lines the screen stays empty, and the first tap goes straight to the end.
    if (this.viewData.dialogs.length) this.say();
  }

  private onClickNext(): void {
    if (this.talkNum < this.viewData.dialogs.length) return this.say();
    if (this.isOver) return;
    this.isOver = true;
    const { taskId, isAccept, isCommit } = this.viewData;
    const quest = CFG_QuestEX.getTaskInfo(taskId);
    if (isCommit && quest) handIn(quest);
    if (!isAccept) return this.close();
    acceptTask();
    this.scheduleOnce(() => {
      // A task that is nothing but this talk is done with it.
      const goal = CFG_AchieveEx.getOrNull(quest?.achieve ?? 0);
      // Goals of other kinds are left for the player to reach. An unknown quest looks up goal 0
      // here.
      if (goal?.type === achieve_ClientFinish) Achieve6.finishAchieve(goal.id);
      this.close();
    }, REPORT_SECONDS);
  }

  private say(): void {
    const { dialogs, npcIds } = this.viewData;
    this.descLab.string = dialogs[this.talkNum]!;
    // If there are fewer speakers than lines, the hero says the rest.
    this.showModel(npcIds[this.talkNum] ?? HERO);
    this.talkNum++;
  }

  private showModel(id: number): void {
    // Several lines in a row by the same speaker keep the figure, which would otherwise be loaded
    // anew with each tap.
    if (id === this.speaker) return;
    this.speaker = id;
    this.heroCom.node.active = id === HERO;
    this.conModel.active = id !== HERO;
    if (id !== HERO) {
      const row = CFG_SceneNpc_Int.getOrNull(id);
      if (!row) return;
      this.npcName.string = App.getLan(row.name);
      this.conModel.destroyChildren();
      void this.loadModel(row);
    } else if (App.acModel) {
      this.npcName.string = App.acModel.pureName;
      this.heroCom.loadHeroActrualy(App.acModel);
      this.heroCom.setWeaponVisible(false);
    }
  }

  private async loadModel({ id, model, scale }: CFG_SceneNpc_Int): Promise<void> {
    // A figure that can't be loaded becomes null, so the talk goes on without it.
    const figure = await this.getPrefabNode(`${Bundles.NPC_MODEL}${model}/${model}_ui`).catch(() => null);
    // The view may have closed or the talk moved on during the loading. If the figure of 12
    // arrives while 15 is speaking, it is destroyed and not put beside the other.
    if (!figure || !this.isValid || id !== this.speaker) return void figure?.destroy();
    const ske = this.conModel.addChild(figure).find('ske')?.getComponent(Skeleton);
    ske?.play('animation', true);
    if (ske) ske.node.scale = scale;
  }
}
