/*
 * Lays out a gallery page of reward pieces in four windows. Tier rows come in two shapes, a wide
 * one with default settings and a narrow one with one cell that stands first, and both hold the
 * same TierRowCom script, tied to `tiers` or `passes`. Below them are a milestone bar and a grid
 * of shares, all fed through slots of GalleryRewards on the root node.
 */
import { Heading, Milestones, Panel, ShareCell, Text, TierRow } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { TierRow as TierRowCom } from '#src/game/modules/commonComp/rewards/TierRow';
import { GalleryRewards } from '#src/game/modules/gallery/view/GalleryRewards';

/**
 * `shares` is one flat list shown as two rows of three: column i takes i for its upper cell and i
 * + 3 for its lower one, so the last column uses 2 and 5. The captions under the columns are
 * fixed, so the state put into both cells of a column has to match its caption.
 */
const $ = slots(GalleryRewards);

/** Steps of offers and tasks, first clears, boxes over a bar, and free and paid shares. */
export default prefab(
  <node name="rewards" size={[1160, 740]}>
    <GalleryRewards />
    <Panel kind="window" size={[720, 470]} x={-220} y={135}>
      <Heading text="档位行 TierRow" x={-346} y={208} />
      {[0, 1, 2, 3].map((i) => (
        <TierRow size={[690, 92]} cellSize={64} y={136 - i * 100}>
          <TierRowCom slot={$.tiers[i]} />
        </TierRow>
      ))}
    </Panel>
    <Panel kind="window" size={[420, 470]} x={370} y={135}>
      <Heading text="通关奖励 TierRow" x={-196} y={208} />
      {[0, 1, 2].map((i) => (
        <TierRow
          size={[388, 76]}
          cells={1}
          cellSize={62}
          startsWithCells
          getKind="plain"
          buttonSize={[92, 46]}
          y={140 - i * 84}
        >
          <TierRowCom slot={$.passes[i]} />
        </TierRow>
      ))}
    </Panel>
    <Panel kind="window" size={[720, 256]} x={-220} y={-242}>
      <Heading text="里程碑 Milestones" x={-346} y={100} />
      <Milestones width={620} y={-17} slot={$.boxes} />
    </Panel>
    <Panel kind="window" size={[420, 256]} x={370} y={-242}>
      <Heading text="免费一份，付费一份 ShareCell" width={360} x={-196} y={100} />
      {['已领取', '可领取', '未购买'].map((text, i) => (
        <node x={(i - 1) * 110}>
          <ShareCell y={28} slot={$.shares[i]} />
          <ShareCell y={-52} slot={$.shares[i + 3]} />
          <Text text={text} look="tiny" color="note" y={-106} />
        </node>
      ))}
    </Panel>
  </node>,
);
