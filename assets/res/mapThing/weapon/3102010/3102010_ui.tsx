export { default } from './3102010';
