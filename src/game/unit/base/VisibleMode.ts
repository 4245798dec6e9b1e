/** How much is drawn of a unit. */
export enum VisibleMode {
  FULL,
  /** The same simple figure for everybody. */
  PLACEHOLDER,
  HIDDEN,
}
