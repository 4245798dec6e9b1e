/** Which of two compared pieces a tip shows: the worn one stands left, the chosen one right. */
export enum EquipmentTipViewType {
  LEFT = 1,
  RIGHT = 2,
}
