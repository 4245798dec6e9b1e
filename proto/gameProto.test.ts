/*
 * Checks the generated message classes against protobufjs, which parses the same `.proto` files
 * into `root` when the module loads. The first test builds a sample and an empty message for each
 * type and compares bytes and decoded values on both sides. The others fix what such a comparison
 * can't show: the keys of commands, exact bytes, broken input, the limits of 64-bit numbers and
 * enum codes with two names.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { isDeepStrictEqual } from 'node:util';
import protobuf, { type Field, type Type } from 'protobufjs';
import { expect, test } from 'vitest';
import { clientMessages, gameProto, type MessageType, serverMessages } from './index';

const hex = (bytes: Uint8Array): string => Buffer.from(bytes).toString('hex');
const bytes = (text: string): Uint8Array => Buffer.from(text, 'hex');

const root = new protobuf.Root();
for (const file of readdirSync(__dirname).filter((name) => name.endsWith('.proto'))) {
  protobuf.parse(readFileSync(`${__dirname}/${file}`, 'utf8'), root, { keepCase: true });
}
// Types are resolved after the last file is parsed, because a field may name a message of another
// file. `one` depends on `resolvedType` being set.
root.resolveAll();

test('every message reads and writes what the protobuf library does', () => {
  const one = (field: Field): unknown => {
    // `one` and `sample` call each other, so this ends only while no message contains itself.
    if (field.resolvedType) return 'fieldsArray' in field.resolvedType ? sample(field.resolvedType) : 2;
    if (field.type === 'string') return '灯火';
    if (field.type === 'bytes') return bytes('00ff');
    if (field.type === 'double') return -0.25;
    // Negative numbers take the longest varints, and the factor of the id makes neighbouring
    // fields differ, so mixed-up fields show in the result.
    return field.type === 'bool' ? true : field.type === 'uint32' ? 0xffffffff : -field.id * 1000;
  };
  const sample = (type: Type): Record<string, unknown> =>
    Object.fromEntries(
      type.fieldsArray.map((field) => {
        const value = one(field);
        return [field.name, field.map ? { 7: value, 10: 3 } : field.repeated ? [value, one(field)] : value];
      }),
    );
  const types = (space: protobuf.NamespaceBase): Type[] =>
    space.nestedArray.flatMap((item) =>
      item instanceof protobuf.Namespace ? [...(item instanceof protobuf.Type ? [item] : []), ...types(item)] : [],
    );

  const all = types(root);
  expect(all.length).toBeGreaterThan(500);
  const different: unknown[] = []; // one `expect` for each of them would take longer than all the rest
  for (const type of all) {
    const path = type.fullName.slice(1).split('.');
    // Walks from `gameProto` by the parts of the full name, so a nested message must be reachable
    // through its parent class.
    const own = path.reduce((space, name) => (space as never)[name], gameProto as unknown) as MessageType<object>;
    for (const message of [sample(type), {}]) {
      const written = type.encode(message).finish();
      const theirs = [hex(written), type.toObject(type.decode(written), { defaults: true })];
      // Our reader gets the bytes of the library, not our own, so a mistake made alike in writing
      // and reading can't cancel itself out.
      const ours = [hex(own.encode(message).finish()), own.toObject(own.decode(written), { defaults: true })];
      if (!isDeepStrictEqual(ours, theirs)) different.push([type.fullName, ours, theirs]);
    }
  }
  expect(different).toEqual([]);
});

test('ids follow from the names, and both directions have their maps', () => {
  expect([serverMessages.size, clientMessages.size]).toEqual([245, 270]);
  expect([...serverMessages.keys()].filter((key) => /^(0|255)_1/.test(key))).toEqual([
    ...['0_1', '0_10', '0_13', '255_1', '255_10'],
  ]);
  expect(serverMessages.get('11_3')?.name).toBe('s_apply_join_guild_3');
  // The ID is 10000 plus the number at the end of the name, and MSG is the system.
  expect(gameProto.s_kick_actor_1.Proto).toMatchObject({ A: 0, MSG: 15, ID: 10001, 15: 'MSG' });
  expect(gameProto.c_apply_loginout_3.Proto).toEqual({ MSG: 0, ID: 10003, 0: 'MSG', 10003: 'ID' });
});

test('bytes of a peer', () => {
  const { c_actor_move_1, s_skill_quality_up_ret_103, s_take_on_equip_2, s_kick_actor_1 } = gameProto;
  // 08 01 is field 1 with 1, and 10 ac02 is field 2 with 300, as 44 + 2 * 128. Field 3 is zero and
  // left out. Field 4 with -1 takes ten bytes.
  expect(hex(c_actor_move_1.encode({ cur_x: 1, cur_y: 300, dest_x: 0, dest_y: -1 }).finish())).toBe(
    '080110ac0220ffffffffffffffffff01',
  );
  // A list comes packed or one by one, a record in pieces, and fields that nobody knows are skipped.
  expect(s_skill_quality_up_ret_103.decode(bytes('0a02050608077a0199')).list).toEqual([5, 6, 7]);
  // Tag 12 is field 2 both times. The second piece must be read into the record that the first
  // began, or `time` would be lost.
  expect(s_take_on_equip_2.decode(bytes('12020801' + '12021802')).series).toMatchObject({ time: 1, server: 2 });
  expect(s_kick_actor_1.toObject(s_kick_actor_1.decode(bytes('0801')), { defaults: true })).toEqual({});
  // A tag without a value, a length of 5 with nothing after it, wire type 7, which doesn't exist,
  // and a length of 3 with two bytes left.
  for (const broken of ['08', '1205', '0f', '12030801'])
    expect(() => s_take_on_equip_2.decode(bytes(broken))).toThrow();
});

test('64-bit values keep every bit, and zeros leave the body empty', () => {
  const { s_survey_flag_24, s_create_actor_result_3 } = gameProto;
  for (const flag of ['9223372036854775807', '-9223372036854775808', '-1', '4294967296']) {
    expect(String(s_survey_flag_24.decode(s_survey_flag_24.encode({ flag }).finish()).flag)).toBe(flag);
  }
  // The text '0' is truthy, so a plain test for truth would write this field.
  expect(s_survey_flag_24.encode({ flag: '0' }).finish()).toHaveLength(0);
  expect(s_create_actor_result_3.encode({ result: 0 }).finish()).toHaveLength(0);
});

test('a code with two names answers with the first', () => {
  const { ItemType, BagType } = gameProto.enum_def;
  // A TypeScript enum would answer with the last name of a code instead.
  expect([ItemType[0], ItemType[10], ItemType.itWeapon, ItemType.itRelic1]).toEqual([
    'itUndefine',
    'itBaseEquip',
    0,
    10,
  ]);
  expect([ItemType.itEleFireGodSword, BagType.enBag_None, BagType[-1]]).toEqual([50, -1, 'enBag_None']);
});
