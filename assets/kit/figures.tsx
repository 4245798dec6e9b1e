/*
 * Builds one node that can show several kinds of model. `NormalModelCom` sits on the root and
 * holds the components of four child nodes, one for each kind, so that a caller needs only its
 * single slot. Further children come last and lie over the models.
 */
import { slots } from '#src/engine/prefab/prefab';
import type { Children, SlotsOf } from '#src/engine/prefab/tree';
import { HangingCom, TitleCom } from '#src/game/modules/commonComp/heroes/dressUpModels';
import { HeroCom } from '#src/game/modules/commonComp/heroes/HeroCom';
import { MonsterCom } from '#src/game/modules/commonComp/heroes/MonsterCom';
import { NormalModelCom } from '#src/game/modules/commonComp/heroes/NormalModelCom';
import type { Place } from './basics';

/**
 * Ties each model component to its field; a new kind needs a field there and a node here.
 */
const $ = slots(NormalModelCom);

/** Whatever a thing looks like when it is worn or ridden, or follows its owner. */
export const AnyFigure = ({
  slot,
  children,
  ...place
}: Place & { readonly name: string; readonly children?: Children; readonly slot: SlotsOf<NormalModelCom> }) => (
  <node {...place}>
    <NormalModelCom slot={slot} />
    <node name="hero">
      <HeroCom slot={$.heroCom} />
    </node>
    <node name="monster">
      <MonsterCom slot={$.monsterCom} />
    </node>
    <node name="title">
      <TitleCom slot={$.titleCom} />
    </node>
    <node name="hanging">
      <HangingCom slot={$.hangingCom} />
    </node>
    {children}
  </node>
);
