export { default } from './1022';
