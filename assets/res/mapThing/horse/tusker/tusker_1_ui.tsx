export { default } from './tusker_1';
