export { default } from './direwolf_2';
