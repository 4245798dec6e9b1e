import { CFG_GuildTech } from '../../../../config/autoCFG/ConfigInterface';
import { escape, type Markup, markup } from '../../../../engine/parts/markup';
import { readTechCard } from './cards';

/** The study for which somebody asks for help; null if there is none of these numbers. */
export function studyOf(card: string): CFG_GuildTech | null {
  const { tech, part, level } = readTechCard(card);
  const levels = CFG_GuildTech.getList().filter(({ id, subId }) => id === tech && subId === part);
  return levels[level - 1] ?? levels[0] ?? null;
}

/** What he says. Whatever stands on the card, the sentence is ours. */
export function studyWords(card: string): Markup {
  const study = studyOf(card);
  return study
    ? markup`我正在加速<color=#EED757>${escape(study.techName)}</color>公会科技，家人们一起帮忙加速吧！`
    : markup`公会科技正在研究，家人们一起帮忙加速吧！`;
}
