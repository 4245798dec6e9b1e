/*
 * Lays out the tip for one artifact: a head with icon, name, quality and progress, a scrolling
 * column of titled attribute blocks, and a row of up to three buttons below. The sizes come from
 * the pieces shared with the equipment tips, so widths here are derived from `INNER`, `WIDTH` and
 * `LEFT` and not written out. Most blocks are empty columns that are filled at run time; for this
 * the view receives two prefabs, one for an attribute row and one for a stage of the set. Several
 * parts share a place and depend on the view to show the one that fits.
 */
import { AttrRow, Bar, Button, CloseArea, COLORS, LOOKS, PathPicture, Picture, Rich, Stars, Text } from '#kit';
import { Label } from '#src/engine/components/Label';
import { Layout } from '#src/engine/components/Layout';
import type { Node } from '#src/engine/node/Node';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { Children, SlotsOf } from '#src/engine/prefab/tree';
import { BaseTip } from '#src/game/component/base/BaseTip';
import type { RichTextEx } from '#src/game/component/texts/RichTextEx';
import { ArtifactAttrView } from '#src/game/modules/artifact/view/ArtifactAttrView';
import { ArtifactSuitCell } from '#src/game/modules/artifact/view/ArtifactSuitCell';
import {
  BESIDE,
  HeadIcon,
  INNER,
  LEFT,
  QualityName,
  TipColumn,
  TipHead,
  TipPanel,
  WIDTH,
} from '../equipment/info/pieces';
import { suitStage } from './parts';

/**
 * Arrays such as `titles`, `members` and `btns` are bound by index below, three entries each, so
 * shortening one in the view leaves a part here without its slot.
 */
const $ = slots(ArtifactAttrView);
/**
 * Slots of the small component within each member of the set; they only make sense beneath a node
 * that carries it.
 */
const member = slots(ArtifactSuitCell);
/**
 * Made once and handed to the view as a template. It is as wide as the column, so a row fills its
 * block from edge to edge.
 */
const row = prefab(<AttrRow width={INNER} />);
/** Of the bar beside the stars. */
const PIECES = 146;

/**
 * Starts with a height of 0 and takes its height from the rows in it, 4 apart. Give it no fixed
 * height: the layout would overwrite it.
 */
const Rows = ({ slot, children }: { readonly slot: SlotsOf<Node>; readonly children?: Children }) => (
  <node name="rows" size={[INNER, 0]} slot={slot}>
    <Layout kind="column" resize="container" gapY={4} />
    {children}
  </node>
);
/**
 * As wide as the column, with the text starting 36 from the left edge to stay clear of the
 * ornament's beginning. The slot is a rich text, so a title may carry colours of its own.
 */
const Title = ({ slot }: { readonly slot: SlotsOf<RichTextEx> }) => (
  <node name="title" size={[INNER, 32]}>
    <Picture frame="heading" size={[INNER, 32]} />
    <Rich look="heading" color="heading" x={LEFT + 36} y={1} anchor={[0, 0.5]} slot={slot} />
  </node>
);

/**
 * Stars and the bar of pieces both lie at y -31, one over the other, so the component should show
 * either the one or the other. The bar's wrapper node has the slot `track`, which lets bar and
 * number be hidden together.
 */
const Member = ({ slot, x }: { readonly slot: SlotsOf<ArtifactSuitCell>; readonly x: number }) => (
  <node name="member" size={[96, 90]} x={x}>
    <ArtifactSuitCell slot={slot} />
    <PathPicture name="frame" size={[76, 76]} y={5} slot={member.di} />
    <PathPicture name="picture" size={[60, 60]} y={5} slot={member.imag} />
    <Stars size={19} y={-31} slot={member.star} />
    <node name="pieces" y={-31} slot={member.track}>
      <Bar color="blue" width={90} slot={member.pb} textSlot={member.lblProgress} />
    </node>
  </node>
);

/**
 * `itemnode` is anchored at its top, so a taller tip grows downwards. In the head, the bar's
 * centre is `-LEFT - PIECES / 2`: half of 146 is 73, which puts its right end just on the inner
 * edge. The star count and the text for an artifact not yet active share y -28. The three deeds
 * lie at 32, 0 and -32, each 30 high, and so fill their block of 96 with gaps of 2. Members are 96
 * wide at steps of 104, buttons 104 wide at steps of 106.
 */
export default prefab(
  <node name="ArtifactAttrView" size={[1366, 768]}>
    <ArtifactAttrView attrPrefab={row} stagePrefab={suitStage(INNER, true)} />
    <BaseTip />
    <CloseArea />
    <node name="itemnode" size={[WIDTH, 200]} anchor={[0.5, 1]} slot={$.itemnode}>
      <TipPanel slot={$.infoBox}>
        <TipHead background={$.qualityBg}>
          <HeadIcon frame={$.frameImg} icon={$.icon} />
          <QualityName name="name" x={BESIDE} y={28} slot={$.nameLab} />
          <QualityName look="small" maxWidth={60} x={BESIDE} slot={$.labQuality} />
          <Text text="神器" look="small" x={BESIDE + 52} anchor={[0, 0.5]} />
          <node name="stars" color={COLORS.level} x={BESIDE + 28} y={-28} anchor={[0, 0.5]}>
            <Label style={LOOKS.field} slot={$.star} />
            <Picture frame="star-on" size={[22, 21]} x={-17} />
          </node>
          <Text text="未激活" look="small" color="note" x={BESIDE} y={-28} anchor={[0, 0.5]} nodeSlot={$.wjhnode} />
          <node name="pieces" x={-LEFT - PIECES / 2} y={-28} slot={$.track}>
            <Bar color="blue" width={PIECES} slot={$.pb} barSlot={$.bar} textSlot={$.lblProgress} />
          </node>
        </TipHead>
        <TipColumn scroll={$.sv} content={$.contentNode}>
          <Title slot={$.titles[0]!} />
          <Rows slot={$.jcContentNode} />
          <Title slot={$.titles[1]!} />
          <node name="deeds" size={[INNER, 96]} slot={$.specialNode}>
            {[0, 1, 2].map((i) => (
              <Picture frame="row" size={[INNER, 30]} y={32 - 32 * i}>
                <Text look="small" x={LEFT + 10} anchor={[0, 0.5]} maxWidth={180} slot={$.effectNames[i]!} />
                <Text look="small" color="name" x={-LEFT - 10} anchor={[1, 0.5]} slot={$.effectValues[i]!} />
              </Picture>
            ))}
          </node>
          <Rows slot={$.tsContentNode} />
          <Title slot={$.titles[2]!} />
          <Rows slot={$.czContentNode} />
          <node name="suit" size={[INNER, 200]} slot={$.suitNode}>
            <Layout kind="column" resize="container" gapY={6} />
            <Title slot={$.suitTitleLab} />
            <node name="members" size={[INNER, 90]}>
              {[0, 1, 2].map((i) => (
                <Member x={104 * (i - 1)} slot={$.members[i]!} />
              ))}
            </node>
            <Rows slot={$.suitContentNode} />
          </node>
        </TipColumn>
        <node name="buttons" size={[WIDTH, 52]} slot={$.nodeBtns}>
          {[0, 1, 2].map((i) => (
            <Button name={`slot${i}`} size={[104, 50]} x={106 * (i - 1)} slot={$.btns[i]!} labelSlot={$.btnLabels[i]!}>
              <PathPicture name="held" size={[26, 26]} x={-33} slot={$.btnIcons[i]!} />
            </Button>
          ))}
        </node>
      </TipPanel>
    </node>
  </node>,
);
