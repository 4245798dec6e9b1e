/*
 * Lays out the flag editor: a large preview, two tabs, and a grid of patterns and one of colours.
 * Both grids use the same cell builder and the same FlagPartItem.
 */
import { Button, Dialog, Flag, List, Panel, PathPicture, Picture, Tab, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { FlagPartItem } from '#src/game/modules/guild/view/FlagPartItem';
import { GuildFlagSetView } from '#src/game/modules/guild/view/GuildFlagSetView';
import { HungFlag } from './parts';

const $ = slots(GuildFlagSetView);
const cell = slots(FlagPartItem);
const SIZE = [112, 112] as const;

/**
 * A colour cell binds `flag` and leaves `picture` unbound, a pattern cell the other way round. The
 * selection marks start inactive, but the lock does not, so it shows until it is hidden.
 */
const partCell = (isColour: boolean) =>
  prefab(
    <node name="part" size={SIZE}>
      <FlagPartItem />
      <Picture frame="panel-card" size={SIZE} />
      <Picture frame="panel-card-selected" size={SIZE} active={false} nodeSlot={cell.selectBg} />
      {isColour ? <Flag height={92} slot={cell.flag} /> : <PathPicture size={[74, 74]} y={2} slot={cell.picture} />}
      <Picture frame="mark-check" size={[28, 26]} x={40} y={-40} active={false} nodeSlot={cell.selectIcon} />
      <node name="lock" y={-38} slot={cell.lock}>
        <Picture frame="mark-lock" size={[20, 22]} x={-30} />
        <Text look="fieldSmall" x={12} slot={cell.lockLab} />
      </node>
    </node>,
    FlagPartItem,
  );
/**
 * Four cells take 4 * 112 + 3 * 13 = 487 of the 496. Both lists use this and lie on the same spot
 * in the well, so they overlap when shown together.
 */
const GRID = { columns: 4, gap: 13, size: [496, 380] } as const;

export default prefab(
  <node name="guildFlagSetView" size={[1366, 768]}>
    <GuildFlagSetView />
    <Dialog size={[976, 636]} title="制作公会旗帜" closes>
      <HungFlag height={430} size={[412, 572]} x={-277} y={-28} slot={$.flag} />
      <node name="tabs" x={15} y={232}>
        <Tab label="花纹" size={[136, 50]} slot={$.btnBadge} />
        <Tab label="背景颜色" size={[136, 50]} x={144} slot={$.btnColor} />
      </node>
      <Panel kind="well" size={[526, 398]} x={201} y={8}>
        <List cell={partCell(false)} {...GRID} slot={$.badges} />
        <List cell={partCell(true)} {...GRID} slot={$.colors} />
      </Panel>
      <Button kind="gold" label="使用" size={[258, 56]} x={201} y={-255} slot={$.btnUse} />
    </Dialog>
  </node>,
);
