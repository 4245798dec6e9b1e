export { default } from './1013';
