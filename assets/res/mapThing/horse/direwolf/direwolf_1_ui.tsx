export { default } from './direwolf_1';
