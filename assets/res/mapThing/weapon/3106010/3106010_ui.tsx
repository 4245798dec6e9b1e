export { default } from './3106010';
