import { gameProto, type PushesOf } from '#proto';
import { App } from '../../../../App';
import { AppConfig } from '../../../../AppConfig';
import { type DrawnAward, GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { ViewId } from '../../../../config/ViewConst';
import { neighbours } from '../../../../neighbours';
import { UserController } from '../../../control/UserController';
import { LotteryType, Misc15 } from '../../../net/protocol/Misc15';
import { wasOwned } from './draws';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.SKILL_LOTTERY_RESULT]: Cards & { readonly lv: number };
    [ViewId.WEAPON_LOTTERY_RESULT]: Cards;
    [ViewId.COLLECTION_LOTTERY_RESULT]: Cards;
    [ViewId.ARTIFACT_LOTTERY_RESULT_VIEW]: Cards;
  }
}
interface Cards {
  readonly data: readonly DrawnAward[];
}
type Award = PushesOf<15>['s_common_show_awards_7']['awards'][number];
const { AST_SkillDraw, AST_LotteryResult } = gameProto.enum_def.AwardShowType;
/** So many pieces at once are a whole artifact. */
const WHOLE = 50;

const SCREENS = {
  [LotteryType.Weapon]: [ViewId.WEAPON_LOTTERY_RESULT, GameEvent.WEAPON_LOTTERY_RESULT_CHANGE, ViewId.SKILL_DRAW],
  [LotteryType.Collection]: [
    ViewId.COLLECTION_LOTTERY_RESULT,
    GameEvent.COLLECTION_LOTTERY_RESULT_CHANGE,
    ViewId.SKILL_DRAW,
  ],
  [LotteryType.Artifact]: [
    ViewId.ARTIFACT_LOTTERY_RESULT_VIEW,
    GameEvent.ARTIFACT_LOTTERY_RESULT_CHANGE,
    ViewId.ARTIFACT_PAGE,
  ],
} as const;

/** The screen of the draw makes room for its result. */
function showDraw(awards: readonly Award[]): void {
  const { ViewManager, EventManager } = App;
  const [result, change, page] = SCREENS[Misc15.lotteryType];
  const data = awards.map(({ type, id, count, quality }) => {
    const isBigAward = type === Prop.Collection || (count === WHOLE && !id);
    return { type, id, count, quality, isNew: !!id && !wasOwned(id), isFragment: wasOwned(id), isBigAward };
  });
  if (ViewManager.isOpened(result)) return EventManager.emitEvent(change, data);
  ViewManager.show(result, { data });
  ViewManager.hideView(page);
}

/** What the player has received, where it belongs. */
export function showAwards({ awards, show_type }: PushesOf<15>['s_common_show_awards_7']): void {
  const { ViewManager, EventManager } = App;
  if (!awards.length) return;
  if (show_type === AST_LotteryResult) return showDraw(awards);
  if (show_type !== AST_SkillDraw) {
    const items = UserController.getInstance().parseItemList(awards as never);
    ViewManager.closeByUri(ViewId.AWARD_POP_VIEW);
    return ViewManager.show(ViewId.AWARD_POP_VIEW, items as never);
  }
  const data = awards.map((award) => {
    const isNew = award.quality > (neighbours.SkillInfoManager.getNotedQuality(award.id) ?? -1);
    return { ...award, ...(award.type === Prop.Skill && { isNew }) };
  });
  if (ViewManager.isOpened(ViewId.SKILL_LOTTERY_RESULT))
    return EventManager.emitEvent(GameEvent.SKILL_LOTTERY_RESULT_CHANGE, data);
  ViewManager.show(ViewId.SKILL_LOTTERY_RESULT, { data, lv: AppConfig.lastSkillDrawLv });
  ViewManager.hideView(ViewId.SKILL_DRAW);
}
