/*
 * Lays out the dialog that prepares an expedition. From top to bottom the player picks a treasure
 * map, then pets for three places, and sees the expected rewards and duration before starting. The
 * maps are radio buttons built from the list of expedition names, and the index of a name also
 * selects its button and item cell.
 */
import { Button, Dialog, Heading, ItemCell, ItemCells, LOOKS, PathPicture, Picture, Text } from '#kit';
import { Label } from '#src/engine/components/Label';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton, UIButtonType } from '#src/game/component/buttons/UIButton';
import { QualityLabel } from '#src/game/component/texts/QualityLabel';
import { PetExploreSelectView } from '#src/game/modules/pet/view/PetExploreSelectView';
import { EXPEDITION_NAMES } from '#src/game/modules/pet/view/petLooks';

const $ = slots(PetExploreSelectView);
/**
 * Slots of the button component, used for the two looks of a map card: the normal picture and the
 * selected one, which starts hidden.
 */
const button = slots(UIButton);

/**
 * The map cards stand at (i - 1) * 268, so index 0 is at -268 and index 2 at 268; the row is
 * centred for three names and would lean to the right with a fourth. The pet places follow at
 * -350, -242 and -134. In each of them the empty cell lies at the bottom, with frame, icon and
 * plus sign above it in that order, so a loaded icon covers the cell while the plus must be hidden
 * separately.
 */
export default prefab(
  <node name="PetExploreSelectView" size={[1366, 768]}>
    <PetExploreSelectView />
    <Dialog title="探险" size={[860, 560]} closes>
      <Heading text="选择藏宝图：" width={260} x={-400} y={188} />
      <node name="map" x={-210} y={188} anchor={[0, 0.5]}>
        <Label style={LOOKS.itemName} maxWidth={300} />
        <QualityLabel slot={$.nameLab} />
      </node>
      <node name="kinds" y={108}>
        {EXPEDITION_NAMES.map((name, i) => (
          <node size={[250, 108]} x={(i - 1) * 268}>
            <UIButton buttonType={UIButtonType.Radio} slot={$.kinds[i]!} />
            <Picture frame="panel-card" size={[250, 108]} nodeSlot={button.normalNode} />
            <Picture frame="panel-card-selected" size={[250, 108]} active={false} nodeSlot={button.selectedNode} />
            <ItemCell size={76} x={-70} slot={$.maps[i]!} />
            <Text text={name} look="itemName" color="name" x={-18} anchor={[0, 0.5]} />
          </node>
        ))}
      </node>
      <Heading text="宠物派遣：" width={260} x={-400} y={22} />
      {[0, 1, 2].map((i) => (
        <node size={[88, 88]} x={-350 + i * 108} y={-54}>
          <UIButton slot={$.slots[i]!} />
          <Picture frame="cell-empty" size={[88, 88]} />
          <PathPicture name="frame" size={[88, 88]} slot={$.frames[i]!} />
          <PathPicture name="icon" size={[74, 74]} slot={$.icons[i]!} />
          <Picture name="plus" frame="button-add" size={[44, 44]} nodeSlot={$.pluses[i]!} />
          <Text look="small" color="gain" y={-58} slot={$.savings[i]!} />
        </node>
      ))}
      <Button label="一键派遣" size={[150, 50]} x={10} y={-54} slot={$.allBtn} />
      <Heading text="预计收益：" width={260} x={110} y={22} />
      <ItemCells size={[280, 80]} gap={14} align={0} x={260} y={-54} slot={$.rewards} />
      <Text text="预计耗时：" x={-396} y={-208} anchor={[0, 0.5]} />
      <Text look="itemName" color="gain" x={-296} y={-208} anchor={[0, 0.5]} slot={$.timeLab} />
      <Button kind="gold" label="开始探险" size={[220, 60]} x={280} y={-208} slot={$.startBtn} />
    </Dialog>
  </node>,
);
