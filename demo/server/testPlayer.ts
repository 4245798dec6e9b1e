import { type ClientMessages, clientMessages, type Fields } from '#proto';
import { Accounts } from './accounts/Accounts';
import type { Client } from './door/Client';
import { Player } from './hero/Player';
import { systems, whoAnswers } from './systems';
import { World } from './world/World';

const accounts = new Accounts();
let number = 0;

/** A new hero without a connection. What he is told goes to `hear`. The world waits for `tick`. */
export function testPlayer(
  world = new World(),
  hear: (message: string, fields: Readonly<Record<string, unknown>>) => void = () => {},
): Player {
  const account = accounts.login(`tester ${++number}`)!;
  const actor = accounts.createActor(account, 1, { name: 'L', sex: 1, job: 1, icon: 1 });
  const told: string[] = [];
  const send = ({ name }: { name: string }, fields = {}): void => {
    told.push(name);
    hear(name, fields);
  };
  const client = { server: { world, accounts, isTest: true, systems }, told, send, post() {}, flush() {} };
  const player = new Player(actor, client as unknown as Client);
  account.client = Object.assign(player.client, { player });
  player.reach('enter');
  world.stop();
  return player;
}

/** His page goes, and a new one comes after what happens meanwhile. The world waits for `tick`. */
export function reload(player: Player, meanwhile = (): void => {}): Player {
  const { actor, client, server } = player;
  client.player = null;
  player.reach('leave');
  meanwhile();
  client.player = new Player(actor, client);
  client.player.reach('enter');
  server.world.stop();
  return client.player;
}

const requests = new Map([...clientMessages.values()].map((type) => [type.name, type]));

/** His page asks for something, so many times. What it leaves out arrives empty. The result names all that he is told then. */
export function ask<Name extends keyof ClientMessages>(
  player: Player,
  name: Name,
  fields: Fields<ClientMessages[Name]> = {},
  times = 1,
): string[] {
  const { told } = player.client as unknown as { readonly told: string[] };
  told.length = 0;
  const type = requests.get(name)!;
  const system = whoAnswers(name)!;
  const answer = system.answers[name] as (who: Player, request: object) => void;
  for (let i = 0; i < times; i++)
    if (system.check?.(player) !== false) answer(player, type.decode(type.encode(fields).finish()));
  return [...told];
}
