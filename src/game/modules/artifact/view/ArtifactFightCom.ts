/*
 * Runs one battle slot, which is locked with a hint, open with a plus, or filled with an
 * artifact's picture, stars and level. initView has to come first: it stores the slot number that
 * the later reads use, records where the picture rests, subscribes to changes and draws once. A
 * change of the slot's own property redraws and plays the drop, while a change of the artifact
 * list redraws without it. The red dot is updated on a path of its own.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { CFG_ArtifactItemsEx } from '../../../../config/newCfg/growth/CFG_ArtifactItemsEx';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import { escape, markup } from '../../../../engine/parts/markup';
import { stopTweens, tween } from '../../../../engine/tween/Tween';
import { neighbours } from '../../../../neighbours';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { ColorUtils } from '../../../utils/ColorUtils';
import { paint } from '../../commonComp/cells/cellParts';
import type { CollectionStarCell } from '../../commonComp/growth/CollectionStarCell';
import {
  EMPTY_SHRINE,
  inBattle,
  isSlotOpen,
  LOCKED_SHRINE,
  largeArtifact,
  ownedOf,
  SLOTS,
  shrine,
  wayToSlot,
} from '../model/artifacts';

/**
 * How far above its resting height the picture starts to fall.
 */
const DROP = 200;
const NOWHERE = -1;

/** A slot for battle. */
export class ArtifactFightCom extends BComponent {
  placeLab!: Label;
  lvLab!: Label;
  star!: CollectionStarCell;
  img!: ResSprite;
  shrine!: Sprite;
  plus!: Node;
  lock!: Node;
  lockBtn!: UIButton;
  lockDescLab!: RichTextEx;
  redPoint!: Node;
  private index = 0;
  private height = 0;

  initView(index: number): void {
    this.index = index;
    // Taken once, before a drop can move the picture; read during a fall, it would make a wrong
    // resting height.
    this.height = this.img.node.y;
    this.placeLab.string = SLOTS[index]!.name;
    this.placeLab.node.color = index ? ColorUtils.WHITE : ColorUtils.YELLOW;
    this.lockBtn.setOnClick(this.goThere, this);
    this.listenOwn([SLOTS[index]!.property], this.updateModel);
    // The dot listens to the properties of all slots, not just its own, so a change in another
    // slot refreshes it too.
    this.listenOwn(
      SLOTS.map(({ property }) => property),
      this.updataRedPoint,
    );
    this.listen(GameEvent.ARTIFACT_LIST_CHANGE, this.updataView);
    this.listen(GameEvent.ARTIFACT_LIST_CHANGE, this.updataRedPoint);
    this.updataView();
    this.updataRedPoint();
  }

  private get artifact(): CFG_ArtifactItemsEx | null {
    // Looked up anew at each read, so there is no cached artifact to keep in step with the slots.
    return CFG_ArtifactItemsEx.getOrNull(inBattle()[this.index]!);
  }

  updataView(): void {
    const { artifact, index } = this;
    const isOpen = isSlotOpen(index);
    const isShown = isOpen && !!artifact;
    this.lock.active = !isOpen;
    this.plus.active = isOpen && !artifact;
    for (const part of [this.lvLab, this.star, this.img]) part.node.active = isShown;
    this.shrine.picture = !isOpen ? LOCKED_SHRINE : artifact ? shrine(artifact.quality) : EMPTY_SHRINE;
    if (!isOpen) this.showLock();
    // From here on the slot is open and filled; otherwise the picture, level and stars keep old
    // content on hidden nodes.
    if (!isShown) return;
    const { star, level } = ownedOf(artifact);
    paint(this.img, largeArtifact(artifact.id));
    this.lvLab.string = `${level}级`;
    this.star.UpdateStar(star);
  }

  /** Whoever comes drops into its place. */
  updateModel(): void {
    this.updataView();
    // The picture is active just when the slot is filled, as updataView has set it a moment
    // before; an emptied slot plays nothing.
    if (this.img.node.active) this.playDropAnim();
  }
  playDropAnim(seconds = 0.5): void {
    const { node } = this.img;
    // A fall still under way would go on moving the node against the new one.
    stopTweens(node);
    node.y = this.height + DROP;
    node.opacity = 0;
    // Both tweens run side by side: by default the picture is opaque after 0.1 seconds and still
    // falling until 0.5.
    this.trackTween(tween(node).to(seconds, { y: this.height }, 'sineOut').start());
    this.trackTween(tween(node).to(0.1, { opacity: 255 }).start());
  }

  updataRedPoint(): void {
    this.redPoint.active = CFG_ArtifactItemsEx.checkFightRedPoint(this.index);
  }

  // What opens it, and the way there

  private showLock(): void {
    this.lockDescLab.string = markup`<u><color=#30E57C>${escape(wayToSlot(this.index).text)}</color></u>`;
  }
  private goThere(): void {
    const { jump } = wayToSlot(this.index);
    // No jump, 0 and NOWHERE all end as null, as does a jump without config, and the tap then does
    // nothing, so the page stays open.
    const link = jump && jump !== NOWHERE ? CFGFunction.getCfg(jump)?.func : null;
    if (!link) return;
    neighbours.HyperlinkHandler.handleLink(link, { numbers: [], showGuide: false });
    App.ViewManager.closeByUri(ViewId.ARTIFACT_PAGE);
  }
}
