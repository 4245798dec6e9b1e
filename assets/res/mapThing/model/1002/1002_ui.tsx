export { default } from './1002';
