export { default } from './3116010';
