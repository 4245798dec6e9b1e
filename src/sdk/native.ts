/** Calls the phone's side of a channel. Records travel as JSON text. Empty if it answers nothing. */
export function callNative(type: string, method: string, value?: object | string): unknown {
  const bridge = globalThis.nativeBridge;
  if (!bridge) return console.warn(`${type}.${method}: there is no phone`);
  if (value === undefined) return bridge.callStatic(type, method);
  const text = typeof value === 'string' ? value : JSON.stringify(value);
  return bridge.callStatic(type, bridge.system === 'ios' ? `${method}:` : method, text);
}

type Report = Readonly<Record<string, unknown>>;

/** What the phone's side reports. Nothing if the text is broken. */
export function parseReport(payload: string): Report | null {
  try {
    const report: unknown = JSON.parse(payload);
    // Some platforms send the record as a text once more.
    return typeof report === 'string' ? parseReport(report) : ((report ?? {}) as Report);
  } catch {
    return null;
  }
}
export const readReport = (payload: string): Report => parseReport(payload) ?? {};
