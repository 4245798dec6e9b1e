/** The pieces of which all screens are made. */

export * from './amounts';
export * from './attributes';
export * from './balls';
export * from './bars';
export * from './basics';
export * from './buttons';
export * from './choices';
export * from './dialogs';
export * from './dropDowns';
export * from './eventTasks';
export * from './fights';
export { first } from './first';
export * from './growth';
export * from './heads';
export * from './items';
export * from './lands';
export * from './lists';
export * from './looks';
export * from './navigation';
export * from './offers';
export * from './panels';
export * from './people';
export * from './rewardColumn';
export * from './runs';
export * from './steppers';
export * from './texts';
export * from './windows';
