import protobuf, { type Reader, type Writer } from 'protobufjs/minimal';

/** What the generated messages have in common. Bytes are read and written by the protobuf library. */

/**
 * A 64-bit integer as it comes off the wire. It doesn't calculate, and two equal ones are never `===`:
 * turn it into decimal text with `Int64Utils` on receipt.
 */
export interface Int64 {
  readonly low: number;
  readonly high: number;
  readonly unsigned: boolean;
  toString(): string;
}

/** What a message can be made of: any part of its fields, 64-bit integers also as numbers or decimal text. */
export type Fields<T> = { readonly [Name in keyof T]?: Value<T[Name]> | null };
type Value<T> = T extends Int64
  ? Int64 | number | string
  : T extends Uint8Array
    ? Uint8Array
    : T extends readonly (infer Item)[]
      ? readonly Value<Item>[]
      : T extends object
        ? Fields<T>
        : T;

export interface PlainOptions {
  /** Fill in the fields that the message leaves out. */
  readonly defaults?: boolean;
  readonly longs?: StringConstructor | NumberConstructor;
  readonly enums?: StringConstructor;
  readonly bytes?: StringConstructor;
}

/** What every message class inherits, as far as the compiler is concerned. */
export declare class Message {
  static create<T>(this: new () => T, fields?: Fields<T>): T;
  static encode<T>(this: new () => T, message: Fields<T>, writer?: Writer): Writer;
  static decode<T>(this: new () => T, source: Uint8Array | Reader, length?: number): T;
  static fromObject<T>(this: new () => T, object: Fields<T>): T;
  static toObject<T>(this: new () => T, message: T, options?: PlainOptions): T;
}

/** The operations of a message class that is known only at run time. */
export interface MessageType<T = object> {
  readonly name: string;
  new (fields?: Fields<T>): T;
  create(fields?: Fields<T>): T;
  encode(message: Fields<T>, writer?: Writer): Writer;
  /** Reads `length` bytes, or all there are. Fields that the message doesn't know are skipped. */
  decode(source: Uint8Array | Reader, length?: number): T;
  fromObject(object: Fields<T>): T;
  toObject(message: T, options?: PlainOptions): T;
}

/** The two ids that stand before a message in its frame. `ID` is 10000 + the command's id within the system. */
export type Ids<System extends number, Id extends number> = {
  readonly MSG: System;
  readonly ID: Id;
  readonly [value: number]: string;
};

/** A message that travels by itself, not inside another one. */
export interface CommandType<T = object> extends MessageType<T> {
  readonly Proto: Ids<number, number>;
}

type Codes = Readonly<Record<string, string | number>>;
type Plain = Record<string, unknown>;

type Write = (message: Plain, writer: Writer) => void;
type Read = (reader: Reader, target?: Plain) => Plain;
type Copy = (message: Plain) => Plain;

interface Definition extends MessageType<Plain> {
  /** The fields that hold messages. */
  parts: Readonly<Record<string, Definition>>;
  /** The fields that hold enumerations. */
  codes: Readonly<Record<string, Codes>>;
}

const FOR_JSON: PlainOptions = { longs: String, enums: String, bytes: String };

export const ZERO: Int64 = new protobuf.util.LongBits(0, 0).toLong();
export const NO_BYTES: Uint8Array = protobuf.util.newBuffer(0);

/** Names to values and values to names. A value with two names gives the first. */
export function enumeration(codes: Readonly<Record<string, number>>): Codes {
  const both: Record<string, string | number> = {};
  for (const [name, value] of Object.entries(codes)) {
    both[name] = value;
    both[value] ??= name;
  }
  return both;
}

const TO_JSON: PropertyDescriptor = {
  value(this: Plain) {
    return convert(this.constructor as unknown as Definition, this, FOR_JSON);
  },
};

/** Gives a generated class its operations. The name is passed as text, since the build renames classes. */
export function message(
  type: unknown,
  name: string,
  write: Write,
  read: Read,
  copy: Copy,
  parts: Definition['parts'] = {},
  codes: Definition['codes'] = {},
): void {
  const self = type as Definition;
  Object.defineProperty(self, 'name', { value: name });
  self.parts = parts;
  self.codes = codes;
  self.create = (fields) => new self(fields);
  self.encode = (fields, writer = protobuf.Writer.create()) => {
    write(fields, writer);
    return writer;
  };
  self.decode = (source, length) => {
    const reader = source instanceof protobuf.Reader ? source : protobuf.Reader.create(source);
    return within(reader, length ?? reader.len - reader.pos, read);
  };
  self.fromObject = (object) => fromObject(self, object);
  self.toObject = (from, options = {}) =>
    options.defaults && !options.longs && !options.enums && !options.bytes ? copy(from) : convert(self, from, options);
  Object.defineProperty(self.prototype, 'toJSON', TO_JSON);
}

interface Command {
  readonly system: number;
  readonly id: number;
  readonly type: CommandType;
}
export const commands: Command[] = [];

/** A message with ids of its own. There are more than a thousand: what few are asked for is made when they are. */
export function command(system: number, id: number, ...definition: Parameters<typeof message>): void {
  message(...definition);
  const type = definition[0] as CommandType;
  commands.push({ system, id, type });
  Object.defineProperty(type, 'Proto', {
    configurable: true,
    get() {
      const ids = { MSG: system, ID: 10000 + id };
      const value = enumeration(system ? { A: 0, ...ids } : ids);
      Object.defineProperty(type, 'Proto', { value });
      return value;
    },
  });
}

/** Copies what is given onto a new message. */
export function fill(target: object, fields: Readonly<Plain>): void {
  for (const name of Object.keys(fields)) {
    const value = fields[name];
    if (value !== null && value !== undefined && name !== '__proto__') (target as Plain)[name] = value;
  }
}

// Writing. Zeros and empty values are left out; the generated code does that itself for single scalars.

export function isFilled(value: Int64 | number | string): boolean {
  return typeof value === 'object' && value ? !!(value.low || value.high) : !!value && value !== '0';
}
export function record(writer: Writer, tag: number, value: Plain | null, write: Write): void {
  if (!value) return;
  write(value, writer.uint32(tag).fork());
  writer.ldelim();
}
export function records(writer: Writer, tag: number, list: readonly Plain[], write: Write): void {
  if (list) for (const value of list) record(writer, tag, value, write);
}
export function strings(writer: Writer, tag: number, list: readonly string[]): void {
  if (list) for (const value of list) writer.uint32(tag).string(value);
}
export function int32s(writer: Writer, tag: number, list: number[]): void {
  if (list?.length) writer.uint32(tag).int32s(list);
}
export function int64s(writer: Writer, tag: number, list: number[]): void {
  if (list?.length) writer.uint32(tag).int64s(list);
}
export function int32Map(writer: Writer, tag: number, map: Readonly<Record<string, number>>): void {
  if (!map) return;
  for (const key of Object.keys(map)) {
    writer.uint32(tag).fork().uint32(8).int32(Number(key)).uint32(16).int64(map[key]!).ldelim();
  }
}

// Reading.

/** Reads a message inside another one. A second occurrence of a field adds to the first. */
export function sub(reader: Reader, read: Read, target?: Plain | null): Plain {
  return within(reader, reader.uint32(), read, target ?? undefined);
}

function within(reader: Reader, length: number, read: Read, target?: Plain): Plain {
  const outer = reader.len;
  const end = reader.pos + length;
  if (end > outer) throw new RangeError(`index out of range: ${end} > ${outer}`);
  reader.len = end;
  const result = read(reader, target);
  if (reader.pos !== end) throw new RangeError(`index out of range: ${reader.pos} > ${end}`);
  reader.len = outer;
  return result;
}

/** Reads one pair of a map of numbers to 64-bit values. */
export const entry: Read = (reader, map = {}) => {
  let key = 0;
  let value = ZERO;
  while (reader.pos < reader.len) {
    const tag = reader.tag();
    if (tag === 8) key = reader.int32();
    else if (tag === 16) value = reader.int64();
    else skip(reader, tag);
  }
  map[key] = value;
  return map;
};

export function skip(reader: Reader, tag: number): void {
  reader.skipType(tag & 7, 0, tag >>> 3);
}

// Plain records.

const isList = (value: unknown): value is readonly Plain[] => Array.isArray(value);

function fromObject(type: Definition, object: Readonly<Plain>): Plain {
  if (object instanceof type) return object;
  const self = new type(object);
  for (const [name, part] of Object.entries(type.parts)) {
    const value = self[name];
    if (value)
      self[name] = isList(value) ? value.map((one) => fromObject(part, one)) : fromObject(part, value as Plain);
  }
  return self;
}

function convert(type: Definition, from: Plain, options: PlainOptions): Plain {
  const plain: Plain = {};
  for (const [name, value] of Object.entries(from)) {
    if (!options.defaults && isEmpty(value)) continue;
    const part = type.parts[name];
    const codes = options.enums && type.codes[name];
    const one = (item: unknown): unknown => {
      if (part) return item && convert(part, item as Plain, options);
      return codes ? (codes[item as number] ?? item) : scalar(item, options);
    };
    plain[name] = isList(value) ? value.map(one) : one(value);
  }
  return plain;
}

function scalar(value: unknown, options: PlainOptions): unknown {
  if (typeof value !== 'object' || value === null) return value;
  if (value instanceof Uint8Array) return options.bytes ? protobuf.util.base64.encode(value, 0, value.length) : value;
  if (isInt64(value)) return options.longs ? options.longs(value.toString()) : value;
  return Object.fromEntries(Object.entries(value).map(([key, item]) => [key, scalar(item, options)]));
}

function isEmpty(value: unknown): boolean {
  if (typeof value !== 'object' || value === null) return !value;
  return isInt64(value) ? !value.low && !value.high : 'length' in value && value.length === 0;
}

const isInt64 = (value: object): value is Int64 => 'low' in value && 'high' in value;
