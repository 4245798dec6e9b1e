/*
 * Presents a newly won artifact: its picture before light and rays, a band with the headline, its
 * name, and below them three columns of attributes. The columns share one width and one set of
 * list settings, so they stay in line. The third column has two forms in the same place, a pair of
 * fixed lines and a list, each under a node with its own slot.
 */
import { Heading, List, OpenBand, PathPicture, Picture, Plate, Rich, Struck, TapArea, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { Children } from '#src/engine/prefab/tree';
import { ArtifactGetView } from '#src/game/modules/artifact/view/ArtifactGetView';
import { gainRow } from './parts';

const $ = slots(ArtifactGetView);
/**
 * The width of one column. Columns stand 374 apart, so 24 is left between two neighbours.
 */
const WIDTH = 350;
/**
 * The column's left edge, -175 from its middle. Its negative is the right edge: `-14 - LEFT` is
 * 161, or 14 inside it.
 */
const LEFT = -WIDTH / 2;
/**
 * Spread into all four lists, so a change here moves them together; only the slot differs.
 */
const LIST = { size: [WIDTH, 82], y: -62, gap: 4, cell: gainRow(WIDTH) } as const;
/** Three side by side. */
const [FIRST, SECOND, THIRD] = [-374, 0, 374];

/**
 * At y -40 and -82 the lines, 38 high, leave a gap of 4 and begin at -21, just where the list that
 * may take their place begins.
 */
const Line = ({ y, children }: { readonly y: number; readonly children: Children }) => (
  <Picture frame="row" size={[WIDTH, 38]} y={y}>
    {children}
  </Picture>
);

export default prefab(
  <node name="ArtifactGetView" size={[1366, 768]}>
    <ArtifactGetView />
    <Picture frame="lamp-rays" size={[900, 900]} y={200} opacity={200} nodeSlot={$.lights[0]!} />
    <Picture frame="lamp-glow" size={[600, 600]} y={200} opacity={170} nodeSlot={$.lights[1]!} />
    <PathPicture name="shrine" size={[346, 346]} y={206} slot={$.shrine} />
    <Struck size={230} y={206} slot={$.flash}>
      <PathPicture name="picture" size={[230, 230]} slot={$.icon} />
    </Struck>
    <OpenBand top={24} height={290} title="获得新神器" light="none" />
    <Plate width={300} y={-40} slot={$.nameLab} />
    <node name="base" x={FIRST} y={-114}>
      <Heading text="基础属性" width={WIDTH} x={LEFT} />
      <List {...LIST} slot={$.list1} />
    </node>
    <node name="battle" x={SECOND} y={-114}>
      <Heading text="出战属性" width={WIDTH} x={LEFT} />
      <List {...LIST} slot={$.list2} />
    </node>
    <node name="special" x={THIRD} y={-114}>
      <Heading text="特殊属性" width={WIDTH} x={LEFT} />
      <node name="deeds" slot={$.node3}>
        <Line y={-40}>
          <Text x={14 + LEFT} anchor={[0, 0.5]} maxWidth={220} slot={$.lab1} />
          <Text color="gain" x={-14 - LEFT} anchor={[1, 0.5]} slot={$.valueLab} />
        </Line>
        <Line y={-82}>
          <Rich
            text="<color=#D3D8DE>生效次数 (0/</color>20<color=#D3D8DE>)</color>"
            color="name"
            x={14 + LEFT}
            anchor={[0, 0.5]}
          />
        </Line>
      </node>
      <node name="levels" slot={$.node4}>
        <List {...LIST} slot={$.list4} />
      </node>
    </node>
    {/* Over the lists, too: a tap anywhere goes on. */}
    <TapArea slot={$.btn_closeBg} />
  </node>,
);
