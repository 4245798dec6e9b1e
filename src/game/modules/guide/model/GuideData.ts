/** What asks for a guide beside its conditions. */
export class GuideData {
  static readonly instance = new GuideData();
  /** The guide that the go button of a task has asked for; 0 for none. */
  isTriggerToGuide = 0;
}
