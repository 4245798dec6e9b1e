export { default } from './3107010';
