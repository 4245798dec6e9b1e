export { default } from './3111010';
