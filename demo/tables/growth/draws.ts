import { THING } from '../items/things';
import { weaponId } from '../items/weapons';
import { table } from '../table';
import { item, Prop } from '../words';

// Draws that are paid with tickets: weapons, collectibles, artifacts.

export const draws = [
  table(
    'CFG_LotterySys',
    (
      [
        [THING.weaponTicket, Prop.WeaponLotteryTimes],
        [THING.collectionTicket, Prop.CollectionLotteryTimes],
        [THING.artifactTicket, Prop.ArtifactLotteryTimes],
      ] as const
    ).map(([ticket, times_record], i) => ({
      id: i + 1,
      conusmes: [[item(ticket)], [item(ticket, 10)]],
      times_record,
      weapon_show: i
        ? []
        : [
            // Close by, and from afar: each hero finds his own weapon here.
            [1, 4, 5, 6, 7, 8, 14, 17],
            [2, 3, 9, 10, 11, 12, 13, 15],
          ].map((kinds) => kinds.map((kind) => weaponId(kind, 5))),
    })),
  ),
];
