/*
 * Builds the tables of the rift and the hint about a feared element, which the abyss uses too. A
 * floor's level decides both who may enter and the grade that its awards are given by.
 */
import { RIFT } from '../core/functions';
import { gradeAt, withIron } from '../items/weapons';
import { spoils, valueOf } from '../journey';
import { list, settings, table } from '../table';
import { readTown, things } from '../town/read';
import { ELEMENT_NAMES, fromLevel } from '../words';

// The rift.

/** An element that is feared, with its sign. */
export const fearOf = (element: number, who = '') => ({
  icon: `icon_common_0${[17, 16, 15, 18, 19][element]}`,
  desc: `${who}惧怕${ELEMENT_NAMES[element]}`,
});
/**
 * Both tables below go through this list, so a floor's award_lib and the id of its cards stay the
 * same number.
 */
const RIFT_FLOORS = readTown('rift').map((line) => ({ line, id: Number(line.id), level: Number(line.level) }));

export const dungeons = [
  settings('CFG_TeamdungeonBase', {
    func_id: RIFT,
    count: 3,
    help_count: 3,
    replay_time: 15,
    replay_close_time: 3,
    award_item_num: 8,
    rule_desc: '击败每一波怪物，就能翻开奖励卡片。',
  }),
  table(
    'CFG_Teamdungeon',
    RIFT_FLOORS.map(({ id, level, line }) => ({
      id,
      id_name: line.name!,
      condition: fromLevel(level),
      first_awards: withIron(things(line.first!), gradeAt(level)),
      // How many of them the cards decide.
      awards_show: withIron(spoils('rift', id), gradeAt(level)).map((entry, i) => ({
        ...entry,
        count: 1,
        show: i ? 0 : 1,
      })),
      award_lib: id,
      monster_step_num: line.waves!.split(' ').map(Number),
    })),
  ),
  list(
    'CFG_TeamdungeonAward',
    RIFT_FLOORS.flatMap(({ id, level }) =>
      readTown('rift-cards').map((card) => {
        // The count of a card is no plain number: valueOf works it out for this floor, and the
        // pair is joined again because things reads text.
        const [thing, count] = card.gives!.split(':');
        // Only the first award is kept, so a card can hold just one thing.
        const [award] = withIron(things(`${thing}:${valueOf(count!, id)}`), gradeAt(level));
        return { id, idx: Number(card.id), award: award! };
      }),
    ),
  ),
];
