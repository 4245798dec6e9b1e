/*
 * Runs the ready check before the rift: heroes with their answers, two buttons and a countdown.
 * Events and the answers of others lead to refresh, which redraws the items and the player's own
 * answer and then calls countDown. That method also ticks each second and switches between two
 * phases, waiting and refused, each with its own end time, length, text and bar colour. When the
 * window ends, the level goes back to the match data and the match display is checked again.
 */
import { App } from '../../../../App';
import { CFG_Teamdungeon, CFG_TeamdungeonBase } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import type { Label } from '../../../../engine/components/Label';
import type { ProgressBar } from '../../../../engine/components/ProgressBar';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import { markup } from '../../../../engine/parts/markup';
import { PlainView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { request } from '../../../net/protocol/request';
import { Team20 } from '../../../net/protocol/Team20';
import { Bundles } from '../../../utils/Bundles';
import { ColorUtils } from '../../../utils/ColorUtils';
import { SpacetimeMatchShowState, SpacetimeReplayState, SpacetimeRiftMgr } from '../model/SpacetimeRiftMgr';
import type { SpacetimeReplayItem } from './SpacetimeReplayItem';

const rift = SpacetimeRiftMgr.instance;
const { Wait, Accept, Refuse } = SpacetimeReplayState;

/** Four stand before the rift. It opens when all are ready; one refusal ends it for all. */
export class SpacetimeReplayView extends PlainView {
  nameLab!: Label;
  items: SpacetimeReplayItem[] = [];
  buttons!: Node;
  refuseBtn!: UIButton;
  acceptBtn!: UIButton;
  answerLab!: Label;
  timeLab!: RichTextEx;
  bar!: ProgressBar;
  barFill!: Sprite;

  override showMask = true;

  protected override start(): void {
    this.redrawOn([GameEvent.SPACETIME_REPLAY, GameEvent.SPACETIME_MATCH_SUCC], this.refresh);
    rift.setMatchShowState(SpacetimeMatchShowState.Empty);
    this.refuseBtn.setOnClick(() => this.answer(Refuse), this);
    this.acceptBtn.setOnClick(() => this.answer(Accept), this);
    this.schedule(this.countDown, 1);
    this.refresh();
  }

  private answer(state: SpacetimeReplayState): unknown {
    const own = App.acModel?.roleId;
    const send = (): void => Team20.sendSpaceTimeReplay(rift.getSpaceTimeId(), state as number);
    // The message comes for the answer of each player, so the request waits for the one with the
    // player's own aid.
    return request(send, 's_team_dungeon_replay_15', ({ aid }) => aid === own);
  }

  private refresh(): void {
    this.nameLab.string = CFG_Teamdungeon.getOrNull(rift.getSelectLevel())?.id_name ?? '';
    this.items.forEach((item, i) => item.refresh(i));
    const own = rift.getReplayStateByAid(App.acModel?.roleId ?? 0);
    this.answerLab.node.active = own !== Wait;
    // While he has not answered this reads as a refusal, but the label is hidden then.
    this.answerLab.string = own === Accept ? '已接受' : '已拒绝';
    this.answerLab.node.color = own === Accept ? ColorUtils.GREEN : ColorUtils.RED;
    // Runs at once, so that buttons and bar do not lag up to a second behind an answer.
    this.countDown();
  }

  private countDown(): void {
    const rules = CFG_TeamdungeonBase.getOrign();
    const isRefused = rift.haveRefusePlayer();
    const isWaiting = rift.getReplayStateByAid(App.acModel?.roleId ?? 0) === Wait;
    // The buttons go once he has answered, or as soon as anybody has refused.
    this.buttons.active = !isRefused && isWaiting;
    // A refusal changes the clock: the time left then runs to the closing of the window, not to
    // the end of the wait.
    const end = isRefused ? rift.getReplayCloseTime() : rift.getReplayEndTime();
    // The fallback of 1 keeps the division below from dividing by 0 when the rules are absent or
    // hold 0.
    const length = (isRefused ? rules?.replay_close_time : rules?.replay_time) || 1;
    const left = Math.max(0, Math.ceil(end - App.TimeManager.serverTime));
    this.timeLab.string = isRefused
      ? markup`<outline color=#000000 width=2>队伍中一有人拒绝进入副本，<color=#30E57C>${left}秒</color>后关闭弹窗</outline>`
      : markup`<outline color=#000000 width=2>剩余<color=#30E57C> ${left} </color>秒</outline>`;
    // With 7 of 10 seconds left the bar stands at 0.7. The cap holds it at 1 if the end is farther
    // off than the rule's length.
    this.bar.value = Math.min(1, left / length);
    this.barFill.picture = `${Bundles.KIT}/bar-${isRefused ? 'red' : 'gold'}`;
    // Only the refused phase closes the window here; a wait that has run out leaves it open at 0.
    if (isRefused && !left) this.close();
  }

  /** Also when the way into the rift closes all windows. */
  protected override ended(): void {
    // The selected level is handed on before the reset, and checkShowMatch comes last so that it
    // judges the data as they are afterwards.
    rift.setMatchLevelId(rift.getSelectLevel());
    rift.resetMatchData(true);
    rift.checkShowMatch();
  }
}
