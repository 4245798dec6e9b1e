export { default } from './3101030';
