/** Where the updates of a phone build lie. */
export const getCacheRootPath = (): string => `${globalThis.nativeBridge?.files.writablePath ?? '/'}develop/hotupdate`;
