import { CFG_AbyssTriggerBase, CFG_Monster_Int } from '../../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../../config/GameEvent';
import { CFG_SuitCfg } from '../../../../../config/newCfg/equipment/CFG_SuitCfg';
import type { Label } from '../../../../../engine/components/Label';
import type { TabCom } from '../../../../component/lists/dropDown/TabCom';
import { TabListItemType, type TabRecord } from '../../../../component/lists/dropDown/TabDataDefind';
import { Abyss100 } from '../../../../net/protocol/Abyss100';
import { Bundles } from '../../../../utils/Bundles';
import type { MonsterCom } from '../../../commonComp/heroes/MonsterCom';
import { suitPicture } from '../../model/sideAwards';
import type { TriggerFubenData } from '../../model/sideDungeons';
import { DiceEntryView } from './DiceEntryView';

const RANDOM = '随机';
const nameOf = (suit: number): string => CFG_SuitCfg.getSuitName(suit).slice(0, 2);

/** One boss. The player says which suit he collects. */
export class BossFubenView extends DiceEntryView {
  nameLab!: Label;
  monster!: MonsterCom;
  suits!: TabCom;
  suitLab!: Label;
  protected readonly place = 'glade';
  private shown = 0;

  protected override start(): void {
    const suits = (CFG_AbyssTriggerBase.getOrign()?.trigger_suit_list ?? []).map((suit, i) => ({
      type: TabListItemType.TabItem1,
      data: {
        index: suit,
        name: i ? nameOf(suit) : RANDOM,
        quality: 0,
        bundle: Bundles.KIT as string,
        icon: suitPicture(i && suit),
      },
    }));
    this.listen(GameEvent.TAB_LIST_DATA, (entry) => {
      const { index } = entry.data;
      if (!(suits as readonly TabRecord[]).includes(entry)) return;
      this.describe(index);
      Abyss100.sendChoiceSuit(index);
    });
    const suit = this.bags.getTriggerFubenData()?.suit ?? 0;
    this.suits.setTabList(suits, suit);
    this.describe(suit);
  }
  private describe(suit: number): void {
    this.suitLab.string = suit ? `更可能掉落【${nameOf(suit)}套装】的防具！` : '随机掉落防具';
  }

  protected override show(offer: TriggerFubenData): void {
    super.show(offer);
    const { monster } = offer;
    if (!monster || monster === this.shown) return;
    this.shown = monster;
    this.nameLab.string = CFG_Monster_Int.getOrNull(monster)?.name ?? '';
    void this.monster.loadMonster(monster);
  }
}
