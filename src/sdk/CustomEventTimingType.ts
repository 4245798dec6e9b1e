import type { TimingStep } from './Sdk';

/** What the channel's statistics hear besides the steps of the start-up. */
export const CustomEventTimingType = {
  CUSTOM_EVENT_RECHARGE_VIEW: { id: 10001, name: '充值界面操作' },
} as const satisfies Record<string, TimingStep>;
