/*
 * Draws one button of the skill bar and works out whether its skill can be used now.
 * `setSkillData` stores the place and the skill, then redraws the slot, the pictures, the state
 * and the count from them. After that, events refresh just the part they touch, and `update`
 * follows the cooldown on each step. `refreshState` keeps the result of `evaluate` in `state`,
 * which the shades, the grey icon and the closing flash depend on. The place decides much of this:
 * the attack, the finishing skill and the places of the book each have rules of their own.
 */
import { App } from '../../../../App';
import { CFG_HeadIcon } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { MapEvent } from '../../../../config/MapEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { CFG_SkillGrid_Int } from '../../../../config/newCfg/skills/CFG_SkillGrid_Int';
import { CFG_SkillLevel } from '../../../../config/newCfg/skills/CFG_SkillLevel';
import type { Graphics } from '../../../../engine/components/Graphics';
import type { Label } from '../../../../engine/components/Label';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import { stopTweens, tween } from '../../../../engine/tween/Tween';
import { neighbours } from '../../../../neighbours';
import { BComponent } from '../../../component/base/BComponent';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { MapManager } from '../../../map/MapManager';
import { SkillBtnState as State } from '../../../skill/SkillEnums';
import type { VoSkill } from '../../../skill/VoSkill';
import { DamageType } from '../../../unit/fight/DamageType';
import { SkillEvent } from '../../../unit/fight/SkillEvent';
import { Bundles } from '../../../utils/Bundles';
import { CommonUtils } from '../../../utils/CommonUtils';
import { NumberUtils } from '../../../utils/NumberUtils';
import { SkillInfoManager } from '../../skill/model/SkillInfoManager';
import { AutoAttackController } from '../auto/AutoAttackController';
import { checkSkillConsume } from '../skill/consume';
import { SkillManager } from '../skill/SkillManager';

/**
 * Damage types without an entry here show no element at all.
 */
const ELEMENTS: Readonly<Partial<Record<DamageType, string>>> = {
  [DamageType.Physical]: 'icon_zjm_060',
  [DamageType.fire]: 'icon_zjm_061',
  [DamageType.ice]: 'icon_zjm_062',
  [DamageType.light]: 'icon_zjm_064',
  [DamageType.dark]: 'icon_zjm_063',
};
/** What the places of the bar are called. */
const NAMES = ['', '基础', '核心', '战术', '终极技', '英雄', '', ''];
/**
 * Indexes into the bar, the same ones that `NAMES` uses.
 */
const ATTACK = 0;
const FINISHING = 4;
const HERO = 5;
const isOfBook = (place: number): boolean => place >= 1 && place <= 4;
/** For a while another skill takes the place of the weapon's. */
const isLent = (): boolean => !!SkillInfoManager.instance.replaceWeaponSkill;
/** Milliseconds. A skill that is ready so soon is ready. */
const ALMOST = 30;
/** Buffs that give the hero another sort of bullets. */
const BULLET_BUFF_GROUP = 46;
/**
 * The equipment type asked for in `bullets`; it is not a place on the bar, though `ATTACK` has the
 * same number.
 */
const WEAPON = 0;
/** How much the weapons of the hero hold. */
const MAGAZINES: readonly Prop[] = [Prop.ACTOR_MaxBullets, Prop.ACTOR_MaxFlySwords, Prop.ACTOR_MaxDarts];
const EMPTY = 'btn_common_030';
const LOCKED = 'icon_common_037';
const DARK = 0x0a0d15;
/**
 * Degrees by which the shade shrinks. It is redrawn at most 72 times in a full turn instead of at
 * each step.
 */
const STEP = 5;
/** Each blow keeps the next one waiting for a moment: the whole bar mustn't blink black with it. */
const BUSY = 100;

/** What a button of the skill bar shows: its skill, and why it can't be used now. */
export class SkillFace extends BComponent {
  icon!: ResSprite;
  element!: ResSprite;
  nameLab!: Label;
  /** By places, where there is one. */
  tagFrames: Readonly<Record<number, string>> = {};
  tagBg: Sprite | null = null;
  /** Whose skill it is, on the hero's own one. */
  heroHeadNode: ResSprite | null = null;
  /** Dark over the share of the time that is left. */
  shade!: Graphics;
  timeLab!: Label;
  /** Over the whole button: it can't be used at all. */
  disabled!: Node;
  /** Not on the attack. */
  mpNotEnough: Node | null = null;
  /** An empty place, or a closed one. */
  stateIcon!: ResSprite;
  /** Flashes when it's used, and when it's ready again. */
  ready!: Node;
  /** The tutorial points at it. */
  guide!: Node;
  /** Uses that are left in this dungeon, or bullets in the weapon. */
  countNode!: Node;
  countLab!: Label;

  place = 0;
  protected skill: VoSkill | null = null;
  /**
   * The last result of `evaluate`; it is as old as the last `refreshState`.
   */
  protected state = State.Default;
  /** It may not be used in this scene. */
  protected isNotCanUseSkill = false;
  /** Nothing stands here: a tap opens the book. */
  protected isNotWear = false;
  /**
   * The angle drawn last, in degrees. -1 matches no real angle, so the first update draws in any
   * case, and it doesn't count as cooling.
   */
  private shownShare = -1;

  protected override onLoad(): void {
    this.listen(MapEvent.Map_INIT_COMPLETE, this.refreshState);
    this.listen(SkillEvent.SKILL_CAN_USE, this.refreshState);
    this.listen(GameEvent.MY_ACMODEL_PROP, (property) => {
      // Mana and the hero's condition decide whether the skill can be used, while the size of a
      // magazine changes just the number.
      if (property === Prop.CREATURE_MP || property === Prop.CREATURE_STATE) this.refreshState();
      else if (MAGAZINES.includes(property)) this.showCount();
    });
    this.listen(GameEvent.EQUIPMENT_UPDATE, () => this.showCount());
    this.listen(GameEvent.ACTOR_BUFF_CHANGE, (handle) => {
      // Buffs change on other units too; only those of the player's main hero can alter his
      // bullets.
      if (handle === App.UserController.heroInfo.mainHeroHandle) this.showCount();
    });
    this.listen(SkillEvent.SKILL_FB_USE_TMS_UPDATE, () => this.showCount());
  }

  getSkillData(): VoSkill | null {
    return this.skill;
  }
  setSkillData(skill: VoSkill | null, place: number): void {
    // Both fields are set before anything is drawn, since all four steps read them. `showSlot`
    // must also come before `refreshState`: it switches the node on, and the latter may hide it
    // again at the finishing place.
    this.place = place;
    this.skill = skill;
    this.showSlot();
    this.showPicture();
    this.refreshState();
    this.showCount();
  }

  // The skill

  private showSlot(): void {
    const { place, skill } = this;
    const isOpen = !isOfBook(place) || CFG_SkillGrid_Int.checkAchieve(place);
    // An empty place that is still closed doesn't count here, so it can be told from one that
    // waits for a skill.
    this.isNotWear = isOfBook(place) && !skill && isOpen;
    this.nameLab.string = NAMES[place]!;
    this.showTag();
    this.stateIcon.node.active = isOfBook(place) && !skill;
    if (!skill) this.stateIcon.setSpriteFrame(Bundles.KIT, isOpen ? EMPTY : LOCKED);
    // Places 0 to 5 stay visible when empty; 6 and 7 show up only with a skill.
    this.node.active = !!skill || place <= HERO;
  }

  private showTag(): void {
    const { tagBg, tagFrames, place } = this;
    if (!tagBg) return;
    // A place's own tag wins. The attack borrows the hero's tag while its skill is lent, and
    // without a frame the tag is hidden.
    const frame = tagFrames[place] ?? (place === ATTACK && isLent() ? tagFrames[HERO] : '');
    tagBg.node.active = !!frame;
    if (frame) tagBg.picture = frame;
  }

  private showPicture(): void {
    const { icon, element, head } = this.findPictures();
    this.icon.node.active = !!this.skill;
    // Without a name the old frame stays; with no skill that doesn't matter, because the node was
    // hidden above.
    if (icon) this.icon.setSpriteFrame(icon);
    this.element.node.active = !!element;
    if (element) this.element.setSpriteFrame(`${Bundles.MAIN_UI}mainUI2`, element);
    if (!this.heroHeadNode) return;
    this.heroHeadNode.node.parent!.active = !!head;
    if (head) this.heroHeadNode.setSpriteFrame(Bundles.ITEM + head);
  }
  /** The normal attack has the icon of the weapon, and a lent skill may have that of a trait. */
  private findPictures(): { readonly icon?: string; readonly element?: string; readonly head?: string } {
    const { skill, place } = this;
    const row = skill?.cfgSkill;
    if (!row) return {};
    const head = CFG_HeadIcon.getOrNull(App.acModel?.getHeroId() ?? 0)?.icon;
    // Only the first trait is taken, and only for a skill whose row allows its icon to be
    // replaced. It gives the element as well as the icon.
    const trait = row.replaceIcon && isLent() ? SkillManager.instance.getCanTrigerPassiveSkill(skill)[0] : null;
    const element = ELEMENTS[(trait?.attsType ?? row.attsType) as DamageType];
    // With no weapon in hand this is null, and the attack falls back to the icon of its skill.
    const weapon = place === ATTACK && !isLent() ? CFG_Item.getOrNull(App.acModel?.getWeaponId() ?? 0) : null;
    if (weapon) return { icon: Bundles.EQUIPMENT + weapon.getIcon(), element, head };
    const name = trait?.icon || row.icon;
    return { icon: name && Bundles.SKILL_ICON + name, element, head };
  }

  // Whether it can be used

  refreshState(): void {
    const { skill, place } = this;
    const fbId = MapManager.curMap?.fbId ?? 0;
    // The finishing skill works only in the dungeons its level lists. A level without a list, or
    // without a row, is barred everywhere, but an empty place is not. This comes before
    // `evaluate`, which reads the flag.
    if (place === FINISHING)
      this.isNotCanUseSkill = !!skill && !CFG_SkillLevel.getOrNull(skill.skillId)?.fuben_limit?.includes(fbId);
    this.state = this.evaluate();
    // An empty place is not darkened, whatever its state; `stateIcon` speaks for it.
    this.disabled.active = !!skill && [State.SceneDisable, State.DisableSkill, State.GuideDisable].includes(this.state);
    this.disabled.opacity = this.state === State.GuideDisable ? BUSY : 255;
    if (this.mpNotEnough) this.mpNotEnough.active = this.state === State.MpNotEnough;
    CommonUtils.setNodeSpriteGray(this.icon.node, this.state === State.Cooling);
    // At this place a skill barred by the scene is hidden altogether, not just darkened.
    if (place === FINISHING) this.node.active = !this.isNotCanUseSkill;
  }

  /** The gravest reason counts. */
  private evaluate(): State {
    // The order is the rule: a skill that is cooling and also lacks mana reports Cooling, and the
    // mark for mana appears once the time is up.
    const { skill, place } = this;
    if (this.isNotCanUseSkill) return State.SceneDisable;
    // With 25 ms left the skill already passes, with 31 it is still cooling.
    if (this.timeLeft > ALMOST) return State.Cooling;
    // Skills that don't list mana among their costs skip this test, so a shortage of something
    // else isn't shown as one of mana.
    if (skill?.cfgSkill?.consume?.some(({ type }) => type === Prop.CREATURE_MP) && !checkSkillConsume(skill))
      return State.MpNotEnough;
    if (this.checkIsDisableSkill()) return State.DisableSkill;
    if (!SkillManager.instance.canUseSkill) return State.GuideDisable;
    return isOfBook(place) && !CFG_SkillGrid_Int.checkAchieve(place) ? State.SkillSlotNotOpen : State.Default;
  }

  checkIsDisableSkill(): boolean {
    const { skill } = this;
    // A debuff blocks every skill whose row doesn't ignore it, and an empty place too. The second
    // test needs both a skill and a hero.
    if (!skill?.cfgSkill?.ignore_denyuse && SkillManager.instance.getIsDeBuffDisableSkill()) return true;
    const hero = MapManager.curMap?.mainPlayer;
    return !!skill && !!hero && AutoAttackController.instance.checkIsDisableSkill(skill, hero);
  }

  // Cooling down

  private get timeLeft(): number {
    // Below zero once the moment has passed, and also without a skill.
    return (this.skill?.cdTime ?? 0) - App.TimeManager.serverTimeMs;
  }

  protected override update(): void {
    const left = Math.max(0, this.timeLeft);
    // Without a length in the row, what is left counts as the whole, so the shade stays full until
    // the end. The 1 keeps the division from being by zero.
    const whole = this.skill?.cfgSkill?.cdTime || left || 1;
    const share = Math.min(1, left / whole);
    // Rounded up, so some shade remains until the time is really over: 2450 of 10000 ms gives 88.2
    // degrees and is drawn as 90.
    const angle = Math.ceil((share * 360) / STEP) * STEP;
    if (angle === this.shownShare) {
      // The number runs on even while the shade stands still between two steps.
      if (left) this.timeLab.string = NumberUtils.secondToTimeString(left / 1000);
      return;
    }
    const wasCooling = this.shownShare > 0;
    this.shownShare = angle;
    this.shade.clear();
    this.timeLab.string = left ? NumberUtils.secondToTimeString(left / 1000) : '';
    if (angle) this.shade.fan(0, 0, this.icon.node.width * 0.62, 90, 90 + angle, DARK, 176);
    // Only a start or an end of the cooldown changes the state, not each step of the shade. It
    // must be refreshed before the next line, which would otherwise still see Cooling and skip the
    // flash.
    if (wasCooling !== angle > 0) this.refreshState();
    if (wasCooling && !angle && this.state === State.Default && this.place !== ATTACK) this.flash();
  }
  protected flash(): void {
    const { ready } = this;
    // An older flash is stopped first, or its closing call would hide the node in the middle of
    // the new one.
    stopTweens(ready);
    ready.active = true;
    ready.scale = 0.9;
    ready.opacity = 255;
    tween(ready)
      .to(0.35, { scale: 1.25, opacity: 0 }, 'quadOut')
      .call(() => (ready.active = false))
      .start();
  }

  // Counts

  private showCount(): void {
    // Null means that there is nothing to count and hides the whole node; a zero is still shown.
    const count = this.place === ATTACK ? this.bullets() : this.usesLeft();
    this.countNode.active = count !== null;
    if (count !== null) this.countLab.string = count;
  }
  private usesLeft(): string | null {
    const row = this.skill?.cfgSkill;
    // Uses are counted only for skills with a limit, and only inside a dungeon.
    if (!row?.fb_use_limit || !MapManager.curMap?.fbId) return null;
    const known = SkillInfoManager.instance.getSkillById(CFG_SkillLevel.getBeforeSkillId(row.id));
    const used = known ?? this.skill!;
    // Never below zero: a limit of 3 leaves 2 after one use, and 0 after four. A skill that has
    // one before it reads the other counter, `ex_useTms`.
    return String(Math.max(0, row.fb_use_limit - (row.before_id ? used.ex_useTms : used.useTms)));
  }
  private bullets(): string | null {
    const hero = MapManager.curMap?.mainPlayer?.data;
    // Such a buff goes before the weapon's own bullets. With 4 layers left of an initial 6 it
    // shows 4/6.
    const [buff] = hero?.getBuffsByGroup(BULLET_BUFF_GROUP) ?? [];
    if (buff) return `${buff.getBuffOverlay()}/${buff.buffCfg?.initLayer ?? 0}`;
    const weapon = neighbours.EquipmentManager.getWearEqDataByType(WEAPON);
    if (!weapon || !hero || weapon.bulletMaxCount <= 0) return null;
    // The second number is the hero's maximum for this sort of weapon, which is why a change of
    // `MAGAZINES` redraws the count.
    return `${weapon.bulletCount}/${hero.acModel.getMaxBulletByWeaponSubType(weapon.getSubType())}`;
  }
}
