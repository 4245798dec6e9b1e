export { default } from './1024';
