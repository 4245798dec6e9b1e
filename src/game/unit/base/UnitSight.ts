/*
 * Decides which parts of a unit are drawn, from two sources that meet in the shadow. The visible
 * mode switches between the unit's own figure and a placeholder loaded on demand, and also
 * restores or clears its effects. The opacity comes from the caller or from the unit's state. Both
 * paths end by working out the shadow anew, so mode and opacity must be stored before that
 * happens.
 */
import { gameProto } from '#proto';
import { App } from '../../../App';
import type { Node } from '../../../engine/node/Node';
import { Bundles } from '../../utils/Bundles';
import { fight } from '../fight/fight';
import type { VoUnit } from '../VoUnit';
import type { Unit } from './Unit';
import { UnitAnchors } from './UnitAnchors';
import { VisibleMode } from './VisibleMode';

const { esStateHide } = gameProto.enum_def.EntityState;
const PLACEHOLDER = `${Bundles.MODEL}1000/1000`;
/** Of a hidden unit whom the player may see. */
const GHOST = 128;

/** How much of a unit is drawn. */
export abstract class UnitSight<Data extends VoUnit = VoUnit> extends UnitAnchors<Data> {
  /** What hangs over a hero. */
  hangingNode: Node | null = null;

  private visibleMode = VisibleMode.FULL;
  private placeholder: Node | null = null;
  /**
   * Keeps a second load from starting while one is under way. If the mode leaves PLACEHOLDER and
   * comes back meanwhile, the first load's node is used.
   */
  private placeholderLoading = false;
  private ownHidden = false;

  /** The whole that these parts make up. */
  protected get unit(): Unit {
    return this as unknown as Unit;
  }

  getVisibleMode(): VisibleMode {
    return this.visibleMode;
  }
  setVisibleMode(mode: VisibleMode): void {
    const before = this.visibleMode;
    if (mode === before) return;
    this.visibleMode = mode;
    this.onVisibleModeChange(before, mode);
  }

  protected onVisibleModeChange(_before: VisibleMode, mode: VisibleMode): void {
    if (mode === VisibleMode.PLACEHOLDER) void this.showPlaceholder();
    else this.hidePlaceholder();
    // Between two modes other than FULL this changes nothing, as the figure is hidden already.
    this.setOriginVisualVisible(mode === VisibleMode.FULL);
    if (mode === VisibleMode.FULL) fight.effects.refreshVisibleEffects(this.unit);
    else fight.effects.clearVisibleBodyEffects(this.unit);
  }

  private async showPlaceholder(): Promise<void> {
    if (this.placeholder || this.placeholderLoading) return;
    this.placeholderLoading = true;
    // A failed load becomes null, so the flag below is cleared and a later change of mode can try
    // again.
    const node = await this.getPrefabNode(PLACEHOLDER).catch(() => null);
    this.placeholderLoading = false;
    if (!node) return;
    // The unit may have gone or changed its mode during the load; then the node is destroyed
    // instead of being attached.
    if (this.isValidUnit() && this.visibleMode === VisibleMode.PLACEHOLDER && !this.placeholder) {
      this.placeholder = this.node.addChild(node);
      return;
    }
    node.destroy();
  }

  protected hidePlaceholder(): void {
    this.placeholder?.destroy();
    this.placeholder = null;
  }

  /** Whether the unit's own figure is switched off. */
  isOriginVisualHidden(): boolean {
    return this.ownHidden;
  }
  protected setOriginVisualVisible(visible: boolean): void {
    if (this.ownHidden === !visible) return;
    this.ownHidden = !visible;
    const parts = [this.ske, this.ske_foot, this.anim_back, this.anim_front].map((part) => part?.node);
    for (const node of [...parts, this.skin, this.horseBodyNode, this.horseHeadNode, this.hangingNode])
      if (node) node.active = visible;
    // The weapon isn't in the list above because it also depends on riding: showing the figure of
    // a mounted unit must leave it hidden.
    this.checkWeaponNodeActive();
    this.setShowdowVisible();
  }

  checkWeaponNodeActive(): void {
    if (this.ske_weapon_node) this.ske_weapon_node.active = !this.data.isRide && !this.ownHidden;
  }

  /** Without a value it follows from the unit's state. */
  setOpacity(opacity = 0): void {
    // 0 counts as no value, so a caller can't force a unit invisible this way; only its state
    // gives 0.
    this.node.opacity = opacity || this.stateOpacity();
    this.setShowdowVisible();
  }

  private stateOpacity(): number {
    const isStealthy = this.data.has(esStateHide);
    // Must come before the next line, which would give 0 to every stealthy unit. The player sees
    // himself, or the unit he is attached to, at 128.
    if (isStealthy && (this.isMainPlayer() || this.isPossessedByPlayer())) return GHOST;
    return isStealthy || this.data.isAttachment ? 0 : 255;
  }
  private isPossessedByPlayer(): boolean {
    const player = App.UserController.heroInfo.getMainHero() as VoUnit | null;
    return !!player?.isAttachment && player.attachmentData.handler === this.data.handler;
  }

  setShowdowVisible(visible?: boolean): void {
    if (!this.shadowNode?.isValid) return;
    const { isRide, isChangeModel } = this.data;
    const isWhole = this.node.opacity > 0 && !isRide && !isChangeModel && this.visibleMode === VisibleMode.FULL;
    // An explicit false counts as a value here, and an explicit true shows the shadow even of a
    // unit that rides or has opacity 0.
    this.shadowNode.active = visible ?? isWhole;
  }
}
