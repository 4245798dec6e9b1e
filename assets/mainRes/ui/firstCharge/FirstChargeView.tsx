/*
 * Lays out the first charge offer: a hero with his two skills on the left, and on the right three
 * price tiers, three days of rewards and a foot with further items, a countdown and the buying
 * button. `FirstChargeView` gets the changing parts through slots, and the reward cells have
 * components of their own. The opening runs once when it is started, while rays, glow and motes
 * move in endless loops. Clips find their nodes by name and path, so renaming a node here breaks
 * its motion.
 */
import { Cells, IconButton, ItemCell, PathPicture, Picture, type Place, Text } from '#kit';
import { Animation, type AnimationClip } from '#src/engine/components/Animation';
import { Label } from '#src/engine/components/Label';
import { RichText } from '#src/engine/components/RichText';
import { Sprite } from '#src/engine/components/Sprite';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { UIButton, UIButtonType } from '#src/game/component/buttons/UIButton';
import { CustomTimeLab, TimeFormat } from '#src/game/component/numbers/CustomTimeLab';
import type { ResSprite } from '#src/game/component/pictures/ResSprite';
import { QualityLabel } from '#src/game/component/texts/QualityLabel';
import { FirstChargeCell } from '#src/game/modules/shop/view/FirstChargeCell';
import { FirstChargeItem } from '#src/game/modules/shop/view/FirstChargeItem';
import { FirstChargeView } from '#src/game/modules/shop/view/FirstChargeView';
import { appears, comesIn, falls, flares, rises, unfolds } from '../Activity/openings';
import { Figure } from '../hero2/parts';

const $ = slots(FirstChargeView);
const cell = slots(FirstChargeCell);
const more = slots(FirstChargeItem);
/**
 * One set of slots serves the days, the tiers and the buying button. A slot names a field of
 * `UIButton`, and each use stands beside or below the button it is meant for.
 */
const button = slots(UIButton);
const time = slots(CustomTimeLab);

/**
 * Indexes of both the tiers and the days. `COLUMN` turns them into x 61, 261 and 461; the middle
 * one is also the x of the title, the subtitle and the glow.
 */
const THREE = [0, 1, 2] as const;
/** Prices and days share their columns. */
const COLUMN = (i: number): number => 61 + i * 200;
/**
 * Columns are 200 apart, so cards of 190 leave a gap of 10.
 */
const CARD = [190, 224] as const;
/**
 * Used for the place of the day cards and again in the opening, so that they come to rest where
 * they were laid out. The subtitle's 168 is repeated by hand in the same way.
 */
const DAYS_Y = -48;
/**
 * Shared by tiers and days, so that both rows of choices behave and light up alike.
 */
const CHOICE = { buttonType: UIButtonType.Radio, selectColor: 0xfff3d0 } as const;

/** A lamp is lit, and in its light the hero brings his presents. */
const OPENING: AnimationClip = {
  name: 'FirstChargeView_6_clip',
  seconds: 1.5,
  tracks: {
    band: unfolds,
    cover: flares(0.1),
    hero: comesIn(0.2),
    shine: appears(0.6, 0.3),
    title: falls(0.5),
    subtitle: rises(0.66, 168),
    tiers: rises(0.74),
    'days/day0': rises(0.82, DAYS_Y),
    'days/day1': rises(0.9, DAYS_Y),
    'days/day2': rises(0.98, DAYS_Y),
    foot: rises(1.14),
  },
};
/**
 * The empty path means the node that carries the animation. A full turn takes 36 seconds, 10
 * degrees each second, and as 360 looks like 0 the loop has no visible jump.
 */
const TURNS: AnimationClip = {
  name: 'animation',
  seconds: 36,
  repeats: true,
  tracks: {
    '': {
      angle: [
        [0, 0],
        [36, 360],
      ],
    },
  },
};
/**
 * Opacity and scale peak together at 1.4 and return to their first values at 2.8, so the loop
 * closes smoothly. The motion is on the outer node, leaving the picture inside for `$.lights`.
 */
const BREATHES: AnimationClip = {
  name: 'animation',
  seconds: 2.8,
  repeats: true,
  tracks: {
    '': {
      opacity: [
        [0, 90, 'sineInOut'],
        [1.4, 230, 'sineInOut'],
        [2.8, 90],
      ],
      scale: [
        [0, 0.94, 'sineInOut'],
        [1.4, 1.06, 'sineInOut'],
        [2.8, 0.94],
      ],
    },
  },
};
/** Motes that rise from his feet, one after the other. */
const MOTES = [-150, 96, -58, 158, 22] as const;
/**
 * Each mote flies for a fixed 1.5 seconds, so this must not be much shorter. With 3 the last one
 * starts at 1.2 and ends at 2.7, inside the loop; with 2 it would start at 0.8 and end at 2.3,
 * after the clip is over.
 */
const RISE_SECONDS = 3;
const RISES: AnimationClip = {
  name: 'animation',
  seconds: RISE_SECONDS,
  repeats: true,
  tracks: Object.fromEntries(
    MOTES.map((_, i) => {
      // Spreads the starts over the first half of the loop. With five motes they are 0.3 apart: 0,
      // 0.3, 0.6, 0.9 and 1.2.
      const at = (i * RISE_SECONDS) / 2 / MOTES.length;
      // The track name has to match the node name given to the mote below. Opacity is 0 at both
      // ends of the flight, which hides the jump from 250 back to 0.
      return [
        `mote${i}`,
        {
          y: [
            [at, 0, 'quadOut'],
            [at + 1.5, 250],
          ],
          opacity: [
            [at, 0],
            [at + 0.3, 255],
            [at + 0.9, 200],
            [at + 1.5, 0],
          ],
        },
      ];
    }),
  ),
};

/** One of several: the lamp is on for the chosen one. */
const Faces = ({ frame, size }: { readonly frame: string; readonly size: readonly [number, number] }) => (
  <node size={size}>
    <Picture frame={frame} size={size} nodeSlot={button.normalNode} />
    <Picture frame={`${frame}-selected`} size={size} active={false} nodeSlot={button.selectedNode} />
  </node>
);

/**
 * A day is a radio button with a reward laid on it. `FirstChargeCell` sits on the inner node and
 * fills the picture, name, count and badge, while the day's title and red dot stay outside because
 * they belong to the button and the view. The name may be 190 - 16 = 174 wide, which keeps it off
 * the card's edges.
 */
const Day = ({ i }: { readonly i: number }) => (
  <node name={`day${i}`} size={CARD} x={COLUMN(i)} y={DAYS_Y}>
    <UIButton {...CHOICE} slot={$.days[i]!} />
    <Faces frame="panel-card" size={CARD} />
    <node name="reward" size={CARD}>
      <FirstChargeCell slot={$.cells[i]!} />
      <Picture frame="lamp-glow" size={[180, 170]} opacity={150} nodeSlot={cell.light} />
      <PathPicture name="picture" size={[112, 112]} y={8} slot={cell.picture} />
      <node name="name" y={-72}>
        <Label style={{ size: 19, outline: [1.75, 0x151517] }} maxWidth={CARD[0] - 16} />
        <QualityLabel slot={cell.nameLab} />
      </node>
      <Text look="field" color="name" y={-96} slot={cell.countLab} />
      <PathPicture name="badge" size={[62, 27]} x={-62} y={62} slot={cell.tipsbg} />
      <Text look="fieldSmall" color="name" x={-66} y={62} slot={cell.tipsLab} />
    </node>
    <Text look="field" y={90} slot={button.buttonTitle} />
    <Picture name="dot" frame="red-dot" x={88} y={104} nodeSlot={$.redNodes[i]!} />
  </node>
);

/**
 * Three of these with two gaps of 10 make 254, the width given to `Cells` in the foot; change them
 * together.
 */
const SMALL = 78;
const moreCell = prefab(
  <node name="more" size={[SMALL, SMALL]}>
    <FirstChargeItem />
    <ItemCell size={SMALL} slot={more.item} />
    <PathPicture name="badge" size={[62, 27]} x={-12} y={32} slot={more.tipsbg} />
    <Text look="fieldSmall" color="name" x={-16} y={32} slot={more.tipsLab} />
  </node>,
);

/**
 * The index ties the button to its icon, both in the view's arrays. The ring comes after the icon,
 * so it covers the edges of the face.
 */
const Skill = ({ i, text, y }: { readonly i: number; readonly text: string; readonly y: number }) => (
  <node name="skill" size={[82, 82]} x={-591} y={y}>
    <UIButton slot={$.skillBtns[i]!} />
    <Picture frame="skill-face" size={[74, 74]} />
    <PathPicture name="icon" size={[58, 58]} slot={$.skillIcons[i]!} />
    <Picture frame="skill-ring" size={[82, 82]} />
    <Text text={text} look="field" color="name" y={-54} />
  </node>
);

/** Words that are drawn. */
const Title = ({ slot, ...place }: Place & { readonly slot: SlotsOf<ResSprite> }) => (
  <PathPicture {...place} slot={slot} />
);

/**
 * The order runs from back to front: band and cover first, then the hero, then the offer. The
 * opening doesn't play on load but waits for the view, which holds it as `$.effNode`; the cover is
 * transparent until then. `$.lights` is filled by index, with 0 for the rays, 1 for the glow and 2
 * to 6 for the motes, so adding a mote extends it at the end.
 */
export default prefab(
  <node name="FirstChargeView" size={[1366, 768]}>
    <FirstChargeView />
    <Animation clips={[OPENING]} playsOnLoad={false} slot={$.effNode} />
    <Picture name="band" frame="reward-band" size={[1700, 588]} y={-12} />
    <Picture name="cover" frame="lamp-glow" size={[1500, 1100]} opacity={0} />
    <node name="hero">
      <node name="rays" x={-331} y={-40}>
        <Animation clips={[TURNS]} />
        <Picture frame="lamp-rays" size={[900, 900]} opacity={120} nodeSlot={$.lights[0]!} />
      </node>
      <Figure light={0xffb880} size={2.6} stand={420} x={-331} y={-252} slot={$.heroCom} />
      <node name="motes" x={-331} y={-230}>
        <Animation clips={[RISES]} />
        {MOTES.map((x, i) => (
          <Picture name={`mote${i}`} frame="spark" size={[26, 26]} x={x} opacity={0} nodeSlot={$.lights[i + 2]!} />
        ))}
      </node>
      <Picture name="name" frame="title-crest" size={[300, 54]} x={-331} y={-308}>
        <Text look="title" color="name" y={2} maxWidth={240} slot={$.heroName} />
      </Picture>
      <Skill i={0} text="被动" y={-86} />
      <Skill i={1} text="英雄技" y={-204} />
    </node>
    <node name="shine" x={261} y={206}>
      <node name="glow">
        <Animation clips={[BREATHES]} />
        <Picture frame="lamp-glow" size={[620, 240]} nodeSlot={$.lights[1]!} />
      </node>
    </node>
    <Title name="title" size={[260, 80]} x={261} y={226} slot={$.titleImg1} />
    <Title name="subtitle" size={[300, 40]} x={261} y={168} slot={$.titleImg2} />
    <node name="tiers">
      {THREE.map((i) => (
        <node name={`tier${i}`} size={[188, 46]} x={COLUMN(i)} y={112}>
          <UIButton {...CHOICE} slot={$.tiers[i]!} />
          <Faces frame="chip" size={[188, 46]} />
          <Text look="itemName" color={0xaeb7c6} y={1} slot={button.buttonTitle} />
        </node>
      ))}
    </node>
    <node name="days">
      {THREE.map((i) => (
        <Day i={i} />
      ))}
    </node>
    <node name="foot">
      <Cells
        of={FirstChargeItem}
        cell={moreCell}
        size={[254, SMALL]}
        gap={10}
        align={0}
        x={103}
        y={-240}
        slot={$.others}
      />
      <node name="countdown" x={389} y={-178} slot={$.countdown}>
        <node name="time" x={-76} anchor={[0, 0.5]}>
          <RichText size={26} outline={[2, 0]} slot={time.lab} />
          <CustomTimeLab urgentColor="#30e57c" timeFormat={TimeFormat.Words} slot={$.countdownLab} />
        </node>
      </node>
      <node name="action" size={[334, 78]} x={389} y={-240}>
        <Sprite picture="ui/common/common/button-gold" slot={$.btnFace} />
        <UIButton slot={$.rmbBtn} />
        <Text look="amount" color="name" y={2} slot={button.buttonTitle} />
      </node>
    </node>
    <IconButton name="closeBtn" frame="button-close" size={[52, 52]} x={607} y={262} />
  </node>,
);
