/*
 * Builds the arena's settings, its awards for battles fought and for ranks, and its score bands.
 * Both rank tables come from one run: rankAwards picks the lines of a ladder by name and only then
 * numbers them, so each table counts from 1 on its own.
 */
import { ARENA } from '../core/functions';
import { weaponId } from '../items/weapons';
import { settings, table, upTo } from '../table';
import { ladder } from '../town/ladders';
import { readTown, things } from '../town/read';
import { boundDiamonds } from '../words';

// The arena.

const rankAwards = (name: string) =>
  readTown('ranks')
    .filter((line) => line.ladder === name)
    .map(({ from, to, gives }, i) => ({
      id: i + 1,
      minRank: Number(from),
      maxRank: Number(to),
      awards: things(gives!),
    }));

/**
 * The price list must have an entry for each purchase that maxbuycount allows. It rises by 20 each
 * time: 20, 40, 60, 80, 100.
 */
export const battles = [
  settings('CFG_ArenaBase', {
    func_id: ARENA,
    count: 5,
    maxbuycount: 5,
    buycountconsume: upTo(5).map((n) => boundDiamonds(20 * n)),
    win_awards: things('arenaPoints:25'),
    fail_awards: things('arenaPoints:12'),
    battle_time: 90,
    prepare_time: 3,
    rule_desc: '每日二十二点结算排名奖励。',
  }),
  table(
    'CFG_ArenaBattleCountAward',
    ladder('arenaWeek').map(({ step, at, gives }) => ({ id: step, count: at, awards: things(gives) })),
  ),
  table(
    'CFG_ArenaScore',
    readTown('arena-scores').map(({ from, to, win }, i) => ({
      id: i + 1,
      dist: [Number(from), Number(to)],
      add: Number(win),
    })),
  ),
  table('CFG_ArenaDailyRankAward', rankAwards('arenaDay')),
  table('CFG_ArenaWeekRankAward', rankAwards('arenaWeek')),

  settings('CFG_FakeRechargeBase', { modes: [1, weaponId(1, 7)] }),
];
