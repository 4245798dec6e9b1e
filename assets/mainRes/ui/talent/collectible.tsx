/*
 * Parts shared by the windows about a collectible. Face draws the collectible with its light,
 * name, stars, description and selling price, and Tiers draws the row of star milestones. A caller
 * passes the slot of its own component, which ties that component to CollectionFace or the list,
 * while the inner parts are tied here through module-level handles. Face takes nodeSlot out of the
 * place, because the root node expects it under the name slot.
 */
import {
  Beams,
  Cost,
  Divider,
  Light,
  List,
  PathPicture,
  Picture,
  type Place,
  Plate,
  Rich,
  Stars,
  Struck,
  Text,
} from '#kit';
import type { Milestone } from '#src/config/newCfg/growth/CFG_CollectionStarEx';
import { Sprite } from '#src/engine/components/Sprite';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import type { VirtualViewList } from '#src/framework/game/VirtualList/VirtualViewList';
import { CollectionFace } from '#src/game/modules/collection/view/CollectionFace';
import { CollectionStarTipsCell } from '#src/game/modules/collection/view/CollectionStarTipsCell';
import type { Flash } from '#src/game/modules/commonComp/lights/Flash';

/**
 * Handles for the parts within Face. The flash is not among them: it has its own flashSlot, which
 * goes to the Struck around the picture, and may be left out.
 */
const $ = slots(CollectionFace);
const tier = slots(CollectionStarTipsCell);

/** The left third of the windows about a collectible. */
export const Face = ({
  slot,
  flashSlot,
  nodeSlot,
  ...place
}: Place & { readonly slot?: SlotsOf<CollectionFace>; readonly flashSlot?: SlotsOf<Flash> }) => (
  <node {...place} slot={nodeSlot}>
    <CollectionFace slot={slot} />
    <Beams size={[338, 320]} y={110} />
    <Picture frame="pedestal" size={[240, 70]} y={-12} />
    <Light size={300} y={100} slot={$.light} />
    <Struck size={190} y={100} slot={flashSlot}>
      <PathPicture name="picture" size={[190, 190]} slot={$.imag} />
    </Struck>
    <PathPicture name="kind" size={[34, 34]} x={-136} y={222} slot={$.icontype} />
    <Text name="level" look="field" color="name" x={150} y={222} anchor={[1, 0.5]} slot={$.lvLab} />
    <Plate width={320} y={-84} slot={$.nameLab} />
    <Stars size={40} y={-130} slot={$.stars} />
    <Rich name="desc" y={-178} maxWidth={310} align="center" slot={$.attrTipsLab} />
    <Divider width={240} y={-210} />
    <Text text="撤离售价：" color="level" x={-8} y={-244} anchor={[1, 0.5]} />
    <Cost x={92} y={-244} slot={$.price} />
  </node>
);

/**
 * Cell for one milestone. Four cells of 139 with three gaps of 8 make 580, exactly the width of
 * the list in Tiers, so the three numbers have to change together. The check mark and the lock lie
 * on the same spot, and each has its own handle so that CollectionStarTipsCell can choose between
 * them.
 */
const tierCell = prefab(
  <node size={[139, 76]}>
    <CollectionStarTipsCell />
    <node size={[139, 76]}>
      <Sprite picture="ui/common/common/panel-card" slot={tier.face} />
    </node>
    <PathPicture name="star" size={[26, 26]} x={-20} y={16} slot={tier.star} />
    <Picture frame="mark-check" size={[24, 20]} x={18} y={16} nodeSlot={tier.reached} />
    <Picture frame="mark-lock" size={[18, 20]} x={18} y={16} nodeSlot={tier.lock} />
    <Text look="small" y={-16} maxWidth={128} slot={tier.descLab} />
  </node>,
  CollectionStarTipsCell,
);

/** What the first star of each colour gives besides. */
export const Tiers = ({
  slot,
  ...place
}: Omit<Place, 'size'> & { readonly slot: SlotsOf<VirtualViewList<Milestone>> }) => (
  <List {...place} size={[580, 78]} rows={1} gap={8} cell={tierCell} slot={slot} />
);
