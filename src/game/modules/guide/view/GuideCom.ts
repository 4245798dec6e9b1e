/*
 * Draws one guide step over the whole screen and passes the player's answer back to the manager.
 * The manager drives it through the overlay interface: `setTarget` finds the nodes and measures
 * the hole around them, then `showStep` switches the parts on by type and places text and finger.
 * That order matters, because both are placed from `targetPos`, which `setTarget` brings up to
 * date through `follow`. While the step is visible, `update` measures again and moves hole, ring,
 * text and finger together. Taps on the target, the layer or the pass button end in the manager's
 * `advance` or `skip`.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import type { CFG_GuideEx } from '../../../../config/newCfg/core/CFG_GuideEx';
import type { Graphics } from '../../../../engine/components/Graphics';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { type Box, contains, fromWorld, type Point, toWorld, worldBox } from '../../../../engine/node/space';
import { listen, type Touch } from '../../../../engine/touch/listen';
import { placeIn } from '../../../../engine/touch/Touches';
import { tween } from '../../../../engine/tween/Tween';
import { BComponent } from '../../../component/base/BComponent';
import { UIButton } from '../../../component/buttons/UIButton';
import { GuideExtraData } from '../../commonComp/notices/GuideExtraData';
import { findTarget, MAIN_SCREEN } from '../model/findTarget';
import { GuideMgr } from '../model/GuideMgr';
import { type GuideOverlay, GuideType } from '../model/GuideOverlay';

/** The main screen settles first. */
const BEGIN_SECONDS = 1;
const INK = 0x06080e;
const DARK = 150;
/** Between a target and the ring around it. */
const MARGIN = 6;
const RING = 4;
const GOLD = 0xffd98a;
const RIM = 0x4a1d0c;
/**
 * The hole before a target is measured. `hole` is replaced as a whole and not changed in place, so
 * this constant stays as it is.
 */
const NOWHERE: Box = { x: 0, y: 0, width: 0, height: 0 };

/**
 * For these types `blackBg` is on and takes the touches outside the hole. The others leave it off,
 * so the player can touch everything.
 */
const MASKED: readonly GuideType[] = [
  GuideType.Force,
  GuideType.SemiForce,
  GuideType.DragBegin,
  GuideType.DragEnd,
  GuideType.ForceDrag,
];
/** Only there, the finger shows a way. */
const DRAGGED: readonly GuideType[] = [GuideType.DragBegin, GuideType.DragEnd];
/** There a tap on the target is no answer. */
const UNTAPPED: readonly GuideType[] = [GuideType.FreeRole, GuideType.ForceDrag];

/** The finger goes there and back, then rests. */
const MOVE_SECONDS = 0.35;
const REST_SECONDS = 0.3;
/**
 * Used when a step gives no way of its own: 270 degrees is straight down, so from (x, y) the
 * finger goes to (x, y - 10) and back.
 */
const TAP = { angle: 270, distance: 10 };

/** Lies over the whole screen, and shows one step of a guide: dark around its target, a finger, and what to do. */
export class GuideCom extends BComponent implements GuideOverlay {
  blockClickNode!: Node;
  /** All that is seen of a step. */
  guideNode!: Node;
  /** A tap anywhere is an answer. */
  clickLayer!: UIButton;
  blackBg!: Node;
  dark!: Graphics;
  guideTxtNode!: Node;
  lab!: Label;
  arrows!: Node[];
  guideFinger!: Node;
  passBtn!: UIButton;
  guideCircle!: Node;
  ring!: Graphics;

  /** What can be touched, in the overlay's space. */
  private hole = NOWHERE;
  /** From where text and finger are placed: the target's anchor, or the middle of several. */
  private targetPos: Point = { x: 0, y: 0 };
  private targets: readonly Node[] = [];

  /**
   * The handlers can be passed bare because `skip` and `advance` are arrow properties that keep
   * their `this`.
   */
  protected override onLoad(): void {
    this.hide();
    this.showBlockClick(false);
    listen(this.blackBg, 'start', this.onTouchDark, { target: this });
    this.passBtn.setOnClick(GuideMgr.instance.skip);
    this.clickLayer.setOnClick(GuideMgr.instance.advance);
    this.listen(GameEvent.ENTER_GAME, () => this.scheduleOnce(this.begin, BEGIN_SECONDS));
  }
  protected override onDestroy(): void {
    // The manager outlives this component: without this it would keep its listeners and a running
    // step for an overlay that is gone.
    GuideMgr.instance.destroy();
  }
  /**
   * Entering the game again does no harm: `setGuideCom` first destroys the former state, so
   * listeners are replaced and not doubled.
   */
  private begin(): void {
    GuideMgr.instance.setGuideCom(this);
  }

  show(): void {
    this.guideNode.active = true;
  }
  hide(): void {
    // The manager also calls this out of `onDestroy`, when the child may already be gone.
    if (this.guideNode.isValid) this.guideNode.active = false;
  }
  /**
   * Apart from `guideNode`, since it blocks while the step itself is still hidden and being
   * prepared.
   */
  showBlockClick(isBlocked: boolean): void {
    if (this.blockClickNode.isValid) this.blockClickNode.active = isBlocked;
  }

  /** Touches in the hole reach what lies there. */
  private onTouchDark(touch: Touch): void {
    // The hole is one box around all targets, so a touch in a gap between two of them passes too.
    touch.through = contains(this.hole, placeIn(this.node, touch));
    if (!touch.through) touch.stopped = true;
  }

  // The target

  setTarget(step: CFG_GuideEx, names: readonly string[], type: GuideType): boolean {
    // On false the manager ends the guide, with a record only if the step's `reset` is 1.
    if (!step.view || (step.view === MAIN_SCREEN && App.ViewManager.hasBaseViewOpen())) return false;
    // Names that aren't found drop out: of three names with one missing, two nodes remain. Only an
    // empty result fails.
    this.targets = names.flatMap((name) => findTarget(step.view, name) ?? []);
    const [first] = this.targets;
    if (!first) return false;
    (first.getComponent(GuideExtraData) ?? first.addComponent(GuideExtraData)).data = step.params;
    this.follow();
    if (!UNTAPPED.includes(type)) this.answerTo(first);
    return true;
  }
  /** Its own click comes first. The call stays, but nobody waits for it after the step. */
  private answerTo(target: Node): void {
    // A button that the target already has keeps its scales. An added one gets 1 for both, so the
    // press doesn't resize the target.
    let button = target.getComponent(UIButton);
    if (!button) {
      button = target.addComponent(UIButton);
      button.scaleMin = button.scaleMax = 1;
    }
    button.setGuideClick(GuideMgr.instance.advance);
  }

  /** Windows rise into their places, and lists scroll: the hole goes with its target. */
  private follow(): void {
    const boxes = this.targets.filter(({ isValid }) => isValid).map(worldBox);
    // With no valid target left, the last hole stays until the manager ends the step.
    if (!boxes.length) return;
    // Boxes from 10 to 50 and from 80 to 120 give one hole from 10 to 120.
    const x = Math.min(...boxes.map((box) => box.x));
    const y = Math.min(...boxes.map((box) => box.y));
    const right = Math.max(...boxes.map((box) => box.x + box.width));
    const top = Math.max(...boxes.map((box) => box.y + box.height));
    // Both corners are converted before the size is taken, so width and height are in the
    // overlay's scale and not the world's.
    const [low, high] = [fromWorld(this.node, { x, y }), fromWorld(this.node, { x: right, y: top })];
    const hole = { ...low, width: high.x - low.x, height: high.y - low.y };
    const { hole: before } = this;
    // This runs on each update while the step is shown; nothing is drawn again unless the hole has
    // moved or changed size.
    if (hole.x === before.x && hole.y === before.y && hole.width === before.width && hole.height === before.height)
      return;
    this.hole = hole;
    const [first, second] = this.targets;
    const middle = { x: low.x + hole.width / 2, y: low.y + hole.height / 2 };
    this.surround(middle);
    this.moveTo(second ? middle : fromWorld(this.node, toWorld(first!, { x: 0, y: 0 })));
  }
  /**
   * The text moves by the difference and so keeps the offset that `setText` gave it. The finger's
   * parent is placed outright, and the finger's tween goes on undisturbed in the parent's space.
   */
  private moveTo(anchor: Point): void {
    const [dx, dy] = [anchor.x - this.targetPos.x, anchor.y - this.targetPos.y];
    this.targetPos = anchor;
    this.guideTxtNode.setPosition(this.guideTxtNode.x + dx, this.guideTxtNode.y + dy);
    this.guideFinger.parent!.setPosition(anchor.x, anchor.y);
    this.darken();
  }
  private surround({ x, y }: Point): void {
    const [right, top] = [this.hole.width / 2 + MARGIN, this.hole.height / 2 + MARGIN];
    // The path runs round to its start and RING / 2 = 2 beyond it, to fill the corner where it
    // begins and ends.
    const corners = [
      [-right, -top],
      [right, -top],
      [right, top],
      [-right, top],
      [-right, -top - RING / 2],
    ].map(([cx = 0, cy = 0]) => ({ x: cx, y: cy }));
    this.guideCircle.setPosition(x, y);
    this.guideCircle.setSize(2 * right, 2 * top); // others keep clear of it
    this.ring
      .clear()
      .line(corners, RING + 3, RIM)
      .line(corners, RING, GOLD);
  }
  /**
   * The overlay's origin is its middle. For 1000 x 600 and a hole at (100, 50) of 80 x 40, the
   * strips below and above are 350 and 210 high, those left and right 600 and 320 wide. They meet
   * without overlapping, so no part is darkened twice.
   */
  private darken(): void {
    const { x, y, width, height } = this.hole;
    const [right, top] = [this.node.width / 2, this.node.height / 2];
    this.dark
      .clear()
      .rectangle(-right, -top, 2 * right, y + top, INK, DARK)
      .rectangle(-right, y + height, 2 * right, top - y - height, INK, DARK)
      .rectangle(-right, y, x + right, height, INK, DARK)
      .rectangle(x + width, y, right - x - width, height, INK, DARK);
  }
  protected override update(): void {
    if (this.guideNode.active) this.follow();
  }

  // Its words

  showStep(step: CFG_GuideEx, type: GuideType): void {
    this.show();
    this.blackBg.active = MASKED.includes(type);
    this.guideTxtNode.active = step.txtPos.length >= 2;
    this.guideFinger.active = step.fingerPos.length >= 2;
    this.passBtn.node.active = type === GuideType.SemiForce;
    this.guideCircle.active = step.showCircle === 1;
    this.clickLayer.node.active = step.anywhereClick === 1;
    this.setText(step);
    this.setFingerPos(DRAGGED.includes(type) ? step.fingerPos : step.fingerPos.slice(0, 3));
  }

  private setText({ txt, txtPos: [x = 0, y = 0, turn = 1], txtDir }: CFG_GuideEx): void {
    this.lab.string = txt;
    const bubble = this.guideTxtNode;
    bubble.setPosition(this.targetPos.x + x, this.targetPos.y + y);
    // Turned twice, the words can be read.
    bubble.scaleX = this.lab.node.scaleX = turn || 1;
    // `txtDir` counts from 1: 3 shows `arrows[2]`, and 0 shows none.
    this.arrows.forEach((arrow, i) => {
      arrow.active = i + 1 === txtDir;
    });
  }

  /**
   * Takes x, y, turn, angle and distance, relative to the finger's parent. Both angle and distance
   * must be given, else `TAP` applies. [20, -30, 0, 90, 200] moves the finger from (20, -30) up to
   * (20, 170). The former tween repeats forever, so it has to be stopped before a new one moves
   * the same node.
   */
  private setFingerPos([x = 0, y = 0, turn = 0, angle = -1, distance = -1]: readonly number[]): void {
    const finger = this.guideFinger;
    this.stopAllTrackedTweens();
    finger.setPosition(x, y);
    finger.angle = turn;
    const way = angle > -1 && distance > -1 ? { angle, distance } : TAP;
    const radians = (way.angle * Math.PI) / 180;
    const end = { x: x + Math.cos(radians) * way.distance, y: y + Math.sin(radians) * way.distance };
    this.trackTween(
      tween(finger)
        .forever((move) => move.to(MOVE_SECONDS, end).to(MOVE_SECONDS, { x, y }).delay(REST_SECONDS))
        .start(),
    );
  }
}
