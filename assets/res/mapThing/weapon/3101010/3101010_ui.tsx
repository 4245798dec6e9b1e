export { default } from './3101010';
