export { default } from './3102020';
