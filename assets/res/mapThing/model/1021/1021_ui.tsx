export { default } from './1021';
