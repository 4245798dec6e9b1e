/*
 * Shows the invasion page, which has two halves in one view: the ring of all planets, and the
 * planet that has fallen. `start` binds the buttons, draws both halves once and then lets `turn`
 * pick the one to be seen. From the ring, `choose` leads to the planet if the entry conditions are
 * met, and `go` asks the server to enter its great ground. The counts of living bosses come later
 * by push, and the `BossStateCom` parts redraw themselves.
 */
import { App } from '../../../../App';
import { CFG_ElementBossTheme, CFG_Monster_Int } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_Describe_Const as Help } from '../../../../config/newCfg/core/CFG_Describe_Const';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import { type Markup, markup } from '../../../../engine/parts/markup';
import { type Tween, tween } from '../../../../engine/tween/Tween';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { ownNumber } from '../../../../manager/ownNumber';
import { Store } from '../../../../manager/settings/Store';
import { StoreKeys } from '../../../../manager/settings/StoreKeys';
import { PlainView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { CustomTimeLab } from '../../../component/numbers/CustomTimeLab';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { ElementBoss105 } from '../../../net/protocol/ElementBoss105';
import { request } from '../../../net/protocol/request';
import { Bundles } from '../../../utils/Bundles';
import type { VoItemData } from '../../bag/model/VoItemData';
import type { MonsterCom } from '../../commonComp/heroes/MonsterCom';
import { showReward } from '../../commonComp/rewards/showReward';
import { itemsOf } from '../../shop/model/awards';
import { ElementBossMgr } from '../model/ElementBossMgr';
import { ELEMENTS } from '../model/elements';
import { entryConditions, timeOfTheme } from '../model/invasion';
import { type BossStateCom, Rank } from './BossStateCom';
import type { PlanetCell } from './PlanetCell';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.ELEMENTAL_DETAILS_VIEW]: undefined;
  }
}

/** Where the planets stand, in their order. The one that has fallen takes the middle from the first. */
const PLACES = [
  { x: 0, y: 0 },
  { x: 497, y: -182 },
  { x: -500, y: -182 },
  { x: -423, y: 162 },
  { x: 418, y: 162 },
] as const;
const BIG = 1;
/**
 * A backslash and the letter n, two characters, as the texts of the config hold it; `showPlanet`
 * turns them into real line breaks.
 */
const LINE_BREAK = '\\n';

/** Up and down without an end. */
function bob(node: Node): Tween<Node> {
  // The resting height is read once, before the tween moves the node. Each round goes 10 up and
  // returns to this same height, so the node doesn't drift.
  const { y } = node;
  return tween(node)
    .forever((way) => way.to(0.5, { y: y + 10 }).to(0.5, { y }))
    .start();
}

/**
 * Writes the entry conditions and a mark that tells whether all of them are met. The preview page
 * uses it too.
 */
export function showEntry(text: RichTextEx, sign: Sprite): void {
  const conditions = entryConditions();
  text.string = ConditionStd.getName(conditions, true);
  sign.picture = `${Bundles.KIT}/${ConditionStd.checkAllMet(conditions) ? 'mark-check' : 'state-closed'}`;
}

/** The ring of planets, and the one that has fallen: its lord, what he brings, and the way to him. */
export class ElementalBossDetailsPage extends PlainView {
  bg!: ResSprite;
  // All planets
  node1!: Node;
  planets: PlanetCell[] = [];
  servers: Label[] = [];
  countdownLab!: CustomTimeLab;
  condTxt!: RichTextEx;
  stateImg!: Sprite;
  tweenNode!: Node;
  // The one that has fallen
  node2!: Node;
  Themetxt!: RichTextEx;
  bossName!: Label;
  monModel!: MonsterCom;
  /**
   * The first shows the lord, those after it the guards.
   */
  states: BossStateCom[] = [];
  list!: VirtualViewList<VoItemData>;
  descLab!: Label;
  goBtn!: UIButton;
  tweenNode_btn!: Node;
  miniMapBtn!: UIButton;
  btnLab!: Label;
  returnBtn!: UIButton;
  returnBtnImg!: ResSprite;
  /**
   * The number of the fallen planet, from 1 on. `start` takes it from the manager before anything
   * is drawn.
   */
  private nowType = 1;

  override isShowCloseNode(): boolean {
    return true;
  }
  override getViewName(): string {
    return '元素入侵';
  }
  override getHelpBtn(): number {
    return Help.yuansu_boss_desc;
  }

  protected override start(): void {
    // Bound before `showPlanets` starts the countdown, so that its end isn't missed.
    this.countdownLab.node.on('complete', this.hideTime, this);
    // The answer reaches `initBigMapInfo`, whose event redraws the states. Until then they show
    // what the manager already has.
    ElementBoss105.requestBoosInfo1(BIG);
    // The flag is kept in the store. On the first visit it isn't 1 yet, so the ring is shown and
    // the flag is set; a later visit goes straight to the planet, provided the entry conditions
    // are met.
    const isKnown = Store.getItemServer(StoreKeys.ELEMENTALINTOFLAG) === 1;
    const showsPlanet = isKnown && ConditionStd.checkAllMet(entryConditions());
    if (!showsPlanet) Store.setItemServer(StoreKeys.ELEMENTALINTOFLAG, 1);
    this.goBtn.setOnClick(this.go, this);
    this.miniMapBtn.setOnClick(() => App.ViewManager.show(ViewId.ELEMENTAL_LAYERED_MAP_VIEW), this);
    this.returnBtn.setOnClick(() => this.turn(false), this);
    this.listenOwn([Prop.ElementBossLeftTimes], () => this.showHint());
    // Both drawing methods below read `nowType`, so it has to be set first.
    this.nowType = ElementBossMgr.instance.getTheme();
    this.showPlanets();
    this.showPlanet();
    this.trackTween(bob(this.tweenNode));
    this.trackTween(bob(this.tweenNode_btn));
    this.turn(showsPlanet);
  }

  /**
   * Exactly one of the two halves is active, and the background goes with it: picture 2 for the
   * planet, 1 for the ring.
   */
  private turn(showsPlanet: boolean): void {
    this.node1.active = !showsPlanet;
    this.node2.active = showsPlanet;
    this.bg.setSpriteFrame(`${Bundles.BIG_BG}bg_ysboss_big_00${showsPlanet ? 2 : 1}`);
  }

  private showPlanets(): void {
    const { nowType } = this;
    this.planets.forEach((planet, i) => {
      const isActive = i + 1 === nowType;
      // The fallen planet and the first one trade places. With `nowType` 3, the planet at index 2
      // gets `PLACES[0]`, the one at index 0 gets `PLACES[2]`, and the others keep the place of
      // their own index. With 1 nothing moves.
      const { x, y } = isActive ? PLACES[0] : PLACES[i || nowType - 1]!;
      planet.setData(i + 1, isActive);
      planet.node.setPosition(x, y);
      planet.btn.setOnClick(() => this.choose(isActive), this);
    });
    // No more servers than there are labels; a label without a server is hidden together with its
    // parent.
    const group = ElementBossMgr.instance.getGroupList().slice(0, this.servers.length);
    this.servers.forEach((label, i) => {
      label.node.parent!.active = !!group[i];
      label.string = group[i]?.srv_name ?? '';
    });
    // The leading 0 keeps `Math.max` from giving -Infinity when the group is still empty.
    const left = timeOfTheme(Math.max(0, ...group.map(({ open_day }) => open_day)));
    this.countdownLab.setText(`<outline color=black width=2>剩余入侵时间<color=#30e57c>$1$</color></outline>`);
    this.countdownLab.node.active = true;
    this.countdownLab.countLeft(left);
    showEntry(this.condTxt, this.stateImg);
  }
  private hideTime(): void {
    this.countdownLab.clear();
    this.countdownLab.node.active = false;
  }

  /**
   * A planet that hasn't fallen gives only a tip. The fallen one turns the page if the entry
   * conditions are met.
   */
  private choose(isActive: boolean): void {
    if (!isActive) App.showTip('当前主题未开启!');
    else if (ConditionStd.checkAllMet(entryConditions(), true)) this.turn(true);
  }

  private showPlanet(): void {
    const row = CFG_ElementBossTheme.getOrNull(this.nowType);
    const element = ELEMENTS[this.nowType - 1];
    this.states.forEach((state, i) => state.setData(i ? Rank.Guards : Rank.Lord));
    // The states and the hint don't depend on the config row, so they are drawn before the return
    // below.
    this.showHint();
    // Without a row or an element for the theme, the texts, the model and the rewards stay as they
    // are.
    if (!row || !element) return;
    this.Themetxt.string = markup`当前入侵：<color=#ffb060>${element.name as Markup}</color>`;
    this.returnBtnImg.setSpriteFrame(`${Bundles.ELEMENTALBOSS}icon_ysboss_xingqiu_00${element.picture}`);
    this.descLab.string = row.descLab.replaceAll(LINE_BREAK, '\n');
    this.btnLab.string = row.small_name;
    this.bossName.string = CFG_Monster_Int.getOrNull(row.bossId)?.name ?? '';
    void this.monModel.loadMonster(row.bossId, [0, 0, 2.2]);
    this.list.SetCallbacks({ onItemUpdate: showReward });
    this.list.ShowData(itemsOf(row.awards));
  }
  /**
   * The bobbing hint at the button is there only while the player has times left.
   */
  private showHint(): void {
    this.tweenNode_btn.active = ownNumber(Prop.ElementBossLeftTimes) > 0;
  }

  private go(): unknown {
    // The conditions are read again at the tap; if they aren't met, nothing is sent.
    if (!ConditionStd.checkAllMet(entryConditions())) return App.showTip('功能未开启');
    return request(() => ElementBoss105.requestIntoScence(BIG), 's_actor_enter_scene_13');
  }
}
