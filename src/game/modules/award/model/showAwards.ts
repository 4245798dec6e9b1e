/*
 * Presents a push of awards to the player. The exported function at the end parses the list once,
 * and the push's show type picks the one handler that runs. Handlers that open card views work on
 * the raw awards and add flags such as isNew or isBigAward, while popups and plain events get the
 * parsed items. Results of a draw go by event to a result view that is already open; otherwise
 * that view is opened and the page of the draw is hidden.
 */
import { gameProto, type PushesOf } from '#proto';
import { App } from '../../../../App';
import { AppConfig } from '../../../../AppConfig';
import { type DrawnAward, GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_ArtifactItemsEx } from '../../../../config/newCfg/growth/CFG_ArtifactItemsEx';
import { ViewId } from '../../../../config/ViewConst';
import { neighbours } from '../../../../neighbours';
import { UserController } from '../../../control/UserController';
import { LotteryType, Misc15 } from '../../../net/protocol/Misc15';
import type { VoItemData } from '../../bag/model/VoItemData';
import { wasOwned } from './draws';

/**
 * Ties each view to the data it takes, so that the calls of show below are checked by type.
 */
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.ARTIFACT_GET_VIEW]: Cards;
    [ViewId.NSKILL_GET_VIEW]: Cards;
    [ViewId.SKILL_LOTTERY_RESULT]: Cards & { readonly lv: number };
    [ViewId.WEAPON_LOTTERY_RESULT]: Cards;
    [ViewId.COLLECTION_LOTTERY_RESULT]: Cards;
    [ViewId.ARTIFACT_LOTTERY_RESULT_VIEW]: Cards;
    [ViewId.CYCLE_ACT_BIG_AWARD_VIEW]: readonly VoItemData[];
  }
}
interface Cards {
  readonly data: readonly DrawnAward[];
}
type Award = PushesOf<15>['s_common_show_awards_7']['awards'][number];

const { ActorDataType, AwardShowType: Kind } = gameProto.enum_def;
/** So many pieces at once are a whole artifact. */
const WHOLE = 50;

/**
 * 50 pieces with an id of 0 count as whole; 49 pieces, or 50 of something with an id, don't.
 */
const isWhole = ({ count, id }: Award): boolean => count === WHOLE && !id;
/**
 * Both ends of the range belong to it.
 */
const isPiece = (type: number): boolean => type >= Prop.ArtifactPiece1 && type <= Prop.ArtifactPiece102;

const cardsOf = (
  awards: readonly Award[],
  isFragment: (award: Award) => boolean,
  isBigAward: (award: Award) => boolean,
): DrawnAward[] =>
  awards.map((award) => {
    const { type, id, count } = award;
    // Quality isn't copied here, unlike in the cards of the skills and draws.
    return { type, id, count, isFragment: isFragment(award), isBigAward: isBigAward(award) };
  });

/** A skill is new if the player hadn't it, or not so good a one. */
const markSkills = (awards: readonly Award[]): DrawnAward[] =>
  awards.map((award) => {
    // What isn't a skill, or has no id, gets no isNew at all. It stays undefined, which the filter
    // in showGains tells apart from false.
    if (award.type !== Prop.Skill || !award.id) return { ...award };
    // With a noted quality of 3, another 3 isn't new but a 4 is. Without a noted one, -1 lets even
    // quality 0 count as new.
    return { ...award, isNew: award.quality > (neighbours.SkillInfoManager.getNotedQuality(award.id) ?? -1) };
  });

const always = (): boolean => true;

/** What comes while he still looks at the last ones takes their place. */
function popUp(items: readonly VoItemData[], isAlone = false): void {
  const { ViewManager } = App;
  if (!items.length) return; // points that no screen shows
  ViewManager.closeByUri(ViewId.AWARD_POP_VIEW);
  ViewManager.show(ViewId.AWARD_POP_VIEW, items, { single: isAlone });
}

/** The first one decides who shows them all. */
function showGains(awards: readonly Award[], items: readonly VoItemData[]): void {
  // Relies on showAwards having turned away empty lists.
  const { type } = awards[0]!;
  const { ViewManager } = App;
  if (type === Prop.Collection)
    return ViewManager.show(ViewId.COLLECTION_GET_VIEW, { data: cardsOf(awards, always, always) });
  if (type === Prop.Skill) {
    // Drops only skills that are known to be no news; awards without the flag stay.
    const data = markSkills(awards).filter(({ isNew }) => isNew !== false);
    if (data.length) ViewManager.show(ViewId.NSKILL_GET_VIEW, { data });
    // Leaves even if no card remained, so skills never fall through to the popup.
    return;
  }
  if (isPiece(type)) {
    const artifact = CFG_ArtifactItemsEx.getArtifactCfg(type);
    const { ActorDataStrategyFactory: rows } = neighbours;
    // An artifact that already has a row, or has no configuration, brings up nothing, not even the
    // popup.
    if (!artifact || rows.getDataByIdAndIdx(ActorDataType.ADT_Artifact, artifact.id, 0)) return;
    return ViewManager.show(ViewId.ARTIFACT_GET_VIEW, { data: cardsOf(awards, always, isWhole) });
  }
  popUp(items);
}

/**
 * For each kind of draw: the view of the result, the event that refreshes it while open, and the
 * page to hide.
 */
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
  // The kind of draw comes from Misc15 and not from the push, so it must still be that of this
  // draw when the awards arrive.
  const { lotteryType } = Misc15;
  const [result, change, page] = SCREENS[lotteryType];
  const data = awards.map((award) => {
    const { type, id, count, quality } = award;
    // In a draw of artifacts only a whole one is big; in the others, only a collectible.
    const isBigAward = lotteryType === LotteryType.Artifact ? isWhole(award) : type === Prop.Collection;
    // An id not owned before gives isNew true and isFragment false; one owned before gives the
    // reverse. Without an id, isNew is false in any case.
    return { type, id, count, quality, isNew: !!id && !wasOwned(id), isFragment: wasOwned(id), isBigAward };
  });
  // Drawing again from the open result only swaps its cards. The page was dealt with when the view
  // was opened.
  if (ViewManager.isOpened(result)) return EventManager.emitEvent(change, data);
  ViewManager.show(result, { data });
  ViewManager.hideView(page);
}

function showSkills(awards: readonly Award[]): void {
  const { ViewManager, EventManager } = App;
  const data = markSkills(awards);
  if (ViewManager.isOpened(ViewId.SKILL_LOTTERY_RESULT))
    return EventManager.emitEvent(GameEvent.SKILL_LOTTERY_RESULT_CHANGE, data);
  // The level goes along only on opening; the event above carries the cards alone.
  ViewManager.show(ViewId.SKILL_LOTTERY_RESULT, { data, lv: AppConfig.lastSkillDrawLv });
  ViewManager.hideView(ViewId.SKILL_DRAW);
}

/** The page of the emblems waits for all that it has claimed. */
function showEmblems(items: readonly VoItemData[]): void {
  if (neighbours.EmblemMgr.isSeen()) neighbours.EmblemMgr.collect(items);
  else popUp(items, true);
}

function showFeast(items: readonly VoItemData[]): void {
  // Only the first of the configured awards counts as the grand one. Without a configuration there
  // is none.
  const [grand] = neighbours.CycleActMgr.getActBaseCfg()?.pray_awards ?? [];
  // The count isn't compared, and one match among the items is enough for the big view to show
  // them all.
  const isGrand = items.some(({ type, id }) => type === grand?.type && id === grand.id);
  if (isGrand) App.ViewManager.show(ViewId.CYCLE_ACT_BIG_AWARD_VIEW, items, { single: true });
  else popUp(items, true);
}

/** What the player has received, where it belongs. */
export function showAwards({ awards, show_type }: PushesOf<15>['s_common_show_awards_7']): void {
  if (!awards.length) return;
  const items = UserController.getInstance().parseItemList(awards as Parameters<UserController['parseItemList']>[0]);
  const { EventManager } = App;
  // Wrapped in functions so that building the table shows nothing; only the chosen entry is
  // called.
  const ways: Readonly<Partial<Record<number, () => void>>> = {
    [Kind.AST_Normal]: () => showGains(awards, items),
    [Kind.AST_SkillDraw]: () => showSkills(awards),
    [Kind.AST_AbyssResult]: () => EventManager.emitEvent(GameEvent.ABYSS_AWARD_STATUS, items),
    [Kind.AST_LotteryResult]: () => showDraw(awards),
    [Kind.AST_Achieve]: () => showEmblems(items),
    [Kind.AST_Loop_Act]: () => showFeast(items),
    [Kind.AST_Dice]: () => EventManager.emitEvent(GameEvent.LUCKY_DICE_AWARD_POP_VIEW, items),
    [Kind.AST_Celebration_Act]: () => popUp(items),
  };
  // A show type without an entry is passed over silently.
  ways[show_type]?.();
}
