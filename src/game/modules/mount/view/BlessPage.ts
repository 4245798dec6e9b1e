/*
 * Fits the common training page to four subjects that differ in their words, picture, red dot and
 * table rows. The viewType of the view data chooses both the entry of KINDS and the rows of the
 * elixir table, while TrainingPage does the common work through the methods overridden here.
 */
import { CFG_ElixirEx } from '../../../../config/newCfg/growth/CFG_ElixirEx';
import { RedPointType as Dot } from '../../../../manager/redPoint/RedPointType';
import { Misc15 } from '../../../net/protocol/Misc15';
import { Bundles } from '../../../utils/Bundles';
import { type Training, TrainingPage } from './TrainingPage';

interface Kind {
  readonly title: string;
  readonly tabs: readonly [string, string, string, string];
  readonly button: string;
  readonly redPoint: string;
  readonly sign: string;
}
/**
 * With the word alone, grades('血脉') gives 普通血脉, 稀有血脉, 传说血脉 and 远古血脉; the other arguments replace
 * the prefixes.
 */
const grades = (word: string, first = '普通', second = '稀有', third = '传说', last = '远古'): Kind['tabs'] => [
  first + word,
  second + word,
  third + word,
  last + word,
];
/**
 * The order is fixed by viewType: 0 heroes, 1 pets, 2 gems, 3 artifacts. A new kind must stand at
 * the index of its type.
 */
const KINDS: readonly Kind[] = [
  {
    title: '英雄特训',
    tabs: grades('特训', '初级', '中级', '高级', '顶级'),
    button: '特训',
    redPoint: Dot.BLESS_HERO,
    sign: 'hero',
  },
  { title: '宠物血脉', tabs: grades('血脉'), button: '升级', redPoint: Dot.BLESS_PET, sign: 'pet' },
  { title: '宝石升华', tabs: grades('升华'), button: '升华', redPoint: Dot.BLESS_BAOSHI, sign: 'gem' },
  {
    title: '神器淬炼',
    tabs: grades('淬炼', '普通', '进阶', '卓越', '传说'),
    button: '淬炼',
    redPoint: Dot.ARTIFACT_BLESS,
    sign: 'artifact',
  },
];

/** The trainings of heroes, pets, gems and artifacts. */
export class BlessPage extends TrainingPage {
  private get kind(): Kind {
    return KINDS[this.viewData.viewType]!;
  }
  protected get redPoint(): string {
    return this.kind.redPoint;
  }

  override addUIBindEvents(): void {
    super.addUIBindEvents();
    const { title, tabs, button, sign } = this.kind;
    this.sign.picture = `${Bundles.KIT}/training-${sign}`;
    this.title.string = title;
    this.tabs.forEach((tab, place) => {
      // A tab without a title label is passed over.
      if (tab.buttonTitle) tab.buttonTitle.string = tabs[place]!;
    });
    this.action.btnLabel.string = button;
  }

  protected override getTrainings(): readonly Training[] {
    return CFG_ElixirEx.getListByType(this.viewData.viewType).map((row) => ({
      id: row.id,
      property: row.prop_id,
      max_lv: row.max_lv,
      consume: row.consume,
      // Wrapped in a function so that the method is still called on its row.
      getAttrTransformByLevel: (level) => row.getAttrTransformByLevel(level),
    }));
  }
  protected override isWaiting(place: number): boolean {
    // The place counts within this type, so both are needed to find the row.
    return CFG_ElixirEx.checkRedPointByTypeAndId(this.viewData.viewType, place);
  }
  protected override send(id: number): void {
    Misc15.sendLevelUp(id);
  }
}
