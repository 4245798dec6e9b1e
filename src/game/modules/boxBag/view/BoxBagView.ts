import { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_AbyssLevel } from '../../../../config/autoCFG/ConfigInterface';
import { dynEvent, GameEvent } from '../../../../config/GameEvent';
import { CFG_Describe_Const } from '../../../../config/newCfg/core/CFG_Describe_Const';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import type { Label } from '../../../../engine/components/Label';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import { markup } from '../../../../engine/parts/markup';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { RedPointType } from '../../../../manager/redPoint/RedPointType';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { NavBtnBarVir } from '../../../component/lists/navigation/NavBtnBarVir';
import { TimeFormat, timeText } from '../../../component/numbers/CustomTimeLab';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { Abyss100 } from '../../../net/protocol/Abyss100';
import { request } from '../../../net/protocol/request';
import { Bundles } from '../../../utils/Bundles';
import { ColorUtils } from '../../../utils/ColorUtils';
import type { AssetComp } from '../../commonComp/AssetComp';
import type { BoxBagDescNode } from '../../commonComp/BoxBagDescNode';
import type { bagItem } from '../../commonComp/bagItem';
import type { LandCard } from '../../commonComp/LandCard';
import type { MonsterCom } from '../../commonComp/MonsterCom';
import { AbyssSystemType, BoxBagMgr, PassAward } from '../model/BoxBagMgr';
import { chapterFace } from '../model/chapters';
import type { BoxBagAwardBtn } from './cell/BoxBagAwardBtn';
import type { ChapterTabData } from './cell/ChapterTab';

const { ADT_AbyssRecord } = gameProto.enum_def.ActorDataType;
const { ABYSS } = AbyssSystemType;
const { AbyssNormal } = gameProto.AbyssFbType;
const OWNED = { isColor: false, format: 3 };
const bags = BoxBagMgr.instance;

/** The entrance to the abyss: its chapters, what waits there, and what it gives. */
export class BoxBagView extends BaseView {
  money!: AssetComp;
  bar!: NavBtnBarVir<ChapterTabData>;
  land!: LandCard;
  ruler!: MonsterCom;
  rules: BoxBagDescNode[] = [];
  awards: bagItem[] = [];
  passAwards: BoxBagAwardBtn[] = [];
  lock!: Node;
  lockLab!: RichTextEx;
  timeLab!: Label;
  enterBtn!: UIButton;
  enterFace!: Sprite;
  private level = 1;

  override isShowCloseNode(): boolean {
    return true;
  }
  override getViewName(): string {
    return '深渊秘境';
  }
  override getHelpBtn(): number {
    return CFG_Describe_Const.box_bag_desc;
  }
  override fromLink(): undefined {}

  protected override start(): void {
    this.money.initByVo(GlobalFunc.parseItem(0, Prop.AbyssMoney, 0), OWNED);
    this.enterBtn.setOnClick(this.enter, this);
    this.redrawOn([dynEvent(GameEvent.ACTOR_DATA_CHANGE, ADT_AbyssRecord)], this.refresh);
    this.listenOwn([Prop.AbyssUseTime], this.refresh);
    const rows = CFG_AbyssLevel.getList();
    const last = rows.findLastIndex(({ condition }) => ConditionStd.checkAllMet(condition));
    this.bar.onSelectionChanged = ({ level }) => {
      this.level = level;
      this.refresh();
    };
    this.bar.setData(
      rows.map(({ id }, i) => ({
        ...{ kind: ABYSS, level: id, picture: chapterFace(id).picture },
        ...{ redType: RedPointType.ABYSS_PAGE, redParam: i },
      })),
      Math.max(0, last),
    );
  }

  private refresh(): void {
    const { level } = this;
    const row = CFG_AbyssLevel.getOrNull(level);
    if (!row) return;
    const isOpen = ConditionStd.checkAllMet(row.condition);
    const { picture, ruler } = chapterFace(level);
    this.land.show({ picture, name: row.type, note: row.id_name, isChosen: true, lock: isOpen ? undefined : '' });
    void this.ruler.loadMonster(ruler);
    this.ruler.node.color = isOpen ? 0xffffff : 0x777a85;
    this.rules.forEach((line, i) => {
      const rule = row.desc_obj[i];
      line.node.active = !!rule;
      if (rule) line.setData(rule.icon, rule.desc);
    });
    this.awards.forEach((cell, i) => {
      const award = row.awards[i];
      cell.node.active = !!award;
      if (award) cell.initForShow(GlobalFunc.parseItem(award.id, award.type, award.count) as never, true);
    });
    for (const award of [PassAward.First, PassAward.Quick]) this.passAwards[award]!.setData(ABYSS, level, award);
    this.lock.active = !isOpen;
    this.lockLab.string = markup`${ConditionStd.getName(row.condition)}`;
    this.enterFace.picture = `${Bundles.KIT}/button-${isOpen ? 'gold' : 'plain'}`;
    const left = bags.fubenLeftTime(ABYSS);
    this.timeLab.string = timeText(left * 1000, TimeFormat.Clock, true);
    this.timeLab.node.color = left > 0 ? ColorUtils.GREEN : 0xfb5762;
  }

  private async enter(): Promise<void> {
    const { level } = this;
    if (bags.fubenLeftTime(ABYSS) <= 0) return App.showTip('今日通关时间不足');
    if (!ConditionStd.checkAllMet(CFG_AbyssLevel.getOrNull(level)?.condition, true)) return;
    const answer = await request(() => Abyss100.enterFuben(level, AbyssNormal), 's_abyss_fuben_status_7');
    if (answer && this.isValid) this.close();
  }
}
