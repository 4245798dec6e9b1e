export { default } from './3103010';
