export { default } from './1003';
