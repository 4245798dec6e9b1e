/** Calls the phone's side of a channel. Records travel as JSON text. Empty if it answers nothing. */
export function callNative(type: string, method: string, value?: object | string): unknown {
  const bridge = globalThis.nativeBridge;
  if (!bridge) return console.warn(`${type}.${method}: there is no phone`);
  if (value === undefined) return bridge.callStatic(type, method);
  const text = typeof value === 'string' ? value : JSON.stringify(value);
  return bridge.callStatic(type, bridge.system === 'ios' ? `${method}:` : method, text);
}

/** What the phone's side reports. Broken texts count as an empty record. */
export function readReport(payload: string): Readonly<Record<string, unknown>> {
  try {
    const report: unknown = JSON.parse(payload);
    // Some platforms send the record as a text once more.
    return typeof report === 'string' ? readReport(report) : ((report ?? {}) as Record<string, unknown>);
  } catch {
    return {};
  }
}
