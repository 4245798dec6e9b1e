export { default } from './tusker_2';
