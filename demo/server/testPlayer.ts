import { Accounts } from './Accounts';
import type { Client } from './Client';
import { Player } from './Player';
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
  const send = ({ name }: { name: string }, fields = {}): void => hear(name, fields);
  const client = { server: { world, accounts, isTest: true }, send, post() {}, flush() {} };
  const player = new Player(actor, client as unknown as Client);
  player.reach('enter');
  world.stop();
  return player;
}
