/*
 * Builds the cells that the boss pages put in their lists: lands, bosses, drops and lines. Each
 * prefab places one item component on its root and wires the drawn parts to that component's
 * fields, and names the component again as the second argument for the list to work with.
 */
import { BossCard, CornerTag, ItemCell, Lair, Land, PathPicture, Picture, Rich, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { CustomTimeLab } from '#src/game/component/numbers/CustomTimeLab';
import { BagItemRate } from '#src/game/modules/bossSys/view/BagItemRate';
import { BossLineItem } from '#src/game/modules/bossSys/view/BossLineItem';
import { BossPlaceItem } from '#src/game/modules/bossSys/view/BossPlaceItem';
import { BossSysItem } from '#src/game/modules/bossSys/view/BossSysItem';

const place = slots(BossPlaceItem);
const boss = slots(BossSysItem);
const drop = slots(BagItemRate);
const line = slots(BossLineItem);
const time = slots(CustomTimeLab);

export const placeCell = prefab(
  <node name="place" size={[220, 104]}>
    <BossPlaceItem />
    <Land size={[220, 104]} slot={place.land} />
    <PathPicture name="sign" size={[26, 26]} x={-90} y={34} slot={place.sign} />
  </node>,
  BossPlaceItem,
);

/**
 * Height is scaled on the root and drawing on the inner card, so a list spaces the rows by what is
 * seen. At 0.92 the root is 124 * 0.92 = 114.08 high, while its width stays 136.
 */
const bossOf = (scale: number) =>
  prefab(
    <node name="boss" size={[136, 124 * scale]}>
      <BossSysItem />
      <node name="card" scale={scale}>
        <BossCard slot={boss.card} />
        <CornerTag text="已首杀" size={[58, 24]} x={22} y={44} nodeSlot={boss.felled} />
      </node>
    </node>,
    BossSysItem,
  );
export const bossCell = bossOf(1);
/** Five of them stand one above the other. */
export const smallBossCell = bossOf(0.92);

/**
 * The corner tag is handed over twice: nodeSlot gives the whole tag and slot gives its label
 * alone.
 */
export const dropCell = prefab(
  <node name="drop" size={[72, 72]}>
    <BagItemRate />
    <ItemCell size={72} slot={drop.item} />
    <CornerTag size={[44, 22]} x={-18} y={29} nodeSlot={drop.tag} slot={drop.tagLab} />
  </node>,
  BagItemRate,
);

const LINE = [196, 84] as const;
/**
 * The selected frame and the boss's face share the awake node, so what is done to line.bossIcon
 * reaches both. That node follows the plain row picture and is therefore drawn over it.
 */
export const lineCell = prefab(
  <node name="line" size={LINE}>
    <BossLineItem />
    <UIButton slot={line.btn} />
    <Picture frame="row" size={LINE} />
    <node name="awake" slot={line.bossIcon}>
      <Picture frame="row-selected" size={LINE} />
      <Lair size={64} x={-58} slot={line.face} />
    </node>
    <node name="back" x={-80} anchor={[0, 0.5]}>
      <CustomTimeLab isUseHtml={false} slot={line.timeLab} />
      <Rich look="fieldSmall" color="loss" anchor={[0, 0.5]} slot={time.lab} />
    </node>
    <Text look="toast" color="name" x={84} anchor={[1, 0.5]} slot={line.lineLab} />
    <Text look="tiny" color="loss" x={84} y={-26} anchor={[1, 0.5]} slot={line.stateLab} />
  </node>,
  BossLineItem,
);
