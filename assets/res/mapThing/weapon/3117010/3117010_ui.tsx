export { default } from './3117010';
