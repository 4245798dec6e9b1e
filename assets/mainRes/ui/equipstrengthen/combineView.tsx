/*
 * Lays out the page that combines materials: a menu on the left, three materials with beams toward
 * the product, and a bar with the rate, a stepper and the action. CombineView gets all of these
 * through slots, and the success crest starts hidden over the product.
 */
import { ActionRow, Beam, Crest, ItemCell, Menu, Panel, Picture, Stepper, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { AssetComp } from '#src/game/modules/commonComp/prices/AssetComp';
import { CombineView } from '#src/game/modules/equipment/upgrade/CombineView';
import { BigPiece } from './parts';

/**
 * parts, beams, cells and amounts are read with the index of PARTS, so a new entry there needs a
 * handle in each.
 */
const $ = slots(CombineView);
/**
 * One labNum handle serves three labels, each under a node with its own AssetComp; $.amounts[i]
 * tells those components apart.
 */
const amount = slots(AssetComp);
/** Where the materials stand. Light flows from them to what they become. */
const PARTS = [
  [-212, -129, 38],
  [0, -90, 90],
  [212, 129, 142],
] as const;

/**
 * The content is centred on x 219, right of the menu. The first part thus has its cell at 219 -
 * 212 = 7 and its beam at 219 - 129 = 90.
 */
export default prefab(
  <node name="combineView">
    <CombineView />
    <Panel kind="window" size={[246, 640]} x={-360} y={-40}>
      <Menu size={[222, 608]} slot={$.menu} />
    </Panel>
    <node name="content" slot={$.content}>
      {PARTS.map(([x, beamX, angle], i) => (
        <node slot={$.parts[i]}>
          <Beam
            length={i === 1 ? 120 : 190}
            x={219 + (i === 1 ? 0 : beamX)}
            y={-90}
            angle={angle}
            nodeSlot={$.beams[i]}
          />
          <ItemCell size={92} x={219 + x} y={-166} slot={$.cells[i]} />
          <Picture frame="badge-plate" size={[156, 32]} x={219 + x} y={-234} />
          <node size={[156, 32]} x={219 + x} y={-234}>
            <AssetComp slot={$.amounts[i]} />
            <Text color="name" maxWidth={148} slot={amount.labNum} />
          </node>
        </node>
      ))}
      <BigPiece size={180} stand={280} x={219} y={96} thing={<ItemCell size={180} slot={$.product} />} slot={$.stage}>
        <Crest text="合成成功" y={20} active={false} nodeSlot={$.success} />
      </BigPiece>
      <Panel kind="window" size={[874, 80]} x={220} y={-320}>
        <Text text="成功率：" size={28} outline="black" color="name" x={-410} anchor={[0, 0.5]} />
        <Text size={28} outline="black" color="level" x={-298} anchor={[0, 0.5]} slot={$.rateLab} />
        <Stepper x={0} slot={$.stepper} />
        <ActionRow label="合成" prices={0} width={218} x={316} slot={$.action} />
      </Panel>
    </node>
  </node>,
);
