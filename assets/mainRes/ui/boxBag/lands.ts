import { gameProto } from '#proto';
import { type LandFace, type LandFaces, landPicture } from '#src/game/modules/boxBag/model/lands';
import { LIGHTS } from './lights';

const { AbyssNormal, AbyssWonderland } = gameProto.AbyssFbType;

/** The chapters of the abyss, and who rules there. */
const CHAPTERS = [
  { land: 'forest', ruler: 10009 },
  { land: 'cave', ruler: 10306 },
  { land: 'desert', ruler: 10105 },
  { land: 'snow', ruler: 10205 },
  { land: 'abyss', ruler: 10051 },
  { land: 'temple', ruler: 10405 },
  { land: 'lair', ruler: 10306 },
  { land: 'tomb', ruler: 10451 },
  { land: 'glade', ruler: 10351 },
  { land: 'realm', ruler: 10151 },
];
/** No sun shines down there. */
const DUSK = 0x9c8fe0;

const DWELLERS = [10403, 10401, 10402, 10404, 10403, 10404, 10405, 10402, 10401, 10451];

/** The floors of the realm. Whom one sees before each of them is met there first. */
export const FLOORS = DWELLERS.map(
  (ruler, i): LandFace => ({ picture: landPicture('realm'), light: LIGHTS[i]!, ruler }),
);

export const LANDS: LandFaces = {
  [AbyssNormal]: CHAPTERS.map(({ land, ruler }) => ({ picture: landPicture(land), light: DUSK, ruler })),
  [AbyssWonderland]: FLOORS,
};
