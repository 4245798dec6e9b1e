/*
 * Lays out sample boss widgets in four panels: two duels, three cards, six portraits, and a fight
 * panel holding three rows. They are handed by index to the slots of GalleryFights.
 */
import { BossCard, BossRow, Duel, FightPanel, Heading, Lair, Panel } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { GalleryFights } from '#src/game/modules/gallery/view/GalleryFights';

/**
 * The six portraits run through the sizes 84, 64 and 50 twice, so lairs[i] and lairs[i + 3] are
 * equally large: 1 and 4 are both 64. Rows in the fight panel step down by 64, from y -86 to -214.
 */
const $ = slots(GalleryFights);

/** Bosses, and what stands on the screen in a fight. */
export default prefab(
  <node name="fights" size={[1160, 740]}>
    <GalleryFights />
    <Panel kind="window" size={[1160, 300]} y={220}>
      <Duel y={70} slot={$.duels[0]} />
      <Duel title="驱逐" y={-70} slot={$.duels[1]} />
    </Panel>
    <Panel kind="window" size={[570, 230]} x={-295} y={-61}>
      <Heading text="首领卡 BossCard" x={-271} y={88} />
      {[0, 1, 2].map((i) => (
        <BossCard x={(i - 1) * 150} y={-24} slot={$.cards[i]} />
      ))}
    </Panel>
    <Panel kind="window" size={[570, 178]} x={-295} y={-281}>
      <Heading text="首领头像 Lair" x={-271} y={62} />
      {[84, 64, 50, 84, 64, 50].map((size, i) => (
        <Lair size={size} x={-210 + i * 84} y={-24} slot={$.lairs[i]} />
      ))}
    </Panel>
    <Panel kind="window" size={[570, 424]} x={295} y={-158}>
      <Heading text="战斗面板 FightPanel" x={-271} y={185} />
      <FightPanel height={250} y={110} textSlot={$.counts} helpSlot={$.help}>
        {[0, 1, 2].map((i) => (
          <BossRow y={-86 - i * 64} slot={$.rows[i]} />
        ))}
      </FightPanel>
    </Panel>
  </node>,
);
