import { gameProto } from '#proto';
import { App } from '../../../App';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_AchieveEx } from '../../../config/newCfg/tasks/CFG_AchieveEx';
import { CFG_QuestEX } from '../../../config/newCfg/tasks/CFG_QuestEX';
import { ConditionStd } from '../../../config/struct/ConditionStd';
import { Sprite } from '../../../engine/components/Sprite';
import { Node } from '../../../engine/node/Node';
import { SoundId, SoundType } from '../../../manager/sound/SoundId';
import { BComponent } from '../../component/base/BComponent';
import { blow, GREAT, kindle } from '../../component/pictures/blow';
import { Achieve6 } from '../../net/protocol/Achieve6';
import { request } from '../../net/protocol/request';
import { MapManager } from '../MapManager';

/** A way to it ends within this, in pixels. */
const REACH = 200;
const FRAMES = 6;
const { achieve_ClientFinish } = gameProto.enum_def.AchieveEventID;
const LIT = 'map/object/village/litlamp';
const DARK = 'map/object/village/darklamp';
/** Of its flame, from the lower left corner, and how wide it shines. */
const FLAME = { x: 95, y: 115, size: 90 };

/**
 * The lamp before the town is dark until the player comes to light it: the first thing that he does in the story. For the
 * last one it has gone out once more.
 */
export class FirstLamp extends BComponent {
  private frames = 0;
  private isLit = false;
  private isAsking = false;

  protected override onLoad(): void {
    if (this.isDone()) return this.burn();
    kindle();
  }

  protected override update(): void {
    if (++this.frames % FRAMES) return;
    const isDone = this.isDone();
    if (isDone !== this.isLit) {
      if (!isDone) return this.goOut();
      this.burn();
      return this.flare();
    }
    if (!isDone && this.isWanted() && !this.isAsking && this.isNear()) void this.light();
  }

  private get story(): number {
    return App.acModel?.getPropValueAsNumber(Prop.QuestId) ?? 0;
  }
  private get goal(): number {
    return CFG_QuestEX.getTaskInfo(this.story)?.achieve ?? 0;
  }
  /** His task is this lamp. Others that the page reports are done by a talk. */
  private isWanted(): boolean {
    const goal = CFG_AchieveEx.getOrNull(this.goal);
    return goal?.type === achieve_ClientFinish && goal.params.length > 0;
  }
  private isDone(): boolean {
    const { emAC_Achieve: type } = gameProto.enum_def.ActorCondition;
    if (!this.isWanted()) return this.story > CFG_QuestEX.FIRST;
    return ConditionStd.checkMet({ type, value: this.goal });
  }
  private isNear(): boolean {
    const player = MapManager.curMap?.mainPlayer;
    if (!player?.isValidUnit()) return false;
    const { x, y, width } = this.node;
    return Math.hypot(player.node.x - x - width / 2, player.node.y - y) < REACH;
  }

  private async light(): Promise<void> {
    this.isAsking = true;
    await request(() => Achieve6.finishAchieve(this.goal), 's_achieve_list_push_1');
    this.isAsking = false;
  }

  private goOut(): void {
    this.isLit = false;
    this.getComponent(Sprite)!.picture = DARK;
  }
  private burn(): void {
    this.isLit = true;
    this.getComponent(Sprite)!.picture = LIT;
  }
  private flare(): void {
    const flame = this.node.addChild(new Node('flame'));
    flame.setPosition(FLAME.x, FLAME.y);
    blow(flame, GREAT, undefined, FLAME.size);
    App.SoundManager.playEffect(SoundId.DIANLIANG, SoundType.COMMON);
  }
}
