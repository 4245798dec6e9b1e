/*
 * Keeps the hero waiting for three seconds before a teleport, with a bar and a text to show it.
 * START_TRANSFER builds a journey, which is the whole state: while it is null, update does
 * nothing. Each frame first looks for a reason to break off and only then adds time. A break goes
 * out as CANCEL_TRANSFER, which this component hears itself and answers with clearTransfer; a full
 * count goes to complete.
 */
import { App } from '../../../../App';
import { CFG_Teleport } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import type { Label } from '../../../../engine/components/Label';
import type { ProgressBar } from '../../../../engine/components/ProgressBar';
import type { Node } from '../../../../engine/node/Node';
import { fromWorld, seenPlace } from '../../../../engine/node/space';
import { type Markup, markup } from '../../../../engine/parts/markup';
import { framework } from '../../../../framework/Framework';
import { neighbours } from '../../../../neighbours';
import { BComponent } from '../../../component/base/BComponent';
import { MapManager } from '../../../map/MapManager';
import type { MyPlayer } from '../../../unit/actor/player/MyPlayer';
import { fight } from '../../../unit/fight/fight';
import { Bundles } from '../../../utils/Bundles';

const SECONDS = 3;
const DOT_SECONDS = 0.5;
const DOTS = 3;
/** Below the hero's feet. */
const BELOW = 50;
/**
 * Counted in milliseconds for the timer, unlike SECONDS: the third light joins at 2.5 of the 3
 * seconds.
 */
const LAST_LIGHT_MS = 2500;
const LIGHTS = ['transfer_node1', 'transfer_node2', 'transfer_node3'] as const;
const light = (number: number): string => `${Bundles.TRANSFER}transferEff${number}`;

interface Journey {
  readonly hero: MyPlayer;
  /** 0 for none: then only `done` is called. */
  readonly teleport: number;
  /**
   * Called only at the end of a full wait, and only if an owner came with it.
   */
  readonly done: (() => void) | undefined;
  readonly owner: unknown;
  seconds: number;
}

/** The hero stands still for a moment before a teleport takes him away. Whatever he does meanwhile breaks it off. */
export class TransferCom extends BComponent {
  /** What is seen; the component itself stays awake. */
  body!: Node;
  txtLab!: Label;
  proBar!: ProgressBar;

  private journey: Journey | null = null;

  protected override onLoad(): void {
    this.body.active = false;
    this.listen(GameEvent.START_TRANSFER, this.startTransfer);
    this.listen(GameEvent.CANCEL_TRANSFER, this.clearTransfer);
    this.listen(GameEvent.ENTER_WORLD_COMP, this.clearTransfer);
  }
  protected override onDestroy(): void {
    this.clearTransfer();
  }

  startTransfer(teleport: number, done?: () => void, owner?: unknown): void {
    // A journey under way is dropped without its `done`, so two are not counted at once.
    this.clearTransfer();
    const hero = MapManager.curMap?.mainPlayer;
    if (!hero?.isValidUnit()) return;
    fight.auto.onOrder('teleport', true);
    this.journey = { hero, teleport, done, owner, seconds: 0 };
    hero.isTransfering = true;
    this.body.active = true;
    this.show(0);
    // The hero's origin is turned into this node's coordinates just once: he need not be followed,
    // since moving ends the journey.
    const place = fromWorld(this.node, seenPlace(hero.node, { x: 0, y: 0 }));
    this.body.setPosition(place.x, place.y - BELOW);
    hero.playTransferSpine(light(3), LIGHTS[0]);
    hero.playTransferSpine(light(4), LIGHTS[1]);
    framework.timer.once(LAST_LIGHT_MS, this, this.showLastLight);
  }
  private showLastLight(): void {
    this.journey?.hero.playTransferSpine(light(1), LIGHTS[2]);
  }

  clearTransfer(): void {
    framework.timer.clear(this, this.showLastLight);
    const { journey } = this;
    // Set to null before the rest, so that a further call finds no journey and stops at the next
    // line.
    this.journey = null;
    if (!journey) return;
    // When the component is destroyed, its body may be gone already.
    if (this.body.isValid) this.body.active = false;
    journey.hero.isTransfering = false;
    if (journey.hero.isValidUnit()) for (const place of LIGHTS) journey.hero.removeTransferSpine(place);
  }

  protected override update(dt: number): void {
    const { journey } = this;
    if (!journey) return;
    const reason = this.findBreak(journey.hero);
    if (reason !== null) {
      // The empty reason ends the wait without a tip.
      if (reason) App.showTip(reason);
      return App.EventManager.emitEvent(GameEvent.CANCEL_TRANSFER);
    }
    journey.seconds += dt;
    this.show(journey.seconds);
    if (journey.seconds >= SECONDS) this.complete(journey);
  }

  private show(seconds: number): void {
    this.proBar.value = Math.min(1, seconds / SECONDS);
    // One to three dots, one more each half second: 0.5 s gives two, 1.0 s three, 1.5 s one again.
    this.txtLab.string = `传送中${'.'.repeat(1 + (Math.floor(seconds / DOT_SECONDS) % DOTS))}`;
  }

  /** Null while he stands still. */
  private findBreak(hero: MyPlayer): Markup | null {
    // Comes first because the checks below read the hero's state. An empty string still counts as
    // a break; only null lets the wait go on.
    if (!hero.isValidUnit() || hero !== MapManager.curMap?.mainPlayer) return '';
    if (hero.isCharging || !neighbours.GameController.isCanControlPlayer() || hero.attackIng || hero.isDie())
      return markup`传送被打断啦`;
    if (hero.hitIng) return markup`玩家正在被攻击，不能传送`;
    return hero.isMoving() ? markup`传送被打断啦` : null;
  }

  private complete({ hero, teleport, done, owner }: Journey): void {
    // The hero is released before he is moved and before `done` runs. The values needed were
    // already taken out of the journey.
    this.clearTransfer();
    if (teleport > 0) {
      const point = CFG_Teleport.getOrNull(teleport);
      const canGo = !!point && ConditionStd.checkAllMet(point.condition);
      App.teleProtNpc(teleport); // it says what is missing
      if (canGo) {
        App.showTip('传送到达目的地啦');
        hero.vanish();
      }
    }
    if (done && owner) done.call(owner);
  }
}
