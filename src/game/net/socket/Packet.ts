/** The frame around every message: a header of 16 bytes, then the body. All numbers have their lowest byte first. */
export const Packet = {
  /** Begins every frame: the bytes EE CC. */
  DEFAULT_TAG: 0xccee,
  HEADER_BLOCK_SIZE: 16,
  /** System id, command id and the length of the message stand before it. */
  BODY_HEADER_SIZE: 4,
  /** What fits the length field. */
  MAX_BODY_SIZE: 0xffff,
} as const;
