/*
 * Works out what a suit of artifacts is called, who belongs to it and which of its stages are
 * reached, and puts that into text. Members come from the artifact config, the attributes of the
 * stages from the suit config, and ownership from the player's rows. Nothing is stored, so callers
 * ask again after a change.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_BuffType } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_SuitCfg } from '../../../../config/newCfg/equipment/CFG_SuitCfg';
import { CFG_ArtifactItemsEx } from '../../../../config/newCfg/growth/CFG_ArtifactItemsEx';
import { playerRow } from '../../../../config/newCfg/growth/playerRow';
import { ComAttr } from '../../../../config/struct/ComAttr';
import type { AttrList } from '../../../../config/struct/cells';
import { joinMarkup, type Markup, markup } from '../../../../engine/parts/markup';

const { ADT_Artifact } = gameProto.enum_def.ActorDataType;
export const FIRST_SUIT = 42;

/** What three artifacts give together once all have so many stars. */
export interface SuitStage {
  readonly star: number;
  readonly attr: AttrList;
  readonly isReached: boolean;
}

/**
 * Suit 42 is entry 0 of the list and suit 44 is entry 2. A number outside the list gives no
 * members.
 */
export const membersOf = (suit: number): readonly CFG_ArtifactItemsEx[] =>
  CFG_ArtifactItemsEx.getSuitList()[suit - FIRST_SUIT] ?? [];

/** "灯塔套装(2/3)" */
export function suitTitle(suit: number): Markup {
  // Any star counts as owned here; only the stages ask for more.
  const owned = membersOf(suit).filter(({ id }) => playerRow(ADT_Artifact, id)).length;
  return markup`${App.getLanCustom(`artifact_suit_${suit}`)}(<color=#30E57C>${owned}</color>/3)`;
}

export function suitStages(suit: number): SuitStage[] {
  const reached = CFG_ArtifactItemsEx.getSuitData(suit);
  // The first member speaks for the whole suit, so its members have to agree on their stars.
  const stars = membersOf(suit)[0]?.suit_star ?? [];
  // Rows beyond the known stars are cut off, which keeps stars[i] defined. With 2 reached, the
  // rows with lv 1 and 2 count and lv 3 doesn't.
  return CFG_SuitCfg.getSuitData(suit)
    .slice(0, stars.length)
    .map(({ lv, attr }, i) => ({ star: stars[i]!, attr, isReached: reached >= lv }));
}

/** "攻击120,生命500". In tips the amounts have a sign, and those of a stage that is reached stand out. */
export const stageText = ({ attr, isReached }: SuitStage, isInTip: boolean): Markup =>
  joinMarkup(
    attr.map(({ type, value }) => {
      // An unknown type leaves the name empty and still shows the amount.
      const name = CFG_BuffType.getOrNull(type)?.name ?? '';
      const amount = ComAttr.formatValue(type, value);
      if (!isInTip) return markup`${name}${amount}`;
      return isReached
        ? markup`<color=#D3D8DE>${name}</color><color=#EED757>+${amount}</color>`
        : markup`${name}+${amount}`;
    }),
    ',',
  );
