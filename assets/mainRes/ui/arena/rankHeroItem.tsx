import { Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { HeroCom } from '#src/game/modules/commonComp/heroes/HeroCom';
import { RankHeroItem } from '#src/game/modules/commonComp/heroes/RankHeroItem';

const $ = slots(RankHeroItem);

/** For the places of a `Podium`. His name stands on the step, below the mark of his place. */
export default prefab(
  <node name="rankHeroItem">
    <RankHeroItem />
    <node name="figure" y={-12}>
      <HeroCom slot={$.hero} />
    </node>
    <Text look="itemName" y={-102} maxWidth={150} slot={$.nameLab} />
    <Text text="虚位以待" look="itemName" color="note" y={-102} nodeSlot={$.vacancy} />
  </node>,
);
