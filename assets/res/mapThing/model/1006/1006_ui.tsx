export { default } from './1006';
