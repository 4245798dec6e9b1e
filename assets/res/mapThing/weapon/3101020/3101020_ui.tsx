export { default } from './3101020';
