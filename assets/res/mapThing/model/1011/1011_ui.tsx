export { default } from './1011';
