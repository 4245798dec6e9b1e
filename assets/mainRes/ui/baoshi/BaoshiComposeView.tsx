/*
 * Builds the dialog for combining gems or chessboards: a pedestal with the result above, a row of
 * places for the materials below, and the bag on the right. BaoshiComposeView gets both rows, and
 * in a row BaoshiComposeSelItem handles a single place.
 */
import { Beam, Button, Dialog, ItemCell, PathPicture, Picture, type Place, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { BaoshiComposeView } from '#src/game/modules/baoshi/view/BaoshiComposeView';
import { BaoshiComposeSelItem } from '#src/game/modules/baoshi/view/cell/BaoshiComposeSelItem';
import { GemBag } from './gemBag';

const $ = slots(BaoshiComposeView);
const place = slots(BaoshiComposeSelItem);
const STEP = 130;

/**
 * Builds a centred row of places, with hole[i] as the slot of the i-th one, so count must not
 * exceed the slots in hole. The node takes its slot from nodeSlot, as Place names it.
 */
const Places = ({
  count,
  hole,
  ...rest
}: Place & { readonly count: number; readonly hole: typeof $.gemSlots | typeof $.chessSlots }) => (
  <node {...rest} slot={rest.nodeSlot}>
    {Array.from({ length: count }, (_, i) => {
      // Centres the row on zero: three places stand at -130, 0 and 130, four at -195, -65, 65 and
      // 195.
      const x = (i - (count - 1) / 2) * STEP;
      // The beam leans from the place towards the middle of the row. At x = -130 it sits 65 to the
      // right, at atan2(170, 130), about 53 degrees; at x = 0 it stands upright at 90.
      return (
        <node name={`sel${i + 1}`} x={x}>
          <BaoshiComposeSelItem slot={hole[i]} />
          <Beam length={190} x={-x / 2} y={104} angle={(Math.atan2(170, -x) * 180) / Math.PI} />
          <Picture frame="cell-empty" size={[92, 92]} />
          <Picture frame="button-add" size={[40, 40]} nodeSlot={place.addNode} />
          <ItemCell size={88} slot={place.item} />
        </node>
      );
    })}
  </node>
);

/**
 * The head and the empty text share one spot, and so do the rows of three and four places. Their
 * nodes have separate slots so that the view can switch between them.
 */
export default prefab(
  <node name="BaoshiComposeView" size={[1366, 768]}>
    <BaoshiComposeView />
    <Dialog size={[1160, 690]} title="合成" closes>
      <node name="stage" x={-290}>
        <Picture frame="lamp-glow" size={[520, 520]} y={60} opacity={120} />
        <Picture frame="pedestal" size={[280, 84]} y={60} />
        <node name="head" y={140} slot={$.headNode}>
          <PathPicture size={[170, 170]} slot={$.iconSprite} />
        </node>
        <node name="empty" y={140} slot={$.emptyNode}>
          <Text look="body" color="name" slot={$.titleLab} />
        </node>
        <Places name="baoshi" count={3} y={-130} hole={$.gemSlots} nodeSlot={$.baoshiNode} />
        <Places name="chess" count={4} y={-130} hole={$.chessSlots} nodeSlot={$.chessNode} />
        <Button name="btnOneKey" label="一键合成" size={[194, 56]} x={-116} y={-268} slot={$.btnOneKey} />
        <Button name="btnCompose" kind="gold" label="合成" size={[194, 56]} x={116} y={-268} slot={$.btnCompose} />
      </node>
      <GemBag height={600} x={306} y={-28} slot={$.bagCom} />
    </Dialog>
  </node>,
);
