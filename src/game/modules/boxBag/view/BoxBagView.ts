/*
 * An entrance window shows one chapter at a time: its land, ruler, rules, rewards and the time
 * left. Choosing a tab stores the chapter's level and calls refresh, which reads everything again
 * from the configuration and the manager; a change of the player's abyss record does the same. The
 * enter button goes through the checks in enter and only then reaches begin, which starts the run.
 * Rows, kind, red dot, first page, tab picture and begin are protected, so that a subclass can put
 * its own in their place.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_AbyssLevel, CFG_Monster_Int, type CFG_WonderlandLevel } from '../../../../config/autoCFG/ConfigInterface';
import { dynEvent, GameEvent } from '../../../../config/GameEvent';
import { CFG_Describe_Const } from '../../../../config/newCfg/core/CFG_Describe_Const';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import type { Label } from '../../../../engine/components/Label';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { RedPointType } from '../../../../manager/redPoint/RedPointType';
import { BaseView } from '../../../component/base/BaseView';
import { showButtonKind } from '../../../component/buttons/buttonKind';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { CellRow } from '../../../component/lists/CellRow';
import type { NavBtnBarVir } from '../../../component/lists/navigation/NavBtnBarVir';
import { TimeFormat, timeText } from '../../../component/numbers/CustomTimeLab';
import { MonsterType } from '../../../unit/PlayerType';
import type { bagItem } from '../../commonComp/cells/bagItem';
import { fillCells } from '../../commonComp/cells/fillCells';
import type { MonsterCom } from '../../commonComp/heroes/MonsterCom';
import type { Rule } from '../../commonComp/runs/BoxBagDescNode';
import type { Land, LandCard } from '../../commonComp/runs/LandCard';
import { itemsOf } from '../../shop/model/awards';
import { BoxBagMgr } from '../model/BoxBagMgr';
import { faceOf, type LandFaces } from '../model/lands';
import { AbyssSystemType, levelRow, PassAward } from '../model/levels';
import type { BoxBagAwardBtn } from './cell/BoxBagAwardBtn';
import type { ChapterTabData } from './cell/ChapterTab';

const { ADT_AbyssRecord } = gameProto.enum_def.ActorDataType;
/** Who isn't a boss is small beside his land. */
const GROWN = 1.8;
const run = BoxBagMgr.instance;

/** The entrance to the abyss: its chapters, what waits there, and what it gives. That to the realm has the same parts. */
export class BoxBagView<Data = undefined> extends BaseView<Data> {
  bar!: NavBtnBarVir<ChapterTabData>;
  land!: LandCard;
  ruler!: MonsterCom;
  rules!: VirtualViewList<Rule>;
  awards!: CellRow<bagItem>;
  /**
   * Indexed by PassAward, so there must be an entry at both First and Quick.
   */
  passAwards: BoxBagAwardBtn[] = [];
  timeLab!: Label;
  enterBtn!: UIButton;
  enterFace!: Sprite;
  lands!: LandFaces;
  /**
   * The id of the chosen row, not its index in rows.
   */
  protected level = 1;
  /**
   * Selects the configuration row, the pictures, the time left and the run to enter, so a subclass
   * that changes it should change rows to match.
   */
  protected readonly kind: AbyssSystemType = AbyssSystemType.ABYSS;
  protected readonly dot: string = RedPointType.ABYSS_PAGE;

  protected get rows(): readonly (CFG_AbyssLevel | CFG_WonderlandLevel)[] {
    return CFG_AbyssLevel.getList();
  }

  override isShowCloseNode(): boolean {
    return true;
  }
  override getViewName(): string {
    return '深渊秘境';
  }
  override getHelpBtn(): number {
    return CFG_Describe_Const.box_bag_desc;
  }
  /**
   * The numbers of a link are dropped here. A subclass that can open at a certain page overrides
   * this to keep them.
   */
  override fromLink(_numbers: readonly number[]): Data {
    return undefined as Data;
  }

  protected override start(): void {
    this.enterBtn.setOnClick(this.enter, this);
    this.redrawOn([dynEvent(GameEvent.ACTOR_DATA_CHANGE, ADT_AbyssRecord)], this.refresh);
    const { rows, kind } = this;
    // Set before the bar gets its data, so that a selection made while it is being filled isn't
    // missed.
    this.bar.onSelectionChanged = ({ level }) => {
      this.level = level;
      this.refresh();
    };
    // A tab carries two numbers: the level is the row's id, while the red dot goes by the index
    // from 0.
    this.bar.setData(
      rows.map((row, i) => ({ kind, level: row.id, ...this.tabFace(row), redType: this.dot, redParam: i })),
      this.firstPage,
    );
  }
  /**
   * A hook for the tabs alone. The large card in refresh takes its picture from faceOf in any
   * case.
   */
  protected tabFace({ id }: CFG_AbyssLevel | CFG_WonderlandLevel): Pick<Land, 'picture' | 'light'> {
    const { picture, light } = faceOf(this.lands, this.kind, id);
    return { picture, light };
  }
  /** The last one that is open. */
  protected get firstPage(): number {
    // If no row is open, findLastIndex gives -1 and the maximum turns that into the first page.
    // With open, open, closed the result is 1.
    return Math.max(
      0,
      this.rows.findLastIndex(({ condition }) => ConditionStd.checkAllMet(condition)),
    );
  }

  protected refresh(): void {
    const { level, kind } = this;
    const row = levelRow(kind, level);
    // For a level without a row the window keeps what it showed before.
    if (!row) return;
    const isOpen = ConditionStd.checkAllMet(row.condition);
    const { picture, light, ruler } = faceOf(this.lands, kind, level);
    this.land.show({
      picture,
      light,
      name: row.type,
      note: row.id_name,
      isChosen: true,
      lock: isOpen ? undefined : '通关上一层解锁',
      tellsOpen: kind === AbyssSystemType.SECRET_REALM,
    });
    // A ruler without a monster row counts as no boss and is enlarged too.
    const isBoss = CFG_Monster_Int.getOrNull(ruler)?.monsterType === MonsterType.BOSS;
    // Loading isn't waited for; the rest of the window is filled meanwhile.
    void this.ruler.loadMonster(ruler, [0, 0, isBoss ? 1 : GROWN]);
    // White leaves the ruler's colours as they are, and the grey darkens him while the chapter is
    // closed.
    this.ruler.node.color = isOpen ? 0xffffff : 0x777a85;
    this.rules.ShowData(row.desc_obj);
    fillCells(this.awards, itemsOf(row.awards));
    for (const award of [PassAward.First, PassAward.Quick]) this.passAwards[award]!.setData(kind, level, award);
    // A closed chapter changes only the look of the button. It can still be tapped, and enter then
    // refuses.
    showButtonKind(this.enterFace, isOpen ? 'gold' : 'plain');
    // The manager counts in seconds and the text takes milliseconds: 90 seconds are passed as
    // 90000. The same value decides in enter whether there is time left.
    this.timeLab.string = timeText(run.fubenLeftTime(kind) * 1000, TimeFormat.Clock);
  }

  protected enter(): void {
    const { level, kind } = this;
    // Time is checked before the conditions, so a player with none left gets this tip even at a
    // closed chapter.
    if (run.fubenLeftTime(kind) <= 0) return App.showTip('今日通关时间不足');
    if (!ConditionStd.checkAllMet(levelRow(kind, level)?.condition, true)) return;
    this.begin();
  }
  /**
   * Reached only when both checks in enter have passed. An override needn't repeat them.
   */
  protected begin(): void {
    run.enterFuben(this.kind, this.level);
  }
}
