/*
 * Runs the fight controls of the main screen: it hands the hero's learned skills to the skill
 * buttons, judges whether a press ends on the cancel area, and switches automatic attack and the
 * target list. Work starts from the events and taps registered in onLoad, while two things run on
 * time: automatic attack in update, and the check for the relics' hint. The skills live in the
 * hero's `skillLearned`, so a change is written there first and then read back onto the buttons.
 * Whether he attacks by himself is kept in AutoAttackController, and the light and the title
 * follow from it.
 */
import { App } from '../../../../App';
import { CFG_GlobalTable } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { MapEvent } from '../../../../config/MapEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import { Node } from '../../../../engine/node/Node';
import type { Point } from '../../../../engine/node/space';
import { placeIn } from '../../../../engine/touch/Touches';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import { GameController } from '../../../control/GameController';
import { MapManager } from '../../../map/MapManager';
import type { VoSkill } from '../../../skill/VoSkill';
import { FightEvent } from '../../../unit/fight/FightEvent';
import { SkillEvent } from '../../../unit/fight/SkillEvent';
import type { LearnedSkill } from '../../../unit/VoCharacter';
import type { Joystick } from '../../commonComp/fights/Joystick';
import { SkillInfoManager } from '../../skill/model/SkillInfoManager';
import { AutoAttackController } from '../auto/AutoAttackController';
import { dismount } from '../auto/castSkill';
import { SkillManager } from '../skill/SkillManager';
import { NodeSkillRange } from './NodeSkillRange';
import type { AimTools, SkillBtn } from './SkillBtn';

/**
 * Between two looks at the conditions of the relics' hint.
 */
const GUIDE_SECONDS = 1;
/** Places that the tutorial points at. */
const BUTTONS: Readonly<Record<string, number>> = { btn_skill_05: 5, btn_skill_06: 6 };

/** The lower right corner of the main screen: the player fights by hand here, or lets his hero do it. */
export class SkillCom extends BComponent implements AimTools {
  /** By their places: weapon, four of the book, hero, relics, defence. */
  skillBtns: SkillBtn[] = [];
  stick!: Joystick;
  /** Who lets go here casts nothing. */
  node_cancle!: Node;
  /**
   * Lit while the touch is inside `node_cancle`.
   */
  cancleSelected!: Node;
  btn_attack_auto!: UIButton;
  btn_target!: UIButton;
  /** Whom he may attack. */
  targets!: Node;
  autoGuide!: Node;
  autoLight!: Node;

  /**
   * Null until a map with an entity layer has been met; `putRange` replaces it when that layer
   * changes.
   */
  range: NodeSkillRange | null = null;

  protected override onLoad(): void {
    this.stick.hide();
    // Each button gets this component as its aiming tools before `updateSkillDatas` below hands
    // out the first skills.
    for (const button of this.skillBtns) button.tools = this;
    this.btn_attack_auto.setOnClick(this.onAuto, this);
    this.btn_target.setOnClick(this.onTarget, this);
    this.listen(SkillEvent.UPDATE_NEXT_SKILL, this.updateNextSkill);
    this.listen(SkillEvent.UPDATE_SKILL_DATA, this.updateSkillDatas);
    this.listen(SkillEvent.SKILL_PRESS, this.onSkillBtnPress);
    this.listen(FightEvent.START_AUTO_ATTACK, this.showAuto);
    this.listen(GameEvent.SKILL_BAR_SHOW_GUIDE, ({ obj, showGuide }) => this.showGuide(obj, showGuide));
    this.listen(GameEvent.ACHIEVE_UPDATE, () => this.updateSkillDatas());
    this.listen(GameEvent.MY_ACMODEL_PROP, (property) => {
      if (property === Prop.EmblemLevel) this.updateSkillDatas();
    });
    this.listen(GameEvent.HIDE_TARGET_NODE, () => {
      this.targets.active = false;
    });
    this.listen(MapEvent.Map_INIT_COMPLETE, this.putRange);
    this.listen(MapEvent.ENTER_WORLD_SUCCESS, () => this.updateSkillDatas());
    this.schedule(this.checkShowGuide, GUIDE_SECONDS);
    // Events sent before the listeners above were in place went unheard, so the present map,
    // automatic attack and skills are read once here.
    this.putRange();
    this.showAuto();
    this.updateSkillDatas();
  }
  protected override onDisable(): void {
    AutoAttackController.instance.stopAutoAttack(false);
  }
  protected override update(dt: number): void {
    AutoAttackController.instance.update(dt);
  }

  // Skills

  private updateSkillDatas(_changed?: LearnedSkill, grid = 0): void {
    // Without a grid the groups are just read again. With one, say 3, the skill that
    // SkillInfoManager holds there is first written into the groups, so that the buttons show the
    // new choice.
    const learned = MapManager.curMap?.mainPlayer?.skillLearned;
    if (!learned) return;
    const entry = grid ? SkillInfoManager.instance.getSkillVoByGrid(grid) : null;
    if (grid && !entry) return learned.initSkillGroup(); // taken off: that tells of itself
    if (entry) learned.updataSkillGroup(grid, entry);
    const groups = learned.getLatestSkillGroup();
    // A button without a group at its slot is given null and so emptied, but a wholly empty list
    // leaves the buttons as they are.
    if (groups.length) this.skillBtns.forEach((button, slot) => button.setSkillData(groups[slot] ?? null, slot));
  }
  /** The blows of a weapon take turns. */
  private updateNextSkill(skill: VoSkill): void {
    const learned = MapManager.curMap?.mainPlayer?.skillLearned;
    // No next skill, or the same one again, means that there is nothing to change, and the
    // fallback pair ends in the return below.
    const [next, group] = learned?.getNextSkill(skill) ?? [null, -1];
    if (!learned || !next || next.skillId === skill.skillId) return;
    learned.updateCurrentSkillGroup(skill);
    // The next blow takes over the end of this one's cooldown before it reaches the button;
    // otherwise the button would show the time that the next blow had of its own.
    next.cdTime = skill.cdTime;
    learned.updateNextSkillInGroup(next);
    this.skillBtns[group]?.setSkillData(next, group);
  }

  // Aiming

  /** Around the hero, on each new map. */
  private putRange(): void {
    const layer = MapManager.curMap?.entityLayer;
    // This runs from onLoad and again on the map's event, so a range that already stands on this
    // layer is kept.
    if (!layer || this.range?.node.parent === layer) return;
    if (this.range?.isValid) this.range.node.destroy();
    this.range = layer.addChild(new Node('nodeSkillRange')).addComponent(NodeSkillRange);
  }
  showCancleSkillArea(isShown: boolean): void {
    this.node_cancle.active = isShown;
  }
  private onSkillBtnPress(touch: Point, phase: string): void {
    const area = this.node_cancle;
    this.showCancleSkillArea(phase === 'start' || phase === 'move');
    const { x, y } = placeIn(area, touch);
    // The touch is measured from the middle of the area: with a width of 120, x from -60 to 60 is
    // inside, edges included.
    const isInside = Math.abs(x) <= area.width / 2 && Math.abs(y) <= area.height / 2;
    this.cancleSelected.active = isInside;
    // Written in every phase, the last one too: a finger lifted inside leaves it true, and one
    // that went in and came out again leaves it false.
    SkillManager.instance.cancleCurSkill = isInside;
  }

  // By itself

  private onAuto(): void {
    const auto = AutoAttackController.instance;
    const hero = MapManager.curMap?.mainPlayer;
    // Put out first, so that a tap ends the hint even when one of the checks below refuses.
    this.autoGuide.active = false;
    if (hero?.data.isAttachment) return App.showTip('玩家正在附身中,不能开启自动攻击');
    if (GameController.instance.checkSecretRealmAutoExcute()) return;
    if (auto.isAutoAttacking) return auto.stopAutoAttack(true);
    auto.startAutoAttack();
    // Reached when the attack has just been started; stopping returns above and doesn't dismount
    // him.
    if (hero) dismount(hero);
  }
  private onTarget(): void {
    if (MapManager.curMap?.mainPlayer?.data.isAttachment) return App.showTip('玩家正在附身中,不能选择目标');
    this.targets.active = !this.targets.active;
  }
  private showAuto(): void {
    const { isAutoAttacking } = AutoAttackController.instance;
    this.autoLight.active = isAutoAttacking;
    this.btn_attack_auto.buttonTitle!.string = isAutoAttacking ? '取消' : '自动';
  }

  // The tutorial

  private showGuide(name: string, isShown: boolean): void {
    if (name === 'btn_attack_auto') this.autoGuide.active = isShown;
    // Names outside the table, `btn_attack_auto` too, give the index -1 and so no button.
    const button = this.skillBtns[BUTTONS[name] ?? -1];
    // `cdTime` is the moment of server time at which the cooldown ends, not a length: 5000 is
    // still cooling while the clock says 4000.
    const isCooling = (button?.getSkillData()?.cdTime ?? 0) > App.TimeManager.serverTimeMs;
    if (button && !(name === 'btn_skill_05' && isCooling)) button.guide.active = isShown;
  }
  /** The relics' skill asks for attention when it would help. */
  private checkShowGuide(): void {
    const conditions = CFG_GlobalTable.getOrign()?.trigger_condition;
    // The result is passed on either way, so the hint is also taken back once the conditions no
    // longer hold.
    if (conditions?.length) this.showGuide('btn_skill_06', ConditionStd.checkAllMet(conditions));
  }
}
