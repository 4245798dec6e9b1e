/** The pieces of which all screens are made. */
export * from './bars';
export * from './basics';
export * from './buttons';
export * from './looks';
export * from './panels';
