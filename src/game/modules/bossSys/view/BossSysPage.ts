/*
 * Lets the player pick a land, then a boss in it, and shows that boss with his model, drops and
 * lines. The choice lives in two indices, place and boss, from which rows, kinds and chosen are
 * worked out afresh at each read. Control runs from choosePlace to chooseBoss, which redraws the
 * list and then the details. Subclasses alter the kind of bosses, the return times and the choice
 * kept between places through the protected fields, and can override onNews and updateContent.
 */
import type { CFG_BossArr, CFG_BossInfo } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_Monster_Int } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_BossArrEx, CFG_BossInfoEx } from '../../../../config/newCfg/world/bosses';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import type { Label } from '../../../../engine/components/Label';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { BasePage } from '../../../component/base/BasePage';
import { isRefused } from '../../../component/lists/navigation/isRefused';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Misc15 } from '../../../net/protocol/Misc15';
import { Bundles } from '../../../utils/Bundles';
import type { MonsterCom } from '../../commonComp/heroes/MonsterCom';
import { BossPos } from '../model/BossPos';
import { BossSysMgr } from '../model/BossSysMgr';
import { type BossLine, linesOf } from '../model/lines';
import type { Drop } from './BagItemRate';
import type { BossPlace } from './BossPlaceItem';
import type { BossEntry } from './BossSysItem';
import type { HallOpening } from './BossSysView';

/** Small ones are shown larger; the stage limits the others. */
const SCALE = 2.2;

/** The bosses of the lands. Each lives on several lines, and the hero can go to any of them. */
export class BossSysPage extends BasePage<HallOpening> {
  back!: ResSprite;
  places!: VirtualViewList<BossPlace>;
  bosses!: VirtualViewList<BossEntry>;
  nameLab!: Label;
  levelLab!: Label;
  monster!: MonsterCom;
  drops!: VirtualViewList<Drop>;
  lines: VirtualViewList<BossLine> | null = null;

  protected type = CFG_BossInfoEx.NORMAL_BOSS;
  /**
   * When false, the list shows all bosses without a countdown, whatever times are known.
   */
  protected hasTimes = false;
  /** Another place shows the boss with the same number. */
  protected keepsBoss = false;
  private place = 0;
  private boss = 0;
  /**
   * The monster whose details were drawn last; 0 before the first.
   */
  private shown = 0;

  protected override start(): void {
    this.places.itemClickEvents = [(_, index) => this.tapPlace(index)];
    this.bosses.itemClickEvents = [(_, index) => this.chooseBoss(index)];
    this.redrawOn([GameEvent.BOSS_SYS_INFO], this.onNews);
    // The first number belongs to the tab of the hall and is skipped here: [0, 2, 1] means place 2
    // and boss 1.
    const [, place = 0, boss = 0] = this.viewData ?? [];
    // Without opening numbers the last land whose conditions are met is chosen. If none is, the
    // index is -1, which finds no row and falls back to 0.
    const open = this.rows.findLastIndex(({ conds }) => ConditionStd.checkAllMet(conds));
    const wanted = this.viewData?.length ? place : open;
    this.choosePlace(this.rows[wanted] ? wanted : 0, boss);
  }

  private get rows(): readonly CFG_BossArr[] {
    return CFG_BossArrEx.getListById(this.type);
  }
  private get kinds(): readonly CFG_BossInfo[] {
    const row = this.rows[this.place];
    return row ? CFG_BossInfoEx.getInfoList(row.id, row.group) : [];
  }
  /**
   * An index beyond the bosses of the place falls back to the first one, which matters when the
   * index is kept while the place changes. It is null when the place has no bosses.
   */
  protected get chosen(): CFG_BossInfo | null {
    return this.kinds[this.boss] ?? this.kinds[0] ?? null;
  }

  private tapPlace(index: number): void {
    if (!isRefused(this.rows[index]?.conds)) this.choosePlace(index, this.keepsBoss ? this.boss : 0);
  }

  private choosePlace(index: number, boss: number): void {
    // Must be set before chooseBoss, because kinds reads the place to find its bosses.
    this.place = index;
    const { rows } = this;
    const row = rows[index];
    if (!row) return;
    this.places.ShowData(
      rows.map((one, i) => ({ row: one, isChosen: i === index })),
      { of: this },
    );
    this.back.setSpriteFrame(Bundles.BIG_BG + row.bg);
    // Asks the server for the state of this group. The list is drawn at once with what is already
    // known and again when the answer comes.
    Misc15.sendBossPanelInfo(row.id, row.group);
    this.chooseBoss(boss);
  }

  private chooseBoss(index: number): void {
    this.boss = index;
    this.showBosses();
    this.updateContent();
  }

  /** The server has told how the bosses of the place fare. */
  protected onNews(): void {
    this.showBosses();
  }
  private showBosses(): void {
    const { chosen } = this;
    const bosses = this.kinds.map((kind) => {
      const { mid, scene } = kind;
      // The state is looked up for the first scene of the boss, although he may live on several.
      const known = BossSysMgr.instance.getBossPos2(BossPos.getKey2(scene[0] ?? 0, mid));
      const backIn = this.hasTimes ? Math.max(0, known?.leftTime ?? 0) : 0;
      return { monster: mid, backIn, isChosen: kind === chosen };
    });
    this.bosses.ShowData(bosses, { of: this.place });
  }

  protected updateContent(): void {
    const { chosen } = this;
    // Choosing the same monster again, or redrawing after news, must not load the model and fill
    // the lists anew.
    if (!chosen || chosen.mid === this.shown) return;
    this.shown = chosen.mid;
    const monster = CFG_Monster_Int.getOrNull(chosen.mid);
    this.nameLab.string = monster?.name ?? '';
    this.levelLab.string = monster ? `${monster.level}级` : '';
    void this.monster.loadMonster(chosen.mid, [0, 0, SCALE]);
    // An award that cannot be parsed is left out, and one without a tabType gets tag 0.
    this.drops.ShowData(
      chosen.awards.flatMap(({ id, type, count, tabType = 0 }) => {
        const item = GlobalFunc.parseItem(id, type, count);
        return item ? { item, tag: tabType } : [];
      }),
    );
    this.lines?.ShowData(linesOf(chosen.mid));
  }
}
