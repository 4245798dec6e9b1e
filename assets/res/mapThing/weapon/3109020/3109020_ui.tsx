export { default } from './3109020';
