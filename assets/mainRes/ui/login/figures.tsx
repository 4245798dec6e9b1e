/*
 * Builds the figures of the login pictures from skeletons. Beast, Fighter and Rider each pass
 * their parts to Stand, which adds the shadow, the entrance, the scale and the facing; Thing is a
 * plain picture without any of that. Parts that must stay together, such as a weapon in a hand or
 * a rider on a mount, hang on nodes with a FollowBone.
 */
import { Picture } from '#kit';
import { Skeleton } from '#src/engine/components/Skeleton';
import type { NodeProperties } from '#src/engine/prefab/tree';
import { Entrance } from '#src/game/modules/login/view/Entrance';
import { FollowBone } from '../../../res/mapThing/FollowBone';

/** Feet stand on (x, y). */
interface FigureProperties extends Pick<NodeProperties, 'name' | 'x' | 'y' | 'scale'> {
  /**
   * The folder under mapThing/model from which the body, feet and hand are loaded.
   */
  readonly model: number;
  /**
   * Falls back to 'idle'. A Rider gives it to the mount, while the person on it plays 'ride'
   * whatever the clip is.
   */
  readonly clip?: string;
  /**
   * Mirrors the figure and also turns the sign of its entrance step, from -60 to 60.
   */
  readonly facesLeft?: boolean;
  /** Place in the order in which they step in. */
  readonly turn?: number;
}

/**
 * Multiplied by `turn` to give the delay: turn 0 starts at once, turn 5 after 0.6.
 */
const TURN_SECONDS = 0.12;
/**
 * model(1001, 'ske_foot') gives 'mapThing/model/1001/ske_foot'. The figures rename their `model`
 * property to `number` because it would otherwise hide this function.
 */
const model = (number: number, part: string): string => `mapThing/model/${number}/${part}`;

/**
 * Two nodes on purpose: the outer one takes the place and the entrance, the inner one the scale
 * and the mirroring. The step therefore stays 60 long whatever the scale, and mirroring can't
 * reverse it. With scale 1.45 and facesLeft the inner node gets -1.45 by 1.45. The shadow lies
 * inside, so it grows with the figure; a width of 90 gives a height of 27.
 */
const Stand = ({
  turn = 0,
  facesLeft = false,
  fist = '',
  scale = 1,
  shadow,
  children,
  ...place
}: Omit<FigureProperties, 'model'> & {
  readonly fist?: string;
  readonly shadow: number;
  readonly children: Parameters<typeof Picture>[0]['children'];
}) => (
  <node {...place}>
    <Entrance delay={turn * TURN_SECONDS} step={facesLeft ? 60 : -60} fist={fist} />
    <node scaleX={facesLeft ? -scale : scale} scaleY={scale}>
      <Picture frame="mapThing/shadow" size={[shadow, shadow * 0.3]} />
      {children}
    </node>
  </node>
);

/** A pet or a monster. */
export const Beast = ({ model: number, clip = 'idle', ...place }: FigureProperties) => (
  <Stand {...place} shadow={90}>
    <node>
      <Skeleton path={model(number, 'ske')} animation={clip} />
    </node>
  </Stand>
);

/** Somebody with a weapon in his hand. */
export const Fighter = ({
  model: number,
  clip = 'idle',
  weapon,
  ...place
}: FigureProperties & { readonly weapon: number }) => (
  <Stand {...place} shadow={84} fist={`${number}_hand1`}>
    <node>
      <Skeleton path={model(number, 'ske_foot')} animation={clip} />
    </node>
    <node name="ske">
      <Skeleton path={model(number, 'ske')} animation={clip} />
    </node>
    <node>
      <FollowBone of="ske" bone="weapon" />
      <node>
        <Skeleton path={`mapThing/weapon/${weapon}/ske`} animation={clip} />
        <node>
          <FollowBone bone="grip" mirrored />
          <Skeleton path={model(number, 'ske_hand')} />
        </node>
      </node>
    </node>
  </Stand>
);

/** Somebody on a mount. */
export const Rider = ({
  model: number,
  clip = 'idle',
  mount,
  ...place
}: FigureProperties & { readonly mount: string }) => (
  <Stand {...place} shadow={170} fist={`${number}_hand1`}>
    <node>
      <Skeleton path={`mapThing/horse/${mount}/ske_body`} animation={clip} />
      <node>
        <FollowBone bone="role" />
        <node>
          <Skeleton path={model(number, 'ske_foot')} animation="ride" />
        </node>
        <node>
          <Skeleton path={model(number, 'ske')} animation="ride" />
        </node>
      </node>
    </node>
    <node>
      <Skeleton path={`mapThing/horse/${mount}/ske_head`} animation={clip} />
      <node>
        <FollowBone bone="hand" mirrored />
        <Skeleton path={model(number, 'ske_hand')} />
      </node>
    </node>
  </Stand>
);

/** Something of the village that stands still. */
export const Thing = ({
  name,
  ...place
}: Pick<NodeProperties, 'x' | 'y' | 'scale' | 'anchor'> & { readonly name: string }) => (
  <Picture name={name} frame={`map/object/village/${name}`} anchor={[0.5, 0.09]} {...place} />
);
