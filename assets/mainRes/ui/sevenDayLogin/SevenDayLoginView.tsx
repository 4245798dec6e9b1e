/*
 * Lays out the seven-day login window: a row of seven day cards, a title, a login count, the prize
 * above the last card, and a locked row below with a paid button. The layout is fixed here, while
 * SevenDayLoginView and one SevenDayCell per card reach the nodes through slots. The opening clip
 * finds its nodes by name, so a name in its tracks and the name in the tree must change together.
 * The clip doesn't play on load; the view holds the Animation through `effNode`.
 */
import { Button, IconButton, PathPicture, Picture, ShareCell, Text } from '#kit';
import { Animation, type AnimationClip } from '#src/engine/components/Animation';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { SevenDayCell } from '#src/game/modules/shop/view/SevenDayCell';
import { SevenDayLoginView } from '#src/game/modules/shop/view/SevenDayLoginView';
import { Cover } from '../Activity/offerParts';
import { falls, flares, rises, unfolds } from '../Activity/openings';

const $ = slots(SevenDayLoginView);
/**
 * One set of slots serves all seven cards, since each card's node carries its own SevenDayCell. In
 * `lights`, `cells` and `btns`, 0 is the upper part of a card and 1 the lower.
 */
const day = slots(SevenDayCell);
const button = slots(UIButton);

/**
 * Counted from zero, so this is the seventh card, whose node is named `day7`.
 */
const LAST = 6;
/**
 * Centres of a card's two parts. An upper part 246 high spans -93 to 153 and a lower one 132 high
 * spans -252 to -120, which leaves 27 between them.
 */
const UPPER = 30;
const LOWER = -186;
/**
 * Shared by the node and its opening track, so that the row's place and the clip agree.
 */
const LOCK_Y = -306;
const DAYS = [0, 1, 2, 3, 4, 5, LAST] as const;

/** One day after the other, then what the last one brings. */
const OPENING: AnimationClip = {
  name: 'Sevendayloginview_clip',
  seconds: 1.6,
  tracks: {
    band: unfolds,
    title: falls(0.16),
    counted: rises(0.32, 266),
    ...Object.fromEntries(DAYS.map((i) => [`day${i + 1}`, rises(0.3 + i * 0.07)])),
    lock: rises(0.86, LOCK_Y),
    flare: flares(0.84),
    prize: falls(0.9),
  },
};

/** The last one is larger, in the colour of its prize. */
const Day = ({ i }: { readonly i: number }) => {
  const isLast = i === LAST;
  // Cards stand 160 apart, so those 150 wide have gaps of 10. The last is 56 wider and moves right
  // by half of that: its centre is -508 + 960 + 28 = 480 and its left edge 377, again 10 from the
  // sixth card's right edge at 367.
  const width = isLast ? 206 : 150;
  const upper = [width, isLast ? 262 : 246] as const;
  const lower = [width, 132] as const;
  return (
    <node name={`day${i + 1}`} x={-508 + i * 160 + (isLast ? 28 : 0)}>
      <SevenDayCell slot={$.days[i]!} />
      <Picture frame={isLast ? 'card-face' : 'panel-card'} size={upper} y={UPPER} />
      {isLast ? <Picture frame="card-rim" size={upper} y={UPPER} tint={0xff94ff} /> : null}
      <node name="due" y={UPPER} slot={day.lights[0]!}>
        <Picture frame="lamp-glow" size={[300, 330]} opacity={200} />
        <Picture frame="panel-card-selected" size={upper} />
      </node>
      <PathPicture name="title" size={[110, 36]} y={126} slot={day.dayLab} />
      <ShareCell size={isLast ? 132 : 104} y={12} slot={day.cells[0]!} />
      <Cover size={upper} y={UPPER} slot={day.btns[0]!} />
      <Picture frame="panel-card" size={lower} y={LOWER} opacity={190} />
      <Picture name="due" frame="panel-card-selected" size={lower} y={LOWER} nodeSlot={day.lights[1]!} />
      <ShareCell size={78} y={LOWER} slot={day.cells[1]!} />
      <Cover size={lower} y={LOWER} slot={day.btns[1]!} />
    </node>
  );
};

/**
 * `flare` starts at opacity 0, so it isn't seen until its track lights it.
 */
export default prefab(
  <node name="SevenDayLoginView" size={[1366, 768]}>
    <SevenDayLoginView />
    <Animation clips={[OPENING]} playsOnLoad={false} slot={$.effNode} />
    <Picture frame="lamp-rays" size={[1000, 1000]} x={477} y={194} opacity={110} />
    <Picture frame="lamp-glow" size={[560, 560]} x={477} y={194} opacity={130} />
    <Picture name="band" frame="reward-band" size={[1700, 566]} y={-74} />
    <PathPicture name="title" size={[440, 76]} x={-360} y={276} slot={$.titleImg} />
    <Text name="counted" look="itemName" color="name" x={-110} y={266} anchor={[0, 0.5]} slot={$.loginDayLab} />
    {DAYS.map((i) => (
      <Day i={i} />
    ))}
    <Picture name="flare" frame="lamp-glow" size={[420, 420]} x={482} y={254} opacity={0} />
    <PathPicture name="prize" size={[190, 190]} x={482} y={254} slot={$.prize} />
    <node name="lock" y={LOCK_Y} slot={$.lock}>
      <Picture frame="mark-lock" size={[30, 33]} x={-233} />
      <Text text="解锁双倍奖励" look="itemName" color="heading" x={-207} anchor={[0, 0.5]} />
      <Button size={[260, 58]} x={149} slot={$.rmbBtn} labelSlot={button.buttonTitle} />
    </node>
    <IconButton name="closeBtn" frame="button-close" size={[52, 52]} x={631} y={268} />
  </node>,
);
