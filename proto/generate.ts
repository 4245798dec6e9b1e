/*
 * Runs as soon as it is loaded: it compares a hash with the first line of the generated types and,
 * if they differ, parses the schemas into one tree and walks it twice. `code` turns the tree into
 * JavaScript that leans on `../runtime`, `types` into the declarations for it. Both take the
 * commands from `commands` and decide by `kind` and `isMap` how a field is treated, so the two
 * outputs agree. The functions return source text, not values.
 */
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import protobuf, { type Enum, type Field, type Namespace, type Type } from 'protobufjs';

/**
 * Writes `generated/gameProto.js` with the classes of all messages and `gameProto.d.ts` with their types,
 * from the `.proto` files beside it. Does nothing while those have not changed.
 *
 * The library's own generator makes five times as much code of the same files.
 */
const folder = dirname(fileURLToPath(import.meta.url));
const target = join(folder, 'generated');
const files = readdirSync(folder).filter((name) => name.endsWith('.proto'));
/**
 * The generator is hashed along with the schemas, so a change to it writes the output anew as
 * well. `hash` is a hoisted function, but it reads `folder`, which must be set before this line.
 */
const stamp = `// ${hash([...files, 'generate.ts'])}`;

function hash(names: readonly string[]): string {
  const sum = createHash('sha1');
  for (const name of names) sum.update(readFileSync(join(folder, name)));
  return sum.digest('hex');
}

function load(): protobuf.Root {
  const root = new protobuf.Root();
  for (const file of files) {
    // `keepCase` leaves names like `cur_x` as they are in the schema, where the library would make
    // `curX` of them. The other option also takes `//` comments, which end up in the types.
    const options = { keepCase: true, alternateCommentMode: true };
    protobuf.parse(readFileSync(join(folder, file), 'utf8'), root, options);
    // A command belongs to the system of its file, which the parser doesn't note.
    for (const item of root.nestedArray) item.filename ??= file;
  }
  // This has to wait for the last file, since fields may refer to messages of other files. The
  // code below relies on `resolvedType`.
  root.resolveAll();
  return root;
}

// What the schema says.

type Command = { readonly type: Type; readonly system: number; readonly id: number };

const enums = (space: Namespace): Enum[] => space.nestedArray.filter((item) => item instanceof protobuf.Enum);
const messages = (space: Namespace): Type[] => space.nestedArray.filter((item) => item instanceof protobuf.Type);
/**
 * In the library a message is a namespace too. Without the second test it would be taken for a
 * package and walked twice.
 */
const packages = (space: Namespace): Namespace[] =>
  space.nestedArray.filter(
    (item): item is Namespace => item instanceof protobuf.Namespace && !(item instanceof protobuf.Type),
  );

/** `c_actor_move_1` in `Movement1.proto` is command 1 of system 1, from the client. */
function commands(root: Namespace, direction: 'c' | 's'): Command[] {
  const found = messages(root).flatMap((type) => {
    // `s_apply_join_guild_3` in a file whose name ends in `11.proto` gives id 3 and system 11.
    // Both are still text here, so '0' counts as found and system 0 is kept. A message that lacks
    // either number is a plain one.
    const id = type.name.match(`^${direction}_.*_(\\d+)$`)?.[1];
    const system = type.filename?.match(/(\d+)\.proto$/)?.[1];
    return id && system ? [{ type, system: Number(system), id: Number(id) }] : [];
  });
  // Sorting makes the order of the commands independent of the order in which the files were read.
  return found.sort((a, b) => a.system - b.system || a.id - b.id);
}

const path = (item: protobuf.ReflectionObject): string => item.fullName.slice(1);
/**
 * The output is one flat module, so `$` in place of the dots keeps nested types with equal names
 * apart.
 */
const local = (item: protobuf.ReflectionObject): string => path(item).replaceAll('.', '$');

// The code.

const SCALARS: Record<string, { wire: number; empty: string }> = {
  int32: { wire: 0, empty: '0' },
  uint32: { wire: 0, empty: '0' },
  int64: { wire: 0, empty: 'r.ZERO' },
  bool: { wire: 0, empty: 'false' },
  double: { wire: 1, empty: '0' },
  string: { wire: 2, empty: "''" },
  bytes: { wire: 2, empty: 'r.NO_BYTES' },
};

function code(root: Namespace): string {
  // Shared by the whole walk: a message may be reached through a field before its own turn comes,
  // and must be declared just once.
  const done = new Set<Type>();
  const lines: string[] = ["import * as r from '../runtime';", ''];
  const ids = new Map([...commands(root, 'c'), ...commands(root, 's')].map((one) => [one.type, one]));

  // Enums go before the messages, because the registration of a message names its enums at once
  // and a `const` can't be read before its line.
  const addEnums = (space: Namespace): void => {
    for (const one of enums(space)) lines.push(`const ${local(one)} = r.enumeration(${JSON.stringify(one.values)});`);
    for (const inner of [...packages(space), ...messages(space)]) addEnums(inner);
  };
  const addMessage = (type: Type): void => {
    if (done.has(type)) return;
    // Marked before its fields are followed, so a message that contains itself doesn't recurse
    // forever.
    done.add(type);
    for (const field of type.fieldsArray)
      if (field.resolvedType instanceof protobuf.Type) addMessage(field.resolvedType);
    for (const inner of messages(type)) addMessage(inner);
    // Its own lines come after those of the types it uses, which must already exist when this
    // message is registered.
    lines.push(...messageCode(type, ids.get(type)));
  };
  const addMessages = (space: Namespace): void => {
    for (const type of messages(space)) addMessage(type);
    for (const inner of packages(space)) addMessages(inner);
  };
  addEnums(root);
  addMessages(root);

  for (const space of packages(root)) {
    lines.push(
      `export const ${space.name} = { ${space.nestedArray.map((one) => `${one.name}: ${local(one)}`).join(', ')} };`,
    );
  }
  // At the root the local name equals the plain name, as the path has no dots, so these can be
  // exported as they are.
  lines.push(`export { ${[...enums(root), ...messages(root)].map((one) => one.name).join(', ')} };`);
  return `${lines.join('\n')}\n`;
}

function messageCode(type: Type, command: Command | undefined): string[] {
  const name = local(type);
  const fields = type.fieldsArray;
  // Must give exactly `{}` for an empty list: the pattern that shortens the registration call
  // below looks for that text.
  const record = (items: readonly string[]): string => (items.length ? `{ ${items.join(', ')} }` : '{}');
  const typed = (kind: typeof Type | typeof Enum): string =>
    record(
      fields.flatMap((one) => (one.resolvedType instanceof kind ? `${one.name}: ${local(one.resolvedType)}` : [])),
    );

  const empty = fields.map((field) => `this.${field.name} = ${emptyValue(field)};`).join(' ');
  const cases = fields.map(readCode).join(' ');
  const nested = type.nestedArray.map((inner) => `${inner.name}: ${local(inner)}`);
  // Arguments of the registration call, in a fixed order. Empty records at the end are cut off.
  // With enums but no message fields, the first `{}` stays, since it keeps the enums in their
  // place.
  const definition = [
    ...(command ? [command.system, command.id] : []),
    ...[name, `'${type.name}'`, `${name}$write`, `${name}$read`, `${name}$plain`],
    ...[typed(protobuf.Type), typed(protobuf.Enum)],
  ];
  // The reader takes an optional message to fill, which lets a record that comes in pieces go on
  // where it was. Tags without a case are skipped, so newer fields do no harm.
  return [
    `class ${name} { constructor(fields) { ${empty} if (fields) r.fill(this, fields); } }`,
    `const ${name}$write = (m, o) => { ${fields.map(writeCode).join(' ')} };`,
    `const ${name}$read = (i, m = new ${name}()) => {`,
    `  for (let t; i.pos < i.len; ) switch ((t = i.tag())) { ${cases} default: r.skip(i, t); }`,
    '  return m;',
    '};',
    `const ${name}$plain = (m) => (${record(fields.map(plainCode))});`,
    `r.${command ? 'command' : 'message'}(${definition.join(', ').replace(/(, {})+$/, '')});`,
    ...(nested.length ? [`Object.assign(${name}, ${record(nested)});`] : []),
  ];
}

/** How a field is written: as a scalar type, or `record`. */
function kind(field: Field): string {
  // Enums travel as int32 and need no branch of their own in the functions that follow.
  if (field.resolvedType) return field.resolvedType instanceof protobuf.Enum ? 'int32' : 'record';
  if (field.type in SCALARS) return field.type;
  // Stops the generator at a type without an entry, such as `float`, before anything is written.
  throw new Error(`${path(field)}: no code for the type ${field.type}`);
}

const isMap = (field: Field): boolean => {
  if (!field.map) return false;
  // For a map, `field.type` is the type of its values. Other maps stop the run, as the runtime
  // calls written below fit only this one.
  if ((field as unknown as protobuf.MapField).keyType === 'int32' && field.type === 'int64') return true;
  throw new Error(`${path(field)}: only maps of int32 to int64 are known`);
};

function emptyValue(field: Field): string {
  if (isMap(field)) return '{}';
  if (field.repeated) return '[]';
  // A record has no entry in SCALARS and starts as `null`. `fieldType` adds `| null` for the same
  // case.
  return SCALARS[kind(field)]?.empty ?? 'null';
}

function writeCode(field: Field): string {
  const value = `m.${field.name}`;
  const type = kind(field);
  // The number of the field times 8 plus the wire type: a string in field 2 has the tag 18.
  const tag = (wire: number): number => field.id * 8 + wire;
  if (isMap(field)) return `r.int32Map(o, ${tag(2)}, ${value});`;
  if (type === 'record')
    return `r.record${field.repeated ? 's' : ''}(o, ${tag(2)}, ${value}, ${local(field.resolvedType!)}$write);`;
  // Lists have wire type 2 whatever they hold: numbers are packed into one block, while strings
  // and bytes have lengths anyway.
  if (field.repeated) return `r.${type}s(o, ${tag(2)}, ${value});`;
  // Zero, false and empty text are falsy and left out, as proto3 does. An int64 may be the text
  // '0' and an empty byte array is an object, both truthy, so these two need tests of their own.
  const filled = type === 'int64' ? `r.isFilled(${value})` : type === 'bytes' ? `${value}?.length` : value;
  return `if (${filled}) o.uint32(${tag(SCALARS[type]!.wire)}).${type}(${value});`;
}

function readCode(field: Field): string {
  const value = `m.${field.name}`;
  const type = kind(field);
  const at = (wire: number, action: string): string => `case ${field.id * 8 + wire}: ${action}; break;`;
  if (isMap(field)) return at(2, `r.sub(i, r.entry, ${value})`);
  if (type === 'record') {
    const part = `${local(field.resolvedType!)}$read`;
    // A list gets a new record each time. A single one hands over what it has, so that a second
    // piece adds to the first instead of replacing it.
    return at(2, field.repeated ? `${value}.push(r.sub(i, ${part}))` : `${value} = r.sub(i, ${part}, ${value})`);
  }
  const { wire } = SCALARS[type]!;
  if (!field.repeated) return at(wire, `${value} = i.${type}()`);
  // A list of numbers comes packed or one by one.
  const one = at(wire, `${value}.push(i.${type}())`);
  // An int32 list in field 1 answers to tag 10 for a packed block and to tag 8 for one number. For
  // strings and bytes both tags would be the same, so one case is enough.
  return wire === 2 ? one : `${at(2, `i.${type}s(${value})`)} ${one}`;
}

function plainCode(field: Field): string {
  const value = `m.${field.name}`;
  if (kind(field) !== 'record') return `${field.name}: ${value}`;
  const part = `${local(field.resolvedType!)}$plain`;
  // The `&&` leaves a missing record `null` instead of calling its function with it.
  return `${field.name}: ${value} && ${field.repeated ? `${value}.map(${part})` : `${part}(${value})`}`;
}

// The types.

const TYPES: Record<string, string> = {
  int32: 'number',
  uint32: 'number',
  int64: 'r.Int64',
  bool: 'boolean',
  double: 'number',
  string: 'string',
  bytes: 'Uint8Array',
};

function types(root: Namespace): string {
  const [requests, pushes] = [commands(root, 'c'), commands(root, 's')];
  const ids = new Map([...requests, ...pushes].map((one) => [one.type, one]));
  // Collected from both directions, so a system with commands from one side only still has a key,
  // with an empty record, in the other interface.
  const systems = [...new Set([...ids.values()].map((one) => one.system))].sort((a, b) => a - b);
  const bySystem = (name: string, list: readonly Command[]): string[] => [
    `export interface ${name} {`,
    ...systems.map((system) => {
      const names = list.filter((one) => one.system === system).map(({ type }) => `${type.name}: ${type.name}`);
      return `  ${system}: { ${names.join('; ')} };`;
    }),
    '}',
  ];
  return [
    "import type * as r from '../runtime';",
    ...spaceTypes(root, ids, 'export '),
    '/** What the client sends, by system. */',
    ...bySystem('Requests', requests),
    '/** What the server sends, by system. */',
    ...bySystem('Pushes', pushes),
    '',
  ].join('\n');
}

/**
 * The prefix is passed only at the top level. Inside a namespace of a declaration file, names are
 * exported without the word.
 */
function spaceTypes(space: Namespace, ids: ReadonlyMap<Type, Command>, prefix = ''): string[] {
  return [
    ...enums(space).flatMap((one) => [
      ...comment(one.comment),
      `${prefix}enum ${one.name} {`,
      ...Object.entries(one.values).map(([name, value]) => `  ${name} = ${value},`),
      '}',
    ]),
    ...messages(space).flatMap((type) => messageTypes(type, ids.get(type), prefix)),
    ...packages(space).flatMap((inner) => [`${prefix}namespace ${inner.name} {`, ...spaceTypes(inner, ids), '}']),
  ];
}

/**
 * Class and namespace of the same name merge in TypeScript, which makes nested types reachable as
 * `Outer.Inner`. They get an empty map because commands are looked for only at the root. Command 3
 * of system 0 becomes `r.Ids<0, 10003>`.
 */
function messageTypes(type: Type, command: Command | undefined, prefix: string): string[] {
  const { name } = type;
  return [
    ...comment(type.comment),
    `${prefix}class ${name} extends r.Message {`,
    `  constructor(fields?: r.Fields<${name}>);`,
    ...(command ? [`  static readonly Proto: r.Ids<${command.system}, ${10000 + command.id}>;`] : []),
    ...type.fieldsArray.flatMap((field) => [...comment(field.comment), `  ${field.name}: ${fieldType(field)};`]),
    '}',
    ...(type.nestedArray.length ? [`${prefix}namespace ${name} {`, ...spaceTypes(type, new Map()), '}'] : []),
  ];
}

function fieldType(field: Field): string {
  if (isMap(field)) return 'Record<string, r.Int64>';
  // The dotted path is right here, unlike in the code, since the declarations keep the namespaces.
  const one = field.resolvedType ? path(field.resolvedType) : TYPES[field.type]!;
  if (field.repeated) return `${one}[]`;
  return kind(field) === 'record' ? `${one} | null` : one;
}

function comment(text: string | null): string[] {
  // Line breaks become spaces, so a comment takes one line wherever it is put.
  return text ? [`/** ${text.replaceAll('\n', ' ')} */`] : [];
}

const output = { code: join(target, 'gameProto.js'), types: join(target, 'gameProto.d.ts') };
// The stamp stands in the types alone, and these are written last. A run that fails before that
// leaves no new stamp, so the next one starts over.
if (!existsSync(output.types) || !readFileSync(output.types, 'utf8').startsWith(stamp)) {
  const root = load();
  mkdirSync(target, { recursive: true });
  writeFileSync(output.code, code(root));
  writeFileSync(output.types, `${stamp}\n${types(root)}`);
}
