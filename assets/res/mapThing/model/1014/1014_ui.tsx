export { default } from './1014';
