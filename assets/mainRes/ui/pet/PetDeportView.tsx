/*
 * Lays out the dialog for driving off a robber: the player on the left, the robber on the right, a
 * description, and buttons to ask the guild for help or to fight in person. Both sides come from
 * one template, run over the two slots.
 */
import { Button, Dialog, Picture, Rich, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { HeroCom } from '#src/game/modules/commonComp/heroes/HeroCom';
import { PetDeportView } from '#src/game/modules/pet/view/PetDeportView';
import { PlayerItem } from '#src/game/modules/pet/view/PlayerItem';

const $ = slots(PetDeportView);
/**
 * One set of slots serves both players. Just their place in the tree tells them apart, so the
 * hero, name and power must stay under the node that holds their own PlayerItem.
 */
const player = slots(PlayerItem);

/**
 * Index 0 stands at x -210 and index 1 at 210 with a negative scaleX, which mirrors the robber.
 * The help and cancel buttons share one position and cancel starts hidden, so they have to be
 * shown in turn. The cool-down text fills two slots, one with its node and one with its label.
 */
export default prefab(
  <node name="PetDeportView" size={[1366, 768]}>
    <PetDeportView />
    <Dialog title="驱逐" size={[760, 520]} closes>
      {[$.me, $.robber].map((slot, i) => (
        <node x={i ? 210 : -210} y={-20}>
          <PlayerItem slot={slot} />
          <Picture frame="pedestal" size={[220, 66]} />
          <node name="figure" scaleX={i ? -1.1 : 1.1} scaleY={1.1}>
            <HeroCom slot={player.hero} />
          </node>
          <Text look="itemName" color="name" y={-44} slot={player.nameLab} />
          <Picture frame="func-power" size={[22, 22]} x={-38} y={-72} />
          <Text color="name" x={-20} y={-72} anchor={[0, 0.5]} slot={player.powerLab} />
        </node>
      ))}
      <Text text="VS" look="windowTitle" y={60} />
      <Rich y={-132} maxWidth={680} align="center" slot={$.descLab} />
      <Button label="公会求助" x={-130} y={-204} slot={$.helpBtn} />
      <Button label="取消" x={-130} y={-204} active={false} slot={$.cancelBtn} />
      <Text look="small" color="level" x={-130} y={-166} nodeSlot={$.coolDown} slot={$.coolDownLab} />
      <Button kind="gold" label="亲自驱逐" x={130} y={-204} slot={$.fightBtn} />
    </Dialog>
  </node>,
);
