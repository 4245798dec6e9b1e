/*
 * Lays out the overlay of a beast fight: a health bar with face and title at the top, and a panel
 * at the left with the goal, some lines, the drops and a quit button. Callers pass their
 * component, its slots and the texts, and may build the lines with `Line`. The panel's height and
 * the places in it follow from how many lines they pass.
 */
import { Bar, Button, Divider, FILL, Lair, Panel, Text } from '#kit';
import { TouchBlock } from '#src/engine/components/TouchBlock';
import { Widget } from '#src/engine/components/Widget';
import { slots } from '#src/engine/prefab/prefab';
import type { Children, Slots } from '#src/engine/prefab/tree';
import { StandsOnTop, TopPlace } from '#src/game/component/base/TopPlaces';
import type { CampaignBeastCom } from '#src/game/modules/campaign/view/CampaignBeastCom';
import { BossHealth } from '#src/game/modules/commonComp/fights/BossHealth';
import { Rewards } from './reward';

/**
 * What the panels need of a beast's component. Taking just these four lets different components
 * that have them share the layout; slots beyond them, such as a slayer's, are bound by the caller
 * in its own lines.
 */
type Holes = Pick<Slots<CampaignBeastCom>, 'titleLab' | 'serverLab' | 'drops' | 'quitBtn'>;

const health = slots(BossHealth);
const LEFT = [0, 0.5] as const;
/**
 * Positions in the panel count from its centre, so with a padding of 16 the texts start at 16 -
 * 150 = -134 and end at 134.
 */
const WIDTH = 300;

/** A line of the panel: what it is about, and whose. */
export const Line = ({ text, slot }: { readonly text: string; readonly slot: Holes['serverLab'] }) => (
  <node name="line">
    <Text text={text} look="small" color="note" x={16 - WIDTH / 2} anchor={LEFT} />
    <Text look="toast" color="name" x={WIDTH / 2 - 16} anchor={[1, 0.5]} maxWidth={190} slot={slot} />
  </node>
);

/** Over the world while a beast of the war is fought. */
export const beastPanels = (
  name: string,
  panels: Children,
  $: Holes,
  { what, lines, drops }: { readonly what: string; readonly lines: readonly Children[]; readonly drops: string },
) => {
  // One line gives 272, two give 304.
  const height = 240 + 32 * lines.length;
  // The upper edge as seen from the centre; the lower edge is -top.
  const top = height / 2;
  // Height of the divider: 52 with one line (136 - 52 - 32), 36 with two (152 - 52 - 64). Down to
  // the lower edge it is 188 in both cases, so the drops and the button always have the same room.
  const below = top - 52 - 32 * lines.length;
  // Lines start 62 under the upper edge and follow by 32, the same step as in `height` and
  // `below`; change one and the others must follow. The last line thus stands 22 above the
  // divider.
  return (
    <node name={name} size={[1366, 768]}>
      {panels}
      <Widget margins={FILL} />
      <node name="beast" size={[560, 90]}>
        <BossHealth />
        <StandsOnTop place={TopPlace.OwnBar} />
        <Widget margins={{ centerX: -14, top: 14 }} />
        <Lair size={84} x={-238} slot={health.face} />
        <Text look="itemName" color="name" x={20} y={26} maxWidth={400} slot={$.titleLab} />
        <Bar color="red" width={440} x={26} y={-6} slot={health.bar} textSlot={health.barLab} />
      </node>
      <Panel kind="hud" size={[WIDTH, height]}>
        <Widget margins={{ left: 12, top: 116 }} />
        <TouchBlock />
        <Text
          text={what}
          look="fieldSmall"
          color="heading"
          x={16 - WIDTH / 2}
          y={top - 28}
          anchor={LEFT}
          maxWidth={WIDTH - 32}
        />
        {lines.map((line, i) => (
          <node y={top - 62 - 32 * i}>{line}</node>
        ))}
        <Divider width={WIDTH - 28} y={below} />
        <Text text={drops} look="small" color="note" x={16 - WIDTH / 2} y={below - 22} anchor={LEFT} />
        <Text text="掉落预览" look="fieldSmall" color="level" x={WIDTH / 2 - 16} y={below - 22} anchor={[1, 0.5]} />
        <Rewards width={WIDTH - 32} size={60} x={16 - WIDTH / 2} y={below - 76} slot={$.drops} />
        <Button label="退出" size={[120, 46]} y={30 - top} slot={$.quitBtn} />
      </Panel>
    </node>
  );
};
