/*
 * Supplies sample data for the views of drawing, keyed by view id, with a suffix after # where one
 * view has several samples. Entries are functions, so tables and the model are touched only when a
 * sample is asked for.
 */
import { App } from '../../../App';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_CollectionItemsEx } from '../../../config/newCfg/growth/CFG_CollectionItemsEx';
import { type Examples, ViewId } from '../../../config/ViewConst';

/**
 * Ids that divide by 3 count as new: 201 does, 202 doesn't, so a list holds both new skills and
 * copies.
 */
const skill = (id: number, quality: number) => ({ type: Prop.Skill, id, count: 1, quality, isNew: id % 3 === 0 });
const SKILLS = [201, 202, 203, 204, 209, 210, 213, 217, 225, 230];

export const examples: Examples = {
  [ViewId.SKILL_DRAW]: () => [0],
  [`${ViewId.SKILL_DRAW}#weapon` as const]: () => [1],
  [`${ViewId.SKILL_DRAW}#collection` as const]: () => [2],
  [ViewId.SKILL_LOTTERY_RESULT]: () => ({ data: SKILLS.map((id, i) => skill(id, 2 + (i % 5))), lv: 0 }),
  [ViewId.NSKILL_GET_VIEW]: () => ({ data: [skill(207, 7), skill(213, 5)] }),
  // The level goes into the model rather than into view data; without a model nothing is set.
  [ViewId.SKILL_UPPREVIEW_PAGE]: () => {
    App.acModel?.setPropValue(Prop.SkillLibLv, 2);
    return undefined;
  },
  [ViewId.COLLECTION_LOTTERY_BOOK_VIEW]: () => ({ type: 0 }),
  // The eighth is the grand prize; the others take the counts that PIECE_GRADES tells apart.
  [ViewId.COLLECTION_LOTTERY_RESULT]: () => ({
    data: CFG_CollectionItemsEx.getList()
      .slice(0, 10)
      .map(({ id, piece }, i) =>
        i === 7
          ? { type: Prop.Collection, id, count: 1, isBigAward: true }
          : { type: piece, id: 0, count: [1, 2, 5, 10][i % 4]! },
      ),
  }),
  [ViewId.WEAPON_LOTTERY_RESULT]: () => ({ data: [{ type: Prop.Item, id: 1016, count: 1, isNew: true }] }),
};
