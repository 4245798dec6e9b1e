/*
 * Stages an opening in two parts under a touch block: lines of a story appear one after another
 * beside a growing lamp, then darkness fades while rays and the logo show. Neither clip plays on
 * load; GmaeOpen holds both animations through anim1 and anim2. The tracks find their nodes by
 * name, so a node and its track must be renamed together.
 */
import { FILL, Picture, Text } from '#kit';
import { Animation, type AnimationClip, type Key } from '#src/engine/components/Animation';
import { TouchBlock } from '#src/engine/components/TouchBlock';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { Shade } from '#src/game/component/pictures/Shade';
import { GmaeOpen } from '#src/game/modules/map/view/GmaeOpen';
import { FillWindow } from '#src/manager/views/FillWindow';

const $ = slots(GmaeOpen);
/**
 * One text per entry. Index i gives the node its name, its track and its height: 70, 0 and -70 for
 * these three.
 */
const STORY = ['很久以前，长夜盖住了所有的路。', '旅人们提着灯，一盏一盏，把路照亮。', '今晚，轮到你了。'];
/**
 * Time from the start of one line to the start of the next: they begin at 0.5, 2.3 and 4.1
 * seconds.
 */
const LINE_SECONDS = 1.8;
/**
 * 3 * 1.8 = 5.4 here. The first clip lasts one second longer, 6.4, so the lamp, which fades in
 * until 5.8, is done before it ends.
 */
const END = STORY.length * LINE_SECONDS;

/**
 * Two keys, from clear to opaque. The second argument is a duration and not an end time:
 * fadeIn(2.3, 0.8) gives 0 at 2.3 and 255 at 3.1.
 */
const fadeIn = (start: number, seconds: number): readonly Key[] => [
  [start, 0],
  [start + seconds, 255],
];

/** A lamp grows in the dark while the story is told. */
const STORY_TELLS: AnimationClip = {
  name: 'open1',
  seconds: END + 1,
  tracks: {
    lamp: {
      opacity: fadeIn(0.4, END),
      scale: [
        [0.4, 0.3, 'quadOut'],
        [END + 1, 1],
      ],
    },
    ...Object.fromEntries(STORY.map((_, i) => [`line${i}`, { opacity: fadeIn(0.5 + i * LINE_SECONDS, 0.8) }])),
  },
};

/** Its light fills the world, and the name of the game stands in it. */
const LIGHT_COMES: AnimationClip = {
  name: 'open2',
  seconds: 3.2,
  tracks: {
    dark: {
      opacity: [
        [0, 255],
        [1.6, 0],
      ],
    },
    rays: {
      angle: [
        [0, 0],
        [3.2, -40],
      ],
      opacity: [
        [0, 120],
        [0.8, 255],
        [2.4, 255],
        [3.2, 0],
      ],
    },
    logo: {
      scale: [
        [0, 0.7, 'backOut'],
        [0.8, 1],
      ],
      opacity: [
        [0, 0],
        [0.5, 255],
        [2.5, 255],
        [3.2, 0],
      ],
    },
  },
};

/**
 * The lamp and the lines start at opacity 0, so they stay unseen until their keys raise them.
 */
export default prefab(
  <node name="GameOpen" size={[1366, 768]}>
    <GmaeOpen />
    <Widget margins={FILL} />
    <TouchBlock />
    <node name="story" size={[1366, 768]}>
      <Animation clips={[STORY_TELLS]} playsOnLoad={false} slot={$.anim1} />
      <FillWindow />
      <Shade />
      <Picture name="lamp" frame="lamp-glow" size={[760, 760]} opacity={0} />
      {STORY.map((text, i) => (
        <Text name={`line${i}`} text={text} look="title" color={0xffffff} y={70 - i * 70} opacity={0} />
      ))}
    </node>
    <node name="light" size={[1366, 768]}>
      <Animation clips={[LIGHT_COMES]} playsOnLoad={false} slot={$.anim2} />
      <node name="dark" size={[1366, 768]}>
        <FillWindow />
        <Shade />
      </node>
      <Picture name="rays" frame="lamp-rays" size={[900, 900]} />
      <Picture name="logo" frame="logo" size={[620, 250]} />
    </node>
  </node>,
);
