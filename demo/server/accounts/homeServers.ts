enum ServerStatus {
  /** Nobody gets in. */
  Maintenance,
  Smooth,
  New,
}

export interface HomeServer {
  readonly index: number;
  readonly name: string;
  readonly status: ServerStatus;
}

/** The servers that a player chooses from, by the pages of the list. Each has its own heroes. */
export const HOME_SERVERS: Readonly<Record<string, readonly HomeServer[]>> = {
  '1-100服': [
    { index: 1, name: '灯塔湾', status: ServerStatus.Smooth },
    { index: 2, name: '萤火林', status: ServerStatus.New },
    { index: 3, name: '旧钟楼', status: ServerStatus.Maintenance },
  ],
  '101-200服': [
    { index: 101, name: '星火原', status: ServerStatus.New },
    { index: 102, name: '风车镇', status: ServerStatus.Smooth },
  ],
};

const all = Object.values(HOME_SERVERS).flat();
export const FIRST_SERVER = all[0]!;

/** The server of this number, if players can get in. */
export const openServer = (index: number): HomeServer | null =>
  all.find((one) => one.index === index && one.status !== ServerStatus.Maintenance) ?? null;

const [FIRST_TOWN, SECOND_TOWN] = [1, 2];
export const TOWNS = [FIRST_TOWN, SECOND_TOWN] as const;
/** The second server is a town of its own. Whoever lives on another one counts as one of the first town. */
export const townOf = (server: number): number => (server === SECOND_TOWN ? SECOND_TOWN : FIRST_TOWN);
