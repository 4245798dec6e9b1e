export { default } from './strider_1';
