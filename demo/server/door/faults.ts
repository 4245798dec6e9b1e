/** How an address of the back end can misbehave, to see what the client makes of it. */
const FAULTS = {
  slow: 'answers after 5 seconds',
  silent: 'never answers',
  down: 'drops the connection',
  rubbish: 'answers a page instead of data',
  empty: 'answers a record without anything in it',
  refused: 'answers that it refuses',
} as const;

export type Fault = keyof typeof FAULTS;

/** By the names of the addresses, such as "login"; "all" counts for those without an entry. */
export type Faults = Map<string, Fault>;

/** Reads options such as `--fault login=refused --fault all=slow`. */
export function readFaults(options: readonly string[] = []): Faults {
  return new Map(
    options.map((option) => {
      const [address = '', fault = ''] = option.split('=');
      if (!address || !Object.hasOwn(FAULTS, fault)) {
        const kinds = Object.entries(FAULTS).map(([name, effect]) => `  ${name.padEnd(8)} ${effect}`);
        throw new Error(`--fault ${option}: write ADDRESS=KIND, such as login=refused. Kinds are\n${kinds.join('\n')}`);
      }
      return [address.replace(/^\//, ''), fault as Fault];
    }),
  );
}
