export { default } from './3115010';
