export { default } from './3109010';
