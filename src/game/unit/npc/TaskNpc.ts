/*
 * Runs a person of the scene table: loads the figure, follows whether it is unlocked, and offers
 * its panel to a player who comes near. setParams sets state and name at once and starts the
 * loading, which ends later. checkMainPlayer then measures the distance and tells the controller
 * to start or halt. Among several figures only the nearest shows its panel. Speech hides the price
 * while it lasts, and speech that comes before the figure waits for it.
 */
import { App } from '../../../App';
import { CFG_SceneNpc_Int } from '../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../config/GameEvent';
import { CFGGlobalDefine } from '../../../config/newCfg/core/CFGGlobalDefine';
import { RichText } from '../../../engine/components/RichText';
import { Skeleton } from '../../../engine/components/Skeleton';
import { Node } from '../../../engine/node/Node';
import type { Markup } from '../../../engine/parts/markup';
import { framework } from '../../../framework/Framework';
import { Logger } from '../../../framework/log/Logger';
import { MapManager } from '../../map/MapManager';
import { Bundles } from '../../utils/Bundles';
import { OverHead } from '../info/OverHead';
import { Npc } from './Npc';
import { NpcType, SPECIAL_NPC_ID } from './NpcDefine';
import { NpcManager } from './NpcManager';
import { show } from './NpcParts';

const REST = 'animation';
/**
 * Added to the y of the name once the figure's height is known.
 */
const FLAG_ABOVE_NAME = 70;
const BUBBLE = 'ui/duplicate/playerBubble';
const BUBBLE_HEIGHT = 300;
const BUBBLE_LINES = 82;
const HIGHEST = 32767;

interface Speech {
  readonly dialog: Markup;
  /** Milliseconds. */
  readonly durationTime: number;
}

/** A townsperson who gives tasks or opens a feature. Who comes near is offered it. */
export class TaskNpc extends Npc {
  override buildingType = NpcType.Task;
  override buildingName = '';
  /**
   * The task strategy sets it to true when the panel is ready; until then checkMainPlayer returns
   * early.
   */
  override isInit = false;
  /** Its figure hangs in here. */
  conModel!: Node;
  /** Doors out of a dungeon: they offer nothing, but the player's arrow points at them once they're open. */
  readonly npcIdList: readonly number[] = [SPECIAL_NPC_ID.ABYSS];

  private _heroModel: Node | null = null;
  /** Said before the figure was there. */
  private _showDialogData: Speech | null = null;
  /**
   * Number of bubbles loading or on view. The price is visible only at zero.
   */
  private speeches = 0;

  protected override onLoad(): void {
    this.listen(GameEvent.NPC_STATE_CHECK, this.onNpcHomeActivePayment);
  }
  override onNpcHomeActivePayment(): void {
    // The event can arrive before there is a controller, and is passed over then.
    if (this.controller) this.checkState();
  }

  private get isDoor(): boolean {
    return this.npcIdList.includes(this.params);
  }

  override setParams(id: number): void {
    super.setParams(id);
    // Comes before the row is looked up, so the state is right even if the row is missing or the
    // figure still loading.
    this.checkState();
    const row = CFG_SceneNpc_Int.getOrNull(id);
    if (!row) return;
    this.setBuildingName(App.getLan(row.name) || this.buildingName);
    void this.loadModel(row);
  }

  private async loadModel({ model, scale }: CFG_SceneNpc_Int): Promise<void> {
    const path = `${Bundles.NPC_MODEL}${model}/${model}`;
    const figure = await this.getPrefabNode(path).catch(() => null);
    // A failed load has become null. If the NPC went away in the meantime, the late figure has no
    // owner and is destroyed here.
    if (!figure || !this.isValid) return void figure?.destroy();
    Logger.trace('任务NPC加载完成', path);
    this._heroModel = this.conModel.addChild(figure);
    this.bundlePath = path;
    const skin = figure.find('Skin');
    const label = this.labBuildName?.node;
    if (label) {
      // Raises the name above the figure: a label at 20 with a skin at y 0 and height 150 goes to
      // 170, and the talk flag to 170 + 70 = 240. As this adds to the present y, it counts on
      // running once.
      if (skin) label.y += skin.y + skin.height;
      if (this.talkFlag) this.talkFlag.y = label.y + FLAG_ABOVE_NAME;
    }
    this.playAni(REST, true);
    if (this.ske) this.ske.node.scale = scale;
    // _heroModel is set by now, so showDialog speaks at once and doesn't store the speech again.
    if (this._showDialogData) this.showDialog(this._showDialogData.dialog, this._showDialogData.durationTime);
    this._showDialogData = null;
  }
  private get ske(): Skeleton | null {
    return this._heroModel?.find('ske')?.getComponent(Skeleton) ?? null;
  }

  override checkState(): void {
    if (!NpcManager.instance.isActiveTaskNpc(this.params)) return this.controller?.changeToDisabled();
    this.controller?.changeToActive();
    const player = MapManager.curMap?.mainPlayer;
    if (!player || !this.isDoor) return;
    // Only an open door gets this far, and it does so at each check, not just at the first.
    player.activeArrow2(this.params);
    App.EventManager.emitEvent(GameEvent.NPC_TASK_ACTIVE_PAYMENT, this.params);
  }

  /** From the player. */
  private get distance(): number {
    const player = MapManager.curMap?.mainPlayer?.node;
    // NaN stands for no player. Comparisons with it are false, and checkMainPlayer tests for it
    // before using the distance.
    return player?.isValid ? Math.hypot(this.node.x - player.x, this.node.y - player.y) : Number.NaN;
  }
  private get isNearest(): boolean {
    const { distance } = this;
    // Doors and figures that are switched off don't compete. The comparison is strict, so a figure
    // doesn't beat itself, and two at the same distance both count as nearest.
    return !NpcManager.instance
      .getAllTaskNpc()
      .some((other) => other instanceof TaskNpc && !other.isDoor && other.node.active && other.distance < distance);
  }

  override checkMainPlayer(dt = 0): void {
    const { distance } = this;
    if (!this.isInit || !this.node.isValid || Number.isNaN(distance)) return;
    if (!NpcManager.instance.isActiveTaskNpc(this.params)) this.hideSelfNode();
    // The border counts as within reach. A missing setting becomes 0, which leaves only a player
    // on the very same spot.
    if (distance <= Number(CFGGlobalDefine.getByKey('building_distance') ?? 0)) {
      this.receiveProducePoolReward(dt);
      this.controller?.triggerState();
    } else if (!this._isShowRedIcon) {
      // While _isShowRedIcon is set, walking away doesn't halt anything.
      this.controller?.haltState();
      this.triggerStateEnd();
    }
  }

  /** All panels lie in the same place: of several people within reach, the nearest one is heard. */
  override showHomeResourceNpcProgress(): void {
    if (this.isDoor) return;
    // As the player walks on, a figure that is no longer the nearest withdraws its panel here.
    if (!this.isNearest) return this.hideHomeResourceNpcProgress();
    this.compControlFlag?.showNode(this.talkFlag);
    this.setTalkFlagVisible(!!this.compControlFlag?.hasTalk);
  }
  override hideHomeResourceNpcProgress(): void {
    this.compControlFlag?.hideNode();
  }

  override hideSelfNode(): void {
    super.hideSelfNode();
    // The figure hangs in conModel and isn't among the parts that the base class hides.
    show(this._heroModel, false);
  }
  override showSelfNode(): void {
    super.showSelfNode();
    show(this._heroModel);
    // Starts the rest clip only if no animation is set, so a running one isn't cut short.
    if (this.ske && !this.ske.animation) this.playAni(REST, true);
  }

  override playAni(clip: string, loop: boolean, onDone?: () => void): void {
    this.ske?.play(clip, loop, onDone);
  }

  // Speech

  private getBubbleNode(figure: Node): Node {
    const known = figure.getChildByName('BubbleNode');
    // One holder per figure, found again by name, so later bubbles hang in the same node.
    if (known) return known;
    const node = figure.addChild(new Node('BubbleNode'));
    node.zIndex = HIGHEST;
    node.setPosition(0, BUBBLE_HEIGHT);
    return node;
  }

  showDialog(dialog: Markup, durationTime: number): void {
    if (this._heroModel) void this.say(this._heroModel, { dialog, durationTime });
    else this._showDialogData = { dialog, durationTime };
  }
  /** The price makes way for it. */
  private async say(figure: Node, { dialog, durationTime }: Speech): Promise<void> {
    // Counted before the wait, so the price is already hidden while the bubble loads. Two
    // overlapping speeches go 1, 2, 1, 0, and the price returns only at 0.
    this.speeches++;
    this.showPrice();
    const bubble = await this.getPrefabNode(BUBBLE).catch(() => null);
    const end = (): void => {
      this.speeches--;
      this.showPrice();
      bubble?.destroy();
    };
    // A failed bubble or a figure that has gone must lower the count too, or the price would stay
    // hidden.
    if (!bubble || !figure.isValid) return end();
    OverHead.hang(bubble, this.getBubbleNode(figure));
    const text = bubble.find('lblTxt');
    const label = text?.getComponentInChildren(RichText);
    if (label) label.string = dialog;
    if (text) text.height = BUBBLE_LINES;
    // end is a new closure for each speech, so it destroys the bubble of that speech and no other.
    framework.timer.once(durationTime, this, end, null, false);
  }
  private showPrice(): void {
    // Uses opacity because showFlag and hideFlag switch active on the same node; a change of state
    // during speech therefore doesn't bring the price into view.
    if (this.nodeFlag?.isValid) this.nodeFlag.opacity = this.speeches ? 0 : 255;
  }
}
