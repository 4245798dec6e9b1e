export { default } from './1005';
