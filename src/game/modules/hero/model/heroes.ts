import { gameProto } from '#proto';
import { App } from '../../../../App';
import { playerRow } from '../../../../config/newCfg/growth/playerRow';
import { CFG_Hero } from '../../../../config/newCfg/units/CFG_Hero';
import type { PlayerRow } from '../../../../neighbours';

const { ADT_HeroList } = gameProto.enum_def.ActorDataType;

/** The player's row of a hero. */
export const ownHero = (id: number): PlayerRow | null => playerRow(ADT_HeroList, id);

/** Whoever has the same figure fights already. */
export const isInBattle = (row: CFG_Hero): boolean =>
  CFG_Hero.getOrNull(App.acModel?.getHeroId() ?? 0)?.model === row.model;

/** The player's own first, then those who have joined, then those who could. */
export function orderedHeroes(): CFG_Hero[] {
  const played = App.acModel?.getHeroId();
  const score = ({ id, muns }: CFG_Hero): number =>
    (id === played ? 1_000_000 : 0) + (ownHero(id) ? 10_000 : 0) + (CFG_Hero.checkRedPoint(id) ? 1000 : 0) - muns;
  return CFG_Hero.getList()
    .map((row) => ({ row, score: score(row) }))
    .sort((a, b) => b.score - a.score)
    .map(({ row }) => row);
}
