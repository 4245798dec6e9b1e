export { default } from './1023';
