export { default } from './3105010';
