/*
 * Lists the possible rewards by tier. Three layers nest: the dialog's List repeats tierCell, and
 * the Cells in a tier repeat weaponCell. Each layer has its own component and its own slots, so a
 * part must be slotted into the component of its layer.
 */
import { Cells, Dialog, List, PathPicture, Picture, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { WeaponCell } from '#src/game/modules/commonComp/cells/WeaponCell';
import { NWeaponLotteryBookCell, NWeaponLotteryBookView } from '#src/game/modules/draw/view/NWeaponLotteryBookView';

const $ = slots(NWeaponLotteryBookView);
const tier = slots(NWeaponLotteryBookCell);
const weapon = slots(WeaponCell);

/**
 * Width of a tier and of the list. Places in a tier are written from its left edge, as in 48 -
 * WIDTH / 2 = -332.
 */
const WIDTH = 760;
/**
 * Five weapons take 420 of the 452 given to a tier's cells, which leaves 32 for the gaps.
 */
const CELL = 84;

const weaponCell = prefab(
  <node name="weapon" size={[CELL, CELL]}>
    <WeaponCell />
    <UIButton slot={weapon.Btn} />
    <PathPicture name="bg" size={[CELL, CELL]} slot={weapon.bg} />
    <PathPicture name="img" size={[CELL - 12, CELL - 12]} slot={weapon.img} />
  </node>,
  WeaponCell,
);
/**
 * The background is 104 high in a cell of 108, so neighbouring tiers show a gap of 4.
 */
const tierCell = prefab(
  <node name="tier" size={[WIDTH, 108]}>
    <NWeaponLotteryBookCell />
    <Picture frame="row" size={[WIDTH, 104]} />
    <PathPicture name="frame" size={[64, 64]} x={48 - WIDTH / 2} slot={tier.frame} />
    <Text look="itemName" x={96 - WIDTH / 2} anchor={[0, 0.5]} slot={tier.descLab} />
    <Text color="name" x={270 - WIDTH / 2} anchor={[1, 0.5]} slot={tier.rateLab} />
    <Cells of={WeaponCell} cell={weaponCell} size={[452, CELL]} align={0} x={144} slot={tier.weapons} />
  </node>,
  NWeaponLotteryBookCell,
);

export default prefab(
  <node name="NWeaponLotteryBookView" size={[1366, 768]}>
    <NWeaponLotteryBookView />
    <Dialog title="奖励预览" size={[WIDTH + 60, 540]} closes>
      <List size={[WIDTH, 440]} y={-28} cell={tierCell} slot={$.list} />
    </Dialog>
  </node>,
);
