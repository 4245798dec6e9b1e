/*
 * Stages a populated scene without waiting for a server. It loads the tables and the map archive,
 * runs a scene node with the camera components, hands the map layer to MapManager, puts up the
 * main screen and registers the message handlers. From then on it speaks in the server's place:
 * tell builds message objects and gives them to the socket's dispatcher, first the hero, then his
 * settings, the scene he enters, and a ring of monsters and players around that spot.
 */
import { type Fields, gameProto } from '#proto';
import { App } from '../../../App';
import { AppConfig } from '../../../AppConfig';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { assets } from '../../../engine/assets/Assets';
import { Node } from '../../../engine/node/Node';
import { stage } from '../../../engine/node/Stage';
import { Logger } from '../../../framework/log/Logger';
import { Store } from '../../../manager/settings/Store';
import { CameraController } from '../../camera/CameraController';
import { CameraShake } from '../../camera/CameraShake';
import { GameController } from '../../control/GameController';
import { MapManager } from '../../map/MapManager';
import { MessageHandler } from '../../net/protocol/MessageHandler';
import { ExampleScene } from './ExampleScene';
import { loadTables } from './loadTables';

const HERO = 1;
/**
 * Past the 32-bit range, so a monster's handle cannot meet the hero's or a player's, such as 103
 * for i = 3.
 */
const FIRST_MONSTER = 2 ** 32;
const FIRST_PLAYER = 100;
const TITLES = [41, 42, 43, 44, 45, 47, 48, 49] as const;
const FIRST_FOLLOWER = 55;
const MODELS = [2001, 2002, 2003, 2004];

const properties = (heroId: number, weapon: number): Record<number, number> => ({
  [Prop.ENTITY_ID]: HERO,
  [Prop.CREATURE_LEVEL]: 12,
  [Prop.CREATURE_HP]: 4200,
  [Prop.CREATURE_MAXHP]: 5000,
  [Prop.CREATURE_MP]: 800,
  [Prop.CREATURE_MAXMP]: 1000,
  [Prop.CREATURE_MovePixel]: 30,
  [Prop.CREATURE_WeaponId]: weapon,
  [Prop.ACTOR_Exp]: 120,
  [Prop.CREATURE_ATTACK]: 128_640,
  [Prop.HeroId]: heroId,
});

/** A scene with everybody in it, as a server would tell of them: for pictures and measurements. `scene` 1 is the village. */
export async function showWorld(sceneId: number, units = 12): Promise<void> {
  Logger.setTags(0);
  App.SdkManger.init();
  await loadTables();
  App.ResManager.addArchive('map', await assets.load('bytes', 'config/map', AppConfig.mainResBundle));
  const scene = new Node('scene');
  const example = scene.addComponent(ExampleScene);
  scene.addComponent(CameraController);
  scene.addComponent(CameraShake);
  stage.run(scene);
  await example.ready;
  MapManager.instance.rootNode = example.MapLayer;
  await GameController.instance.addMainScreen(example.topUILayer, example.UILayer);
  // The handlers must be in place before the first tell, since a message is dispatched at once and
  // not kept for later.
  new MessageHandler().initializeHandlers();

  tell(gameProto.s_actor_init_1, { handle: HERO, name: '青岚', map_data: properties(1, 1010) });
  // He has seen all guides.
  tell(gameProto.s_game_setting_3, {
    setting: new Uint8Array(1024).fill(255, Store.RECORD_GUIDE, Store.RECORD_GUIDE + 4),
  });
  const place = sceneId === 1 ? { px: 3000, py: 2000 } : { px: 2000, py: 1900 };
  tell(gameProto.s_actor_enter_scene_13, { sid: sceneId, fid: 0, ...place });
  for (let i = 0; i < units; i++) {
    // Units stand on an ellipse around the entry point. With 12 units in scene 1, unit 0 lands at
    // (3420, 2000) and unit 3 at (3000, 2240). With 0 units the loop body, and so the division,
    // never runs.
    const angle = (i * 2 * Math.PI) / units;
    const at = { x: Math.round(place.px + Math.cos(angle) * 420), y: Math.round(place.py + Math.sin(angle) * 240) };
    // Multiples of 3 become players and the rest monsters, so 12 units give 4 and 8. This keeps i
    // / 3 whole in the player branch: i = 3 takes title 42, emblem level 3 and head 56.
    if (i % 3)
      tell(gameProto.s_monster_appear_3, {
        common: { handle: FIRST_MONSTER + i, id: 8000 + MODELS[i % MODELS.length]!, ...at },
        cur_hp: 60 + i,
        max_hp: 80,
      });
    else
      tell(gameProto.s_actor_appear_2, {
        common: { handle: FIRST_PLAYER + i, ...at },
        name: `旅人${i}\\风之团`,
        vals: {
          ...properties(1 + (i % 6), 1010 + i * 10),
          [Prop.TitleId]: TITLES[(i / 3) % TITLES.length]!,
          [Prop.EmblemLevel]: 1 + (i / 3) * 2,
          [Prop.DressUpHead]: FIRST_FOLLOWER + ((i / 3) % 3),
        },
      });
  }
}

/** As if it had come from the server. */
function tell<T>(
  type: (new () => T) & { readonly Proto: { readonly MSG: number; readonly ID: number } },
  fields: Fields<T>,
): void {
  const message = Object.assign(new type() as object, fields);
  // The message skips encoding and decoding; the dispatcher gets the last two decimal digits of ID
  // as its second number.
  App.Socket.dispatchDecodedMessage(type.Proto.MSG, type.Proto.ID % 100, message);
}
