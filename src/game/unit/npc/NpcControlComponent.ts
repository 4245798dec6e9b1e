import { App } from '../../../App';
import { CFG_Quest, CFG_SceneNpc_Int } from '../../../config/autoCFG/ConfigInterface';
import { CFGFunction } from '../../../config/newCfg/core/CFGFunction';
import { CFG_TaskDialogEx } from '../../../config/newCfg/tasks/CFG_TaskDialogEx';
import { ViewId } from '../../../config/ViewConst';
import type { Label } from '../../../engine/components/Label';
import { Skeleton } from '../../../engine/components/Skeleton';
import type { Node } from '../../../engine/node/Node';
import { instantiate } from '../../../engine/prefab/prefab';
import { Store } from '../../../manager/settings/Store';
import { StoreKeys } from '../../../manager/settings/StoreKeys';
import { GameComponent } from '../../component/base/GameComponent';
import type { UIButton } from '../../component/buttons/UIButton';
import type { ResSprite } from '../../component/pictures/ResSprite';
import { TaskAcceptType, TaskCommitType, TaskMgr } from '../../data/TaskMgr';
import { Bundles } from '../../utils/Bundles';
import { StringUtils } from '../../utils/StringUtils';

/** A talk about the present task: it's accepted or handed in at its end. */
interface Talk {
  readonly taskId: number;
  readonly talkId: number;
  readonly ends: { readonly isAccept: true } | { readonly isCommit: true };
}

/** What a townsperson offers to somebody who stands beside him: his feature, and a talk about the present task. */
export class NpcControlComponent extends GameComponent {
  functionButton!: UIButton;
  labName!: Label;
  spIcon!: ResSprite;
  talkButton!: UIButton;
  /** Points at the talk button until the player has pressed one for the first time. */
  guide!: Node;

  private npcId = 0;
  private talkFlagNode: Node | null = null;
  private talk: Talk | null = null;
  /** The talk whose speakers were fetched. */
  private fetched = 0;

  get hasTalk(): boolean {
    return this.talkButton.node.active;
  }

  /** Somebody whom the tables don't know offers nothing. */
  init(id: number, onDone: () => void): void {
    const row = CFG_SceneNpc_Int.getOrNull(id);
    if (!row) return;
    const { funcId, active_name, icon } = row;
    this.npcId = id;
    this.functionButton.node.active = !!funcId;
    this.functionButton.setOnClick(() => CFGFunction.openView(funcId), this);
    this.labName.string = App.getLan(active_name);
    this.spIcon.setSpriteFrame(`${Bundles.COMMON}common`, `icon_npc_${StringUtils.getIdStr(icon)}`);
    this.talkButton.setOnClick(this.onTalk, this);
    onDone();
  }

  showNode(talkFlag: Node | null): void {
    if (!this.node.isValid) return;
    this.node.active = true;
    this.talkFlagNode = talkFlag;
    this.updateTaskTalk();
  }
  hideNode(): void {
    if (this.node.isValid) this.node.active = false;
  }

  /** Who gives a task, or takes it back, talks about it as long as one of the two is to be done. */
  updateTaskTalk(): void {
    const { curTask, acceptType, commitType } = TaskMgr.instance;
    const quest = App.acModel && curTask ? CFG_Quest.getOrNull(curTask) : null;
    if (!this.node.isValid) return;
    const isPart = !!quest && [quest.npcId, quest.commitNpc].includes(this.npcId);
    const isAccept = isPart && acceptType === TaskAcceptType.Npc;
    const isCommit = isPart && !isAccept && commitType === TaskCommitType.Npc;
    if (isAccept) this.talk = { taskId: curTask, talkId: quest.talkId, ends: { isAccept } };
    else this.talk = isCommit ? { taskId: curTask, talkId: quest.commitTalk, ends: { isCommit } } : null;
    this.talkButton.node.active = !!this.talk;
    this.handlerGuide(this.guide);
    if (!this.talk) return;
    this.fetchSpeakers(this.talk.talkId);
    for (const [name, shown] of [
      ['flagIcon', isCommit],
      ['flagIcon2', isAccept],
    ] as const) {
      const icon = this.talkFlagNode?.getChildByName(name);
      if (icon) icon.active = shown;
    }
  }

  /** Their large figures are there before the talk opens. */
  private fetchSpeakers(talkId: number): void {
    if (talkId === this.fetched) return;
    this.fetched = talkId;
    for (const id of new Set(CFG_TaskDialogEx.getTaskDialogList(talkId).npcIds)) {
      const model = CFG_SceneNpc_Int.getOrNull(id)?.model;
      if (model) this.fetchFigure(`${Bundles.NPC_MODEL}${model}/${model}_ui`).catch(() => {}); // the talk asks again
    }
  }
  private async fetchFigure(path: string): Promise<void> {
    const figure = instantiate(await this.getPrefab(path));
    const bones = figure.find('ske')?.getComponent(Skeleton)?.path;
    figure.destroy();
    if (bones) await this.getSpineAsset(bones);
  }

  handlerGuide(guide: Node): void {
    guide.active = this.hasTalk && Store.getItemServer(StoreKeys.NPC_TALK_BUTTON_GUIDE) !== 1;
  }

  private onTalk(): void {
    this.updateTaskTalk(); // they may have had this one just now
    if (!this.talk) return;
    const { taskId, talkId, ends } = this.talk;
    Store.setItemServer(StoreKeys.NPC_TALK_BUTTON_GUIDE, 1);
    this.guide.active = false;
    App.ViewManager.show(ViewId.TASK_NPC_DIALOG_VIEW, {
      ...CFG_TaskDialogEx.getTaskDialogList(talkId),
      taskId,
      ...ends,
    });
  }
}
