/*
 * Applies the server's skill messages to the shared SkillInfoManager and then tells the rest of
 * the game. Each handler changes the book first and emits its event afterwards, so listeners read
 * the new state. Flags in AppConfig remember that the player asked for a rise; the matching answer
 * clears the flag and opens the result window. Calling receiveSkillBook also hooks VoSkill.isOwned
 * up to the book.
 */
import { App } from '../../../../App';
import { AppConfig } from '../../../../AppConfig';
import { GameEvent } from '../../../../config/GameEvent';
import { ViewId } from '../../../../config/ViewConst';
import { framework } from '../../../../framework/Framework';
import type { Receivers } from '../../../net/protocol/BaseProtocol';
import { VoSkill } from '../../../skill/VoSkill';
import { SkillEvent } from '../../../unit/fight/SkillEvent';
import { SkillInfo } from './SkillInfo';
import { SkillInfoManager } from './SkillInfoManager';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.SKILL_STAR_VIEW]: { readonly id: number };
    /** What has risen: levels, or qualities. */
    [ViewId.ONEKEY_UP_VIEW]: { readonly type: 0 | 1; readonly ids: readonly number[] };
  }
}

/** Milliseconds that the book has to show the new qualities. */
const QUALITY_DELAY = 100;

/** The skills that the player owns. */
export const receiveSkillBook = (): Receivers<5> => {
  const { instance: book } = SkillInfoManager;
  VoSkill.isOwned = (id) => book.owns(id);
  const tellGrid = (grid: number): void =>
    App.EventManager.emitEvent(SkillEvent.UPDATE_SKILL_DATA, book.getSkillVoByGrid(grid) ?? undefined, grid);

  return {
    /** New ones, and those that have changed. */
    s_skill_data_100({ skills }) {
      let hasRisen = false;
      for (const entry of skills) {
        const skill = new SkillInfo(entry);
        const before = book.put(skill);
        if (!before) continue;
        // The constructor set the old level equal to the new one, so the level of the replaced
        // entry is carried over here.
        skill.skillOldLv = before.skillLv;
        hasRisen ||= skill.skillId === AppConfig.upStarId && skill.skillStar > before.skillStar;
        tellGrid(skill.skillGrid);
      }
      App.EventManager.emitEvent(GameEvent.SKILLDATA_CHANGE);
      // Other news of the book may come before the answer.
      if (!AppConfig.upStarOpen || !hasRisen) return;
      // Cleared before the window opens, so that later news of the same skill doesn't open it
      // again.
      AppConfig.upStarOpen = false;
      App.ViewManager.show(ViewId.SKILL_STAR_VIEW, { id: AppConfig.upStarId });
    },

    s_skill_on_fight_101({ grid, skill_id }) {
      // The place is emptied first because getSkillVoByGrid returns the first skill it finds
      // there; two skills with one grid would make the bar depend on their order in the book.
      for (const skill of book.allSkills) if (skill.skillGrid === grid) skill.skillGrid = 0;
      const skill = book.getSkillById(skill_id);
      // Moving a skill from place 1 to 3 reports both: 1 is now empty, 3 holds the skill. If it
      // already stood in 3, the loop above has set it to 0 and 3 is reported once.
      const before = skill?.skillGrid;
      if (skill) skill.skillGrid = grid;
      if (before) tellGrid(before);
      tellGrid(grid);
      App.EventManager.emitEvent(GameEvent.SKILLDATA_CHANGE);
    },

    s_skill_lv_up_ret_102({ list }) {
      // An empty answer changes nothing and leaves onKeyUpFlag set for the next one.
      if (!list.length) return;
      for (const { skill_id, new_lv } of list) {
        const skill = book.getSkillById(skill_id);
        if (!skill) continue;
        skill.skillOldLv = skill.skillLv;
        skill.skillLv = new_lv;
      }
      App.EventManager.emitEvent(GameEvent.SKILLSTARDATA_CHANGE);
      if (!AppConfig.onKeyUpFlag) return;
      AppConfig.onKeyUpFlag = false;
      App.ViewManager.show(ViewId.ONEKEY_UP_VIEW, { type: 0, ids: list.map(({ skill_id }) => skill_id) });
    },

    s_skill_quality_up_ret_103({ list }) {
      if (!list.length) return;
      for (const id of list) {
        const skill = book.getSkillById(id);
        if (!skill) continue;
        // The message carries ids without qualities, so the new one comes from skillMaxQuality.
        // Quality 1 with a maximum of 4 becomes old 1, now 4, maximum 0, and getSkillCanUpQuality
        // turns false.
        skill.skillOldQuality = skill.skillQuality;
        skill.skillQuality = skill.skillMaxQuality;
        skill.skillMaxQuality = 0;
      }
      App.EventManager.emitEvent(GameEvent.SKILLQUALITYDATA_CHANGE);
      if (!AppConfig.onKeyQualityFlag) return;
      AppConfig.onKeyQualityFlag = false;
      const show = (): void => void App.ViewManager.show(ViewId.ONEKEY_UP_VIEW, { type: 1, ids: list });
      framework.timer.once(QUALITY_DELAY, book, show, null, false);
    },

    s_skill_delete_104({ skill_id }) {
      if (!skill_id) return;
      book.remove(skill_id);
      App.EventManager.emitEvent(GameEvent.SKILLDATA_CHANGE);
    },
  };
};
