/*
 * Builds the screen that shows what a draw brought, for any kind of draw. The tree always holds
 * both a grid of ten cards and a single larger-standing card, and DrawResultView gets both through
 * its slots. A reveal lies over the cards, and the title, controls, money and close button follow
 * it. Card also serves callers without a draw: isDrawn adds a second component, DrawnCardMore,
 * with the ground and the marks that belong to it. The kind selects the icon on the backs and the
 * sign of the reveal.
 */
import {
  CornerTag,
  Cost,
  Crest,
  Currency,
  IconButton,
  Light,
  PathPicture,
  Picture,
  type Place,
  TapArea,
  Text,
} from '#kit';
import { Graphics } from '#src/engine/components/Graphics';
import { Label } from '#src/engine/components/Label';
import { Layout } from '#src/engine/components/Layout';
import { Sprite } from '#src/engine/components/Sprite';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf, Tree } from '#src/engine/prefab/tree';
import { QualityLabel } from '#src/game/component/texts/QualityLabel';
import { Flash } from '#src/game/modules/commonComp/lights/Flash';
import { DrawnCardMore } from '#src/game/modules/commonComp/rewards/DrawnCardMore';
import { DrawResultCard } from '#src/game/modules/commonComp/rewards/DrawResultCard';
import type { DrawName } from '#src/game/modules/draw/model/drawKinds';
import { DrawResultView } from '#src/game/modules/draw/view/DrawResultView';
import { DrawReveal } from '#src/game/modules/draw/view/DrawReveal';
import { Controls } from './drawParts';

/**
 * The entries of ten follow the order in which the grid lays out its children, from index 0 to 9.
 * The single card lies in the middle of the same area, so the view must not leave the grid and
 * that card visible together.
 */
const $ = slots(DrawResultView);
/**
 * DrawResultCard and DrawnCardMore sit on the same node, and the slot more links the first to the
 * second. It is filled only when isDrawn is set; a plain card leaves it open.
 */
const card = slots(DrawResultCard);
/**
 * These slots make sense only on a node that also carries DrawnCardMore. That is why the node
 * plain takes its slot by a conditional spread, and why ground and marks are left out of cards
 * that aren't drawn.
 */
const more = slots(DrawnCardMore);
/**
 * The slots sign and burst are filled for every kind. Of intro and flash just one is: intro for
 * skills, flash for the rest, so DrawReveal has to cope with either being absent.
 */
const reveal = slots(DrawReveal);
/**
 * Width and height of a card, from which the grid follows: 5 * 174 + 4 * 20 = 950 wide and 2 * 242
 * + 20 = 504 high, just enough for two rows of five. The contents of a card don't scale along: the
 * inner rim of 142 by 210, for one, is written out to lie 16 inside each edge.
 */
export const CARD = [174, 242] as const;
/**
 * Goes into the Layout as well as into the size of its node. Were it raised in the Layout alone,
 * the fifth card would no longer fit into its row.
 */
const GAP = 20;
/**
 * Zero margins on all sides stretch the root to its parent, whatever the screen's shape. Money and
 * close button have widgets of their own with right and top margins, so they keep to the corner
 * when the root grows.
 */
const FILL = { left: 0, right: 0, top: 0, bottom: 0 };

/**
 * Comes after the plain face and before badge, icon and name, so it covers the one and lies behind
 * the others. The light sits at y 22, the height of the icon, and shines from behind it.
 */
const drawnGround = (
  <node name="ground">
    <node name="frame" size={CARD}>
      <Sprite size="custom" slot={more.frame} />
    </node>
    <Light size={160} y={22} slot={more.light} />
  </node>
);

/**
 * Comes last on the front, so the panel for an owned item covers the icon at the same height. That
 * panel starts inactive. The two signs flank the badge plate: at x -62 and 62 they end 47 from the
 * middle, while the plate reaches only 32.
 */
const drawnMarks = (
  <node name="marks">
    <Text name="count" look="field" color="name" x={74} y={-34} anchor={[1, 0.5]} slot={more.countLab} />
    <node name="signs" y={98} slot={more.signs}>
      <PathPicture name="element" size={[30, 30]} x={-62} slot={more.element} />
      <PathPicture name="kind" size={[30, 30]} x={62} slot={more.kind} />
    </node>
    <node name="copy" y={22} active={false} slot={more.copy}>
      <Picture frame="cell-empty" size={[150, 118]} opacity={210} />
      <Text text="已拥有" color="name" y={38} />
      <Text text="转化为" look="small" y={10} />
      <Cost x={44} y={-26} slot={more.award} />
    </node>
  </node>
);

/**
 * A place without size, because each card measures CARD. The place is spread after the size, so a
 * size let through here would override it.
 */
type CardProperties = Omit<Place, 'size'> & {
  /** On its back. */
  readonly icon: string;
  /** By the player. */
  readonly isDrawn?: boolean;
  /**
   * Must be written out, though it may be undefined: a caller can't forget it, yet can pass an
   * indexed entry such as one of ten without an assertion.
   */
  readonly slot: SlotsOf<DrawResultCard> | undefined;
};
/** It lies on its back until it is turned. */
export const Card = ({ icon, isDrawn, slot, ...place }: CardProperties) => (
  <node name="card" size={CARD} {...place}>
    <DrawResultCard slot={slot} />
    {isDrawn ? <DrawnCardMore slot={card.more} /> : <node />}
    <Flash slot={card.flash} />
    <node name="back" size={CARD} slot={card.back}>
      <Picture frame="card-face" size={CARD} tint={0x6e80b8} />
      <Picture frame="lamp-rays" size={[170, 170]} tint={0xffd08a} opacity={110} />
      <Picture frame="card-rim" size={CARD} tint={0xe6b878} />
      <Picture frame="card-rim" size={[142, 210]} tint={0xcf9f5c} opacity={110} />
      {[84, -84].map((y) => (
        <Picture frame="divider-pip" y={y} />
      ))}
      <Picture frame="button-round" size={[100, 100]} />
      <Picture frame={icon} size={[66, 66]} />
    </node>
    <node name="front" size={CARD} active={false} slot={card.front}>
      <node name="plain" {...(isDrawn ? { slot: more.plain } : {})}>
        <Picture frame="card-face" size={CARD} />
        <Picture frame="card-rim" size={CARD} nodeSlot={card.rim} />
      </node>
      {isDrawn ? drawnGround : <node />}
      <Picture frame="badge-plate" size={[64, 26]} y={98} />
      <Text look="small" y={99} slot={card.gradeLab} />
      <PathPicture name="icon" size={[108, 108]} y={22} slot={card.icon} />
      <node name="name" y={-66}>
        <Label style={{ size: 21, outline: [2, 0x151517] }} maxWidth={158} />
        <QualityLabel slot={card.nameLab} />
      </node>
      <Text look="fieldSmall" color="name" y={-96} maxWidth={160} slot={card.noteLab} />
      <CornerTag size={[54, 24]} x={-66} y={70} nodeSlot={card.tag} slot={card.tagLab} />
      {isDrawn ? drawnMarks : <node />}
    </node>
  </node>
);

/**
 * Icon in the round badge on the back. It depends on the kind alone, so all cards of a draw look
 * alike until they are turned.
 */
const BACKS: Readonly<Record<DrawName, string>> = {
  skill: 'func-skill',
  weapon: 'func-forge',
  collection: 'func-collection',
  artifact: 'func-artifact',
};

/** What grows until it bursts. */
const SIGNS: Readonly<Record<DrawName, Tree>> = {
  skill: <Picture frame="image/activity/jncj_stara_007" size={[520, 520]} nodeSlot={reveal.sign} />,
  weapon: <Picture frame="reveal-blade" size={[300, 600]} nodeSlot={reveal.sign} />,
  collection: <Picture frame="reveal-question" size={[250, 250]} nodeSlot={reveal.sign} />,
  artifact: <Picture frame="reveal-question" size={[250, 250]} nodeSlot={reveal.sign} />,
};

/** What bursts before the cards come. Only skills have an intro, the others flash. */
const revealOf = (kind: DrawName) => (
  <node name="reveal" y={40}>
    <DrawReveal slot={$.reveal} />
    {kind === 'skill' ? (
      <Picture frame="lamp-rays" size={[760, 760]} tint={0xffd08a} nodeSlot={reveal.intro} />
    ) : (
      <node name="flash">
        <Graphics slot={reveal.flash} />
      </node>
    )}
    {SIGNS[kind]}
    <Picture frame="reveal-burst" size={[512, 512]} nodeSlot={reveal.burst} />
  </node>
);

/** The result of any draw. */
export const drawResult = (name: string, kind: DrawName) =>
  prefab(
    <node name={name} size={[1366, 768]}>
      <Widget margins={FILL} />
      <DrawResultView />
      <TapArea slot={$.touchBtn} />
      <Picture frame="lamp-rays" size={[980, 980]} y={40} opacity={120} />
      {/* The light of one card lies under the whole layout, and so under the others. */}
      <node name="cards" size={[5 * CARD[0] + 4 * GAP, 2 * CARD[1] + GAP]} y={39} slot={$.tenNode}>
        <Layout kind="grid" gapX={GAP} gapY={GAP} />
        {Array.from({ length: 10 }, (_, i) => (
          <Card isDrawn icon={BACKS[kind]} slot={$.ten[i]} />
        ))}
      </node>
      <Card isDrawn icon={BACKS[kind]} y={50} slot={$.one} />
      {revealOf(kind)}
      <Crest y={338} slot={$.titleLab} />
      <Controls kind={kind} y={-290} slot={$.controls} />
      <Text text="点击空白区域关闭界面" look="small" color="note" y={-357} nodeSlot={$.hint} />
      <node name="money">
        <Widget margins={{ right: 190, top: 45 }} />
        <Currency slot={$.money} />
      </node>
      <node name="leave">
        <Widget margins={{ right: 45, top: 45 }} />
        <IconButton name="leaveBtn" frame="button-close" slot={$.closeBtn} />
      </node>
    </node>,
  );
