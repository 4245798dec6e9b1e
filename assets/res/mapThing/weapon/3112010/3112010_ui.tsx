export { default } from './3112010';
