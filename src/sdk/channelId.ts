import { App } from '../App';

/** Of the channel on which this build runs; empty if it names none. */
export function channelId(): string {
  const { channelId } = JSON.parse(App.SdkManger.getChannelInfo()) as { readonly channelId?: string | number | null };
  return String(channelId ?? '');
}
