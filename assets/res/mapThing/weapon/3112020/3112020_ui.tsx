export { default } from './3112020';
