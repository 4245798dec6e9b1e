import { Skeleton } from '#src/engine/components/Skeleton';
import { Sprite } from '#src/engine/components/Sprite';
import { BoxCollider } from '#src/engine/physics/BoxCollider';
import { type Prefab, prefab } from '#src/engine/prefab/prefab';
import type { Children } from '#src/engine/prefab/tree';
import { FootTrigger } from '#src/game/unit/actor/base/FootTrigger';
import { Horse } from '#src/game/unit/actor/player/Horse';
import { Weapon } from '#src/game/unit/actor/player/Weapon';
import { FollowBone } from './FollowBone';
import { Stretched } from './Stretched';

/** Width and height of a figure as it stands at rest. */
type Size = readonly [width: number, height: number];
/** Windows show the same figures in larger pictures. */
type Pictures = '' | 'large/';
const FOOT = [0.5, 0] as const;

/** The room that a unit takes on the ground: nobody else stands there, and no wall. It's only a size, so it needn't run. */
const Ground = () => (
  <node name="playerWall" active={false}>
    <FootTrigger />
    <BoxCollider width={36} height={30} offsetY={15} />
  </node>
);

/** A monster, a pet, or something to gather. What can be opened may glow. Shots leave it in front of its middle. */
export const monster = (model: number, size: Size, pictures: Pictures = '', glows = false): Prefab =>
  prefab(
    <node name={String(model)}>
      <Ground />
      {glows ? <node name="paramNode" /> : null}
      <node name="Body">
        <node name="Skin" size={size} anchor={FOOT}>
          <node name="ske">
            <Skeleton path={`mapThing/model/${model}/${pictures}ske`} animation="idle" />
          </node>
        </node>
        <node name="fire" x={size[0] / 3} y={size[1] / 2} />
      </node>
    </node>,
  );

/** A hero, with places for a weapon and the two halves of a mount. The fist is shown when there is something to hold. */
export const hero = (model: number, size: Size, pictures: Pictures = ''): Prefab =>
  prefab(
    <node name={String(model)}>
      <Ground />
      <node name="Body">
        <node name="Skin" size={size} anchor={FOOT}>
          <node name="horse_body" />
          <node name="ske_foot">
            <Skeleton path={`mapThing/model/${model}/${pictures}ske_foot`} animation="idle" />
          </node>
          <node name="ske">
            <Skeleton path={`mapThing/model/${model}/${pictures}ske`} animation="idle" />
          </node>
          <node name="weaponNode">
            <FollowBone of="ske" bone="weapon" />
          </node>
          <node name="horse_head" />
          <node name="handNode" active={false}>
            <Skeleton path={`mapThing/model/${model}/${pictures}ske_hand`} />
          </node>
        </node>
      </node>
    </node>,
  );

/** A weapon, which hangs in the hand by its grip. */
export const weapon = (shape: number, pictures: Pictures = ''): Prefab =>
  prefab(
    <node name={String(shape)}>
      <Weapon />
      <Skeleton path={`mapThing/weapon/${shape}/${pictures}ske`} animation="idle" />
      <node name="hand">
        <FollowBone bone="grip" mirrored />
      </node>
    </node>,
  );

/** Neck and head of a mount, in front of the rider. */
export const mountHead = (name: string, pictures: Pictures = ''): Prefab =>
  prefab(
    <node name={`${name}_1`}>
      <Horse />
      <Skeleton path={`mapThing/horse/${name}/${pictures}ske_head`} animation="idle" />
      <node name="handNode">
        <FollowBone bone="hand" mirrored />
      </node>
    </node>,
  );

/** Body and legs of a mount, behind the rider. */
export const mountBody = (name: string, pictures: Pictures = ''): Prefab =>
  prefab(
    <node name={`${name}_2`}>
      <Horse />
      <Skeleton path={`mapThing/horse/${name}/${pictures}ske_body`} animation="idle" />
      <node name="roleNode">
        <FollowBone bone="role" />
      </node>
    </node>,
  );

/** A townsperson or a building. */
export const npc = (name: string, size: Size, pictures: Pictures = ''): Prefab =>
  prefab(
    <node name={name}>
      <node name="Body">
        <node name="Skin" size={size} anchor={FOOT}>
          <node name="ske">
            <Skeleton path={`mapThing/npc/model/${name}/${pictures}ske`} animation="animation" />
          </node>
        </node>
      </node>
    </node>,
  );

/** The lamps at the town's gate: as large as the one that stands on the map, with the foot in the middle of the light. */
export const Lamp = ({ name, children }: { readonly name: 'litlamp' | 'darklamp'; readonly children?: Children }) => (
  <node size={[288, 230]} anchor={[0.5, 77 / 230]}>
    <Sprite picture={`map/object/village/${name}`} />
    {children}
  </node>
);

/** Light, smoke and all else that plays one clip. */
export const effect = (skeleton: string, scale = 1): Prefab =>
  prefab(
    <node name="effect" scale={scale}>
      <Skeleton path={skeleton} animation="animation" />
    </node>,
  );

/** Ties two places together: whoever shows it makes its `mask` as wide as the way between them. */
export const bond = (skeleton: string, length: number): Prefab =>
  prefab(
    <node name="effect">
      <node name="mask" size={[length, 0]}>
        <Stretched length={length} />
        <Skeleton path={skeleton} animation="animation" />
      </node>
    </node>,
  );

/** Part of a cast in another size. It has a node of its own, since casts stretch and mirror the first. */
export const sized = (skeleton: string, scale: number): Prefab =>
  prefab(
    <node name="effect">
      <node scale={scale}>
        <Skeleton path={skeleton} animation="animation" />
      </node>
    </node>,
  );

const GOLDEN_ANGLE = Math.PI * (3 - Math.sqrt(5));

/** The same picture so many times, everywhere in a circle. */
export const spread = (skeleton: string, count: number, radius: number): Prefab =>
  prefab(
    <node name="effect">
      {Array.from({ length: count }, (_, i) => {
        const [angle, far] = [i * GOLDEN_ANGLE, radius * Math.sqrt(i / (count - 1))];
        const y = Math.round(far * Math.sin(angle));
        return (
          <node x={Math.round(far * Math.cos(angle))} y={y} zIndex={-y}>
            <Skeleton path={skeleton} animation="animation" />
          </node>
        );
      })}
    </node>,
  );
