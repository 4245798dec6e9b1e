/*
 * Shows a short announcement: rays turn behind a round sign with an icon, then a title and a
 * message appear. The OPEN clip moves the rays and words, and its tracks find them by node name,
 * so renaming either child means renaming its track. The clip does not play on load; the view has
 * to start it through the effNode slot.
 */
import { IconButton, PathPicture, Picture, Text } from '#kit';
import { Animation, type AnimationClip } from '#src/engine/components/Animation';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { PopupView } from '#src/game/modules/popup/view/PopupView';

const $ = slots(PopupView);

/** The lamp lights up, and the sign of the function comes out of its light. */
const OPEN: AnimationClip = {
  name: 'open_clip',
  seconds: 3,
  tracks: {
    rays: {
      angle: [
        [0, 0],
        [3, -60],
      ],
      scale: [
        [0, 0, 'backOut'],
        [0.3, 1],
      ],
    },
    words: {
      opacity: [
        [0.46, 0],
        [0.6, 255],
      ],
    },
  },
};

/**
 * Only a small glow, handed to PopupView as ballPrefab and not placed in the tree below.
 */
const ball = prefab(
  <node name="ball">
    <Picture frame="lamp-glow" size={[90, 56]} />
  </node>,
);

/**
 * The sign starts at opacity 0 and OPEN has no track for it, so playing the clip alone leaves it
 * hidden; its own slot is what the view can use to show it.
 */
export default prefab(
  <node name="PopupView" size={[1366, 768]}>
    <PopupView ballPrefab={ball} />
    {/* Above what a townsperson offers: the player may be about to talk. */}
    <node name="effNode" y={150}>
      <Animation clips={[OPEN]} playsOnLoad={false} slot={$.effNode} />
      <Picture name="rays" frame="lamp-rays" size={[520, 520]} />
      <node name="sign" size={[150, 150]} y={30} opacity={0} slot={$.sign}>
        <Picture frame="button-round-gold" size={[150, 150]} />
        <PathPicture size={[104, 104]} slot={$.icon} />
      </node>
      <node name="words">
        <Picture frame="ribbon" size={[360, 64]} y={-76} />
        <Text look="title" color={0xffffff} y={-73} maxWidth={240} slot={$.titleLabel} />
        <Picture frame="toast" size={[560, 42]} y={-134} />
        <Text look="field" color="name" y={-134} maxWidth={480} slot={$.msgLab} />
      </node>
    </node>
    <IconButton frame="button-close" size={[48, 48]} x={230} y={236} slot={$.closeBtn} />
  </node>,
);
