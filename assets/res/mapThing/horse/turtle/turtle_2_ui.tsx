export { default } from './turtle_2';
