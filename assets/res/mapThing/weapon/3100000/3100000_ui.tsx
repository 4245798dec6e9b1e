export { default } from './3100000';
