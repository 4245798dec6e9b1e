/*
 * Lays out a window that shows five planets around a title, a countdown and a line with a
 * condition. Planet and Clock are the shared parts, here with the Clock format, and
 * ElementalBossPreview fills them through its slots.
 */
import { Backdrop, Crest, Picture, Rich, Window } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { TimeFormat } from '#src/game/component/numbers/CustomTimeLab';
import { ElementalBossPreview } from '#src/game/modules/elementalBoss/view/ElementalBossPreview';
import { Clock, Planet } from './parts';

const $ = slots(ElementalBossPreview);
/**
 * Centres of the planets in order of theme: entry 0 is theme 1 and $.planets[0]. A swap of two
 * entries moves planets without changing their slots.
 */
const PLACES = [
  [-423, 162],
  [418, 162],
  [0, 128],
  [-500, -148],
  [497, -148],
] as const;

export default prefab(
  <Window name="ElementalBossPreview">
    <ElementalBossPreview />
    <Backdrop frame="texture/ui/bigBg/bg_ysboss_big_001" />
    {PLACES.map(([x, y], i) => (
      <Planet theme={i + 1} x={x} y={y} slot={$.planets[i]} />
    ))}
    <Picture frame="reward-band" size={[840, 196]} y={-212} />
    <Crest text="元素入侵 即将来临" y={-116} />
    <Clock size={24} y={-196} timeFormat={TimeFormat.Clock} slot={$.countdownLab} />
    <Picture name="sign" size={[24, 22]} x={-96} y={-270} slot={$.stateImg} />
    <Rich look="toast" color="name" x={-76} y={-270} anchor={[0, 0.5]} slot={$.condTxt} />
  </Window>,
);
