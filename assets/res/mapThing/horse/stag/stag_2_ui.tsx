export { default } from './stag_2';
