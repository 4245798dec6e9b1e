export { default } from './1004';
