export { default } from './strider_2';
