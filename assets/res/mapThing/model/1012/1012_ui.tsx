export { default } from './1012';
