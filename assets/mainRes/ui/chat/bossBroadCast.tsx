/*
 * Lays out the plates that announce a boss coming, a boss beaten, an item found and a chest. The
 * four groups lie on top of each other and each has a slot, so BossBroadCast can show the one that
 * fits the news. The two about a player's deed share Deed for their wording.
 */
import { Head, Lair, NewsPlate, PathPicture, Picture, Rich, Text } from '#kit';
import type { Label } from '#src/engine/components/Label';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { BossBroadCast } from '#src/game/modules/chat/view/BossBroadCast';

const $ = slots(BossBroadCast);
/**
 * Where the text begins, to the right of the face on the plate.
 */
const LEFT = -118;

/** Who it was, and below that what he has done with whom. */
const Deed = ({
  who,
  deed,
  what,
  color,
}: {
  /**
   * Slot of the label with the player's name, cut to 250 wide so that it ends before the picture
   * at the right.
   */
  who: SlotsOf<Label>;
  deed: string;
  /**
   * Slot of the label for the boss or item. It starts 64 after the deed, which leaves room for
   * three characters, and with 190 at most ends at -118 + 64 + 190 = 136. The face at 178, 64
   * wide, begins at 146.
   */
  what: SlotsOf<Label>;
  /**
   * Tints the boss or item alone; the deed before it keeps its own colour.
   */
  color: number;
}) => (
  <node x={LEFT}>
    <Text look="heading" color="player" y={16} anchor={[0, 0.5]} maxWidth={250} slot={who} />
    <Text text={deed} look="field" color="name" y={-14} anchor={[0, 0.5]} />
    <Text look="field" color={color} x={64} y={-14} anchor={[0, 0.5]} maxWidth={190} slot={what} />
  </node>
);

/** News of bosses and finds, over the world. */
export default prefab(
  <node name="bossBroadCast" size={[500, 72]}>
    <BossBroadCast />
    <node name="coming" slot={$.coming}>
      <NewsPlate kind="boss" who={<Lair size={84} slot={$.comingFace} />}>
        <Text look="fieldSmall" color="name" x={LEFT} y={18} anchor={[0, 0.5]} maxWidth={320} slot={$.topLab} />
        <Text look="field" color="level" x={LEFT} y={-12} anchor={[0, 0.5]} maxWidth={170} slot={$.bossName} />
        <Rich look="small" color="name" x={206} y={-12} anchor={[1, 0.5]} slot={$.bossTime} />
      </NewsPlate>
    </node>
    <node name="fallen" slot={$.fallen}>
      <NewsPlate kind="kill" who={<Head size={88} slot={$.killerHead} />}>
        <Deed who={$.killerName} deed="击败了" what={$.fallenName} color={0xff5a59} />
        <Lair size={64} x={178} slot={$.fallenFace} />
      </NewsPlate>
    </node>
    <node name="found" slot={$.found}>
      <NewsPlate kind="find" who={<Head size={88} slot={$.finderHead} />}>
        <Deed who={$.finderName} deed="获得了" what={$.itemName} color={0xffffff} />
        <PathPicture size={[60, 60]} x={178} slot={$.itemIcon} />
      </NewsPlate>
    </node>
    <node name="chest" slot={$.chest}>
      <NewsPlate kind="treasure" who={<Picture frame="box-ready" size={[88, 88]} />}>
        <Rich look="small" color="name" x={LEFT} anchor={[0, 0.5]} maxWidth={320} slot={$.openServerBossTime} />
      </NewsPlate>
    </node>
  </node>,
);
