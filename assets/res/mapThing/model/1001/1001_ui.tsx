export { default } from './1001';
