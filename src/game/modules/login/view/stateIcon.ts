/** Lamps of servers: 0 is under maintenance, 1 has room, 3 is full. New ones have room. */
const LAMPS = ['closed', 'smooth', 'smooth', 'full'] as const;

export const stateIcon = (status: number): string => `ui/login/login/state-${LAMPS[status] ?? 'full'}`;
