export { default } from './stag_1';
