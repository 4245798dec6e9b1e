export { default } from './turtle_1';
