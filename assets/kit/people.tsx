import type { Label } from '#src/engine/components/Label';
import { slots } from '#src/engine/prefab/prefab';
import type { Children, SlotsOf } from '#src/engine/prefab/tree';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { GuildFlagItem } from '#src/game/modules/commonComp/heroes/GuildFlagItem';
import { HeroCard as HeroCardCom } from '#src/game/modules/commonComp/heroes/HeroCard';
import { HeroCom } from '#src/game/modules/commonComp/heroes/HeroCom';
import { PersonRow as PersonRowCom } from '#src/game/modules/commonComp/heroes/PersonRow';
import { Picture, type Place, Text } from './basics';
import { Badge, Head } from './heads';
import { PathPicture } from './items';
import { CornerTag } from './panels';

const flag = slots(GuildFlagItem);
const row = slots(PersonRowCom);
const card = slots(HeroCardCom);

/** The flag of a guild: `this.flag.setData(colour, icon)`. `height` is that of pole and cloth. */
export const Flag = ({
  height = 208,
  slot,
  nodeSlot,
  ...place
}: Omit<Place, 'size'> & { readonly height?: number; readonly slot?: SlotsOf<GuildFlagItem> | undefined }) => {
  const size = [height * 0.77, height] as const;
  return (
    <node {...place} size={size} slot={nodeSlot}>
      <GuildFlagItem slot={slot} />
      <Picture name="cloth" frame="flag-cloth" size={size} nodeSlot={flag.flagColor} />
      <PathPicture name="icon" size={[height / 2, height / 2]} y={height * 0.03} slot={flag.flagIcon} />
      <Picture name="trim" frame="flag-trim" size={size} />
    </node>
  );
};

type PersonProperties = Omit<Place, 'size'> & {
  readonly size?: readonly [width: number, height: number];
  /** Where he is, and the level below his name. Other lists have more room for the emblem, and the level on his head. */
  readonly hasState?: boolean;
  readonly slot?: SlotsOf<PersonRowCom> | undefined;
  /** Buttons of 112 × 48, every 120 from the right. */
  readonly children?: Children;
};

/** A player in a list: `this.person.show(player, isOnline, place)`. */
export const PersonRow = ({
  size: [width, height] = [916, 80],
  hasState = true,
  slot,
  children,
  nodeSlot,
  ...place
}: PersonProperties) => {
  const left = 88 - width / 2;
  return (
    <Picture frame="row" size={[width, height]} {...place} nodeSlot={nodeSlot}>
      <PersonRowCom slot={slot} />
      <Head size={62} level={!hasState} x={44 - width / 2} slot={row.head} />
      <Text
        name="name"
        look="toast"
        color="name"
        x={left}
        y={hasState ? 13 : 0}
        anchor={[0, 0.5]}
        maxWidth={width * 0.22}
        slot={row.nameLab}
      />
      {hasState ? <Text name="level" look="tiny" x={left} y={-15} anchor={[0, 0.5]} slot={row.levelLab} /> : null}
      <Badge size={46} x={width * (hasState ? -0.11 : 0.07)} slot={row.emblem} />
      {hasState ? <Picture name="lamp" frame="state-smooth" size={[20, 20]} nodeSlot={row.lamp} /> : null}
      {hasState ? (
        <Text name="state" look="small" x={18} anchor={[0, 0.5]} maxWidth={width * 0.2} slot={row.stateLab} />
      ) : null}
      {children}
    </Picture>
  );
};

/** What is asked for, by the colour of the head. */
const REQUESTS = { guild: 0x5a86d8, help: 0x4fae84, party: 0x4a9bff, danger: 0xd05a5a } as const;

type RequestProperties = Omit<Place, 'size'> & {
  readonly kind: keyof typeof REQUESTS;
  readonly title: string;
  /** Its sign in the head. */
  readonly icon: string;
  readonly height?: number;
  /** For whom it is, at the end of the head. */
  readonly noteSlot?: SlotsOf<Label> | undefined;
  /** The link at the lower right. Where a button stands there, it is one of the children. */
  readonly answer?: string;
  readonly answerSlot?: SlotsOf<UIButton> | undefined;
  readonly answerLabelSlot?: SlotsOf<Label> | undefined;
  readonly children?: Children;
};

const CARD = 462;

/** Somebody asks for something in the chat. The answer is always the last thing at the lower right. */
export const RequestCard = ({
  kind,
  title,
  icon,
  height = 146,
  noteSlot,
  answer,
  answerSlot,
  answerLabelSlot,
  children,
  ...place
}: RequestProperties) => {
  const top = height / 2 - 22;
  return (
    <Picture frame="panel-card" size={[CARD, height]} {...place}>
      <Picture name="head" frame="name-plate" size={[CARD - 8, 36]} y={top} tint={REQUESTS[kind]} opacity={215} />
      <Picture frame={icon} size={[30, 30]} x={28 - CARD / 2} y={top} />
      <Text text={title} look="heading" color="name" x={50 - CARD / 2} y={top} anchor={[0, 0.5]} />
      {noteSlot ? (
        <Text look="fieldSmall" color="heading" x={CARD / 2 - 16} y={top} anchor={[1, 0.5]} slot={noteSlot} />
      ) : null}
      {children}
      {answer ? (
        <node name="answer" size={[150, 44]} x={CARD / 2 - 88} y={20 - height / 2}>
          <UIButton slot={answerSlot} />
          <Text text={answer} look="heading" outline="black" color="gain" slot={answerLabelSlot} />
          <Picture frame="bar-exp" size={[118, 2]} y={-15} tint={0x30e57c} />
        </node>
      ) : null}
    </Picture>
  );
};

/** Frames by what has happened. */
const NEWS = { boss: 'bg_lt_001', kill: 'bg_lt_002', find: 'bg_lt_003', treasure: 'bg_fxgb_001' } as const;

/**
 * News for everybody. Whoever it is about stands at the left, higher than the plate; texts begin at -118, and what it is
 * about lies at 178.
 */
export const NewsPlate = ({
  kind,
  who,
  children,
  ...place
}: Omit<Place, 'size'> & {
  readonly kind: keyof typeof NEWS;
  /** A `Head`, a `Lair` or any picture of 88. */
  readonly who: Children;
  readonly children?: Children;
}) => (
  <Picture name="news" frame="toast" size={[500, 72]} {...place}>
    <Picture frame={`ui/chat/chat/${NEWS[kind]}`} size={[400, 68]} x={14} />
    <node x={-176}>
      <Picture frame="lamp-glow" size={[130, 130]} opacity={190} />
      {who}
    </node>
    {children}
  </Picture>
);

/** Somebody of a party: `this.card.show({ actor, answer: 'accepts' })`. */
export const HeroCard = ({
  slot,
  nodeSlot,
  ...place
}: Omit<Place, 'size'> & { readonly slot?: SlotsOf<HeroCardCom> | undefined }) => (
  <Picture frame="panel-card" size={[272, 420]} {...place} nodeSlot={nodeSlot} slot={card.frame}>
    <HeroCardCom slot={slot} />
    <Picture name="light" frame="lamp-glow" size={[264, 400]} y={10} opacity={190} nodeSlot={card.light} />
    <Picture frame="pedestal" size={[210, 63]} y={-92} />
    <node name="figure" y={-94} scale={1.58}>
      <HeroCom slot={card.hero} />
    </node>
    <Text look="itemName" color="name" y={-138} maxWidth={240} slot={card.nameLab} />
    <Text look="field" color="level" y={-170} slot={card.levelLab} />
    <CornerTag size={[64, 26]} x={-102} y={192} nodeSlot={card.tag} slot={card.tagLab} />
    <Picture name="waits" frame="spinner" size={[46, 46]} x={100} y={176} nodeSlot={card.waits} />
    <Picture name="accepts" frame="mark-check" size={[58, 53]} x={100} y={176} nodeSlot={card.accepts} />
    <Picture name="refuses" frame="button-close" size={[54, 54]} x={100} y={176} nodeSlot={card.refuses} />
  </Picture>
);

/** Places 2, 3 and 1: the first step is lit and stands before the others. */
const STEPS = [
  { place: 2, x: -166, width: 166, top: -54, frame: 'panel-card' },
  { place: 3, x: 176, width: 166, top: -86, frame: 'panel-card' },
  { place: 1, x: 6, width: 182, top: 0, frame: 'panel-card-selected' },
] as const;
const BOTTOM = -248;

/** The first three of a ladder. Each place takes a hero from `ui/arena/rankHeroItem`; its (0, 0) is where he stands. */
export const Podium = ({
  placeSlots,
  ...place
}: Omit<Place, 'size'> & {
  /** Of the first place first. */
  readonly placeSlots: Readonly<Record<number, Place['nodeSlot']>>;
}) => (
  <node {...place}>
    {STEPS.map(({ place: number, x, width, top, frame }) => (
      <node x={x} y={top}>
        <Picture frame={frame} size={[width, top - BOTTOM]} anchor={[0.5, 1]} />
        <Picture frame={`rank-${number}`} size={number === 1 ? [60, 65] : [50, 54]} y={-46} />
        <node name={`place${number}`} slot={placeSlots[number - 1]} />
      </node>
    ))}
  </node>
);
